import { showRefusal } from '#/core/rest/tellFailure'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  ACTION_LOGS,
  addActionsBeforeBallSave,
  CricketController,
  getBallsThunk,
  getLiveMatchInfoThunk,
  isComment,
  isLegalBall,
  saveLiveMatchInfoThunk,
  setBallsData,
  setChangeTossState,
} from '#/scoring/engine'

export interface Toss {
  winner: number
  batsFirst: number
}

/** Tells the service who won the toss and who bats, and shows the match as it is after that. */
export async function saveToss({ winner, batsFirst }: Toss) {
  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const match = { clubId, matchId }
  const sideBefore = getGlState().continueScoring.liveMatchDetails.teamOne
  addActionsBeforeBallSave(ACTION_LOGS.SAVE_TOSS(winner, batsFirst))

  const data = { battingFirst: batsFirst, matchID: matchId, tossWon: winner }
  const reply = await glDispatch(saveLiveMatchInfoThunk({ ...match, data }))
  if (reply?.responseState) {
    await Promise.all([glDispatch(getLiveMatchInfoThunk(match)), glDispatch(getBallsThunk(match))])
    if (getGlState().continueScoring.liveMatchDetails.teamOne !== sideBefore) takeBackOpeners()
    new CricketController().calculateCurrentInningsData()
    glDispatch(setChangeTossState(false))
  } else showRefusal(reply)
  triggerForceUpdateForCreateBall()
}

/** Batters and a bowler who were chosen before the sides changed places belong to the wrong side. */
function takeBackOpeners() {
  const { ballsData } = getGlState().continueScoring
  const openers = ballsData.inning1Balls.filter(isComment)
  if (!openers.length || ballsData.inning1Balls.some(isLegalBall)) return
  glDispatch(setBallsData({ ...ballsData, inning1Balls: ballsData.inning1Balls.filter((ball) => !isComment(ball)) }))
  const clientIds = openers.map(({ clientId }) => clientId)
  void new CricketController().deleteBall(undefined, undefined, clientIds)
}
