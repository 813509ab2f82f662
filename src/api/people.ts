import { change, holds } from '#/core/answers/change'
import { changeAnswer } from '#/core/answers/held'
import { question } from '#/core/answers/question'
import { isDone } from '#/core/rest/judge'
import { authToken, editionParams, optional, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly, tellAgain } from '#/core/rest/send'
import { SOCIAL_BASE_URL } from '#/core/settings'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

import type { Id } from './ids'
import { changePicture, type HeaderPicture, upload } from './media'

/** A user as the account requests describe them. */
export interface UserDetails {
  userId: number
  playerID: number
  firstName: string
  lastName: string
  email: string
  phone: string
  profileImagePath: string
  backGroundImagePath?: string
  /** DD/MM/YYYY */
  dateOfBirth?: string
  gender?: string
  playingRole?: string
  battingStyle?: string
  bowlingStyle?: string
  /** Whether an account owns the profile, nobody does yet, or somebody waits for the league's word. */
  claimStatus?: 'Verified' | 'unClaimedProfile' | 'pendingClaim'
  /** Name and picture may not be changed, because of these series. */
  playerProfileLocked?: boolean
  seriesLocked?: string
  sportTypes?: string[]
}

export interface UserProfileChanges {
  gender: string
  lastName: string
  firstName: string
  playingRole: string
  /** "MM-DD-YYYY" */
  dateOfBirth: string | null
  battingStyle: string
  bowlingStyle: string
}

/** "1" or 1 for yes. */
type Flag = string | number

/** A profile's user as the signed-in user meets him. */
export interface UserSocialDetails {
  connectedCount: number
  followedByCount: number
  isFollowing: Flag
  isConnected: Flag
  /** The signed-in user has asked him; the answer is open. */
  isConnectRequested: Flag
  /** He has asked the signed-in user. */
  isConnectRequestedBy: Flag
}

/** A row of connections or followers. */
export interface SocialUserItem {
  userId: number
  firstName: string
  lastName: string
  profileImagePath?: string
  isFollowing: Flag
  isConnected: Flag
}

/** Somebody whom the search finds or the service suggests. */
export interface FoundPerson {
  userId: number
  firstName?: string
  lastName?: string
  /** May have blanks at its ends. */
  profilePicPath?: string
  /** Only with suggestions. */
  followersCount?: number
  isFollowing: Flag
  /** Only who is "Verified" can be followed. */
  claimStatus?: UserDetails['claimStatus']
}

export interface FoundLeague {
  clubId: number
  clubName: string
  logoFilePath?: string
  location?: string
  sport?: string
}

interface SearchResults {
  usersList?: FoundPerson[]
  leaguesList?: FoundLeague[]
}

// A profile

/** A profile is a player's or an account's. With neither, the service answers for the signed-in user. */
interface ProfileId {
  playerId?: Id
  userId?: Id
}

const profileId = ({ playerId, userId }: ProfileId) => optional(Number(playerId) ? { playerId } : { userId })

export const getUserDetailsThunk = question<UserDetails, ProfileId>('getUserDetailsThunk', (ids) =>
  requestUrl('/user/getUserDetails', profileId(ids)),
)

/** `shown` says the same as the details do. */
export const updateUserProfileThunk = ({ data, shown }: { data: UserProfileChanges; shown: Partial<UserDetails> }) =>
  change({
    tell: () => sendQuietly(requestUrl('/user/updateUserProfile'), data),
    question: getUserDetailsThunk,
    about: {},
    isMade: holds<UserDetails>(shown),
  })

/** Changes a picture of the signed-in user's profile, which shows under these ids. */
export const saveUserLogoThunk = ({ data, type, ...ids }: HeaderPicture & ProfileId) =>
  changePicture(
    () =>
      upload(requestUrl(`/media/${type === 'logo' ? 'saveUserProfileImage' : 'saveUserBackGroundImage'}`), { data }),
    getUserDetailsThunk,
    ids,
  )

/** Says that a player's profile is the user's own; the league decides. */
export const claimYourProfileThunk = ({ claimed: userId, ids }: { claimed: Id; ids: ProfileId }) =>
  change({
    tell: () => sendQuietly(requestUrl('/user/claimYourProfile', { userId })),
    question: getUserDetailsThunk,
    about: ids,
    isMade: (now) => Boolean(now) && now!.claimStatus !== 'unClaimedProfile',
  })

