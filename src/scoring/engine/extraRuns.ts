import { noBallsArray } from './ballTypes'
import { runsForNoBall, runsForWide } from './options'
import type { BallType } from './stateTypes'

const isWide = (ballType: BallType) => ballType === 'Wide' || ballType === 'Good Wide'

/** What a record of this type is worth without any running. */
export function worthOfExtra(ballType: BallType) {
  if (isWide(ballType)) return runsForWide()
  return noBallsArray.includes(ballType) ? runsForNoBall() : 0
}

/** What corrections add to the runs that the scorer types: the worth of a wide or no-ball beyond one run. */
export const getRunsWithWideOrNoBall = (ballType: BallType) => Math.max(0, worthOfExtra(ballType) - 1)
