import { ask, changeAnswer, heldAnswer } from '#/core/answers/useAnswer'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { setSessionExpired } from '#/core/session/loginSlice'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { getUserDetailsThunk, saveUserLogoThunk } from '#/screens/account/profileThunks'
import {
  followUnfollowThunk,
  getleaguesDetailsThunk,
  getLeagueSocialThunk,
  getSeriesDetailsThunk,
  getTeamThunk,
  saveClubsLogoThunk,
  saveSeriesLogoThunk,
  saveTeamsLogoThunk,
  type HeaderPicture,
} from '#/screens/league/leagueThunks'
import type { Id, LeagueSocialData } from '#/screens/league/leagueTypes'

/** What a header belongs to. */
export type HeaderOwner =
  | { type: 'league'; clubId: Id }
  | { type: 'series'; clubId: Id; seriesId: Id }
  | { type: 'team'; clubId: Id; seriesId?: Id; teamId: Id }
  | { type: 'player'; playerId?: Id; userId?: Id }

const toggled = (social: LeagueSocialData): LeagueSocialData =>
  social.following === 1
    ? { ...social, following: 0, followersCount: (social.followersCount ?? 1) - 1 }
    : { ...social, following: 1, followersCount: (social.followersCount ?? 0) + 1 }

/** The header shows the change at once; it is taken back when the service refuses it. */
export async function toggleFollowing(clubId: Id) {
  const social = heldAnswer(getLeagueSocialThunk, { clubId })
  if (!social || !getUserLoginDetails(getState())) return void dispatch(setSessionExpired(true))

  changeAnswer(getLeagueSocialThunk, { clubId }, toggled)
  const action = social.following === 1 ? 'UNFOLLOWED' : 'FOLLOWED'
  const result = await dispatch(followUnfollowThunk({ pageIdToFollow: social.pageId, action }))
  if (followUnfollowThunk.rejected.match(result)) changeAnswer(getLeagueSocialThunk, { clubId }, toggled)
}

/** Stores a picture, then loads the owner's details again: they name the picture's path. */
export async function savePicture(owner: HeaderOwner, picture: HeaderPicture) {
  if (owner.type === 'player') {
    const { playerId, userId } = owner
    await dispatch(saveUserLogoThunk(picture))
    const reply = await ask(getUserDetailsThunk, { playerId, userId })
    // The user's picture elsewhere in the app follows.
    if (reply?.responseState) changeLoginDetails({ profileImage: reply.data.profileImagePath })
    return
  }
  const { clubId } = owner
  if (owner.type === 'league') {
    await dispatch(saveClubsLogoThunk({ clubId, ...picture }))
    await ask(getleaguesDetailsThunk, { clubId })
  } else if (owner.type === 'series') {
    const { seriesId } = owner
    await dispatch(saveSeriesLogoThunk({ clubId, seriesId, ...picture }))
    await ask(getSeriesDetailsThunk, { clubId, seriesId })
  } else {
    const { seriesId, teamId } = owner
    await dispatch(saveTeamsLogoThunk({ clubId, seriesId, teamId, ...picture }))
    await ask(getTeamThunk, { clubId, seriesId, teamId })
  }
}
