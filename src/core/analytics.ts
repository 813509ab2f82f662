/*
 * Builds usage events and passes them to the analytics platform. `generateEvent` joins a name and
 * a screen with the facts from `eventUtils`; the `events` table does this for its entries while
 * the module loads. `report` hands such an entry to `customEvent`, which looks up the account and
 * the country at the moment of sending, so these are current even where the payload's time is not.
 */
import { analytics } from '#/platform/analytics'
import { getBuildVersion, platform } from '#/platform/device'

import { getCurrentTimestamp } from './format'
import { getUserLoginDetails } from './state/selectors'
import { getState } from './state/storeRef'
import { getStoredValueForKey } from './storage'

/** The parameters of one usage event. */
export interface AnalyticsPayload {
  /**
   * `report` also logs the event under this name.
   */
  event_name: string
  screen_name: string
  /**
   * The time of building, not of sending: an entry of `events` that is reported an hour after the
   * module loaded is still an hour behind.
   */
  timestamp: string
  app_version: string
  platform: string
  /**
   * Lets fields such as `button_id` stand beside the five fixed ones.
   */
  [extra: string]: unknown
}

/**
 * A function, so that each call reads the clock anew. Spread over an entry, as in `{
 * ...events.initToss, ...eventUtils() }`, it gives that entry the present time.
 */
export const eventUtils = () => ({
  timestamp: getCurrentTimestamp(),
  app_version: getBuildVersion(),
  platform: platform(),
})

/**
 * `extra` is spread last and wins: a `screen_name` or `timestamp` in it would replace the one
 * built here.
 */
export const generateEvent = (
  eventName: string,
  screenName: string,
  extra: Record<string, string> = {},
): AnalyticsPayload => ({ event_name: eventName, screen_name: screenName, ...eventUtils(), ...extra })

interface CustomEvent {
  /**
   * The name the event is logged under. It isn't compared with `event_name` in the payload, so the
   * two may differ.
   */
  event: string
  payload: AnalyticsPayload
  /**
   * Goes before the account in the store unless it is null or undefined. A 0 counts as given, and
   * then no user is set at all.
   */
  user_id?: number | string
}

/** Sends an event for the account that is given, else for the one that is signed in. Nobody waits for it. */
export async function customEvent({ event, payload, user_id }: CustomEvent) {
  // Nothing in here is awaited, so the event is handed over before the function returns; `async`
  // just turns a thrown error into a rejected promise.
  const account = getUserLoginDetails(getState())
  // An empty value becomes undefined, and the event then has no `country` added instead of an
  // empty one.
  const country = getStoredValueForKey('country') || undefined
  const userId = user_id ?? account?.userId
  // Comes before `logEvent`, so that the account is set by the time the event is logged. Without
  // an id the call is skipped, which means that an id set earlier isn't cleared here.
  if (userId) analytics.setUserId(String(userId))
  // Copies the payload, since the entries of `events` are shared and must not pick up a country. A
  // kept country replaces one that the payload brought along.
  analytics.logEvent(event, { ...payload, ...(country && { country }) })
}

/** Sends one of the events below under its own name. */
export const report = (payload: AnalyticsPayload, user_id?: number) =>
  void customEvent({ event: payload.event_name, payload, user_id })

