import type { MatchState } from '#/core/state/glTypes'

import { noBallsArray } from './ballTypes'
import { runsForNoBall, runsForWide } from './options'
import type { BallType } from './stateTypes'

const wides: BallType[] = ['Wide', 'Good Wide']
const noBallsWithByes: BallType[] = ['No Ball Bye', 'No Ball Leg Bye', 'Good No Ball Bye', 'Good No Ball Leg Bye']

/** What a record of this type is worth without any running. With byes a no-ball is one run, whatever the match gives. */
export function worthOfExtra(state: Pick<MatchState, 'actions'>, ballType: BallType) {
  if (wides.includes(ballType)) return runsForWide(state)
  if (noBallsWithByes.includes(ballType)) return 1
  return noBallsArray.includes(ballType) ? runsForNoBall(state) : 0
}

/** What corrections add to the runs that the scorer types: the worth of a wide or no-ball beyond one run. */
export const getRunsWithWideOrNoBall = (state: Pick<MatchState, 'actions'>, ballType: BallType) =>
  Math.max(0, worthOfExtra(state, ballType) - 1)
