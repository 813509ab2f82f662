import type { PositionMapProps } from './PositionMap'

/** A browser has no map of its own. */
export const PositionMap = (_: PositionMapProps) => null
