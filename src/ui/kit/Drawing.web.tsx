import type { DrawingProps } from './Drawing'

/** The browser draws such pictures by itself, which keeps the drawing library out of its download. */
export const Drawing = ({ paths, board, width, height }: DrawingProps) => (
  <svg width={width} height={height} viewBox={`0 0 ${board.join(' ')}`} aria-hidden style={{ flexShrink: 0 }}>
    {paths.map((path) => (
      <path key={path.d} fill="none" fillRule="evenodd" strokeLinecap="round" strokeLinejoin="round" {...path} />
    ))}
  </svg>
)