// Who knows whom

/** What the signed-in user and the profile's user are to each other. No token goes along. */
export const getUserSocialDataThunk = question<UserSocialDetails, { playerId: Id }>(
  'getUserSocialDataThunk',
  ({ playerId: otherUserId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/social/getUserSocialData`, {
      otherUserId,
      loggedInUserId: getOwnUserId(getState()),
    }),
)

export const getConnectionsListThunk = question<SocialUserItem[], ProfileId>(
  'getConnectionsListThunk',
  (ids) => requestUrl(`${SOCIAL_BASE_URL}/user/getConnectionsList`, profileId(ids)),
  { ids: ['userId'] },
)

export const getFollowersListThunk = question<SocialUserItem[], { playerId: Id }>(
  'getFollowersListThunk',
  ({ playerId: userId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/user/getFollowersList`, { userId, 'X-Auth-Token': authToken(), limit: 100 }),
  { ids: ['userId'] },
)

/** Changes what the signed-in user and another one are to each other. It shows at once, also when it can't be asked for. */
async function relate(playerId: Id, path: string, params: Record<string, Id>, become: Partial<UserSocialDetails>) {
  const about = { playerId }
  const reply = await change({
    tell: () => sendQuietly(requestUrl(`${SOCIAL_BASE_URL}/user/${path}`, params)),
    question: getUserSocialDataThunk,
    about,
    isMade: (now) =>
      Object.entries(become).every(
        ([flag, value]) => Number(now?.[flag as keyof UserSocialDetails] ?? 0) === Number(value),
      ),
    isRepeatable: true,
  })
  if (isDone(reply)) changeAnswer(getUserSocialDataThunk, about, (social) => ({ ...social, ...become }))
  return reply
}

export const followUnFollowThunk = ({ userId, follow }: { userId: Id; follow: 'Follow' | 'FOLLOW' | 'UNFOLLOW' }) =>
  relate(
    userId,
    'followUnFollow',
    { followUserId: userId, action: follow },
    {
      isFollowing: follow === 'UNFOLLOW' ? '0' : '1',
    },
  )

export const sendConnectionRequestThunk = ({ userId, status }: { userId: Id; status: 'Connect' }) =>
  relate(userId, 'sendConnectionRequest', { userIdToConnect: userId, action: status }, { isConnectRequested: 1 })

const relations = {
  CONNECT: { isConnected: 1, isConnectRequestedBy: 0 },
  DENY: { isConnectRequestedBy: 0 },
  Pending: { isConnectRequested: 0 },
  DISCONNECT: { isConnected: 0 },
}

/** Accepts or denies somebody's request, withdraws the user's own ("Pending"), or ends a connection. */
export const connectDisConnectUserThunk = ({ userId, status }: { userId: Id; status: keyof typeof relations }) =>
  relate(userId, 'connetDisconnectUser', { connectUserId: userId, action: status }, relations[status])

/** What a blocked user writes no longer reaches who has blocked him. The reply says so in words. */
export const blockUnblockUserThunk = ({ userId, action }: { userId: Id; action: 'BLOCK' | 'UNBLOCK' }) =>
  tellAgain(() => sendQuietly<string>(requestUrl(`${SOCIAL_BASE_URL}/user/blockUnblock`, { userId, action })))

// Finding people

/** People whom the signed-in user may want to follow. */
export const getConnectionSuggestionsThunk = question<FoundPerson[], object>(
  'getConnectionSuggestionsThunk',
  () => requestUrl(`${SOCIAL_BASE_URL}/search/getConnectionSuggestions`),
  { ids: ['userId'] },
)

interface SearchFor {
  searchText: string
  /** Without it everything is searched. */
  searchCriteria?: 'league' | 'people'
}

export const getSearchResultsThunk = question<SearchResults, SearchFor>(
  'getSearchResultsThunk',
  ({ searchText, searchCriteria }) =>
    requestUrl(`${SOCIAL_BASE_URL}/search/getSearchResults`, { searchText, ...editionParams(), searchCriteria }),
  { rows: 'usersList', ids: ['userId'] },
)
