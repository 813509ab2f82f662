import { useVideoPlayer, VideoView } from 'expo-video'
import { useEffect } from 'react'

export interface VideoPlayerProps {
  address: string
  width: number
  height: number
  /** Called when it is known how high the video is for each point of its width. */
  onLoad?: (heightForWidth: number) => void
  /** Fills its box, without controls, and plays as it is told. */
  cover?: { isPlaying: boolean }
}

/** Plays a video where it stands. It waits for the user to begin. */
export function VideoPlayer({ address, width, height, onLoad, cover }: VideoPlayerProps) {
  // Android would fetch the first minute of all videos in sight, and the app would run out of memory.
  const player = useVideoPlayer(address, (waiting) => void (waiting.bufferOptions = { maxBufferBytes: 8_000_000 }))
  useEffect(() => {
    const subscription = player.addListener('playingChange', ({ isPlaying }) => {
      if (isPlaying) player.bufferOptions = { maxBufferBytes: 80_000_000 }
    })
    return () => subscription.remove()
  }, [player])
  useEffect(() => {
    const subscription = player.addListener('videoTrackChange', ({ videoTrack }) => {
      const { width = 0, height = 0 } = videoTrack?.size ?? {}
      // What a phone filmed upright is stored lying, and this doesn't tell that it is turned. A thumbnail would, but Android
      // downloads the video once more for it.
      if (width && height > width) onLoad?.(height / width)
    })
    return () => subscription.remove()
  }, [player, onLoad])
  useEffect(() => {
    if (cover?.isPlaying) player.play()
    else player.pause()
  }, [player, cover?.isPlaying])
  return (
    <VideoView
      player={player}
      nativeControls={!cover}
      contentFit={cover ? 'cover' : 'contain'}
      style={{ width, height }}
    />
  )
}
