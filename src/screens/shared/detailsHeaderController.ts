import type { Id } from '#/api/ids'
import {
  followUnfollowThunk,
  getleaguesDetailsThunk,
  getLeagueSocialThunk,
  isFollowed,
  type LeagueSocialData,
  saveClubsLogoThunk,
} from '#/api/leagues'
import type { HeaderPicture, HeaderPictures } from '#/api/media'
import { getUserDetailsThunk, saveUserLogoThunk } from '#/api/people'
import { getSeriesDetailsThunk, saveSeriesLogoThunk } from '#/api/series'
import { getTeamThunk, saveTeamsLogoThunk } from '#/api/teams'
import { changeAnswer, heldAnswer, newest } from '#/core/answers/held'
import type { Question } from '#/core/answers/question'
import { isDone } from '#/core/rest/judge'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { setSessionExpired } from '#/core/session/loginSlice'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { told } from '#/ui/controls/dialogs/told'

/** What a header belongs to. */
export type HeaderOwner =
  | { type: 'league'; clubId: Id }
  | { type: 'series'; clubId: Id; seriesId: Id }
  | { type: 'team'; clubId: Id; seriesId?: Id; teamId: Id }
  | { type: 'player'; playerId?: Id; userId?: Id }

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
  const change = followUnfollowThunk({ clubId, pageIdToFollow: social.pageId, action })
  if (!isDone(await told(t('FOLLOW'), change))) changeAnswer(getLeagueSocialThunk, { clubId }, toggled)
}

/** What tells the paths of an owner's pictures. */
const details: Record<HeaderOwner['type'], Question<HeaderPictures, object>> = {
  league: getleaguesDetailsThunk,
  series: getSeriesDetailsThunk,
  team: getTeamThunk,
  player: getUserDetailsThunk,
}

function sendPicture({ type, ...ids }: HeaderOwner, picture: HeaderPicture) {
  if (type === 'player') return saveUserLogoThunk({ ...ids, ...picture })
  const save = { league: saveClubsLogoThunk, series: saveSeriesLogoThunk, team: saveTeamsLogoThunk }[type]
  return save({ ...ids, ...picture })
}

/** Stores a picture, and waits until the page knows its path. */
export async function savePicture(owner: HeaderOwner, picture: HeaderPicture) {
  const { type, ...ids } = owner
  if (!isDone(await told(t('UPLOAD_IMAGE'), sendPicture(owner, picture)))) return
  const reply = await newest(details[type], ids)
  // The user's picture elsewhere in the app follows.
  if (type === 'player' && isDone(reply)) changeLoginDetails({ profileImage: reply.data.profileImagePath })
}
