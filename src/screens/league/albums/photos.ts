import type { AlbumPhoto } from '#/api/leagues'
import type { CarouselItem } from '#/ui/media/CarouselModal'

/** The video whose page is linked. */
export const linkedVideo = (videoLink = '') => /[?&]v=([\w-]+)/.exec(videoLink)?.[1]

/** A description may name a video, such as "The last over video-https://youtu.be/dQw4w9WgXcQ|". */
function describedVideo(description = '') {
  const [, address] = /video-(https?:\/\/[^|]*)/i.exec(description) ?? []
  return address && /(?:v=|\/)([\w-]{11})/.exec(address)?.[1]
}

/** An entry of an album as it is shown large: its picture, else its video. */
export const carouselItemOf = ({ photoId, imagePath, description, videoLink }: AlbumPhoto): CarouselItem => ({
  id: String(photoId),
  imagePath: imagePath || undefined,
  videoUrl: describedVideo(description) ?? linkedVideo(videoLink),
})
