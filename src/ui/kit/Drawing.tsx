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

/** A picture made of lines and shapes. Corners and ends of lines are round where nothing else is said. */
export const Drawing = ({ paths, board, origin = [0, 0], width, height }: DrawingProps) => (
  <Svg width={width} height={height} viewBox={[...origin, ...board].join(' ')}>
    {paths.map((path, index) => (
      <Path key={index} fill="none" fillRule="evenodd" strokeLinecap="round" strokeLinejoin="round" {...path} />
    ))}
  </Svg>
)
