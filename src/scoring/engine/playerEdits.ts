import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { inningsKeys } from '#/core/settings'
import { CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'

import { announcedBatter, isBowlerComing, withCareer } from './announcements'
import { openRunup } from './ballTypes'
import { createBall } from './createBall'
import { ballsInPlay, nameOf } from './liveScoringState'
import { saveBallsInSever } from './outbox/sendBalls'
import { waitForAnswer } from './outbox/waitForAnswer'
import { getPlayerStatsThunk } from './requests'
import { replacePlayers } from './replacePlayers'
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

/** The change counts at once; the new batter's career comes when it comes. */
export async function editStrikerAndNonStriker(
  session: MatchSession,
  { newPlayerId, playerRole }: { newPlayerId: PlayerId; playerRole: string },
) {
  const { striker, nonStriker, actionsBeforeBall } = getStoreData(session)
  const old = playerRole === SELECT_BATTER ? striker : nonStriker
  const changed = replacePlayers(session, currentBalls(session), { batters: [{ old: old.id, now: newPlayerId }] })
  await Promise.all([
    upload(
      session,
      changed.map((ball) => ({ ...ball, actionsBeforeBall })),
    ),
    addCareer(session, newPlayerId),
  ])
}

export async function editBowlerAndPrevBowler(
  session: MatchSession,
  { newPlayerId, playerRole, selectedOver }: { newPlayerId: PlayerId; playerRole: string; selectedOver?: string },
) {
  const isCurrent = playerRole === SELECT_BOWLER
  const { bowler, prevBowler, actionsBeforeBall, currentOverNumber, actionsData } = getStoreData(session)
  const old = isCurrent ? bowler : prevBowler
  const runup = isCurrent && actionsData.enableCaptureBallRunup ? openRunup(currentBalls(session)) : undefined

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
  const saved = upload(session, changed)
  // Nobody will bowl the ball that the old bowler has run up for.
  if (runup) await createBall(session, { ballType: 'Bowler Run-up Stop', bowler: old.id! })
  await saved
}
