import { safeToNumber } from '#/core/format'
import { isLegalBall, type BallRecord, type MatchSession } from '#/scoring/engine'

/** Runs that a side has before its first ball, in pair cricket. */
export const addStartingRuns = (session: MatchSession, inningsNumber: 1 | 2, runs: number) =>
  session.engine.createBall({
    ballType: 'Add Penalties',
    ballRequestFrom: 'ScoringApp',
    inningsNumber,
    over: 0,
    ball: 0,
    runs,
    // Should play have begun without them, they go to its start, or the match would go back to its first over.
    isNewBall: session.continueScoring.ballsData[`inning${inningsNumber}Balls`].some(isLegalBall),
  })

const isPenalty = ({ ballType }: BallRecord) => ballType === 'Add Penalties'

/** Gives the first side its starting score, unless it has it already. */
export async function openFirstInnings(session: MatchSession) {
  const { liveMatchDetails, ballsData } = session.continueScoring
  const isOpen = ballsData.inning1Balls.some(isPenalty)
  if (liveMatchDetails.seriesType !== 'PairCricket' || isOpen) return
  await addStartingRuns(session, 1, safeToNumber(liveMatchDetails.startingScore))
}
