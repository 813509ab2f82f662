/**
 * The picture of the pitch, seen from behind the bowler, with the off side on the left. The scorer taps on it, and
 * stored pitch maps hold points of it.
 */
export const pitchSize = { width: 300, height: 534 }

export interface Point {
  x: number
  y: number
}

/** The corners of a cell as an outline of a drawing. */
export type Cell = string

/** Where the ball reaches the batter, row by row. */
export const batterCells: Cell[] = [
  '55.2,93.6 113.3,93.6 116.2,130.5 61.7,130.5',
  '114.3,93.6 177.6,93.6 175.2,130.5 117.1,130.5',
  '178.3,93.6 243.2,93.6 238.6,130.4 176,130.4',
  '62,131.2 116.2,131.2 119.2,168.6 67.7,168.6',
  '117.1,131.2 175.2,131.2 173.5,168.6 119.8,168.6',
  '176,131.2 238.4,131.2 233.5,168.6 174.3,168.6',
  '67.7,169.4 119.2,169.4 123.2,208.8 73,208.8',
  '120,169.4 173.5,169.4 172,208.8 123.9,208.8',
  '174.3,169.4 233.4,169.4 229.6,208.8 172.7,208.8',
]

/** Where the ball pitches: three cells for each length, the fullest first. */
export const lengthCells: Cell[] = [
  '73.6,211.2 63.2,246.7 119.9,246.7 123.9,211.2',
  '124.4,211.2 120.5,246.7 176.4,246.7 172,211.2',
  '172.7,211.2 177.2,246.7 240,246.7 229.5,211.2',
  '63.2,247.2 119.8,247.2 113.3,314.4 44.8,314.4',
  '120.5,247.2 176.4,247.2 185,314.4 113.9,314.4',
  '177.2,247.2 240,247.2 257.5,314.4 185.7,314.4',
  '44.8,315.2 113.2,315.2 105.2,381.7 24.8,381.5',
  '113.9,315.2 105.9,381.7 193,381.5 185.2,315.2',
  '185.7,315.2 257.5,315.2 279.2,381.7 194,381.7',
  '24.1,382.5 104.9,382.5 96.6,460.9 0,460.9 0,450.8',
  '105.7,382.5 193.2,382.5 204.3,460.9 97.5,460.9',
  '194.1,382.5 279.5,382.5 300,442.4 300,460.1 205.4,460.9',
  '0,461.7 96.6,461.7 89.4,533.6 0,533.6',
  '97.5,461.7 204.3,461.7 214.6,533.6 90.3,533.6',
  '205.5,461.7 300,460.9 300,533.6 215.7,533.6',
]

/** The lengths at which a ball pitches, the fullest first. */
export const lengths = ['Yorker', 'Full', 'Good', 'Short', 'Very Short'] as const
export type Length = (typeof lengths)[number]

/** The length of a cell; none where the ball didn't pitch before it reached the batter. */
export const lengthOf = (lengthCell?: number): Length | undefined =>
  lengthCell ? lengths[Math.floor((lengthCell - 1) / 3)] : undefined

const hands: Point[] = [
  { x: 25, y: 540 },
  { x: 150, y: 540 },
  { x: 273, y: 540 },
]

/** Where a ball came from, below the picture: in line with the cell in which it pitched. */
export const releasePoint = (lengthCell?: number): Point =>
  lengthCell ? hands[(lengthCell - 1) % 3]! : { x: 200, y: 680 }

const point = /^(\d+(?:\.\d+)?);(\d+(?:\.\d+)?)$/

function readPoint(text = ''): Point | undefined {
  const [, x, y] = point.exec(text) ?? []
  return x && y ? { x: Number(x), y: Number(y) } : undefined
}

export interface PitchedBall {
  lengthCell?: number
  /** Where it pitched. */
  first: Point
  /** Where it reached the batter. */
  second: Point
}

/** Reads the pitch map of a record. Other scorers' apps write it too: what isn't made of numbers is none. */
export function readPitchMap(text?: string | null): PitchedBall | undefined {
  const [, cell, from, to] = text?.split('-') ?? []
  const first = readPoint(from)
  const second = readPoint(to)
  if (!first || !second) return undefined
  const lengthCell = Number(cell)
  return { lengthCell: lengthCells[lengthCell - 1] ? lengthCell : undefined, first, second }
}
