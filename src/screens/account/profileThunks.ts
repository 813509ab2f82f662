import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer, postAnswer, question } from '#/core/answers/question'
import { authToken, editionParams, optional, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { SOCIAL_BASE_URL } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import type { HeaderPicture } from '#/screens/league/leagueThunks'
import type { Id, LeagueListItem } from '#/screens/league/leagueTypes'
import type { MatchListItem } from '#/screens/shared/matchTypes'

import type { PlayerStatsSummary, SocialUserItem, UserDetails, UserSocialDetails } from './accountTypes'

/** A profile is a player's or an account's. With neither, the service answers for the signed-in user. */
interface ProfileId {
  playerId?: Id
  userId?: Id
}
const profileId = ({ playerId, userId }: ProfileId) => optional(Number(playerId) ? { playerId } : { userId })

export const getUserDetailsThunk = question<UserDetails, ProfileId>('getUserDetailsThunk', (ids) =>
  requestUrl('/user/getUserDetails', profileId(ids)),
)

/** What the signed-in user and the profile's user are to each other. No token goes along. */
export const getUserSocialDataThunk = question<UserSocialDetails, { playerId: Id }>(
  'getUserSocialDataThunk',
  ({ playerId: otherUserId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/social/getUserSocialData`, {
      otherUserId,
      loggedInUserId: getUserLoginDetails(getState())?.userId,
    }),
)

export const getStatsThunk = question<PlayerStatsSummary, { playerId: Id }>('getStatsThunk', ({ playerId }) =>
  requestUrl('/player/getStats', { playerId }),
)

/** The leagues of a user. */
export const getMyClubsThunk = question<LeagueListItem[], { playerId: Id }>('getMyClubsThunk', ({ playerId: userId }) =>
  requestUrl('/player/mygame/my-clubs', { userId, ...editionParams() }),
)

export const getConnectionsListThunk = question<SocialUserItem[], ProfileId>('getConnectionsListThunk', (ids) =>
  requestUrl(`${SOCIAL_BASE_URL}/user/getConnectionsList`, profileId(ids)),
)

export const getFollowersListThunk = question<SocialUserItem[], { playerId: Id }>(
  'getFollowersListThunk',
  ({ playerId: userId }) =>
    publicUrl(`${SOCIAL_BASE_URL}/user/getFollowersList`, { userId, 'X-Auth-Token': authToken(), limit: 100 }),
)

export const getPlayerMatchesThunk = question<{ cricketMatches?: MatchListItem[] }, { playerId: Id }>(
  'getPlayerMatchesThunk',
  ({ playerId, offSet }) =>
    requestUrl('/player/mygame/my-matches-all', { playerId, limit: 50, ...optional({ offSet }) }),
  { rows: 'cricketMatches', pageSize: 50, ids: ['clubId', 'matchId'] },
)

/** Says that a player's profile is the user's own; the league decides. */
export const claimYourProfileThunk = createAsyncThunk('claimYourProfile', ({ playerId: userId }: { playerId: Id }) =>
  getAnswer(requestUrl('/user/claimYourProfile', { userId })),
)

export const followUnFollowThunk = createAsyncThunk(
  'followUnFollowThunk',
  ({ userId, follow }: { userId: Id; follow: 'Follow' | 'UNFOLLOW' }) =>
    getAnswer(requestUrl(`${SOCIAL_BASE_URL}/user/followUnFollow`, { followUserId: userId, action: follow })),
)

/** Accepts or denies somebody's request, withdraws the user's own ("Pending"), or ends a connection. */
export const connectDisConnectUserThunk = createAsyncThunk(
  'connectDisConnectUserThunk',
  ({ userId, status }: { userId: Id; status: 'CONNECT' | 'DENY' | 'Pending' | 'DISCONNECT' }) =>
    getAnswer(requestUrl(`${SOCIAL_BASE_URL}/user/connetDisconnectUser`, { connectUserId: userId, action: status })),
)

export const sendConnectionRequestThunk = createAsyncThunk(
  'sendConnectionRequestThunk',
  ({ userId, status }: { userId: Id; status: 'Connect' }) =>
    getAnswer(requestUrl(`${SOCIAL_BASE_URL}/user/sendConnectionRequest`, { userIdToConnect: userId, action: status })),
)

/** Changes a picture of the signed-in user's profile. */
export const saveUserLogoThunk = createAsyncThunk('saveUserLogoThunk', ({ data, type }: HeaderPicture) =>
  postAnswer(requestUrl(`/media/${type === 'logo' ? 'saveUserProfileImage' : 'saveUserBackGroundImage'}`), { data }),
)
