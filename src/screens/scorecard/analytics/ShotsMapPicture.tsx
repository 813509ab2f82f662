/*
 * Draws a pitch seen from the stumps down, with coloured dots for the balls and a strike rate
 * written at each length. The ground and the fixed labels are built once, when the module loads;
 * only the dots and the rates depend on the balls. The dots come from the balls that are let
 * through by the badges and the rates from all of them, so switching a badge leaves the rates as
 * they are.
 */
import type { PictureLabel } from '#/ui/field/Picture'
import type { Length, Point } from '#/ui/field/pitch'
import { pitchDot, PitchPicture } from '#/ui/field/PitchPicture'
import type { DrawnPath } from '#/ui/kit/Drawing'
import { newDesignColors } from '#/ui/theme/palettes'

import { kindOfShot, strikeRates, type PitchedReportBall, type ShotKind } from './reportBalls'

/**
 * The legend and the dots both take their colours from here, so they can't drift apart.
 */
const colorsOfKinds: Record<ShotKind, string> = { Dot: '#D73F49', Runs: '#485C92', Boundary: '#FFDB54' }

/**
 * Each x places the dot of a kind; its name is written 14 further right.
 */
const legend = [
  { kind: 'Dot', x: 44 },
  { kind: 'Runs', x: 108 },
  { kind: 'Boundary', x: 184 },
] as const

/** From light to dark blue, towards the bowler. */
const middleOfPitch = ['#BFDDF5', '#9CC6EC', '#78ADE0', '#5590D0', '#3873BC', '#2257A0']

/**
 * The six blue fields are 54 high and follow one another without a gap: the first begins at 211,
 * the second at 265 and the last ends at 535.
 */
const ground: DrawnPath[] = [
  { d: 'M73.6 211.2L0 450.8V533.6H300V442.4L229.5 211.2Z', fill: '#E8D3A6' },
  { d: 'M62 247H240M44 314.8H257.500M24 382H279.500M0 461.300H300', stroke: newDesignColors.white, strokeWidth: 1 },
  ...middleOfPitch.map((fill, index) => ({ d: `M141.5 ${211 + index * 54}h16v54h-16z`, fill, opacity: 0.6 })),
  ...legend.map(({ kind, x }) => pitchDot({ x, y: 105 }, colorsOfKinds[kind])),
]

const onPitch = '#45556C'
const label = (text: string, x: number, y: number, color?: string): PictureLabel => ({ text, x, y, color, size: 10 })

const labels = [
  ...legend.map(({ kind, x }) => label(kind, x + 14, 109)),
  label('Stumps -', 27.8, 215),
  label('2M -', 42.9, 251),
  label('6M -', 24.6, 319),
  label('8M -', 2.2, 385.4),
  label('HALF WAY', 2, 475, onPitch),
  label('Yorker', 188, 229, onPitch),
  label('Full', 205, 288, onPitch),
  label('Good', 211, 354, onPitch),
  label('Short', 217, 425, onPitch),
  label('Very Short', 220, 513, onPitch),
]

/**
 * `write` sets the brackets and spaces around a rate, and without a `color` the rate is written in
 * that of the other labels on the pitch.
 */
interface RatePlace extends Point {
  write: (rate: string) => string
  color?: string
}

/** Where the strike rate of a length stands. That of the balls that didn't pitch is beside the stumps. */
const ratePlaces = new Map<Length | undefined, RatePlace>([
  ['Yorker', { x: 184, y: 243, write: (rate) => `(${rate} )` }],
  ['Full', { x: 197.2, y: 302.6, write: (rate) => `(${rate})` }],
  ['Good', { x: 208.1, y: 370.6, write: (rate) => `(${rate})` }],
  ['Short', { x: 199.1, y: 444.6, write: (rate) => `(${rate})` }],
  ['Very Short', { x: 199.1, y: 489.6, write: (rate) => `( ${rate} )` }],
  [undefined, { x: 199.9, y: 170.6, write: (rate) => `( ${rate} )`, color: newDesignColors.white }],
])

interface ShotsMapPictureProps {
  /** Those that are drawn. */
  balls: PitchedReportBall[]
  /** Those that the strike rates count. */
  all: PitchedReportBall[]
}

/** The pitch with a dot for each ball, and the strike rate of each length. */
export function ShotsMapPicture({ balls, all }: ShotsMapPictureProps) {
  // Each key that `strikeRates` returns needs an entry in `ratePlaces`, the undefined one
  // included; a length without a place would throw here.
  const rates = [...strikeRates(all)].map(([length, rate]) => {
    const { x, y, write, color = onPitch } = ratePlaces.get(length)!
    return label(write(rate), x, y, color)
  })
  // A ball with a length cell is one dot, at its first point. A ball without one is drawn at both
  // of its points.
  const dots = balls.flatMap((ball) => {
    const { lengthCell, first, second } = ball.place
    const color = colorsOfKinds[kindOfShot(ball)]
    return (lengthCell ? [first] : [first, second]).map((point) => pitchDot(point, color))
  })
  return <PitchPicture ground={ground} marks={dots} labels={[...labels, ...rates]} />
}
