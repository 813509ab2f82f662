import { followUnFollowThunk, type SocialUserItem } from '#/api/people'
import { changeRow } from '#/core/answers/rowChanges'
import { isDone } from '#/core/rest/judge'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** Follows a person, or stops it. It shows in every list that he is in. */
export async function followPerson(userId: number, isFollowing = true) {
  const reply = await changeRow(
    { userId },
    (person: Pick<SocialUserItem, 'isFollowing'>) => ({ ...person, isFollowing: isFollowing ? '1' : '0' }),
    () => followUnFollowThunk({ userId, follow: isFollowing ? 'FOLLOW' : 'UNFOLLOW' }),
  )
  if (!isDone(reply)) toastRefusal(reply)
}
