import { safeToNumber } from '#/core/format'

import { calculatePenalityyRuns, isPairCricket } from '../formats/pairCricket'
import { battingTeam, setTeamsData } from '../formats/sides'
import { calculateSuperOverBalls, checkForSuperOver } from '../formats/superOver'
import { openRunup } from '../ballTypes'
import {
  ballsInPlay,
  setAllInningsData,
  setIsBowlerRetired,
  setIsContinueFirstInnings,
  setIsContinueSecondInnings,
  setIsPlusOneBallClicked,
  setShowInnings3Under,
  setShowInnings4Under,
  setupdatedBallsInServerClientIds,
} from '../liveScoringState'
import { setAskedEnd, setShowBowlerRunup } from '../options'
import { savedClientIds } from '../scorebook'
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { InningsData } from '../stateTypes'
import { playOn, totalsOf } from './innings'
import { hasTeamOneGoneOn, inningsInPlay } from './place'

/**
 * Makes everything that the scoring screens show out of the records, the match, and what the scorer has decided since the
 * last ball. Nothing is carried over from the time before: an undo, a correction, a late record and a restart are all the
 * same here.
 */
export function calculateCurrentInningsData(session: MatchSession) {
  const { isPlusOneBallClicked = false, isBowlerRetired = false, asked } = session.journal.decided
  session.dispatch(setIsPlusOneBallClicked(isPlusOneBallClicked))
  session.dispatch(setIsBowlerRetired(isBowlerRetired))
  session.dispatch(setAskedEnd(asked))
  session.dispatch(setIsContinueFirstInnings(false))
  session.dispatch(setIsContinueSecondInnings(false))

  if (checkForSuperOver(session)) calculateSuperOverBalls(session)
  else calculateMatch(session)
  session.dispatch(setShowBowlerRunup(!openRunup(ballsInPlay(session.continueScoring))))
}

function calculateMatch(session: MatchSession) {
  calculateTotals(session)
  const inningsNumber = inningsInPlay(session)
  if (getStoreData(session).matchData.seriesType === '2X') calculateTurns(session, inningsNumber)
  setTeamsData(session, battingTeam(inningsNumber, getStoreData(session).matchData))
  playOn(session, inningsNumber)
}

function calculateTurns(session: MatchSession, inningsNumber: number) {
  const hasGoneOn = Boolean(session.journal.decided.begun?.isSecondTurn) || hasTeamOneGoneOn(session)
  session.dispatch(setIsContinueFirstInnings(hasGoneOn))
  session.dispatch(setIsContinueSecondInnings(hasGoneOn && inningsNumber === 2))
}

function calculateTotals(session: MatchSession) {
  const { ballsData, matchData } = getStoreData(session)
  const { inning1Balls, inning2Balls, inning3Balls, inning4Balls } = ballsData
  const first = totalsOf(session, inning1Balls)
  session.dispatch(
    setAllInningsData({
      firstInningsData: { ...first, score: first.score + calculatePenalityyRuns(session, { data: inning2Balls }) },
      secondInningsData: inning2Balls.length ? totalsOf(session, inning2Balls) : openingOfSecondInnings(session),
      thirdInningsData: totalsOf(session, inning3Balls),
      fourthInningsData: totalsOf(session, inning4Balls),
    }),
  )
  const battingName = (inningsNumber: number) =>
    battingTeam(inningsNumber, matchData) === 1 ? matchData.teamOneName : matchData.teamTwoName
  if (inning3Balls.length) session.dispatch(setShowInnings3Under(battingName(3)))
  if (inning4Balls.length) session.dispatch(setShowInnings4Under(battingName(4)))
}

/** In pair cricket the second side starts with what every side gets and what it gained from the other's wickets. */
function openingOfSecondInnings(session: MatchSession): InningsData {
  const { ballsData, matchData } = getStoreData(session)
  const score = isPairCricket(session)
    ? safeToNumber(matchData.startingScore) + calculatePenalityyRuns(session, { data: ballsData.inning1Balls })
    : 0
  return { overs: '0.0', score, wickets: 0 }
}

/** Notes which records the service has. */
export const getClientIdFromBallsData = (session: MatchSession) =>
  session.dispatch(setupdatedBallsInServerClientIds(savedClientIds(getStoreData(session).ballsData)))
