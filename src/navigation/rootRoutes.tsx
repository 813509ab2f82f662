/*
 * Holds the table of the signed-in app's screens: each route name leads to a screen that is loaded
 * late, mostly with a header and, for a few, stack options. The header builders take a text key or
 * a function of the header context for the title, and a second function that yields icons and
 * their handlers. Params carry what the opener chose, while handlers such as `onPressShare` are
 * read from `options`, where the open screen has set them. The table is typed by `RootRoute`, so a
 * route added to `RootRoutes` doesn't compile until it has an entry here.
 */
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack'

import { events, report } from '#/core/analytics'
import { decodeEntities } from '#/core/decodeEntities'
import { EditionSettings, isEdition } from '#/core/settings'
import { getSkipLogin } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { DRS_THIRD_UMPIRE } from '#/core/strings'
import { setShowLocalStorageInfo } from '#/scoring/engine/localStorageSlice'
import { seriesTitle } from '#/screens/admin/series/seriesTitle'
import { titleOf } from '#/screens/chat/conversations'

import { main, ofConversation, plain, quiet, secondary, type HeaderContext } from './headers'
import { backToScoring } from './navigate'
import type { RootRoute, RootRoutes } from './routes'
import { screenLater as screen } from './screenLater'

/**
 * How one route is shown; its name is the key in `rootRoutes` and isn't repeated inside. Several
 * entries may share a screen: `leaderboard` serves three statistics routes, each with its own
 * title, and `ClubPlayersScreen` is loaded under two names, once with `headerShown` and once with
 * a header from `secondary`. Just `screen` is required, and `myDrawer` and `WebViewScreen` manage
 * with that alone. An entry is built once, when this module loads, before a route has params.
 * Whatever depends on params, the language or the store therefore belongs in a function that runs
 * later, as the titles of `liveScoringScreen` and `SearchScreen` do.
 */
interface RouteDefinition {
  /** Loaded when the screen is first opened. */
  screen: ReturnType<typeof screen>
  /** Without one the screen has no header. */
  header?: NativeStackNavigationOptions['header']
  /**
   * Settings of the native stack for this one screen. They are a fixed object and not a function
   * of the route, so nothing in them can follow the params. Three entries have them.
   * `CreateMatchInfo` and 'Add Players from Club' name no `header` and set `headerShown: true`
   * instead. `ImagePreviewScreen` sets `animation` alone: it slides up as a modal would but stays
   * an ordinary card of the stack, so a modal `presentation` must not be added there, for the
   * reason given at its entry. In all other entries this is undefined, which code that reads it
   * has to allow for.
   */
  options?: NativeStackNavigationOptions
  /** Of screens with the same id there is one: opened again, it comes to the top. */
  getId?: (route: { params?: object }) => string
}

/**
 * The two numbers that name a scored match. The interface of this name in `routes.ts` isn't
 * exported, so the type is taken from the params of `ScoringScreen`. Two casts rest on it: the one
 * in `getId`, where params arrive as a bare `object`, and the one in the header of 'Wagon Wheel',
 * whose params hold a ball besides the ids and go to `backToScoring`. A cast checks nothing at run
 * time, so both routes must go on carrying `clubId` and `matchId`. A param added to
 * `ScoringScreen` would become part of this type too, and the second cast would then claim
 * something that 'Wagon Wheel' doesn't carry.
 */
type MatchIds = RootRoutes['ScoringScreen']
/**
 * Joins both ids into the key by which the stack tells scoring screens apart: club 12 and match 9
 * give "12-9". The hyphen keeps pairs distinct that would otherwise run together, since club 1
 * with match 29 gives "1-29", while without it both would be "129". Ids that arrive as strings
 * give the same key as numbers, so '12' and 12 lead to the same screen. Nothing is checked here: a
 * missing id would become the text "undefined" in the key, and all matches of a club opened
 * without a `matchId` would then count as one.
 */
const idOfMatch = ({ clubId, matchId }: MatchIds) => `${clubId}-${matchId}`

