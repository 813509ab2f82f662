import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { glDispatch } from '#/core/state/gl'

import {
  noBatter,
  noBowler,
  setBowler,
  setCurrentInningsBalls,
  setCurrentInningsNumber,
  setCurrentInningsScore,
  setCurrentRunningOver,
  setCurrentRunningOverNumber,
  setNonStriker,
  setOutPlayersList,
  setPrevBowler,
  setStriker,
} from '../liveScoringState'
import { setIsFourthInningsClicked, setIsSecondInningsClicked, setIsThirdInningsClicked } from '../options'
import { dlTargetInning1Thunk, getLiveMatchInfoThunk } from '../requests'
import { getStoreData } from '../storeData'
import { setTeamsData, teamToAnswerInSuperOver } from './sides'

/** Starts an innings. For innings 3 and 4 the caller says which side bats. */
export async function onClickStartNextInnings({ inningsNumber = 2 }: { inningsNumber?: number } = {}) {
  const { ballsData, isSuperOverClicked, matchData } = getStoreData()
  glDispatch(setCurrentInningsNumber(inningsNumber))
  glDispatch(setCurrentInningsScore(0))
  glDispatch(setStriker(noBatter()))
  glDispatch(setNonStriker(noBatter()))
  glDispatch(setBowler(noBowler()))
  glDispatch(setPrevBowler(noBowler()))
  glDispatch(setCurrentInningsBalls(isSuperOverClicked ? [...ballsData.inning2Balls] : []))
  glDispatch(setOutPlayersList([]))
  glDispatch(setCurrentRunningOver([]))
  glDispatch(setCurrentRunningOverNumber({ completeOvers: 0, completedBallsInCurrentOver: 0 }))
  clearRequestForInnings()
  if (inningsNumber === 2) setTeamsData(isSuperOverClicked ? teamToAnswerInSuperOver() : 2)

  if (matchData.isDls && !isSuperOverClicked) await fetchRainTarget()
  triggerForceUpdateForCreateBall()
}

/** The scorer asks for one innings at a time. */
function clearRequestForInnings() {
  const { isSecondInningsClicked, isThirdInningsClicked, isFourthInningsClicked } = getStoreData()
  if (isSecondInningsClicked) glDispatch(setIsSecondInningsClicked(false))
  else if (isThirdInningsClicked) glDispatch(setIsThirdInningsClicked(false))
  else if (isFourthInningsClicked) glDispatch(setIsFourthInningsClicked(false))
}

/** The service works the target out of the first innings' score and hands it over with the match. */
async function fetchRainTarget() {
  const { selectedFixtureDetails, matchInningsData } = getStoreData()
  const match = { clubId: Number(selectedFixtureDetails.clubId), matchId: Number(selectedFixtureDetails.matchId) }
  const t1FinalScore = Number(matchInningsData.firstInningsData.score)
  await glDispatch(dlTargetInning1Thunk({ ...match, t1FinalScore }))
  await glDispatch(getLiveMatchInfoThunk(match))
}
