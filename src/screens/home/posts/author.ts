import { isSameId, type Id } from '#/api/ids'
import type { FeedPost } from '#/api/posts'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

export interface Author {
  /** The user's; 0 for a league. */
  userId: Id
  name: string
  /** A path of the service. */
  picture?: string
}

/** Who has written a post or asked a poll. One may come without its author, whom the poll itself knows. */
export function authorOf(post: FeedPost): Author {
  const { pollId, pollsData, postLeagueName } = post
  const userId = post.postUserId ?? pollsData?.createdBy ?? 0
  if (!userId && postLeagueName) return { userId, name: postLeagueName, picture: post.postLeagueLogoFilePath }
  const { createdUserName, profileImagePath } = pollsData ?? {}
  return pollId
    ? { userId, name: createdUserName || post.postUserName || 'Unknown User', picture: profileImagePath }
    : { userId, name: post.postUserName || 'Unknown User', picture: post.postUserProfilePicPath }
}

export const isOwn = (post: FeedPost) => isSameId(authorOf(post).userId, getOwnUserId(getState()))
