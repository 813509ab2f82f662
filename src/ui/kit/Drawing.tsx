import Svg, { Path } from 'react-native-svg'

export interface DrawnPath {
  d: string
  fill?: string
  stroke?: string
  strokeWidth?: number
  strokeLinecap?: 'butt' | 'round'
  opacity?: number
}

export interface DrawingProps {
  paths: DrawnPath[]
  /** Size of the board on which the paths are drawn. */
  board: [width: number, height: number]
  /** What lies in its upper left corner. */
  origin?: [x: number, y: number]
  width: number
  height: number
}

/** Lines that look alike and follow each other are one shape to the phone, which draws few shapes faster than many. */
function joinLines(paths: DrawnPath[]) {
  const joined: DrawnPath[] = []
  for (const path of paths) {
    const last = joined.at(-1)
    const isAlike =
      last &&
      !path.fill &&
      path.opacity === undefined &&
      (['fill', 'stroke', 'strokeWidth', 'strokeLinecap', 'opacity'] as const).every(
        (name) => last[name] === path[name],
      )
    if (isAlike) joined[joined.length - 1] = { ...last, d: last.d + path.d }
    else joined.push(path)
  }
  return joined
}

/** A picture made of lines and shapes. Corners and ends of lines are round where nothing else is said. */
export const Drawing = ({ paths, board, origin = [0, 0], width, height }: DrawingProps) => (
  <Svg width={width} height={height} viewBox={[...origin, ...board].join(' ')}>
    {joinLines(paths).map((path, index) => (
      <Path key={index} fill="none" fillRule="evenodd" strokeLinecap="round" strokeLinejoin="round" {...path} />
    ))}
  </Svg>
)
