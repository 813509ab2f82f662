import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch, glUnwrapResult } from '#/core/state/gl'
import { CURRENT_OVER, SELECT_BATTER, SELECT_BOWLER } from '#/core/strings'

import { announcesBatter, announcesBowler, batterAnnouncement, bowlerAnnouncement } from './announcements'
import { isComment, isLegalBall } from './ballTypes'
import { correctBalls, writeScorebook } from './enterBalls'
import { batterFigures } from './figures'
import { ballsInPlay, setBowler, setNonStriker, setStriker } from './liveScoringState'
import { newRecord } from './newRecord'
import { setShowBowlerRunup } from './options'
import { calculateBowlersData, calculateOverNumber, figuresOfBowler } from './recompute/innings'
import { getPlayerStatsThunk } from './requests'
import { runningOver } from './runningOver'
import { inningsKey } from './scorebook'
import { getStoreData } from './storeData'
import type { BallRecord, PlayerId } from './stateTypes'
import { saveBallsInSever } from './upload'

/** Corrects who has been batting or bowling, in the records of the current innings or of its super over. */

const currentBalls = () => ballsInPlay(getGlState().continueScoring)

async function upload(balls: BallRecord[]) {
  if (balls.length) await saveBallsInSever(balls)
  triggerForceUpdateForCreateBall()
}

export async function editStrikerAndNonStriker({
  newPlayerId,
  playerRole,
}: {
  newPlayerId: PlayerId
  playerRole: string
}) {
  const { striker, nonStriker, isConnected, matchData } = getStoreData()
  const old = playerRole === SELECT_BATTER ? striker : nonStriker
  const isAnnounced = currentBalls().some((ball) => announcesBatter(ball, old.name))
  const stats =
    isConnected && isAnnounced
      ? glUnwrapResult(
          await glDispatch(getPlayerStatsThunk({ playerId: newPlayerId, seriesType: matchData.seriesType })),
        )
      : undefined

  // The scorer may have gone on while the statistics came: the rest is one step over the records of now.
  const { battingTeamPlayers, actionsBeforeBall, ...now } = getStoreData()
  const name = battingTeamPlayers[newPlayerId] ?? ''
  const replaced = (player: PlayerId) => (player === old.id ? newPlayerId : player)
  const changed = currentBalls().flatMap((ball) => {
    const isAnnouncement = announcesBatter(ball, old.name)
    if (ball.batsman !== old.id && ball.runner !== old.id && !isAnnouncement) return []
    const copy: BallRecord = {
      ...ball,
      batsman: replaced(ball.batsman),
      runner: replaced(ball.runner),
      outPerson: replaced(ball.outPerson),
      actionsBeforeBall,
    }
    return isAnnouncement && stats?.responseState
      ? { ...copy, comment: batterAnnouncement(name, stats.data), ballRequestFrom: 'ChangeBatsmanBallApp' as const }
      : copy
  })
  correctBalls(changed)
  const figures = batterFigures(currentBalls(), newPlayerId, name)
  if (now.striker.id === old.id) glDispatch(setStriker(figures))
  else if (now.nonStriker.id === old.id) glDispatch(setNonStriker(figures))
  await upload(changed)
}

/** Closes a run-up that the old bowler has begun: nobody will bowl that ball. */
function stopOfRunup(): BallRecord[] {
  const { actionsData, showBowlerRunup, ballsPerOver, currentOverNumber } = getStoreData()
  if (!actionsData.enableCaptureBallRunup || showBowlerRunup) return []

  glDispatch(setShowBowlerRunup(true))
  const balls = runningOver(currentBalls())
  const legalBalls = balls.filter(isLegalBall)
  const last = balls.at(-1)
  const isOverWithWicket = legalBalls.length >= ballsPerOver && Boolean(currentBalls().at(-1)?.outMethod)
  const lastSlot = legalBalls.at(-1)?.ball ?? 0
  return [
    newRecord({
      ballType: 'Bowler Run-up Stop',
      over: currentOverNumber.completeOvers ?? 0,
      ball: isOverWithWicket ? lastSlot : lastSlot + 1,
      ballInstance: last?.ballInstance,
    }),
  ]
}

export async function editBowlerAndPrevBowler({
  newPlayerId,
  playerRole,
  selectedOver,
}: {
  newPlayerId: PlayerId
  playerRole: string
  selectedOver?: string
}) {
  const isCurrent = playerRole === SELECT_BOWLER
  const { bowler, prevBowler, bowlingTeamPlayers, actionsBeforeBall, currentOverNumber } = getStoreData()
  const old = isCurrent ? bowler : prevBowler
  const name = bowlingTeamPlayers[newPlayerId] ?? ''
  const stop = isCurrent ? stopOfRunup() : []

  const replaced = (player: PlayerId) => (player === old.id ? newPlayerId : player)
  const changed = currentBalls().flatMap((ball, i, balls): BallRecord[] => {
    if (announcesBowler(ball, old.name)) {
      const comment = bowlerAnnouncement(name)
      return [{ ...ball, comment, bowler: newPlayerId, ballRequestFrom: 'ChangeBatsmanBallApp', actionsBeforeBall }]
    }
    const isInScope = selectedOver !== CURRENT_OVER || ball.over === currentOverNumber.completeOvers
    // A comment counts for no bowler, but the last record of an over tells whose over it is.
    const counts = !isComment(ball) || balls[i + 1]?.over !== ball.over
    if (ball.bowler !== old.id || !isInScope || !counts) return []
    return [
      {
        ...ball,
        bowler: newPlayerId,
        wicketTaker1: replaced(ball.wicketTaker1),
        wicketTaker2: replaced(ball.wicketTaker2),
        // The origin of a note tells what it is about, such as a review or the end of a pair.
        ballRequestFrom: ball.ballType === 'No Count Ball' ? ball.ballRequestFrom : 'ChangeBowlerOverApp',
        actionsBeforeBall,
      },
    ]
  })
  correctBalls(changed)
  if (stop.length) {
    const { ballsData, inningsNumber } = getStoreData()
    const key = inningsKey(inningsNumber)
    writeScorebook({ ...ballsData, [key]: [...ballsData[key], ...stop] })
    calculateOverNumber({ data: currentBalls() })
  }
  calculateBowlersData({ data: currentBalls() })
  // Before his first ball, or with the stop of the run-up last, the records name another one.
  if (isCurrent) glDispatch(setBowler(figuresOfBowler(currentBalls(), newPlayerId)))
  await upload([...changed, ...stop])
}
