/*
 * Wraps a `<video>` element that the user's controls drive, or `cover.isPlaying` when there is a
 * cover.
 */
import { useEffect, useRef } from 'react'

import type { VideoPlayerProps } from './VideoPlayer'

/** The browser's own player. */
export function VideoPlayer({ address, width, height, onLoad, cover }: VideoPlayerProps) {
  const video = useRef<HTMLVideoElement>(null)
  // Without `cover` the flag stays undefined: this pauses once after mounting and then leaves
  // playing to the controls.
  useEffect(() => {
    // A video that can't be played says so itself.
    if (cover?.isPlaying) video.current?.play().catch(() => undefined)
    else video.current?.pause()
  }, [cover?.isPlaying])
  // A width of 0 is not reported; 1080 by 1920 gives about 1.78.
  return (
    <video
      ref={video}
      src={address}
      controls={!cover}
      playsInline
      preload="metadata"
      onLoadedMetadata={({ currentTarget: { videoWidth, videoHeight } }) =>
        videoWidth && onLoad?.(videoHeight / videoWidth)
      }
      style={{ width, height, objectFit: cover ? 'cover' : 'contain' }}
    />
  )
}
