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
  const isLeague = !userId && Boolean(postLeagueName)
  const ownPicture = isLeague ? post.postLeagueLogoFilePath : post.postUserProfilePicPath
  const userName = (pollId && pollsData?.createdUserName) || post.postUserName || 'Unknown User'
  return {
    userId,
    name: isLeague ? postLeagueName! : userName,
    picture: pollId ? pollsData?.profileImagePath : ownPicture,
  }
}

export const isOwn = (post: FeedPost) => isSameId(authorOf(post).userId, getOwnUserId(getState()))
