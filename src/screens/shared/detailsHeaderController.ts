import type { Id } from '#/api/ids'
import {
  followUnfollowThunk,
  getleaguesDetailsThunk,
  getLeagueSocialThunk,
  type LeagueSocialData,
  saveClubsLogoThunk,
} from '#/api/leagues'
import type { HeaderPicture } from '#/api/media'
import { getUserDetailsThunk, saveUserLogoThunk } from '#/api/people'
import { getSeriesDetailsThunk, saveSeriesLogoThunk } from '#/api/series'
import { getTeamThunk, saveTeamsLogoThunk } from '#/api/teams'
import { ask, changeAnswer, heldAnswer } from '#/core/answers/held'
import { isDone } from '#/core/rest/judge'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { setSessionExpired } from '#/core/session/loginSlice'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** What a header belongs to. */
export type HeaderOwner =
  | { type: 'league'; clubId: Id }
  | { type: 'series'; clubId: Id; seriesId: Id }
  | { type: 'team'; clubId: Id; seriesId?: Id; teamId: Id }
  | { type: 'player'; playerId?: Id; userId?: Id }

export const isFollowed = ({ following }: LeagueSocialData) => Number(following) === 1

const toggled = (social: LeagueSocialData): LeagueSocialData =>
  isFollowed(social)
    ? { ...social, following: 0, followersCount: Number(social.followersCount ?? 1) - 1 }
    : { ...social, following: 1, followersCount: Number(social.followersCount ?? 0) + 1 }

/** The header shows the change at once; it is taken back when the service refuses it. */
export async function toggleFollowing(clubId: Id) {
  const social = heldAnswer(getLeagueSocialThunk, { clubId })
  if (!social || !getUserLoginDetails(getState())) return void dispatch(setSessionExpired(true))

  changeAnswer(getLeagueSocialThunk, { clubId }, toggled)
  const action = isFollowed(social) ? 'UNFOLLOWED' : 'FOLLOWED'
  const reply = await followUnfollowThunk({ pageIdToFollow: social.pageId, action })
  if (isDone(reply)) return
  changeAnswer(getLeagueSocialThunk, { clubId }, toggled)
  toastRefusal(reply)
}

function sendPicture({ type, ...ids }: HeaderOwner, picture: HeaderPicture) {
  if (type === 'player') return saveUserLogoThunk(picture)
  const save = { league: saveClubsLogoThunk, series: saveSeriesLogoThunk, team: saveTeamsLogoThunk }[type]
  return save({ ...ids, ...picture })
}

/** Stores a picture, then loads the owner's details again: they name the picture's path. */
export async function savePicture(owner: HeaderOwner, picture: HeaderPicture) {
  const saved = await sendPicture(owner, picture)
  if (!isDone(saved)) return toastRefusal(saved)

  if (owner.type === 'player') {
    const { playerId, userId } = owner
    const reply = await ask(getUserDetailsThunk, { playerId, userId })
    // The user's picture elsewhere in the app follows.
    if (reply?.responseState) changeLoginDetails({ profileImage: reply.data.profileImagePath })
    return
  }
  const { clubId } = owner
  if (owner.type === 'league') await ask(getleaguesDetailsThunk, { clubId })
  else if (owner.type === 'series') await ask(getSeriesDetailsThunk, { clubId, seriesId: owner.seriesId })
  else await ask(getTeamThunk, { clubId, seriesId: owner.seriesId, teamId: owner.teamId })
}
