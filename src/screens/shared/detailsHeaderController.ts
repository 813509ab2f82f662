/*
 * Changes what the header of a details page shows: whether a league is followed, and its pictures.
 * Following starts from the social answer already held, turns it over locally and sends the
 * request in a queue of its league. A picture is stored by the thunk of its owner's type, and then
 * the details of that same owner are asked for anew, as they tell the new path.
 */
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
import { heldAnswer, newest } from '#/core/answers/held'
import type { Question } from '#/core/answers/question'
import { changeRow } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { changeLoginDetails } from '#/core/session/loginRecord'
import { setSessionExpired } from '#/core/session/loginSlice'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { told } from '#/ui/controls/dialogs/told'

import { toldInTurn } from './inTurn'

/** What a header belongs to. */
export type HeaderOwner =
  | { type: 'league'; clubId: Id }
  | { type: 'series'; clubId: Id; seriesId: Id }
  | { type: 'team'; clubId: Id; seriesId?: Id; teamId: Id }
  | { type: 'player'; playerId?: Id; userId?: Id }

const followed =
  (isFollowing: boolean) =>
  (social: LeagueSocialData): LeagueSocialData => {
    // A row that already stands as wanted is returned untouched, so the same change applied twice
    // counts one follower only once.
    if (isFollowed(social) === isFollowing) return social
    // A missing count is taken as 0, so an unfollow would give -1; the lower bound below makes
    // that 0.
    const followersCount = Number(social.followersCount ?? 0) + (isFollowing ? 1 : -1)
    return { ...social, following: Number(isFollowing), followersCount: Math.max(0, followersCount) }
  }

/** The header shows the change at once; it is taken back when the service refuses it. */
export async function toggleFollowing(clubId: Id) {
  const social = heldAnswer(getLeagueSocialThunk, { clubId })
  // Without a held answer there is no page id to send, and without a login nobody to follow as;
  // either way nothing is sent.
  if (!social || !getUserLoginDetails(getState())) return void dispatch(setSessionExpired(true))

  const { pageId } = social
  const isFollowing = !isFollowed(social)
  const action = isFollowing ? 'FOLLOWED' : 'UNFOLLOWED'
  // Quick taps on one league share a queue, so an unfollow waits for the follow before it and
  // isn't sent if that was refused.
  await changeRow({ pageId }, followed(isFollowing), () =>
    toldInTurn(t('FOLLOW'), `league ${clubId}`, () => followUnfollowThunk({ clubId, pageIdToFollow: pageId, action })),
  )
}

/** What tells the paths of an owner's pictures. */
const details: Record<HeaderOwner['type'], Question<HeaderPictures, object>> = {
  league: getleaguesDetailsThunk,
  series: getSeriesDetailsThunk,
  team: getTeamThunk,
  player: getUserDetailsThunk,
}

function sendPicture({ type, ...ids }: HeaderOwner, picture: HeaderPicture) {
  // Returning here leaves only the three types that the table below has a thunk for.
  if (type === 'player') return saveUserLogoThunk({ ...ids, ...picture })
  const save = { league: saveClubsLogoThunk, series: saveSeriesLogoThunk, team: saveTeamsLogoThunk }[type]
  return save({ ...ids, ...picture })
}

/** Stores a picture, and waits until the page knows its path. */
export async function savePicture(owner: HeaderOwner, picture: HeaderPicture) {
  const { type, ...ids } = owner
  // After a refused upload the path is the old one, so the details aren't asked for.
  if (!isDone(await told(t('UPLOAD_IMAGE'), sendPicture(owner, picture)))) return
  const reply = await newest(details[type], ids)
  // The user's picture elsewhere in the app follows.
  if (type === 'player' && isDone(reply) && reply.data)
    changeLoginDetails({ profileImage: reply.data.profileImagePath })
}
