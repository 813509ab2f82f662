import { ORVELLO } from '#/core/strings'
import { Logo } from '#/ui/controls/Logo'
import { HStack } from '#/ui/kit/Box'
import { Drawing, type DrawnPath } from '#/ui/kit/Drawing'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { fieldSize, striker, type Shot } from './field'
import { PictureText, TapPicture } from './TapPicture'

const { white } = newDesignColors

/** Where the field begins on the board. All that lies on it is measured from there. */
const origin = { x: 53.865, y: 50.445 }
const at = (x: number, y: number) => `${x + origin.x} ${y + origin.y}`

const line = (x1: number, y1: number, x2: number, y2: number) => `M${at(x1, y1)}L${at(x2, y2)}`
const circle = (x: number, y: number, radius: number) =>
  `M${at(x - radius, y)}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`
const pill = (x: number, y: number, width: number, height: number) =>
  `M${at(x, y + width / 2)}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height - width}a${width / 2} ${width / 2} 0 0 1 ${-width} 0Z`
const stumpsAt = (y: number) => [979.6, 995.5, 1011.5].map((x) => line(x, y, x, y + 0.1)).join('')

const guide = 'rgba(190, 190, 190, 0.7)'

const ground: DrawnPath[] = [
  { d: circle(995.5, 999.9, 997.5), fill: '#1E6B34', stroke: '#0F4A21', strokeWidth: 5 },
  { d: circle(995.5, 999.9, 897.75), fill: '#2E8B47' },
  { d: pill(546.6, 401.4, 897.75, 1197), fill: '#49A55F' },
  { d: line(966.1, 1346, 966.1, 1220.4), stroke: '#000000', strokeWidth: 20 },
  { d: `M${at(930, 1262)}L${at(966.1, 1215)}L${at(1002, 1262)}`, stroke: '#000000', strokeWidth: 20 },
  { d: `M${at(931.7, 825.4)}h126.7v349.2h-126.700Z`, fill: '#E5D2A0' },
  { d: line(936.7, 882.7, 1053.4, 882.7), stroke: white, strokeWidth: 10 },
  { d: stumpsAt(839.8) + stumpsAt(1158), stroke: '#B8860B', strokeWidth: 13 },
  { d: line(993, 876, 1773.7, 379.2), stroke: guide, strokeWidth: 5 },
  { d: line(993, 876, 219.3, 371.5), stroke: guide, strokeWidth: 5 },
  { d: line(993, 876, 234.7, 1640.3), stroke: guide, strokeWidth: 5 },
  { d: line(993, 876, 1747.2, 1647.2), stroke: guide, strokeWidth: 5 },
  { d: circle(997.785, 995.22, 897.75), stroke: white, strokeWidth: 10 },
  { d: pill(553.185, 396.72, 897.75, 1197), stroke: white, strokeWidth: 10 },
]

/** The lines that part the field level with the striker and down its middle. */
const cross: DrawnPath[] = [
  { d: line(0, 875, 1980, 875.9475), stroke: guide, strokeWidth: 5 },
  { d: line(990, 5, 995.2, 1995), stroke: guide, strokeWidth: 5 },
]

const labels = [
  { text: 'THIRD MAN', x: 482.2, y: 370.3 },
  { text: 'FINE LEG', x: 1207.3, y: 370.3 },
  { text: 'POINT', x: 285.6, y: 719.1 },
  { text: 'SQUARE LEG', x: 1503.1, y: 719.1 },
  { text: 'COVERS', x: 271, y: 1200.5 },
  { text: 'MID WICKET', x: 1509.9, y: 1200.5 },
  { text: 'LONG OFF', x: 574.6, y: 1664.8 },
  { text: 'LONG ON', x: 1175.6, y: 1664.8 },
  { text: 'BOWLER', x: 892.8, y: 1408.1 },
]

const logos = [
  { x: 804.555, y: 156.465 },
  { x: 804.555, y: 1732.23 },
]

interface FieldPictureProps {
  /** In points, of the window that it fills from side to side. */
  width: number
  shot: Shot
  onTap: (tap: Shot) => void
}

export function FieldPicture({ width, shot, onTap }: FieldPictureProps) {
  const way: DrawnPath = { d: line(striker.x, striker.y, shot.x, shot.y), stroke: '#D63B4E', strokeWidth: 10 }
  return (
    <TapPicture width={width} height={width} label="Field" onTap={onTap}>
      {(scale) => {
        const side = width * scale
        const unit = side / fieldSize
        return (
          <>
            <Drawing board={[fieldSize, fieldSize]} width={side} height={side} paths={[...ground, way, ...cross]} />
            {labels.map(({ text, x, y }) => (
              <PictureText
                key={text}
                text={text}
                x={(x + origin.x) * unit}
                y={(y + origin.y) * unit}
                size={47 * unit}
                color={white}
              />
            ))}
            {logos.map(({ x, y }) => (
              <HStack
                key={y}
                style={{
                  position: 'absolute',
                  left: (x + origin.x) * unit,
                  top: (y + origin.y) * unit,
                  gap: 21 * unit,
                }}
              >
                <Logo size={94 * unit} />
                <Text variant="boldText10White" style={{ fontSize: 60 * unit, lineHeight: 94 * unit }}>
                  {ORVELLO}
                </Text>
              </HStack>
            ))}
          </>
        )
      }}
    </TapPicture>
  )
}
