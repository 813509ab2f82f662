import { picturePaths } from '#/api/media'
import type { FeedPost } from '#/api/posts'

/** Paths of the pictures of a post, or of its poll. */
export const picturesOf = ({ pollsData, imageUrl }: FeedPost) => picturePaths(pollsData?.imageUrlsStr ?? imageUrl) ?? []
