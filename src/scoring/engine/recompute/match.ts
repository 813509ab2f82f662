import { safeToNumber } from '#/core/format'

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
import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { InningsData } from '../stateTypes'
import { haveSwappedEnds, playOn, swapPlayers, totalsOf } from './innings'

/**
 * Makes everything that the scoring screens show out of the records alone. Nothing is carried over from the time
 * before, so an edited, deleted or late record counts at once.
 */
export function calculateCurrentInningsData(session: MatchSession) {
  if (checkForSuperOver(session)) return calculateSuperOverBalls(session)

  calculateTotals(session)
  resume(session, inningsInPlay(session))
}

/**
 * Changes what was scored before, while play goes on where it stands: in an innings that has no record yet, and with the
 * batters at the ends to which the scorer has sent them since the last ball.
 */
export function changeThePast<Result>(session: MatchSession, change: () => Result) {
  if (!ballsInPlay(session.continueScoring).length) {
    const result = change()
    // The engine would take the innings for not begun and go back to the one before.
    if (ballsInPlay(session.continueScoring).length) calculateCurrentInningsData(session)
    else if (!getStoreData(session).isSuperOverClicked) calculateTotals(session)
    return result
  }
  const onStrike = getStoreData(session).striker.id
  const areEndsSwapped = haveSwappedEnds(session)
  recomputeInPlace(session)
  const haveSwapped = areEndsSwapped || (Boolean(onStrike) && onStrike === getStoreData(session).nonStriker.id)
  const result = change()
  recomputeInPlace(session)
  // If the change itself brings them to those ends, the scorer has only been faster.
  if (haveSwapped && getStoreData(session).striker.id !== onStrike) swapPlayers(session)
  return result
}

/** Sides that bat in turns don't go back to a turn that lacks a ball again. */
function recomputeInPlace(session: MatchSession) {
  const { isSuperOverClicked, inningsNumber, ballsData } = getStoreData(session)
  if (isSuperOverClicked || !ballsData[inningsKey(inningsNumber)].length) return calculateCurrentInningsData(session)

  calculateTotals(session)
  resume(session, inningsNumber)
}

/** The last innings with records, unless "2X" has team one bat again after it. */
function inningsInPlay(session: MatchSession) {
  const { ballsData, matchData } = getStoreData(session)
  const lastBegun = [4, 3, 2].find((number) => ballsData[inningsKey(number)].length > 0) ?? 1
  if (matchData.seriesType !== '2X' || lastBegun === 1 || !isSecondTurnOfTeamOne(session)) return lastBegun

  session.dispatch(setIsContinueFirstInnings(true))
  return 1
}

function resume(session: MatchSession, inningsNumber: number) {
  setTeamsData(session, battingTeam(inningsNumber, getStoreData(session).matchData))
  playOn(session, inningsNumber)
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

/** Looks up which records are saved at the service, for the lists that mark them. */
export const getClientIdFromBallsData = (session: MatchSession) =>
  session.dispatch(setupdatedBallsInServerClientIds(savedClientIds(getStoreData(session).ballsData)))
