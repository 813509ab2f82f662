import { isSuperOverBall } from '../ballTypes'
import { setAllInningsData, setIsSuperOverClicked } from '../liveScoringState'
import { endOfMatch } from '../matchRules'
import { playOn, totalsOf } from '../recompute/innings'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'
import { calculateTeamsDataForSuperOver, setTeamsData, teamToAnswerInSuperOver } from './sides'

/**
 * A super over is scored into the lists of innings 1 and 2, behind the match's own records. The first one of a match
 * has over number 0 there, the next one 1.
 */

/** Whether a super over is being scored. */
export function checkForSuperOver(session: MatchSession) {
  const { inning1Balls, inning2Balls } = getStoreData(session).ballsData
  const isOn =
    session.journal.decided.begun?.superOver !== undefined ||
    inning1Balls.some(isSuperOverBall) ||
    inning2Balls.some(isSuperOverBall)
  session.dispatch(setIsSuperOverClicked(isOn))
  return isOn
}

/** Recomputes the last super over. */
export function calculateSuperOverBalls(session: MatchSession) {
  const { inning1Balls, inning2Balls } = getStoreData(session).ballsData
  const begun = session.journal.decided.begun
  const over = begun?.superOver ?? inning1Balls.findLast(isSuperOverBall)?.over ?? 0
  const ofSuperOver = (balls: BallRecord[]) => balls.filter((ball) => isSuperOverBall(ball) && ball.over === over)
  const [first, second] = [ofSuperOver(inning1Balls), ofSuperOver(inning2Balls)]

  const isSecond = begun?.inningsNumber === 2 || second.length > 0
  const balls = isSecond ? second : first
  if (isSecond) setTeamsData(session, teamToAnswerInSuperOver(session))
  else setTeamsData(session, begun?.battingTeam)
  calculateTeamsDataForSuperOver(session, { data: balls })
  playOn(session, isSecond ? 2 : 1, balls, over)
  const totals = (innings: BallRecord[]) => (innings.length ? totalsOf(session, innings) : {})
  session.dispatch(
    setAllInningsData({
      firstInningsData: totals(first),
      secondInningsData: totals(second),
      thirdInningsData: {},
      fourthInningsData: {},
    }),
  )
}

/** Whether the sides are level at the end of the match, or of a super over, so that a super over is due. */
export const checkIsSuperOver = (session: MatchSession) => endOfMatch(session.continueScoring) === 'superOver'
