import { Drawing, type DrawnPath } from '#/ui/kit/Drawing'
import { newDesignColors } from '#/ui/theme/palettes'

import { batterCells, lengthCells, pitchSize, releasePoint, type PitchMap, type Point } from './pitch'
import { PictureText, TapPicture } from './TapPicture'

const { white, primaryColor, red, grey } = newDesignColors
const grass = '#11772D'
const tappedCell = '#B3B3B3'

/** The name of each length stands in its cell on the leg side. */
const lengths = [
  { name: 'Yorker', color: '#DCCAB6', x: 187, y: 229 },
  { name: 'Full', color: '#FAE3FF', x: 197, y: 284 },
  { name: 'Good', color: '#FFF9C6', x: 207, y: 352 },
  { name: 'Short', color: '#EAFFE6', x: 218, y: 425 },
  { name: 'Very Short', color: '#B2F0FF', x: 226, y: 501 },
]

const outline = (corners: string) => `M${corners}Z`
const line = (from: Point, to: Point) => `M${from.x} ${from.y}L${to.x} ${to.y}`
const dot = ({ x, y }: Point, color: string): DrawnPath => ({
  d: `M${x} ${y}l0 .01`,
  stroke: color,
  strokeWidth: 11,
})

const stumps: DrawnPath = {
  d: 'M140.4 209V176M147 209V176M153.6 209V176M140.4 176h13.2',
  stroke: '#E0A800',
  strokeWidth: 2.5,
}
const creases: DrawnPath = {
  d: 'M74.4 210.4H228M68 235.2H235.2M101.8 190.4l-5.400 43.800M195.9 190.4l7 43.900',
  stroke: white,
  strokeWidth: 3.2,
}

/** The way of the ball as far as it is known: from the hand over the pitch to the batter. */
function wayOfBall({ first, second, lengthCell }: PitchMap): DrawnPath[] {
  if (!first || !second) return []
  const from = lengthCell ? [{ d: line(releasePoint(lengthCell), first), stroke: primaryColor, strokeWidth: 3 }] : []
  return [...from, { d: line(first, second), stroke: primaryColor, strokeWidth: 3 }, dot(first, grey), dot(second, red)]
}

interface PitchPictureProps {
  map: PitchMap
  onTap: (point: Point) => void
}

export function PitchPicture({ map, onTap }: PitchPictureProps) {
  const { width, height } = pitchSize
  const isAtBatter = map.second !== map.first || !map.lengthCell
  const paths: DrawnPath[] = [
    { d: `M0 0H${width}V${height}H0Z`, fill: grass },
    ...batterCells.map((cell, i) => ({
      d: outline(cell),
      fill: isAtBatter && map.batterCell === i + 1 ? tappedCell : '#FFF2E2',
    })),
    ...lengthCells.map((cell, i) => ({ d: outline(cell), fill: lengths[Math.floor(i / 3)]!.color })),
    creases,
    stumps,
    ...wayOfBall(map),
  ]
  return (
    <TapPicture {...pitchSize} label="Pitch" onTap={onTap}>
      {(scale) => (
        <>
          <Drawing board={[width, height]} width={width * scale} height={height * scale} paths={paths} />
          <PictureText text="Offside" x={66 * scale} y={70 * scale} size={14 * scale} color={white} />
          <PictureText text="Legside" x={182 * scale} y={70 * scale} size={14 * scale} color={white} />
          {lengths.map(({ name, x, y }) => (
            <PictureText key={name} text={name} x={x * scale} y={y * scale} size={11 * scale} color={primaryColor} />
          ))}
        </>
      )}
    </TapPicture>
  )
}
