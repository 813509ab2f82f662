import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { isSuperOverBall } from '../ballTypes'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { Begun } from '../stateTypes'

/** What the scorer begins: an innings, a second turn of "2X", a super over. */

function begin(session: MatchSession, begun: Begun) {
  session.journal.decide(() => ({ begun }))
  triggerForceUpdateForCreateBall()
}

/** Starts an innings, also that of the side that answers in a super over. */
export function onClickStartNextInnings(session: MatchSession, { inningsNumber = 2 }: { inningsNumber?: number } = {}) {
  const { isSuperOverClicked, currentOverNumber, matchData } = getStoreData(session)
  begin(session, { inningsNumber, ...(isSuperOverClicked && { superOver: currentOverNumber.completeOvers ?? 0 }) })
  if (matchData.isDls && !isSuperOverClicked) session.loader.askForTarget()
}

/** "2X": a side goes on with the innings that it began. */
export const onPressContinueFirstInnings = (session: MatchSession) =>
  begin(session, { inningsNumber: 1, isSecondTurn: true })
export const onPressContinueSecondInnings = (session: MatchSession) =>
  begin(session, { inningsNumber: 2, isSecondTurn: true })

/** Lets a team begin a super over. */
export function startSuperOver(session: MatchSession, teamId: number) {
  const { ballsData, matchData } = getStoreData(session)
  // One that has only a note has not begun.
  const last = ballsData.inning1Balls.findLast((ball) => isSuperOverBall(ball) && ball.bowler)
  begin(session, {
    inningsNumber: 1,
    superOver: last ? last.over + 1 : 0,
    battingTeam: teamId === matchData.teamOne ? 1 : 2,
  })
}
