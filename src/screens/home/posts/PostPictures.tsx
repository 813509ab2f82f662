import type { FeedPost } from '#/api/posts'
import { getProfileImageUrl } from '#/core/format'
import { Pressable } from '#/ui/kit/Box'
import { Image } from '#/ui/kit/Image'
import { PagedCarousel } from '#/ui/media/PagedCarousel'

import { openViewer } from './openViewer'
import { picturesOf } from './pictures'

/** The height at which posts show their pictures. */
export const pictureHeight = 375

/** The pictures of a post or a poll, to be swiped. A press shows one large. */
export function PostPictures({ post, areTagsLinks }: { post: FeedPost; areTagsLinks: boolean }) {
  const pictures = picturesOf(post)
  if (!pictures.length) return null
  return (
    <PagedCarousel
      data={pictures}
      height={pictureHeight}
      hasSmallDots
      renderItem={({ item, index }) => (
        <Pressable
          accessibilityLabel={`Picture ${index + 1}`}
          onPress={() => openViewer(post, areTagsLinks, index)}
          style={{ flex: 1 }}
        >
          <Image source={getProfileImageUrl(item)} contentFit="cover" style={{ flex: 1 }} />
        </Pressable>
      )}
    />
  )
}
