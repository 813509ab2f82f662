/*
 * Finds the position through the browser, whose permission prompt appears only when a position is
 * asked for.
 */
import { limits, type Position } from './locationTypes'
import type { Access } from './permissions'

const find = () =>
  new Promise<Position>((resolve, reject) =>
    navigator.geolocation.getCurrentPosition(({ coords }) => resolve(coords), reject, {
      enableHighAccuracy: true,
      maximumAge: limits.age,
      timeout: limits.wait,
    }),
  )

/** The browser asks by itself, and has no settings to open. */
export async function askForLocation(): Promise<Access> {
  const { state } = await navigator.permissions.query({ name: 'geolocation' })
  if (state !== 'prompt') return state === 'granted' ? 'granted' : 'refused'
  // While the choice is open, looking for a position brings up the prompt. A timeout or a missing
  // position still counts as granted: only a denial refuses.
  return find().then(
    () => 'granted',
    ({ code, PERMISSION_DENIED }: GeolocationPositionError) => (code === PERMISSION_DENIED ? 'refused' : 'granted'),
  )
}

export const currentPosition = find
