import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  getBallsThunk,
  getLiveMatchInfoThunk,
  isComment,
  isLegalBall,
  saveLiveMatchInfoThunk,
  setBallsData,
  setChangeTossState,
  tellRefusal,
  type MatchSession,
} from '#/scoring/engine'

export interface Toss {
  winner: number
  batsFirst: number
}

/** Tells the service who won the toss and who bats, and shows the match as it is after that. */
export async function saveToss(session: MatchSession, { winner, batsFirst }: Toss) {
  const sideBefore = session.continueScoring.liveMatchDetails.teamOne
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_TOSS(winner, batsFirst))

  const data = { battingFirst: batsFirst, matchID: session.matchId, tossWon: winner }
  const reply = await session.dispatch(saveLiveMatchInfoThunk(data))
  if (reply?.responseState) {
    await Promise.all([session.dispatch(getLiveMatchInfoThunk()), session.dispatch(getBallsThunk())])
    if (session.continueScoring.liveMatchDetails.teamOne !== sideBefore) takeBackOpeners(session)
    session.engine.calculateCurrentInningsData()
    session.dispatch(setChangeTossState(false))
  } else tellRefusal(session, reply)
  triggerForceUpdateForCreateBall()
}

/** Batters and a bowler who were chosen before the sides changed places belong to the wrong side. */
function takeBackOpeners(session: MatchSession) {
  const { ballsData } = session.continueScoring
  const openers = ballsData.inning1Balls.filter(isComment)
  if (!openers.length || ballsData.inning1Balls.some(isLegalBall)) return
  session.dispatch(
    setBallsData({ ...ballsData, inning1Balls: ballsData.inning1Balls.filter((ball) => !isComment(ball)) }),
  )
  const clientIds = openers.map(({ clientId }) => clientId)
  void session.engine.deleteBall(undefined, undefined, clientIds)
}
