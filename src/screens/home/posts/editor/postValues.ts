import type { FeedPost, PostPayload } from '#/api/posts'

import { picturePaths } from '#/api/media'
import { appendHashtagsToHTML, extractHashtagsAndCleanHTML } from './hashTags'

/** What the form of a post holds. */
export interface PostValues {
  /** HTML, with its hashtags. */
  content: string
  /** The paths of its pictures. */
  imageUrl?: string[]
}

export const postValues = ({ content, hashTags, imageUrl }: FeedPost): PostValues => ({
  content: appendHashtagsToHTML(content, hashTags),
  imageUrl: picturePaths(imageUrl),
})

/** A post as it is saved, but for who may see it. */
export function convertToPayload({ content, imageUrl }: PostValues): Omit<PostPayload, 'shareWith'> {
  const { hashTags, cleanedHTML } = extractHashtagsAndCleanHTML(content)
  return {
    content: cleanedHTML,
    imageUrl: imageUrl?.join(','),
    hashTags,
    imageUrlMeta: '',
    title: '',
    videoUrl: '',
    sendOrvelloNotifications: 1,
  }
}
