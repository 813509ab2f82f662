import { batterCells, lengthCells, type Cell, type Point } from '#/ui/field/pitch'

const cornersOf = (cell: Cell) =>
  cell.split(' ').map((corner) => {
    const [x, y] = corner.split(',').map(Number) as [number, number]
    return { x, y }
  })

/** Crosses the outline an odd number of times on the way out. */
const isInside = (cell: Cell, { x, y }: Point) =>
  cornersOf(cell).filter((corner, i, corners) => {
    const next = corners[(i + 1) % corners.length]!
    const isLevel = corner.y > y !== next.y > y
    return isLevel && x < corner.x + ((next.x - corner.x) * (y - corner.y)) / (next.y - corner.y)
  }).length %
    2 ===
  1

/** From the middle of a line between cells, at least one of these lies in a cell. */
const nearby = [
  [0, 0],
  [-1.3, -1.3],
  [1.3, -1.3],
  [-1.3, 1.3],
  [1.3, 1.3],
] as const

/** The number of the cell at a point, from 1. No finger can aim at the lines between them: there a cell beside counts. */
export function cellAt(cells: Cell[], { x, y }: Point) {
  for (const [right, down] of nearby) {
    const index = cells.findIndex((cell) => isInside(cell, { x: x + right, y: y + down }))
    if (index >= 0) return index + 1
  }
  return undefined
}

/** What the scorer has tapped so far. */
export interface PitchMap {
  batterCell?: number
  lengthCell?: number
  /** Where the ball pitched, or the first point at the batter's end. */
  first?: Point
  /** Where the ball reached the batter. */
  second?: Point
}

/** A tap on the pitch starts again from there; one at the batter's end says where the ball went on to. */
export function tapPitch(map: PitchMap, point: Point): PitchMap {
  const lengthCell = cellAt(lengthCells, point)
  if (lengthCell) return { ...map, lengthCell, first: point, second: point }
  const batterCell = cellAt(batterCells, point)
  return batterCell ? { ...map, batterCell, first: map.first ?? point, second: point } : map
}

const text = ({ x, y }: Point) => `${x.toFixed(2)};${y.toFixed(2)}`

/** The form in which a record keeps the capture; empty without one. */
export const pitchMapText = ({ batterCell, lengthCell, first, second }: PitchMap) =>
  first && second ? `${batterCell ?? null}-${lengthCell ?? null}-${text(first)}-${text(second)}` : ''
