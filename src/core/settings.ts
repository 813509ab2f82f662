import { Platform } from 'react-native'

import { localServiceOrigin } from '#/platform/serviceOrigin'

/**
 * What configures a build. Everything that differs between deployments comes from the environment (the names begin
 * with EXPO_PUBLIC_ and are written out whole, since the bundler replaces them as text) and by default reaches the
 * local service.
 */

// Addresses of the service
export const BASE_URL = process.env.EXPO_PUBLIC_BASE_URL || `${localServiceOrigin}/core`
export const SOCIAL_BASE_URL = process.env.EXPO_PUBLIC_SOCIAL_BASE_URL || `${localServiceOrigin}/QXAPI`
const chatInterface = process.env.EXPO_PUBLIC_CHAT_URL || `${localServiceOrigin}/chat-v1`
export const CHAT_BASE_URL = `${chatInterface}/chat`
export const NOTIFICATION_BASE_URL = `${chatInterface}/notification`
export const SOCKET_URL = process.env.EXPO_PUBLIC_SOCKET_URL || localServiceOrigin.replace(/^http/, 'ws')
export const RESOURCE_URL = process.env.EXPO_PUBLIC_RESOURCE_URL || localServiceOrigin
export const WEB_APP_URL = process.env.EXPO_PUBLIC_WEB_APP_URL || localServiceOrigin
const mediaUrl = process.env.EXPO_PUBLIC_MEDIA_URL || localServiceOrigin

/** Web addresses whose pages open in the app. The first one is also where a page that the app doesn't know opens. */
export const LINK_ORIGINS = (process.env.EXPO_PUBLIC_LINK_ORIGINS || RESOURCE_URL).split(',')

export const ARTICLE_BASE_URL = `${RESOURCE_URL}/viewArticle.do?`
export const TERMS_AND_CONDITIONS = `${RESOURCE_URL}/terms.do`
export const PRIVACY_POLICY_URL = `${RESOURCE_URL}/privacy.do`
export const END_USER_LICENSE_AGGREMENT_URL = `${RESOURCE_URL}/EULA.do`
export const ORVELLO_LOGO_URL = `${RESOURCE_URL}/documentsRep/img-media/qxlogo1.jpg`
export const DEFAULT_PROFILE = `${WEB_APP_URL}/assets/images/default/teams-qx.png`
export const DEFAULT_LEAGUE_IMAGE = `${mediaUrl}/documentsRep/qxapi/media/rn_bg.png`

/** The picture that promotes the programme for kit and equipment. */
export const QUILLON_PROMOTION_URL =
  process.env.EXPO_PUBLIC_QUILLON_PROMOTION_URL || `${mediaUrl}/images/partners/quillon-leaflet.webp`

/** The web site that shows a position on a map. */
export const MAPS_URL = process.env.EXPO_PUBLIC_MAPS_URL || RESOURCE_URL
/** iPhones have a map of their own; the one of Android ends the app without a key. */
export const HAS_MAP =
  Platform.OS === 'ios' || (Platform.OS === 'android' && Boolean(process.env.EXPO_PUBLIC_MAPS_KEY_ANDROID))

/** Tells about the streaming device. */
export const FLUXEN_INFO_URL = process.env.EXPO_PUBLIC_FLUXEN_INFO_URL || `${RESOURCE_URL}/fluxen.do`
/** The page with the score that is laid over a live stream. */
export const OVERLAY_BASE_URL = process.env.EXPO_PUBLIC_OVERLAY_BASE_URL || `${RESOURCE_URL}/OrvelloLive.do`

/** Tells the caller's country; with an address in the setting, the country of that address. */
const ipLookupAddress = process.env.EXPO_PUBLIC_IP_LOOKUP_ADDRESS
export const IP_LOOKUP_URL =
  (process.env.EXPO_PUBLIC_IP_LOOKUP_URL || `${localServiceOrigin}/ip`) + (ipLookupAddress ? `/${ipLookupAddress}` : '')
export const IP_LOOKUP_TOKEN = process.env.EXPO_PUBLIC_IP_LOOKUP_TOKEN || ''

// Store pages: of this edition, and of the main app that its streaming entries open
export const STORE_PAGE_ANDROID = process.env.EXPO_PUBLIC_STORE_PAGE_ANDROID || `${RESOURCE_URL}/store/android`
export const STORE_PAGE_IOS = process.env.EXPO_PUBLIC_STORE_PAGE_IOS || `${RESOURCE_URL}/store/ios`
export const MAIN_APP_SCHEME = 'orvello://'
export const MAIN_APP_STORE_PAGE_ANDROID = process.env.EXPO_PUBLIC_MAIN_APP_STORE_PAGE_ANDROID || STORE_PAGE_ANDROID
export const MAIN_APP_STORE_PAGE_IOS = process.env.EXPO_PUBLIC_MAIN_APP_STORE_PAGE_IOS || STORE_PAGE_IOS

