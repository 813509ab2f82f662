import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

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
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import { setTeamsData, teamToAnswerInSuperOver } from './sides'

/** Starts an innings. For innings 3 and 4 the caller says which side bats. */
export async function onClickStartNextInnings(
  session: MatchSession,
  { inningsNumber = 2 }: { inningsNumber?: number } = {},
) {
  const { ballsData, isSuperOverClicked, matchData } = getStoreData(session)
  session.dispatch(setCurrentInningsNumber(inningsNumber))
  session.dispatch(setCurrentInningsScore(0))
  session.dispatch(setStriker(noBatter()))
  session.dispatch(setNonStriker(noBatter()))
  session.dispatch(setBowler(noBowler()))
  session.dispatch(setPrevBowler(noBowler()))
  session.dispatch(setCurrentInningsBalls(isSuperOverClicked ? [...ballsData.inning2Balls] : []))
  session.dispatch(setOutPlayersList([]))
  session.dispatch(setCurrentRunningOver([]))
  session.dispatch(setCurrentRunningOverNumber({ completeOvers: 0, completedBallsInCurrentOver: 0 }))
  clearRequestForInnings(session)
  if (inningsNumber === 2) setTeamsData(session, isSuperOverClicked ? teamToAnswerInSuperOver(session) : 2)

  if (matchData.isDls && !isSuperOverClicked) await fetchRainTarget(session)
  else triggerForceUpdateForCreateBall()
}

/** The scorer asks for one innings at a time. */
function clearRequestForInnings(session: MatchSession) {
  const { isSecondInningsClicked, isThirdInningsClicked, isFourthInningsClicked } = getStoreData(session)
  if (isSecondInningsClicked) session.dispatch(setIsSecondInningsClicked(false))
  else if (isThirdInningsClicked) session.dispatch(setIsThirdInningsClicked(false))
  else if (isFourthInningsClicked) session.dispatch(setIsFourthInningsClicked(false))
}

/**
 * The service works the target out of the first innings' score and hands it over with the match. While it can't be reached,
 * it is asked again whenever it has taken the next balls.
 */
async function fetchRainTarget(session: MatchSession) {
  const { firstInningsData } = session.continueScoring.allInningsData
  const reply = await session.dispatch(dlTargetInning1Thunk(Number(firstInningsData.score)))
  const match = await session.dispatch(getLiveMatchInfoThunk())
  session.loadAgain = reply && match ? undefined : () => void fetchMissingTarget(session)
  triggerForceUpdateForCreateBall()
}

/** A chase that rain has shortened may have begun while the service couldn't be asked for its target. */
export async function fetchMissingTarget(session: MatchSession) {
  const { currentInningsNumber, isSuperOverClicked, liveMatchDetails } = session.continueScoring
  const { isDls, t2Target } = liveMatchDetails
  if (isDls && !t2Target && currentInningsNumber === 2 && !isSuperOverClicked) await fetchRainTarget(session)
}
