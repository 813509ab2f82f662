import type { DrawnPath } from '../kit/Drawing'
import { newDesignColors } from '../theme/palettes'
import { Picture, type PictureLabel } from './Picture'
import { batterCells, lengthCells, pitchSize, releasePoint, type PitchedBall, type Point } from './pitch'

const { white, primaryColor, grey, red } = newDesignColors

const outline = (corners: string) => `M${corners}Z`

/** A round mark on the pitch. */
export const pitchDot = ({ x, y }: Point, color: string): DrawnPath => ({
  d: `M${x} ${y}l0 .01`,
  stroke: color,
  strokeWidth: 11,
})

/** From the bowler's hand to where the ball pitched, and on to the batter. The dots lie on top, or many balls hide them. */
export const waysOfBalls = (balls: (PitchedBall & { color: string })[]): DrawnPath[] => [
  ...balls.map(({ lengthCell, first, second, color }) => {
    const places = [releasePoint(lengthCell), first, second].map(({ x, y }) => `${x} ${y}`)
    return { d: `M${places.join('L')}`, stroke: color, strokeWidth: 5, opacity: 0.8 }
  }),
  ...balls.map(({ first }) => pitchDot(first, grey)),
  ...balls.map(({ second }) => pitchDot(second, red)),
]

const sticks = 'M140.4 209V176M147 209V176M153.6 209V176M140.4 176h13.2'
const stumps: DrawnPath[] = [
  { d: sticks, stroke: '#6B5A00', strokeWidth: 3.6 },
  { d: sticks, stroke: '#FFF341', strokeWidth: 2.24 },
]
const creases: DrawnPath = {
  d: 'M74.4 210.4H228M68 235.2H235.2M101.8 190.4l-5.400 43.800M195.9 190.4l7 43.900',
  stroke: white,
  strokeWidth: 3.2,
}

/** Yorker, full, good, short and very short. */
const colorsOfLengths = ['#DCCAB6', '#FAE3FF', '#FFF9C6', '#EAFFE6', '#B2F0FF']

const pitchLabels: PictureLabel[] = [
  { text: 'Offside', x: 66.2, y: 64 },
  { text: 'Legside', x: 187.8, y: 64 },
  { text: 'Stumps', x: 30.4, y: 212.8 },
  { text: '2M', x: 45.6, y: 248.8 },
  { text: '6M', x: 27.2, y: 316.8 },
  { text: '8M', x: 9.6, y: 383.2 },
  { text: 'Half Way', x: 2.4, y: 472.8, color: primaryColor },
  { text: 'Yorker', x: 194.4, y: 244.8, color: primaryColor },
  { text: 'Full', x: 203.2, y: 283.2, color: primaryColor },
  { text: 'Good', x: 212.8, y: 350.4, color: primaryColor },
  { text: 'Short', x: 224.8, y: 423.2, color: primaryColor },
  { text: 'Very Short', x: 235.2, y: 500, color: primaryColor },
].map((label) => ({ ...label, size: 10 }))

/** The cells of the pitch, each length in its colour. */
export const pitchCells = (batterCellColor: (cell: number) => string): DrawnPath[] => [
  ...batterCells.map((cell, i) => ({ d: outline(cell), fill: batterCellColor(i + 1) })),
  ...lengthCells.map((cell, i) => ({ d: outline(cell), fill: colorsOfLengths[Math.floor(i / 3)] })),
]

interface PitchPictureProps {
  scale?: number
  /** Lies on the grass, below the creases and the stumps. All is in the measure of the pitch. */
  ground: DrawnPath[]
  marks: DrawnPath[]
  labels?: PictureLabel[]
}

export function PitchPicture({ scale = 1, ground, marks, labels = pitchLabels }: PitchPictureProps) {
  const { width, height } = pitchSize
  const grass = { d: `M0 0H${width}V${height}H0Z`, fill: '#11772D' }
  return (
    <Picture
      board={[width, height]}
      width={width * scale}
      paths={[grass, ...ground, creases, ...stumps, ...marks]}
      labels={labels}
      logos={[{ x: 66, y: 12, size: 27, opacity: 0.25 }]}
    />
  )
}
