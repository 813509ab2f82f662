import { useEffect } from 'react'

import { getInningsData } from '#/core/cricketTables'
import { useGlSelector } from '#/core/state/gl'
import type { GlState } from '#/core/state/glTypes'
import { CountExtraBallsType, storeBluetoothActions, type ExtrasAsGoodBalls } from '#/scoring/engine'

/** Whether an over is early enough for extras to count as good balls: not one of the last overs of an innings. */
export const checkIgnoreExtrasFlag = ({
  currentOver,
  ignoreExtrasLastOvers,
  totalOvers,
}: {
  /** From 1. */
  currentOver: number
  ignoreExtrasLastOvers: number
  totalOvers: number
}) => ignoreExtrasLastOvers <= totalOvers - currentOver

/** Which extras are good balls in the over being bowled. */
export function extrasAsGoodBalls({ continueScoring: match, actions }: GlState) {
  const { ignoreExtrasGoodBallType: rule, ignoreWidesLastOvers, ignoreNoBallsLastOvers } = actions.actionsData
  const { allInningsData, currentInningsNumber, liveMatchDetails } = match
  const overs = getInningsData({ allInningsData, currentInningNumber: currentInningsNumber })?.overs
  const counts = (kind: ExtrasAsGoodBalls, ignoreExtrasLastOvers = 0) =>
    (rule === kind || rule === CountExtraBallsType.Both) &&
    checkIgnoreExtrasFlag({
      currentOver: Math.floor(Number(overs ?? NaN)) + 1,
      ignoreExtrasLastOvers,
      totalOvers: liveMatchDetails.overs || 0,
    })
  return {
    wideAsGoodBall: counts(CountExtraBallsType.Wide, ignoreWidesLastOvers),
    noBallAsGoodBall: counts(CountExtraBallsType.NoBall, ignoreNoBallsLastOvers),
  }
}

/** Keeps the match's options in line with the over being bowled. */
export function useExtrasAsGoodBalls() {
  const { wideAsGoodBall, noBallAsGoodBall } = useGlSelector(extrasAsGoodBalls)
  const matchId = useGlSelector(({ liveScoring }) => liveScoring.selectedFixtureDetails.matchId)
  useEffect(
    () => storeBluetoothActions(matchId, { wideAsGoodBall, noBallAsGoodBall }),
    [matchId, wideAsGoodBall, noBallAsGoodBall],
  )
}
