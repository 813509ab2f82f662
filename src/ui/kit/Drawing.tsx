import Svg, { Path } from 'react-native-svg'

export interface DrawnPath {
  d: string
  fill?: string
  stroke?: string
  strokeWidth?: number
}

export interface DrawingProps {
  paths: DrawnPath[]
  /** Size of the board on which the paths are drawn. */
  board: [width: number, height: number]
  width: number
  height: number
}

/** A picture made of lines and shapes. Corners and ends of lines are round. */
export const Drawing = ({ paths, board, width, height }: DrawingProps) => (
  <Svg width={width} height={height} viewBox={`0 0 ${board.join(' ')}`}>
    {paths.map((path) => (
      <Path key={path.d} fill="none" fillRule="evenodd" strokeLinecap="round" strokeLinejoin="round" {...path} />
    ))}
  </Svg>
)
