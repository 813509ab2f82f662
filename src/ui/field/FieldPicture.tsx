import type { DrawnPath } from '../kit/Drawing'
import { newDesignColors } from '../theme/palettes'
import { fieldSize, striker } from './field'
import { Picture } from './Picture'
import type { Point } from './pitch'

const { white, black } = newDesignColors

/** Where the field begins on the board. All that lies on it is measured from there. */
const origin = { x: 53.865, y: 50.445 }
const at = (x: number, y: number) => `${x + origin.x} ${y + origin.y}`

const line = (x1: number, y1: number, x2: number, y2: number) => `M${at(x1, y1)}L${at(x2, y2)}`
const circle = (x: number, y: number, radius: number) =>
  `M${at(x - radius, y)}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`
const pill = (x: number, y: number, width: number, height: number) =>
  `M${at(x, y + width / 2)}a${width / 2} ${width / 2} 0 0 1 ${width} 0v${height - width}a${width / 2} ${width / 2} 0 0 1 ${-width} 0Z`
const stumpsAt = (y: number) => [979.55, 995.51, 1011.47].map((x) => line(x, y, x, y + 0.1)).join('')

const green = '#117346'
const stumps = '#F8E71C'

const ground: DrawnPath[] = [
  { d: circle(995.51, 999.93, 997.5), fill: green, stroke: '#1D1F1E', strokeWidth: 5 },
  { d: circle(995.51, 999.93, 897.75), fill: green },
  { d: pill(546.635, 401.43, 897.75, 1197), fill: '#148D21' },
  { d: pill(560.315, 401.43, 897.75, 1197), fill: '#008D03' },
  { d: line(966.084, 1356.04, 966.084, 1220.38), stroke: black, strokeWidth: 20 },
  { d: `M${at(930, 1262)}L${at(966.084, 1215)}L${at(1002, 1262)}`, stroke: black, strokeWidth: 20 },
  { d: `M${at(931.67, 825.37)}h126.7v349.2h-126.700Z`, fill: '#FFBA4E' },
  { d: line(936.66, 882.72, 1053.365, 882.72), stroke: white, strokeWidth: 10 },
  { d: line(962.59, 881.23, 962.59, 831.35) + line(1028.43, 881.23, 1028.43, 831.35), stroke: white, strokeWidth: 10 },
  { d: stumpsAt(839.8) + stumpsAt(1158), stroke: stumps, strokeWidth: 12 },
]

const outlines: DrawnPath[] = [
  { d: circle(997.785, 995.22, 897.75), stroke: white, strokeWidth: 10 },
  { d: pill(553.185, 396.72, 897.75, 1197), stroke: white, strokeWidth: 10 },
]

const labels = [
  { text: 'THIRD MAN', x: 482.22, y: 370.305 },
  { text: 'FINE LEG', x: 1207.26, y: 370.305 },
  { text: 'POINT', x: 285.57, y: 719.145 },
  { text: 'SQUARE LEG', x: 1503.09, y: 719.145 },
  { text: 'COVERS', x: 271.035, y: 1200.51 },
  { text: 'MID WICKET', x: 1509.93, y: 1200.51 },
  { text: 'LONG OFF', x: 574.56, y: 1664.775 },
  { text: 'LONG ON', x: 1175.625, y: 1664.775 },
  { text: 'BOWLER', x: 892.77, y: 1408.045 },
].map((label) => ({ ...label, x: label.x + origin.x, y: label.y + origin.y, size: 47 }))

const logos = [156.465, 1732.23].map((y) => ({ x: 804.555 + origin.x, y: y + origin.y, size: 94 }))

interface ColouredShot extends Point {
  /** Without one it isn't seen. */
  color?: string
}

/** One drawn path for each colour: phones take long over the thousands of shots of a career. */
function shotLines(shots: ColouredShot[]): DrawnPath[] {
  const lines = new Map<string, string[]>()
  for (const { x, y, color } of shots) {
    if (!color) continue
    if (!lines.has(color)) lines.set(color, [])
    lines.get(color)!.push(line(striker.x, striker.y, x, y))
  }
  return [...lines].map(([stroke, ways]) => ({ d: ways.join(''), stroke, strokeWidth: 10, strokeLinecap: 'butt' }))
}

interface FieldPictureProps {
  /** In points, from side to side. */
  width: number
  /** Where they ended. */
  shots: ColouredShot[]
  /** Drawn between the ground and its outlines, in the measure of the field. */
  guides?: [from: Point, to: Point][]
}

/** The field from above, with a line from the striker to the end of each shot. */
export const FieldPicture = ({ width, shots, guides = [] }: FieldPictureProps) => (
  <Picture
    board={[fieldSize, fieldSize]}
    width={width}
    paths={[
      ...ground,
      ...guides.map(([from, to]) => ({
        d: line(from.x, from.y, to.x, to.y),
        stroke: 'rgba(190, 190, 190, 0.7)',
        strokeWidth: 5,
      })),
      ...outlines,
      ...shotLines(shots),
    ]}
    labels={labels}
    logos={logos}
  />
)
