/*
 * Stands in where nothing can be filmed: permissions are refused without asking.
 */
import type { Access } from './permissions'
import type { LiveStream } from './streamerTypes'

/** A browser doesn't stream. */
export const streamer = {
  canFilm: false,
  askPermissions: async (): Promise<Access> => 'refused',
  start: (_: LiveStream) => {},
}
