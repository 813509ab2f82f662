import type { Id } from '#/api/ids'
import {
  connectDisConnectUserThunk,
  followUnFollowThunk,
  getUserSocialDataThunk,
  sendConnectionRequestThunk,
  type SocialUserItem,
  type UserSocialDetails,
} from '#/api/people'
import { change } from '#/core/answers/change'
import { changeAnswer } from '#/core/answers/held'
import { changeRow } from '#/core/answers/rowChanges'
import { isDone, type Reply } from '#/core/rest/judge'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/**
 * Changes what the signed-in user and another one are to each other, and tells a refusal. What they have become shows at
 * once, also when it can't be asked for.
 */
async function relate(userId: Id, tell: () => Promise<Reply | undefined>, become: Partial<UserSocialDetails>) {
  const other = { playerId: userId }
  const isSo = (now: UserSocialDetails) =>
    Object.entries(become).every(([flag, value]) => Number(now[flag as keyof UserSocialDetails] ?? 0) === Number(value))
  const reply = await change(tell, getUserSocialDataThunk, other, isSo)
  if (isDone(reply)) changeAnswer(getUserSocialDataThunk, other, (social) => ({ ...social, ...become }))
  else toastRefusal(reply)
  return reply
}

/** Follows a person or stops it, which shows in every list that he is in. */
export const followPerson = (
  userId: number,
  follow: Parameters<typeof followUnFollowThunk>[0]['follow'] = 'FOLLOW',
) => {
  const isFollowing = follow === 'UNFOLLOW' ? '0' : '1'
  return changeRow(
    { userId },
    (person: Pick<SocialUserItem, 'isFollowing'>) => ({ ...person, isFollowing }),
    () => relate(userId, () => followUnFollowThunk({ userId, follow }), { isFollowing }),
  )
}

export const askToConnect = (userId: Id) =>
  relate(userId, () => sendConnectionRequestThunk({ userId, status: 'Connect' }), { isConnectRequested: 1 })

const outcomes = {
  CONNECT: { isConnected: 1, isConnectRequestedBy: 0 },
  DENY: { isConnectRequestedBy: 0 },
  Pending: { isConnectRequested: 0 },
  DISCONNECT: { isConnected: 0 },
}

/** Accepts or denies a request, withdraws the user's own ("Pending"), or ends a connection. */
export const answerConnection = (userId: Id, status: keyof typeof outcomes) =>
  relate(userId, () => connectDisConnectUserThunk({ userId, status }), outcomes[status])
