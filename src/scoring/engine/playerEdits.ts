import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { inningsKeys } from '#/core/settings'
import { CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'

import { announcedBatter, isBowlerComing, withCareer } from './announcements'
import { isLegalBall } from './ballTypes'
import { correctBalls, writeScorebook } from './enterBalls'
import { batterFigures } from './figures'
import { ballsInPlay, nameOf, setBowler, setNonStriker, setStriker } from './liveScoringState'
import { newRecord } from './newRecord'
import { setShowBowlerRunup } from './options'
import { saveBallsInSever } from './outbox/sendBalls'
import { waitForAnswer } from './outbox/waitForAnswer'
import { calculateBowlersData, calculateOverNumber, figuresOfBowler } from './recompute/innings'
import { getPlayerStatsThunk } from './requests'
import { replacePlayers } from './replacePlayers'
import { runningOver } from './runningOver'
import { inningsKey } from './scorebook'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord, PlayerId } from './stateTypes'

/** Corrects who has been batting or bowling, in the records of the current innings or of its super over. */

const currentBalls = (session: MatchSession) => ballsInPlay(session.continueScoring)

async function upload(session: MatchSession, balls: BallRecord[]) {
  if (balls.length) await saveBallsInSever(session, balls)
  triggerForceUpdateForCreateBall()
}

/** Adds a batter's career to what announces him, however late it comes. Play waits for it for a moment only. */
export const addCareer = (session: MatchSession, playerId: PlayerId) =>
  waitForAnswer(session, fetchCareer(session, playerId), 2000)

async function fetchCareer(session: MatchSession, playerId: PlayerId) {
  const { isConnected, matchData } = getStoreData(session)
  if (!isConnected) return
  const stats = await session.dispatch(getPlayerStatsThunk({ playerId, seriesType: matchData.seriesType }))

  // By now he may have been replaced as well.
  const match = session.continueScoring
  const announcements = inningsKeys.flatMap((key) => {
    const balls = match.ballsData[key]
    return balls.filter((ball) => announcedBatter(balls, ball, (player) => nameOf(match, player)) === playerId)
  })
  const copies = announcements.map((ball) => ({ ...ball, comment: withCareer(ball.comment, stats?.data) }))
  await upload(
    session,
    copies.filter(({ comment }, index) => comment !== announcements[index]!.comment),
  )
}

/** The change counts at once; the new batter's figures come when they come. */
export async function editStrikerAndNonStriker(
  session: MatchSession,
  {
    newPlayerId,
    playerRole,
  }: {
    newPlayerId: PlayerId
    playerRole: string
  },
) {
  const { striker, nonStriker, actionsBeforeBall } = getStoreData(session)
  const isStriker = playerRole === SELECT_BATTER
  const old = isStriker ? striker : nonStriker
  const changed = replacePlayers(session, currentBalls(session), { batters: [{ old: old.id, now: newPlayerId }] }).map(
    (ball) => ({ ...ball, actionsBeforeBall }),
  )
  correctBalls(session, changed)
  const name = nameOf(session.continueScoring, newPlayerId)
  session.dispatch((isStriker ? setStriker : setNonStriker)(batterFigures(currentBalls(session), newPlayerId, name)))
  triggerForceUpdateForCreateBall()
  await Promise.all([upload(session, changed), addCareer(session, newPlayerId)])
}

/** Closes a run-up that the old bowler has begun: nobody will bowl that ball. */
function stopOfRunup(session: MatchSession): BallRecord[] {
  const { actionsData, showBowlerRunup, ballsPerOver, currentOverNumber } = getStoreData(session)
  if (!actionsData.enableCaptureBallRunup || showBowlerRunup) return []

  session.dispatch(setShowBowlerRunup(true))
  const balls = runningOver(currentBalls(session))
  const legalBalls = balls.filter(isLegalBall)
  const last = balls.at(-1)
  const isOverWithWicket = legalBalls.length >= ballsPerOver && Boolean(currentBalls(session).at(-1)?.outMethod)
  const lastSlot = legalBalls.at(-1)?.ball ?? 0
  return [
    newRecord(session, {
      ballType: 'Bowler Run-up Stop',
      over: currentOverNumber.completeOvers ?? 0,
      ball: isOverWithWicket ? lastSlot : lastSlot + 1,
      ballInstance: last?.ballInstance,
    }),
  ]
}

export async function editBowlerAndPrevBowler(
  session: MatchSession,
  {
    newPlayerId,
    playerRole,
    selectedOver,
  }: {
    newPlayerId: PlayerId
    playerRole: string
    selectedOver?: string
  },
) {
  const isCurrent = playerRole === SELECT_BOWLER
  const { bowler, prevBowler, actionsBeforeBall, currentOverNumber } = getStoreData(session)
  const old = isCurrent ? bowler : prevBowler
  const stop = isCurrent ? stopOfRunup(session) : []

  // Remarks change too: after an undo, the last record tells who is bowling, whatever its type.
  const changed = replacePlayers(session, currentBalls(session), {
    bowler: {
      old: old.id,
      now: newPlayerId,
      over: selectedOver === CURRENT_OVER ? currentOverNumber.completeOvers : undefined,
      origin: 'ChangeBowlerOverApp',
    },
  }).map((ball): BallRecord => {
    const ballRequestFrom = isBowlerComing(ball) ? 'ChangeBatsmanBallApp' : ball.ballRequestFrom
    return { ...ball, ballRequestFrom, actionsBeforeBall }
  })
  correctBalls(session, changed)
  if (stop.length) {
    const { ballsData, inningsNumber } = getStoreData(session)
    const key = inningsKey(inningsNumber)
    writeScorebook(session, { ...ballsData, [key]: [...ballsData[key], ...stop] })
    calculateOverNumber(session, { data: currentBalls(session) })
  }
  calculateBowlersData(session, { data: currentBalls(session) })
  // Before his first ball, or with the stop of the run-up last, the records name another one.
  if (isCurrent) session.dispatch(setBowler(figuresOfBowler(session, currentBalls(session), newPlayerId)))
  await upload(session, [...changed, ...stop])
}
