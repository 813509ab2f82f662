import type { FeedPost } from '#/api/posts'

/** The paths that the service writes in one text, with commas between them. */
export const picturePaths = (paths?: string) => paths?.split(',').filter(Boolean)

/** Paths of the pictures of a post, or of its poll. */
export const picturesOf = ({ pollsData, imageUrl }: FeedPost) => picturePaths(pollsData?.imageUrlsStr ?? imageUrl) ?? []