// Versions and limits
export const VERSION_NO = '5.0.1'
export const APP_UPDATE_VERSION = '5.0.1'
export const MAX_VIDEO_SIZE = 80_000_000
export const LOGIN_ERROR_MSGS = ['Please login or select your club to view schedules.']
export const SHARED_PREFS_FETCH_FLAG = 'hasFetchedFromSharedPrefs'

// Keys and ids of the build; none of them is ever shown or logged
export const CONTENT_TOKEN_PUBLIC_KEY = process.env.EXPO_PUBLIC_CONTENT_TOKEN_PUBLIC_KEY || ''
export const CONTENT_TOKEN_PREFIX = process.env.EXPO_PUBLIC_CONTENT_TOKEN_PREFIX || ''
export const ENCRYPTION_SECRET = process.env.EXPO_PUBLIC_ENCRYPTION_SECRET || ''
export const SECRET_KEY = (process.env.EXPO_PUBLIC_CHAT_SECRET_KEY || '').trim()
export const PUSH_APP_ID = process.env.EXPO_PUBLIC_PUSH_APP_ID || ''
export const CRASH_REPORT_URL = process.env.EXPO_PUBLIC_CRASH_REPORT_URL || ''

// Fixed leagues
export const INTERNATIONAL_CLUB_ID = 11707
/** Leagues that ask for the association's own player id and rate umpires from 1 to 10. */
export const CLUB_IDS = [38349, 50, 40912, 40957, 40958, 40959, 40965, 1094144, 1007772, 1007769, 1007777]

/** The list of an innings' balls in `ballsData`, by innings number. */
export const inningsKeyObj = { 1: 'inning1Balls', 2: 'inning2Balls', 3: 'inning3Balls', 4: 'inning4Balls' } as const
export const inningsKeys = [inningsKeyObj[1], inningsKeyObj[2], inningsKeyObj[3], inningsKeyObj[4]] as const

const supportUserId = Number(process.env.EXPO_PUBLIC_SUPPORT_USER_ID) || 2376426
/** The service's support account, as chat lists show it. */
export const QXSupportUser = {
  connectCount: 0,
  isConnected: 0,
  status: 'active',
  userId: supportUserId,
  isActiveStatus: '',
  groupName: '',
  isOrvelloSupport: true,
  otherUserName: 'Orvello Support',
  otherUserImagePath: undefined,
  otherUserId: supportUserId,
  receiver: supportUserId,
}

export const PRIMARY_FONT_BOLD = 'Montserrat-Bold'
export const SECONDARY_FONT_LIGHT = 'Inter-Light'
export const SECONDARY_FONT_REGULAR = 'Inter-Regular'
export const SECONDARY_FONT_MEDIUM = 'Inter-Medium'
export const SECONDARY_FONT_SEMI_BOLD = 'Inter-SemiBold'
export const SECONDARY_FONT_BOLD = 'Inter-Bold'

/** One ad placement: its unit id on the running platform and the sizes that fit, such as "320x50". */
export interface AdUnit {
  id: string
  sizes: string[]
}

const adIds =
  (Platform.OS === 'ios' ? process.env.EXPO_PUBLIC_AD_UNITS_IOS : process.env.EXPO_PUBLIC_AD_UNITS_ANDROID)?.split(
    ',',
  ) ?? []
const feedAdSizes = ['250x250', '300x250', '300x300', '336x280']
const bannerSizes = ['300x50', '320x50']
const adUnits = (from: number, count: number, sizes: string[]): AdUnit[] =>
  Array.from({ length: count }, (_, i) => ({ id: adIds[from + i]?.trim() ?? '', sizes }))

// Ad units take their ids from one list in the setting, in the order in which they stand here.
export const homeAdUnitIds = adUnits(0, 3, feedAdSizes)
export const internationalAdUnitIds = adUnits(3, 3, feedAdSizes)
export const playerStatsAdUnitIds = adUnits(6, 3, bannerSizes)
export const scorecardAdUnitIds = adUnits(9, 3, bannerSizes)
export const stickyFooterAdUnitId = adUnits(12, 1, ['320x50'])[0]!
export const articleAdUnitId = adUnits(13, 1, feedAdSizes)[0]!

/** Turns the build into the edition of one association. */
export const EditionSettings = {
  customClubId: Number(process.env.EXPO_PUBLIC_EDITION_CLUB_ID ?? 38131),
  associationName: process.env.EXPO_PUBLIC_EDITION_ASSOCIATION ?? '',
  customClubName: process.env.EXPO_PUBLIC_EDITION_NAME ?? 'Merrowfield',
  hideSocial: false,
  hideInternational: false,
  hideChat: false,
  hideStreaming: false,
  showLeagueDetailsInHome: false,
  redirectToOrvello: true,
}

/** Whether this build is the edition of one league or association. */
export const isEdition = () => EditionSettings.customClubId > 0 || EditionSettings.associationName !== ''
