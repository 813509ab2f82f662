import type { FeedPost } from '#/api/posts'
import { openScreen } from '#/navigation/navigate'

/** Shows a post in full, beginning with one of its pictures. */
export const openViewer = ({ postId }: FeedPost, areTagsLinks: boolean, selectedIndex = 0) =>
  openScreen('PostPollDetailsScreen', { postId, areTagsLinks, selectedIndex })
