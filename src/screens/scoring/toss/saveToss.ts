import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getBallsThunk,
  isComment,
  isLegalBall,
  setBallsData,
  setChangeTossState,
  type MatchSession,
} from '#/scoring/engine'

import { changeMatch } from '../changeMatch'

export interface Toss {
  winner: number
  batsFirst: number
}

/** Tells the service who won the toss and who bats, and shows the match as it is after that. */
export async function saveToss(session: MatchSession, { winner, batsFirst }: Toss) {
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_TOSS(winner, batsFirst))

  if (await changeMatch(session, { battingFirst: batsFirst, tossWon: winner })) {
    await session.dispatch(getBallsThunk())
    takeBackWrongOpeners(session)
    session.engine.calculateCurrentInningsData()
    session.dispatch(setChangeTossState(false))
  }
  triggerForceUpdateForCreateBall()
}

/** Batters and a bowler who were chosen before the sides changed places belong to the wrong side. */
export function takeBackWrongOpeners(session: MatchSession) {
  const { ballsData, liveMatchDetails } = session.continueScoring
  const { players1 = {}, players2 = {} } = liveMatchDetails
  const openers = ballsData.inning1Balls.filter(isComment)
  const areWrong = openers.some(({ batsman }) => batsman in players2 && !(batsman in players1))
  if (!areWrong || ballsData.inning1Balls.some(isLegalBall)) return
  session.dispatch(
    setBallsData({ ...ballsData, inning1Balls: ballsData.inning1Balls.filter((ball) => !isComment(ball)) }),
  )
  const clientIds = openers.map(({ clientId }) => clientId)
  void session.engine.deleteBall(undefined, undefined, clientIds)
}
