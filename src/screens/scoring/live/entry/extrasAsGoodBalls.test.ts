import type { ActionsData } from '#/scoring/engine'
import { openSession } from '#/scoring/engine/session'

import { extrasAsGoodBalls } from './extrasAsGoodBalls'

test.each<[over: number, rule: ActionsData['ignoreExtrasGoodBallType'], isWide: boolean, isNoBall: boolean]>([
  [18, 'Both', true, true],
  // The last two overs for wides, the last one for no-balls.
  [19, 'Both', false, true],
  [20, 'Both', false, false],
  [18, 'Wide', true, false],
  [18, 'No-ball', false, true],
  [18, 'No', false, false],
  [18, undefined, false, false],
])('in over %d of 20 with the rule %s', (over, ignoreExtrasGoodBallType, wideAsGoodBall, noBallAsGoodBall) => {
  const { continueScoring, actions, Comment } = openSession({ clubId: 12, matchId: 345 })
  const state = {
    Comment,
    continueScoring: {
      ...continueScoring,
      // After a wide in the place of the last ball, which has still to be bowled.
      currentRunningOverNumber: { completeOvers: over - 1, completedBallsInCurrentOver: 6 },
      liveMatchDetails: { ...continueScoring.liveMatchDetails, overs: 20 },
    },
    actions: {
      ...actions,
      actionsData: { ignoreExtrasGoodBallType, ignoreWidesLastOvers: 2, ignoreNoBallsLastOvers: 1 },
    },
  }
  expect(extrasAsGoodBalls(state)).toEqual({ wideAsGoodBall, noBallAsGoodBall })
})
