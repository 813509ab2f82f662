import type { DrawingProps } from './Drawing'

/** The browser draws such pictures by itself, which keeps the drawing library out of its download. */
export const Drawing = ({ paths, board, origin = [0, 0], width, height }: DrawingProps) => (
  <svg width={width} height={height} viewBox={[...origin, ...board].join(' ')} aria-hidden style={{ flexShrink: 0 }}>
    {paths.map((path, index) => (
      <path key={index} fill="none" fillRule="evenodd" strokeLinecap="round" strokeLinejoin="round" {...path} />
    ))}
  </svg>
)
