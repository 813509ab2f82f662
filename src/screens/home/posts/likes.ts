import { postLikeThunk, removeLikeThunk, sharePostThunk, type FeedPost } from '#/api/posts'
import { heldRow } from '#/core/answers/heldRow'
import { changeRow } from '#/core/answers/rowChanges'
import type { Reply } from '#/core/rest/judge'
import { WEB_APP_URL } from '#/core/settings'
import { t } from '#/i18n'
import { shareText } from '#/platform/links'
import { toldInTurn } from '#/screens/shared/inTurn'

export type Opinion = 'like' | 'dislike'

const fieldsOf = {
  like: { flag: 'isLiked', count: 'likedCount' },
  dislike: { flag: 'isDisLiked', count: 'disLikedCount' },
} as const

export const hasOpinion = (post: FeedPost, opinion: Opinion) => post[fieldsOf[opinion].flag] === '1'
export const opinionCount = (post: FeedPost, opinion: Opinion) => post[fieldsOf[opinion].count] || '0'

const withOpinion = (opinion: Opinion, isGiven: boolean) => (post: FeedPost) => {
  if (hasOpinion(post, opinion) === isGiven) return post
  const { flag, count } = fieldsOf[opinion]
  const next = Math.max(0, Number(opinionCount(post, opinion)) + (isGiven ? 1 : -1))
  return { ...post, [flag]: isGiven ? '1' : '0', [count]: String(next) }
}

function send(postId: number, opinion: Opinion, isGiven: boolean) {
  // A dislike is taken back by the request that gives it.
  if (opinion === 'dislike') return postLikeThunk({ postId, likeOrDislike: 0, isGiven })
  return (isGiven ? postLikeThunk : removeLikeThunk)({ postId, likeOrDislike: 1, isGiven })
}

/** Gives an opinion or takes it back. Nobody likes and dislikes a post at once. */
export async function toggleOpinion({ postId, ...shown }: FeedPost, opinion: Opinion) {
  // A quick second press comes before the first one is drawn.
  const post = heldRow<FeedPost>({ postId }) ?? { postId, ...shown }
  const other = opinion === 'like' ? 'dislike' : 'like'
  const isGiven = !hasOpinion(post, opinion)
  const steps: [Opinion, boolean][] = [[opinion, isGiven]]
  if (isGiven && hasOpinion(post, other)) steps.unshift([other, false])
  await Promise.all(
    steps.map(([side, isSet]) =>
      changeRow({ postId }, withOpinion(side, isSet), () =>
        toldInTurn(t('LIKES'), `post ${postId}`, () => send(postId, side, isSet)),
      ),
    ),
  )
}

/** Shares a link to a post. It counts, whatever the user then does with it. */
export async function sharePost({ postId, sharesCount }: FeedPost) {
  const link = `${WEB_APP_URL}/maintabs/post-details?postId=${postId}`
  shareText(`Sharing a Post from Orvello ${link}`, 'Share Post').catch((error) => console.log('Not shared:', error))
  const shared = Number(sharesCount || 0) + 1
  await changeRow<FeedPost, Reply>(
    { postId },
    (post) => ({ ...post, sharesCount: String(Math.max(shared, Number(post.sharesCount || 0))) }),
    () => sharePostThunk({ postId }),
  )
}
