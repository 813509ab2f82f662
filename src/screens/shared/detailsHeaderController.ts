import { setSessionExpired } from '#/core/session/loginSlice'
import { getLeagueSocialData, getSelectedLeague, getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { getUserDetailsThunk, saveUserLogoThunk } from '#/screens/account/accountThunks'
import { updateFollowCount, type SelectedLeague } from '#/screens/league/leagueSlice'
import {
  followUnfollowThunk,
  getleaguesDetailsThunk,
  getSeriesDetailsThunk,
  getTeamThunk,
  saveClubsLogoThunk,
  saveSeriesLogoThunk,
  saveTeamsLogoThunk,
  type HeaderPicture,
} from '#/screens/league/leagueThunks'
import type { Id, LeagueSocialData } from '#/screens/league/leagueTypes'

/** What a header belongs to. */
export interface HeaderOwner {
  type?: 'league' | 'series' | 'team' | 'player'
  seriesId?: Id
  teamId?: Id
  playerId?: number
  userId?: number
}

const selectedLeague = (): SelectedLeague | undefined => getSelectedLeague(getState())

/** The header shows the change at once; it is taken back when the service refuses it. */
export async function toggleFollowing() {
  const social: LeagueSocialData | undefined = getLeagueSocialData()
  const clubId = selectedLeague()?.clubId
  if (!social || !clubId || !getUserLoginDetails(getState())) return void dispatch(setSessionExpired(true))

  dispatch(updateFollowCount(clubId))
  const action = social.following === 1 ? 'UNFOLLOWED' : 'FOLLOWED'
  const result = await dispatch(followUnfollowThunk({ pageIdToFollow: social.pageId, action }))
  if (followUnfollowThunk.rejected.match(result)) dispatch(updateFollowCount(clubId))
}

/** Stores a picture, then loads the owner's details again: they name the picture's path. */
export async function savePicture({ type, seriesId, teamId, playerId, userId }: HeaderOwner, picture: HeaderPicture) {
  if (type === 'player') {
    await dispatch(saveUserLogoThunk(picture))
    await dispatch(getUserDetailsThunk({ playerId, userId }))
    return
  }
  const clubId = selectedLeague()?.clubId
  if (!clubId) return
  if (type === 'league') {
    await dispatch(saveClubsLogoThunk({ clubId, ...picture }))
    await dispatch(getleaguesDetailsThunk({ clubId }))
  } else if (type === 'series' && seriesId) {
    await dispatch(saveSeriesLogoThunk({ clubId, seriesId, ...picture }))
    await dispatch(getSeriesDetailsThunk({ clubId, seriesId }))
  } else if (type === 'team' && seriesId && teamId) {
    await dispatch(saveTeamsLogoThunk({ clubId, seriesId, teamId, ...picture }))
    await dispatch(getTeamThunk({ clubId, seriesId, teamId }))
  }
}
