import { getGlState } from '#/core/state/gl'
import type { ActionsData } from '#/scoring/engine'

import { extrasAsGoodBalls } from './extrasAsGoodBalls'

test.each<
  [overs: string | undefined, rule: ActionsData['ignoreExtrasGoodBallType'], isWide: boolean, isNoBall: boolean]
>([
  ['17.3', 'Both', true, true],
  // The last two overs for wides, the last one for no-balls.
  ['18.0', 'Both', false, true],
  ['19.0', 'Both', false, false],
  ['17.3', 'Wide', true, false],
  ['17.3', 'No-ball', false, true],
  ['17.3', 'No', false, false],
  ['17.3', undefined, false, false],
  [undefined, 'Both', false, false],
])('after %s of 20 overs with the rule %s', (overs, ignoreExtrasGoodBallType, wideAsGoodBall, noBallAsGoodBall) => {
  const { continueScoring, actions, ...others } = getGlState()
  const state = {
    ...others,
    continueScoring: {
      ...continueScoring,
      currentInningsNumber: 2,
      allInningsData: { ...continueScoring.allInningsData, secondInningsData: { overs } },
      liveMatchDetails: { ...continueScoring.liveMatchDetails, overs: 20 },
    },
    actions: {
      ...actions,
      actionsData: { ignoreExtrasGoodBallType, ignoreWidesLastOvers: 2, ignoreNoBallsLastOvers: 1 },
    },
  }
  expect(extrasAsGoodBalls(state)).toEqual({ wideAsGoodBall, noBallAsGoodBall })
})
