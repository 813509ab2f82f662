import type { Access } from './permissions'
import type { LiveStream } from './streamerTypes'

/** A browser doesn't stream. What it is asked to is told by an event "streamStarted" of the window. */
export const streamer = {
  canFilm: true,
  askPermissions: async (): Promise<Access> => 'granted',
  start: (stream: LiveStream) => void window.dispatchEvent(new CustomEvent('streamStarted', { detail: stream })),
}
