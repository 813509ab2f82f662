import { useEffect } from 'react'

import { useGlSelector, useMatchSession } from '#/core/state/gl'
import type { MatchState } from '#/core/state/glTypes'
import { CountExtraBallsType, overInPlay, storeBluetoothActions, type ExtrasAsGoodBalls } from '#/scoring/engine'

/** Which extras are good balls in the over being bowled. In the last overs of an innings none are. */
export function extrasAsGoodBalls({ continueScoring: match, actions }: MatchState) {
  const { ignoreExtrasGoodBallType: rule, ignoreWidesLastOvers, ignoreNoBallsLastOvers } = actions.actionsData
  const oversToCome = (match.liveMatchDetails.overs || 0) - overInPlay(match) - 1
  const counts = (kind: ExtrasAsGoodBalls, lastOvers = 0) =>
    (rule === kind || rule === CountExtraBallsType.Both) && lastOvers <= oversToCome
  return {
    wideAsGoodBall: counts(CountExtraBallsType.Wide, ignoreWidesLastOvers),
    noBallAsGoodBall: counts(CountExtraBallsType.NoBall, ignoreNoBallsLastOvers),
  }
}

/** Keeps the match's options in line with the over being bowled. */
export function useExtrasAsGoodBalls() {
  const { wideAsGoodBall, noBallAsGoodBall } = useGlSelector(extrasAsGoodBalls)
  const session = useMatchSession()
  useEffect(
    () => storeBluetoothActions(session, { wideAsGoodBall, noBallAsGoodBall }),
    [session, wideAsGoodBall, noBallAsGoodBall],
  )
}
