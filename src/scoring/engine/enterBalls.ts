import { glDispatch } from '#/core/state/gl'

import { sameRecordIn } from './clientId'
import { setBallsData, setCurrentInningsBalls } from './liveScoringState'
import { OfflineController } from './OfflineController'
import { withPastBall } from './order'
import { calculateCurrentInningsData, changeThePast } from './recompute/match'
import { allBalls, inningsKey, isSameEntry, mapInnings } from './scorebook'
import { getStoreData } from './storeData'
import type { BallRecord, BallsData } from './stateTypes'

/** Every change of the scorebook by the scorer: the device keeps it before anything else happens. */
export function writeScorebook(scorebook: BallsData) {
  glDispatch(setBallsData(scorebook))
  glDispatch(setCurrentInningsBalls(scorebook[inningsKey(getStoreData().inningsNumber)]))
  new OfflineController().storeBallsInLocalStorage()
}

function changeInnings(inningsNumber: number, change: (balls: BallRecord[]) => BallRecord[]) {
  const { ballsData } = getStoreData()
  const key = inningsKey(inningsNumber)
  writeScorebook({ ...ballsData, [key]: change(ballsData[key]) })
}

/** Writes new records behind the last one of their innings; the state of play follows. */
export function enterBalls(records: BallRecord[]) {
  changeInnings(records[0]!.inningsNumber, (balls) => [...balls, ...records])
  calculateCurrentInningsData()
}

/** Writes a record of a past over where it belongs, so that play goes on from where it stands. */
export const enterPastBall = (record: BallRecord) =>
  changeThePast(() => changeInnings(record.inningsNumber, (balls) => withPastBall(balls, record)))

/** Puts changed copies in the place of their records. They are unsaved until the service has them in this form. */
export function correctBalls(copies: BallRecord[]) {
  const { ballsData } = getStoreData()
  const presentForm = sameRecordIn(allBalls(ballsData))
  const corrections = copies.filter((copy) => !isSameEntry(copy, presentForm(copy) ?? copy))
  if (!corrections.length) return

  const correctionOf = sameRecordIn(corrections)
  const corrected = (ball: BallRecord) => {
    const correction = correctionOf(ball)
    return correction ? { ...correction, isSaved: false } : ball
  }
  writeScorebook(mapInnings(ballsData, (balls) => balls.map(corrected)))
}