/** "Create ..." or "Update ...", in English whatever the language. */
const createOrUpdate =
  (thing: string) =>
  ({ params }: HeaderContext<'ManageAdvancedSeriesScreen' | 'ManageFixtureScreen'>) =>
    `${params.mode === 'Add' ? 'Create' : 'Update'} ${thing}`

/** The share icon opens what the page of a league, series or team has set for it. */
const sharedPage = quiet(undefined, ({ options }) => ({ enableShare: true, onPressShare: options.onPressShare }))

/** The two ways in which a match ends have a route each. */
const playerOfTheMatch: RouteDefinition = {
  screen: screen(() => import('#/screens/scorecard/mvp/PlayerOfTheMatchScreen')),
  header: secondary('PLAYER_OF_THE_MATCH'),
}

/** The three leaderboards are one screen, which knows by its route what it ranks. */
const leaderboard = screen(() => import('#/screens/stats/leaderboards/LeaderboardScreen'))

/** What notifications come: one screen for three groups of them, which it knows by its route. */
const notificationPreferences = screen(() => import('#/screens/notifications/PreferencesScreen'))

/** Every screen of the signed-in app, in the order of the stack. The first one is shown at the start. */
export const rootRoutes: Record<RootRoute, RouteDefinition> = {
  myDrawer: { screen: screen(() => import('./MyDrawer')) },
  Post: { screen: screen(() => import('./PostScreen')) },
  CreateMatchInfo: {
    screen: screen(() => import('#/screens/scoring/setup/CreateMatchInfoScreen')),
    options: { headerShown: true },
  },
  'Add Players from Club': {
    screen: screen(() => import('#/screens/scoring/setup/players/ClubPlayersScreen')),
    options: { headerShown: true },
  },
  'ADD COMMENT': {
    screen: screen(() => import('#/screens/scoring/actions/comments/AddCommentScreen')),
    header: secondary('ADD_COMMENT'),
  },
  'Select Comment': {
    screen: screen(() => import('#/screens/scoring/actions/comments/SelectCommentScreen')),
    header: plain('SELECT_COMMENT'),
  },
  Actions: {
    screen: screen(() => import('#/screens/scoring/actions/ActionsScreen')),
    header: main('SCORING_ACTIONS'),
  },
  Extras: {
    screen: screen(() => import('#/screens/scoring/live/entry/ExtrasScreen')),
    header: secondary('EXTRAS'),
  },
  'add/remove players': { screen: screen(() => import('#/screens/scoring/actions/players/AddRemovePlayersScreen')) },
  'Pitch Map': {
    screen: screen(() => import('#/screens/scoring/capture/PitchMapScreen')),
    header: secondary('PITCH_MAP_DIRECTIONS'),
  },
  'Wagon Wheel': {
    screen: screen(() => import('#/screens/scoring/capture/WagonWheelScreen')),
    header: secondary<'Wagon Wheel'>('WAGON_WHEEL_DIRECTIONS', (params) => backToScoring(params as MatchIds)),
  },
  'PARSCORE CHART': {
    screen: screen(() => import('#/screens/scorecard/parScores/ParScoreChartScreen')),
    header: secondary('PARSCORE_CHART_HEADER'),
  },
  'Player of the match': playerOfTheMatch,
  'Add Impact Player': {
    screen: screen(() => import('#/screens/scoring/actions/players/AddImpactPlayersScreen')),
    header: secondary('IMPACT_PLAYER'),
  },
  'Remove Players': {
    screen: screen(() => import('#/screens/scoring/actions/players/RemovePlayersScreen')),
    header: plain('REMOVE_PLAYERS'),
  },
  'Replace Wicket Keeper': {
    screen: screen(() => import('#/screens/scoring/actions/players/ReplaceWicketKeeperScreen')),
    header: secondary('REPLACE_WICKET_KEEPER'),
  },
  'DL Interruptions': {
    screen: screen(() => import('#/screens/scoring/actions/rain/InterruptionsScreen')),
    header: secondary('DL_INTERRUPTIONS'),
  },
  'Overlay Controls': {
    screen: screen(() => import('#/screens/scoring/overlays/OverlayControlsScreen')),
    header: secondary('OVERLAY_CONTROLS'),
  },
  leagueSelectionsScreen: {
    screen: screen(() => import('#/screens/scoring/setup/hub/LeagueSelectionScreen')),
    header: main('LEAGUE_SELECTION'),
  },
  liveScoringScreen: {
    screen: screen(() => import('#/screens/scoring/setup/hub/LiveScoringScreen')),
    header: main<'liveScoringScreen'>(({ params, t }) =>
      t(params.type === 'scoring' ? 'LIVE_SCORING' : 'LIVE_STREAMING'),
    ),
  },
  matchPreviewScreen: {
    screen: screen(() => import('#/screens/scoring/setup/preview/MatchPreviewScreen')),
    header: main('MATCH_PREVIEW'),
  },
  playerSelectionScreen: {
    screen: screen(() => import('#/screens/scoring/setup/players/PlayerSelectionScreen')),
    header: main('PLAYER_SELECTION', () => ({
      // Reports that the creation of a match was given up when the user goes back from choosing
      // players. Two functions are nested here, and both are needed. The outer one belongs to the
      // header builder, which gets the extras of the header from it; the inner one is the handler
      // and runs at the press. With `report(...)` called directly in its place, the event would be
      // sent as soon as the extras are worked out, even for a user who goes on to the toss, and
      // the press would be left with the result of that call instead of a handler.
      onBackPress: () => report(events.matchCreateUnsuccessful),
    })),
  },
  tossScreen: { screen: screen(() => import('#/screens/scoring/toss/TossScreen')), header: main('TOSS') },
  ScoringScreen: {
    screen: screen(() => import('#/screens/scoring/live/ScoringScreen')),
    header: main('SCORING'),
    // Makes the match, and not just the route name, decide which scoring screen is meant. With
    // match 9 of club 12 open as "12-9", opening it again finds that screen, while match 10 has
    // the id "12-10" and gets one of its own, so two matches don't take turns in one screen's
    // state. The cast is needed because `RouteDefinition` types params as an optional `object`,
    // while `RootRoutes` requires both ids for this route. Whoever opens it must pass them:
    // without params, `idOfMatch` would throw while taking them apart. No other entry has a
    // `getId`.
    getId: ({ params }) => idOfMatch(params as MatchIds),
  },
  WicketsScreenV1: {
    screen: screen(() => import('#/screens/scoring/live/entry/WicketsScreen')),
    header: secondary('WICKETS'),
  },
  EditBallsScreenV1: {
    screen: screen(() => import('#/screens/scoring/edit/EditBallsScreen')),
    header: secondary('EDIT_BALLS'),
  },
  AddBallsScreen: {
    screen: screen(() => import('#/screens/scoring/edit/AddBallScreen')),
    header: secondary('ADD_BALL'),
  },
  PlayerOfTheMatch: playerOfTheMatch,
  ScoreCardScreen: {
    screen: screen(() => import('#/screens/scorecard/ScoreCardScreen')),
    header: quiet<'ScoreCardScreen'>(
      ({ params, options, t }) => (params.showVideo ? options.title : t('SCORE_CARD')),
      ({ params, options }) => ({
        enableShare: params.enableShare,
        onPressShare: options.onPressShare,
        showReload: params.showReload,
        onPressRefresh: options.onPressRefresh,
        isReloading: options.isReloading,
      }),
    ),
  },
  LeagueTabs: {
    screen: screen(() => import('#/screens/league/LeagueTabs')),
    header: sharedPage,
  },
  WebViewScreen: { screen: screen(() => import('#/screens/web/WebViewScreen')) },
  Sponsors: { screen: screen(() => import('#/screens/league/home/SponsorsScreen')), header: main('SPONSORS') },
  NewsDetailsScreen: { screen: screen(() => import('#/screens/news/NewsDetailsScreen')), header: quiet('NEWS') },
  NewsScreen: { screen: screen(() => import('#/screens/news/NewsScreen')), header: quiet('NEWS') },
  BlogDetailsScreen: { screen: screen(() => import('#/screens/news/BlogDetailsScreen')), header: quiet('BLOGS') },
  BlogsScreen: { screen: screen(() => import('#/screens/news/BlogsScreen')), header: quiet('BLOGS') },
  'Player Performance Screen': {
    screen: screen(() => import('#/screens/scorecard/playerPerformance/PlayerPerformanceScreen')),
    header: secondary<'Player Performance Screen'>(({ params, t }) =>
      t(params.playerType === 'batter' ? 'BATTER_PERFORMANCE' : 'BOWLER_PERFORMANCE'),
    ),
  },
  TeamMembersAvailabiltyScreen: {
    screen: screen(() => import('#/screens/myGames/availability/TeamMembersAvailabiltyScreen')),
    header: secondary('TEAM_MEMBERS_AVAILABILITY'),
  },
  'Top Performer of Series': {
    screen: screen(() => import('#/screens/stats/TopPerformerOfSeriesScreen')),
    header: quiet('TOP_PERFORMER_OF_THE_SERIES'),
  },
  'Batting Stats': { screen: leaderboard, header: quiet('BATTING_STATS') },
  'Bowling Stats': { screen: leaderboard, header: quiet('BOWLING_STATS') },
  'Fielding Stats': { screen: leaderboard, header: quiet('FIELDING_STATS') },
  'Each album': {
    screen: screen(() => import('#/screens/league/albums/EachAlbum')),
    header: quiet<'Each album'>(({ params }) => decodeEntities(params.albumName)),
  },
  LeagueTeamTabs: {
    screen: screen(() => import('#/screens/league/LeagueTeamTabs')),
    header: sharedPage,
  },
  LeagueSeriesTabs: {
    screen: screen(() => import('#/screens/league/LeagueSeriesTabs')),
    header: sharedPage,
  },
  UserProfileTabs: { screen: screen(() => import('#/screens/account/userProfile/UserProfileTabs')), header: quiet() },
  FollowersScreen: {
    screen: screen(() => import('#/screens/account/people/FollowersScreen')),
    header: secondary('FOLLOWERS'),
  },
  ConnectionsScreen: {
    screen: screen(() => import('#/screens/account/people/ConnectionsScreen')),
    header: secondary('CONNECTIONS'),
  },
  ChangeScorerScreen: {
    screen: screen(() => import('#/screens/scoring/setup/ChangeScorerScreen')),
    header: secondary('CHANGE_SCORER'),
  },
  CreateOrUpdateTeamScreen: {
    screen: screen(() => import('#/screens/admin/teams/CreateOrUpdateTeamScreen')),
    header: secondary<'CreateOrUpdateTeamScreen'>(({ params }) => params.screenTitle),
  },
  CreateTeamPlayers: {
    screen: screen(() => import('#/screens/admin/players/CreateTeamPlayers')),
    header: secondary('CREATE_TEAM_PLAYERS'),
  },
  ApprovePlayersScreen: {
    screen: screen(() => import('#/screens/admin/players/ApprovePlayersScreen')),
    header: quiet('APPROVE_PLAYERS'),
  },
  PlayerProfileClaimScreen: {
    screen: screen(() => import('#/screens/admin/players/PlayerProfileClaimScreen')),
    header: quiet('PLAYER_PROFILE_CLAIMS'),
  },
  EditProfileScreen: {
    screen: screen(() => import('#/screens/account/profile/EditProfileScreen')),
    header: secondary('EDIT_PROFILE'),
  },
  EditPhoneNumberScreen: {
    screen: screen(() => import('#/screens/account/profile/EditPhoneNumberScreen')),
    header: secondary('EDIT_PHONE_NUMBER'),
  },
  EditEmailScreen: {
    screen: screen(() => import('#/screens/account/profile/EditEmailScreen')),
    header: secondary('EDIT_EMAIL'),
  },
  ProfileOtpScreen: {
    screen: screen(() => import('#/screens/account/profile/ProfileOtpScreen')),
    header: secondary('OTP'),
  },
  ManageSeriesScreen: {
    screen: screen(() => import('#/screens/admin/series/ManageSeriesScreen')),
    header: secondary<'ManageSeriesScreen'>(({ params, t }) => t(seriesTitle(params))),
  },
  NewChatScreen: {
    screen: screen(() => import('#/screens/chat/people/NewChatScreen')),
    header: secondary('CONNECTION_LIST'),
  },
  ConversationScreen: {
    screen: screen(() => import('#/screens/chat/conversation/ConversationScreen')),
    header: ofConversation,
  },
  AddGroupMembersScreen: {
    screen: screen(() => import('#/screens/chat/people/AddGroupMembersScreen')),
    header: secondary('ADD_GROUP_MEMBERS'),
  },
  NewGroupScreen: { screen: screen(() => import('#/screens/chat/people/NewGroupScreen')), header: quiet('NEW_GROUP') },
  GroupInformationScreen: {
    screen: screen(() => import('#/screens/chat/people/GroupInformationScreen')),
    header: quiet('GROUP_INFORMATION'),
  },
  ViewMembersScreen: {
    screen: screen(() => import('#/screens/chat/people/ViewMembersScreen')),
    header: quiet('VIEW_MEMBERS'),
  },
  MediaLinkDocsScreen: {
    screen: screen(() => import('#/screens/chat/people/MediaLinkDocsScreen')),
    header: quiet<'MediaLinkDocsScreen'>(({ params }) => titleOf(params.conversation!)),
  },
  ManageAdvancedSeriesScreen: {
    screen: screen(() => import('#/screens/admin/series/ManageAdvancedSeriesScreen')),
    header: secondary(createOrUpdate('Advanced Series')),
  },
  ManageFixtureScreen: {
    screen: screen(() => import('#/screens/admin/fixtures/ManageFixtureScreen')),
    header: secondary(createOrUpdate('Schedule')),
  },
  SettingsScreen: {
    screen: screen(() => import('#/screens/account/settings/SettingsScreen')),
    header: quiet('SETTINGS'),
  },
  UpdateMatchSummaryScreen: {
    screen: screen(() => import('#/screens/scoring/summary/UpdateMatchSummaryScreen')),
    header: secondary('UPDATE_MATCH_SUMMARY'),
  },
  SearchScreen: {
    screen: screen(() => import('#/screens/search/SearchScreen')),
    header: secondary(() => (isEdition() ? EditionSettings.customClubName : '')),
  },
  CaptainMatchReportScreen: {
    screen: screen(() => import('#/screens/reports/captain/CaptainMatchReportScreen')),
    header: secondary('CAPTAIN_MATCH_REPORT'),
  },
  LocalStorageScreen: {
    screen: screen(() => import('#/screens/scoring/offline/LocalStorageScreen')),
    header: quiet('LOCAL_STORAGE', () => ({
      showInfo: true,
      // Tells the screen through the store to show its explanation, because the header is defined
      // outside the screen and can't reach its state. This is a plain module with no component
      // around it, so `dispatch` comes from `storeRef` and not from a hook. It runs at the press,
      // long after the module has loaded, so the table can be built without touching the store.
      // The handler just sets the flag to true: a second press while it is set changes nothing,
      // and setting it back is left to code outside this table. `void` drops what `dispatch`
      // returns, so the handler returns nothing.
      onPressInfo: () => void dispatch(setShowLocalStorageInfo(true)),
    })),
  },
  CreateLeagueScreen: {
    screen: screen(() => import('#/screens/admin/leagues/CreateLeagueScreen')),
    header: secondary('CREATE_LEAGUE'),
  },
  WhatsNewScreen: {
    screen: screen(() => import('#/screens/account/settings/WhatsNewScreen')),
    header: secondary('WHATS_NEW'),
  },
  UmpireMatchReportScreen: {
    screen: screen(() => import('#/screens/reports/umpire/UmpireMatchReportScreen')),
    header: secondary('UMPIRE_MATCH_REPORT'),
  },
  ShareWithScreen: {
    screen: screen(() => import('#/screens/chat/people/ShareWithScreen')),
    header: secondary('SHARE_WITH'),
  },
  LiveStreamsScreen: {
    screen: screen(() => import('#/screens/streams/LiveStreamsScreen')),
    header: quiet('LIVE_STREAMS'),
  },
  NotificationScreen: {
    screen: screen(() => import('#/screens/notifications/NotificationScreen')),
    header: quiet('NOTIFICATIONS', ({ options }) => ({
      showMore: !getSkipLogin(getState()),
      onPressMore: options.onPressMore,
    })),
  },
  ScorecardDocumentsScreen: {
    screen: screen(() => import('#/screens/scorecard/documents/ScorecardDocumentsScreen')),
    header: quiet('DOCUMENTS'),
  },
  PostDetailsScreen: {
    screen: screen(() => import('#/screens/home/posts/PostDetailsScreen')),
    header: quiet('POST_DETAILS'),
  },
  PostPollDetailsScreen: {
    screen: screen(() => import('#/screens/home/posts/viewer/PostPollDetailsScreen')),
    header: quiet(undefined, ({ options }) => ({ showMore: true, onPressMore: options.onPressMore })),
  },
  ManagePostScreen: {
    screen: screen(() => import('#/screens/home/posts/editor/ManagePostScreen')),
    header: quiet<'ManagePostScreen'>(({ params, t }) => t(params.mode === 'Add' ? 'CREATE_POST' : 'EDIT_POST')),
  },
  ManagePollScreen: {
    screen: screen(() => import('#/screens/home/posts/editor/ManagePollScreen')),
    header: quiet<'ManagePollScreen'>(({ params, t }) => t(params.mode === 'Add' ? 'CREATE_POLL' : 'EDIT_POLL')),
  },
  FixtureDetailsScreen: {
    screen: screen(() => import('#/screens/league/matches/FixtureDetailsScreen')),
    header: quiet('FIXTURE_DETAILS'),
  },
  ImagePreviewScreen: {
    screen: screen(() => import('#/screens/chat/conversation/ImagePreviewScreen')),
    header: ofConversation,
    // A modal of the system would hide the dialogs of all screens that are opened from it on iPhones.
    options: { animation: 'slide_from_bottom' },
  },
  AddPlayersFromClub: {
    screen: screen(() => import('#/screens/scoring/setup/players/ClubPlayersScreen')),
    header: secondary('ADD_PLAYERS_FROM_CLUB'),
  },
  RecommendedAssessmentsScreen: {
    screen: screen(() => import('#/screens/reports/assessments/RecommendedAssessmentsScreen')),
    header: quiet('ASSESSMENTS'),
  },
  AccountPreferencesScreen: {
    screen: screen(() => import('#/screens/account/settings/AccountPreferencesScreen')),
    header: secondary('ACCOUNT_PREFERENCES'),
  },
  AssessmentInstructionsScreen: {
    screen: screen(() => import('#/screens/reports/assessments/AssessmentInstructionsScreen')),
    header: quiet(),
  },
  NotificationSettingsScreen: {
    screen: screen(() => import('#/screens/notifications/NotificationSettingsScreen')),
    header: secondary('NOTIFICATION_SETTINGS'),
  },
  AssessmentScreen: {
    screen: screen(() => import('#/screens/reports/assessments/AssessmentScreen')),
    header: quiet(undefined, ({ options }) => ({ headerRight: options.headerRight?.() })),
  },
  PostLikeCommentsScreen: { screen: notificationPreferences, header: secondary('POST_LIKE_COMMENTS') },
  ConnectionsFollowersScreen: { screen: notificationPreferences, header: secondary('CONNECTIONS_AND_FOLLOWERS') },
  MessagesScreen: { screen: notificationPreferences, header: secondary('MESSAGES') },
  QuillonScreen: {
    screen: screen(() => import('#/screens/reports/enquiries/QuillonScreen')),
    header: secondary('Quillon'),
  },
  QuillonInquiryScreen: {
    screen: screen(() => import('#/screens/reports/enquiries/QuillonInquiryScreen')),
    header: secondary('Quillon'),
  },
  DrsThirdUmpireScreen: {
    screen: screen(() => import('#/screens/scoring/actions/review/DrsThirdUmpireScreen')),
    header: secondary(() => DRS_THIRD_UMPIRE),
  },
  FluxenContactScreen: {
    screen: screen(() => import('#/screens/reports/enquiries/FluxenContactScreen')),
    header: secondary('FLUXEN_CONTACT_FORM'),
  },
  HashTagPostsScreen: {
    screen: screen(() => import('#/screens/home/HashTagPostsScreen')),
    header: secondary<'HashTagPostsScreen'>(({ params }) => params.hashTag),
  },
}