/** Every event that the app knows. All carry the time at which this table was built. */
export const events = {
  // Login and password recovery
  initLogin: generateEvent('init_login', 'Login Screen'),
  loginUnsuccessful: generateEvent('login_unsuccessful', 'Login Screen', {
    button_id: 'submit_button',
    button_name: 'Login',
  }),
  loginSuccessful: generateEvent('login_successful', 'Login Screen', {
    button_id: 'submit_button',
    button_name: 'Login',
  }),
  initSkipLogin: generateEvent('init_skip_login', 'Login Screen', { button_name: 'Skip Login' }),
  initForgotPwd: generateEvent('init_forgot_pwd', 'Forgot Password Screen'),
  initForgotPwdEmail: generateEvent('init_forgot_pwd_email', 'Forgot Password Screen'),
  initForgotPwdPhone: generateEvent('init_forgot_pwd_phone', 'Forgot Password Screen'),
  initForgotPwdOtp: generateEvent('init_forgot_pwd_otp', 'Forgot Password Screen'),
  forgotPwdComplete: generateEvent('forgot_pwd_complete', 'Forgot Password Screen'),
  // Quick actions and the match-creation header
  initLiveScoring: generateEvent('init_live_scoring', 'Live Scoring Screen'),
  initLiveStreaming: generateEvent('init_live_streaming', 'Live Streaming Screen'),
  matchCreateUnsuccessful: generateEvent('match_create_unsuccessful', 'Player Selection Screen'),
  // Live-match hub, match creation and toss
  initScoringChangeLeague: generateEvent('init_scoring_change_league', 'Live Scoring Screen', {
    element_name: 'Change League',
  }),
  initStreamingChangeLeague: generateEvent('init_streaming_change_league', 'Live Streaming Screen', {
    element_name: 'Change League',
  }),
  initResumeScoring: generateEvent('init_resume_scoring', 'Live Scoring Screen'),
  initScoringSelectUpcomingGame: generateEvent('init_scoring_select_upcoming_game', 'Live Scoring Screen'),
  initScoringTakeover: generateEvent('init_scoring_takeover', 'Live Scoring Screen'),
  initResumeStreaming: generateEvent('init_resume_streaming', 'Live Streaming Screen'),
  initStreamingSelectUpcomingGame: generateEvent('init_streaming_select_upcoming_game', 'Live Streaming Screen'),
  initStreamingTakeover: generateEvent('init_streaming_takeover', 'Live Streaming Screen'),
  initLinkFluxen: generateEvent('init_link_fluxen', 'Live Streaming Screen'),
  fxLinkedEventCreateSuccessful: generateEvent('fx_linked_event_create_successful', 'Live Streaming Screen'),
  fxLinkedEventCreateUnsuccessful: generateEvent('fx_linked_event_create_unsuccessful', 'Live Streaming Screen'),
  fxEventCreateSuccessful: generateEvent('fx_event_create_successful', 'Live Streaming Screen'),
  fxEventCreateUnsuccessful: generateEvent('fx_event_create_unsuccessful', 'Live Streaming Screen'),
  startMobileStreaming: generateEvent('mobile_stream', 'Live Streaming Screen'),
  mobileLinkedEventCreateSuccessful: generateEvent('mobile_linked_event_create_successful', 'Live Streaming Screen'),
  mobileLinkedEventCreateUnsuccessful: generateEvent(
    'mobile_linked_event_create_unsuccessful',
    'Live Streaming Screen',
  ),
  resumeMobileStreaming: generateEvent('resume_mobile_streaming', 'Live Streaming Screen'),
  mobileEventCreateSuccessful: generateEvent('mobile_event_create_successful', 'Live Streaming Screen'),
  mobileEventCreateUnsuccessful: generateEvent('mobile_event_create_unsuccessful', 'Live Streaming Screen'),
  initPlayerSelection: generateEvent('init_player_selection', 'Player Selection Screen'),
  matchCreateSuccessful: generateEvent('match_create_successful', 'Player Selection Screen'),
  initToss: generateEvent('init_toss', 'Toss Screen'),
  // Scoring
  liveScoringSuccessful: generateEvent('live_scoring_successful', 'Scoring Screen'),
  liveScoringComplete: generateEvent('live_scoring_complete', 'Scoring Screen', { button_name: 'End Match' }),
  initLiveScoringSummary: generateEvent('init_live_scoring_summary', 'Match Summary Screen'),
  // Known to the service and not sent at present
  pauseMobileStreaming: generateEvent('pause_mobile_streaming', 'Live Streaming Screen'),
  stopMobileStreaming: generateEvent('stop_mobile_streaming', 'Live Streaming Screen'),
  mobileEventExpired: generateEvent('mobile_event_expired', 'Live Streaming Screen'),
  fxEventExpired: generateEvent('fx_event_expired', 'Live Streaming Screen'),
}
