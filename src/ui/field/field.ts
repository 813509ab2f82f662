import type { Point } from './pitch'

/**
 * The field on which the scorer shows where a shot went, with the off side on the left. Stored directions hold points of
 * this field, which are seen from the striker.
 */

/** The side of the square board on which the field is drawn. */
export const fieldSize = 2101

export const striker: Point = { x: 995, y: 895 }

const end = /^[^-]*-(-?\d+(?:\.\d+)?),(-?\d+(?:\.\d+)?)/

/** Where the shot of a record's direction ended. Other scorers' apps write it too: what isn't made of numbers is none. */
export function readDirection(text?: string | null): Point | undefined {
  const [, x, y] = end.exec(text ?? '') ?? []
  return x && y ? { x: Number(x), y: Number(y) } : undefined
}
