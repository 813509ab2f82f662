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
  addActionsBeforeBallSave(session, ACTION_LOGS.SAVE_TOSS(winner, batsFirst))

  const data = { battingFirst: batsFirst, matchID: session.matchId, tossWon: winner }
  const reply = await session.dispatch(saveLiveMatchInfoThunk(data))
  if (reply?.responseState) {
    await Promise.all([session.dispatch(getLiveMatchInfoThunk()), session.dispatch(getBallsThunk())])
    takeBackWrongOpeners(session)
    session.engine.calculateCurrentInningsData()
    session.dispatch(setChangeTossState(false))
  } else tellRefusal(session, reply)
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
