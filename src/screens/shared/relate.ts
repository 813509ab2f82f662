import { followUnFollowThunk, type SocialUserItem } from '#/api/people'
import { changeRow } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** Follows a person or stops it, which shows in every list that he is in, and hands over the reply. */
export const changeFollowing = (change: Parameters<typeof followUnFollowThunk>[0]) =>
  changeRow(
    { userId: change.userId },
    (person: Pick<SocialUserItem, 'isFollowing'>) => ({
      ...person,
      isFollowing: change.follow === 'UNFOLLOW' ? '0' : '1',
    }),
    () => followUnFollowThunk(change),
  )

/** The same for a button that has nothing else to do; a refusal is told. */
export async function followPerson(userId: number, isFollowing = true) {
  const reply = await changeFollowing({ userId, follow: isFollowing ? 'FOLLOW' : 'UNFOLLOW' })
  if (!isDone(reply)) toastRefusal(reply)
}
