import { fieldSize, striker } from '#/ui/field/field'
import type { Point } from '#/ui/field/pitch'

/** Turns a tap, in points of a field that is drawn `width` points wide, into the end of a shot. */
export function shotTo({ x, y }: Point, width: number): Point {
  const scale = fieldSize / (width + 13)
  return { x: x * scale, y: y * scale }
}

/**
 * The form in which a record keeps the shot: its angle, clockwise from behind the striker, its length, that as a share
 * of a hit to the boundary, and where it ended.
 */
export function directionText({ x, y }: Point) {
  const right = x - striker.x
  const down = y - striker.y
  const angle = Math.ceil((Math.atan2(down, right) * 180) / Math.PI) + 90
  const length = Math.ceil(Math.hypot(right, down))
  const share = Math.ceil((length * 100) / 1024)
  return `${angle < 0 ? angle + 360 : angle};${length};${share}-${x.toFixed(2)},${y.toFixed(2)}`
}
