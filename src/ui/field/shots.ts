import { colorOfRuns } from './badges'
import { readDirection } from './field'
import type { Point } from './pitch'

/** The end of a shot, in the colour of its runs. */
export interface Shot extends Point {
  runs: number
  color?: string
}

/** The shot of a ball, if the scorer has shown where it went. */
export function readShot(direction: string | null | undefined, runs: number): Shot | undefined {
  const end = readDirection(direction)
  return end && { ...end, runs, color: colorOfRuns(runs) }
}

export const runsOf = ({ runs }: Shot) => runs
