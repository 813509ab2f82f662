import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'

import { announcedBatter, batterAnnouncement, bowlerAnnouncement, isBowlerComing } from './announcements'
import { isLegalBall, isRemark } from './ballTypes'
import { withClientId } from './clientId'
import { correctBalls, writeScorebook } from './enterBalls'
import { batterFigures } from './figures'
import { ballsInPlay, nameOf, setBowler, setNonStriker, setStriker } from './liveScoringState'
import { newRecord } from './newRecord'
import { setShowBowlerRunup } from './options'
import { saveBallsInSever } from './outbox/sendBalls'
import { waitForAnswer } from './outbox/waitForAnswer'
import { calculateBowlersData, calculateOverNumber, figuresOfBowler } from './recompute/innings'
import { getPlayerStatsThunk } from './requests'
import { runningOver } from './runningOver'
import { allBalls, inningsKey } from './scorebook'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord, PlayerId } from './stateTypes'

/** Corrects who has been batting or bowling, in the records of the current innings or of its super over. */

const currentBalls = (session: MatchSession) => ballsInPlay(session.continueScoring)

async function upload(session: MatchSession, balls: BallRecord[]) {
  if (balls.length) await saveBallsInSever(session, balls)
  triggerForceUpdateForCreateBall()
}

/** Adds a batter's career to his announcements, however late it comes. */
export async function addCareer(session: MatchSession, playerId: PlayerId, name: string, announcements: BallRecord[]) {
  const { isConnected, matchData } = getStoreData(session)
  if (!announcements.length || !isConnected) return
  const stats = await session.dispatch(getPlayerStatsThunk({ playerId, seriesType: matchData.seriesType }))
  const comment = batterAnnouncement(name, stats?.data)

  // By now he may have been replaced as well.
  const isHis = withClientId(announcements.map(({ clientId }) => clientId))
  const present = allBalls(getStoreData(session).ballsData).filter(isHis)
  const changed = present.filter((ball) => ball.comment === batterAnnouncement(name) && ball.comment !== comment)
  await upload(
    session,
    changed.map((ball) => ({ ...ball, comment })),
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
  const name = nameOf(session.continueScoring, newPlayerId)
  const replaced = (player: PlayerId) => (player === old.id ? newPlayerId : player)

  const balls = currentBalls(session)
  const announcements = balls.filter(
    (ball) => announcedBatter(balls, ball, (player) => nameOf(session.continueScoring, player)) === old.id,
  )
  const changed = balls
    .filter(({ batsman, runner }) => batsman === old.id || runner === old.id)
    .map((ball): BallRecord => {
      const { batsman, runner, outPerson } = ball
      const players = { batsman: replaced(batsman), runner: replaced(runner), outPerson: replaced(outPerson) }
      const copy = { ...ball, ...players, actionsBeforeBall }
      if (!announcements.includes(ball)) return copy
      return { ...copy, comment: batterAnnouncement(name), ballRequestFrom: 'ChangeBatsmanBallApp' }
    })
  correctBalls(session, changed)
  session.dispatch((isStriker ? setStriker : setNonStriker)(batterFigures(currentBalls(session), newPlayerId, name)))
  triggerForceUpdateForCreateBall()
  await Promise.all([
    upload(session, changed),
    waitForAnswer(session, addCareer(session, newPlayerId, name, announcements)),
  ])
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
  const name = nameOf(session.continueScoring, newPlayerId)
  const stop = isCurrent ? stopOfRunup(session) : []

  const replaced = (player: PlayerId) => (player === old.id ? newPlayerId : player)
  const isInScope = ({ over }: BallRecord) => selectedOver !== CURRENT_OVER || over === currentOverNumber.completeOvers
  // Remarks change too: after an undo, the last record tells who is bowling, whatever its type.
  const changed = currentBalls(session)
    .filter((ball) => ball.bowler === old.id && isInScope(ball))
    .map((ball): BallRecord => {
      const wicketTakers = { wicketTaker1: replaced(ball.wicketTaker1), wicketTaker2: replaced(ball.wicketTaker2) }
      const copy = { ...ball, bowler: newPlayerId, ...wicketTakers, actionsBeforeBall }
      if (isBowlerComing(ball)) {
        return { ...copy, comment: bowlerAnnouncement(name), ballRequestFrom: 'ChangeBatsmanBallApp' }
      }
      return isRemark(ball) ? copy : { ...copy, ballRequestFrom: 'ChangeBowlerOverApp' }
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
