import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import {
  CricketController,
  isSuperOverBall,
  setAllInningsData,
  setCurrentInningsBalls,
  setCurrentRunningOverNumber,
  setIsSuperOverClicked,
} from '#/scoring/engine'

/** Lets a team begin a super over. It is scored behind the match's own balls, each one in an over of its own. */
export function startSuperOver(teamId: number) {
  const { ballsData, liveMatchDetails } = getGlState().continueScoring
  const engine = new CricketController()
  const last = ballsData.inning1Balls.findLast(isSuperOverBall)

  glDispatch(setIsSuperOverClicked(true))
  void engine.onClickStartNextInnings({ inningsNumber: 1 })
  engine.setTeamsData(teamId === liveMatchDetails.teamOne ? 1 : 2)
  glDispatch(setCurrentInningsBalls(ballsData.inning1Balls))
  glDispatch(setCurrentRunningOverNumber({ completeOvers: last ? last.over + 1 : 0, completedBallsInCurrentOver: 0 }))
  glDispatch(
    setAllInningsData({ firstInningsData: {}, secondInningsData: {}, thirdInningsData: {}, fourthInningsData: {} }),
  )
  triggerForceUpdateForCreateBall()
}
