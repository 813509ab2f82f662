import { sameRecordIn } from './clientId'
import { ballsInPlay, setBallsData } from './liveScoringState'
import { withPastBall } from './order'
import { calculateCurrentInningsData } from './recompute/match'
import { allBalls, inningsKey, isSameEntry, mapInnings } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, BallsData } from './stateTypes'
import { rememberReplaced } from './storedMatch'

/** Every change of the scorebook by the scorer: the device keeps it before anything else happens. The state of play follows. */
export function writeScorebook(session: MatchSession, scorebook: BallsData) {
  rememberReplaced(session, session.continueScoring.ballsData, scorebook)
  session.dispatch(setBallsData(scorebook))
  session.device.storeBallsInLocalStorage()
  calculateCurrentInningsData(session)
}

function changeInnings(session: MatchSession, inningsNumber: number, change: (balls: BallRecord[]) => BallRecord[]) {
  const { ballsData } = session.continueScoring
  const key = inningsKey(inningsNumber)
  writeScorebook(session, { ...ballsData, [key]: change(ballsData[key]) })
}

/** Writes new records behind the last one of their innings. */
export function enterBalls(session: MatchSession, records: BallRecord[]) {
  session.journal.hasWritten(records)
  changeInnings(session, records[0]!.inningsNumber, (balls) => [...balls, ...records])
}

/** Writes a record of a past over where it belongs. An undo takes it back if that is behind all others. */
export function enterPastBall(session: MatchSession, record: BallRecord) {
  changeInnings(session, record.inningsNumber, (balls) => withPastBall(balls, record))
  if (ballsInPlay(session.continueScoring).at(-1)?.clientId === record.clientId) session.journal.hasWritten([record])
}

/** Puts changed copies in the place of their records. They are unsaved until the service has them in this form. */
export function correctBalls(session: MatchSession, copies: BallRecord[]) {
  const { ballsData } = session.continueScoring
  const presentForm = sameRecordIn(allBalls(ballsData))
  const corrections = copies.filter((copy) => !isSameEntry(copy, presentForm(copy) ?? copy))
  if (!corrections.length) return

  for (const correction of corrections) session.journal.hasReplaced(presentForm(correction)!, correction)
  const correctionOf = sameRecordIn(corrections)
  const corrected = (ball: BallRecord) => {
    const correction = correctionOf(ball)
    return correction ? { ...correction, isSaved: false } : ball
  }
  writeScorebook(
    session,
    mapInnings(ballsData, (balls) => balls.map(corrected)),
  )
}
