import { safeToNumber } from '#/core/format'
import { getGlState, glDispatch } from '#/core/state/gl'

import { calculatePenalityyRuns, isPairCricket } from '../formats/pairCricket'
import { battingTeam, setTeamsData } from '../formats/sides'
import { calculateSuperOverBalls, checkForSuperOver } from '../formats/superOver'
import { isSecondTurnOfTeamOne } from '../formats/twoTurns'
import {
  ballsInPlay,
  setAllInningsData,
  setIsContinueFirstInnings,
  setShowInnings3Under,
  setShowInnings4Under,
  setupdatedBallsInServerClientIds,
} from '../liveScoringState'
import { inningsKey, savedClientIds } from '../scorebook'
import { getStoreData } from '../storeData'
import type { InningsData } from '../stateTypes'
import { playOn, swapPlayers, totalsOf } from './innings'

/**
 * Makes everything that the scoring screens show out of the records alone. Nothing is carried over from the time
 * before, so an edited, deleted or late record counts at once.
 */
export function calculateCurrentInningsData() {
  if (checkForSuperOver()) return calculateSuperOverBalls()

  calculateTotals()
  resume(inningsInPlay())
}

/**
 * Changes what was scored before, while play goes on where it stands: in an innings that has no record yet, and with the
 * batters at the ends to which the scorer has sent them since the last ball.
 */
export function changeThePast<Result>(change: () => Result) {
  if (!ballsInPlay(getGlState().continueScoring).length) {
    const result = change()
    // The engine would take the innings for not begun and go back to the one before.
    if (ballsInPlay(getGlState().continueScoring).length) calculateCurrentInningsData()
    else if (!getStoreData().isSuperOverClicked) calculateTotals()
    return result
  }
  const onStrike = getStoreData().striker.id
  recomputeInPlace()
  const partner = getStoreData().nonStriker.id
  const haveSwapped = Boolean(onStrike) && onStrike === partner
  const result = change()
  recomputeInPlace()
  // If the change itself brings them to those ends, the scorer has only been faster.
  if (haveSwapped && getStoreData().striker.id !== partner) swapPlayers()
  return result
}

/** Sides that bat in turns don't go back to a turn that lacks a ball again. */
function recomputeInPlace() {
  const { isSuperOverClicked, inningsNumber, ballsData } = getStoreData()
  if (isSuperOverClicked || !ballsData[inningsKey(inningsNumber)].length) return calculateCurrentInningsData()

  calculateTotals()
  resume(inningsNumber)
}

/** The last innings with records, unless "2X" has team one bat again after it. */
function inningsInPlay() {
  const { ballsData, matchData } = getStoreData()
  const lastBegun = [4, 3, 2].find((number) => ballsData[inningsKey(number)].length > 0) ?? 1
  if (matchData.seriesType !== '2X' || lastBegun === 1 || !isSecondTurnOfTeamOne()) return lastBegun

  glDispatch(setIsContinueFirstInnings(true))
  return 1
}

function resume(inningsNumber: number) {
  setTeamsData(battingTeam(inningsNumber, getStoreData().matchData))
  playOn(inningsNumber)
}

/** An innings that has lost all its records keeps its last totals, but for the second one. */
function calculateTotals() {
  const { ballsData, matchInningsData, matchData } = getStoreData()
  const { inning1Balls, inning2Balls, inning3Balls, inning4Balls } = ballsData
  const first = totalsOf(inning1Balls)
  glDispatch(
    setAllInningsData({
      ...matchInningsData,
      firstInningsData: { ...first, score: first.score + calculatePenalityyRuns({ data: inning2Balls }) },
      secondInningsData: inning2Balls.length ? totalsOf(inning2Balls) : openingOfSecondInnings(),
      ...(inning3Balls.length && { thirdInningsData: totalsOf(inning3Balls) }),
      ...(inning4Balls.length && { fourthInningsData: totalsOf(inning4Balls) }),
    }),
  )
  const battingName = (inningsNumber: number) =>
    battingTeam(inningsNumber, matchData) === 1 ? matchData.teamOneName : matchData.teamTwoName
  if (inning3Balls.length) glDispatch(setShowInnings3Under(battingName(3)))
  if (inning4Balls.length) glDispatch(setShowInnings4Under(battingName(4)))
}

/** In pair cricket the second side starts with what every side gets and what it gained from the other's wickets. */
function openingOfSecondInnings(): InningsData {
  const { ballsData, matchData } = getStoreData()
  const score = isPairCricket()
    ? safeToNumber(matchData.startingScore) + calculatePenalityyRuns({ data: ballsData.inning1Balls })
    : 0
  return { overs: '0.0', score, wickets: 0 }
}

/** Looks up which records are saved at the service, for the lists that mark them. */
export const getClientIdFromBallsData = () =>
  glDispatch(setupdatedBallsInServerClientIds(savedClientIds(getStoreData().ballsData)))
