import { customRound, safeToNumber } from '#/core/format'
import type { MatchState } from '#/core/state/glTypes'

import { ballsOfOver, calculateBallsInOver, calculateRemainingOvers, getHalfBallsLength } from './arithmetic/overs'
import { isDelivery, isDismissal, isLegalBall } from './ballTypes'
import { ballsInPlay } from './liveScoringState'
import type { BallRecord, ContinueScoringState, PlayerNames } from './stateTypes'

/** When an over, a turn, an innings and the match end, in every format. All of them go by the same count of balls. */

type Match = ContinueScoringState

const legalBallsOfLastOver = (balls: BallRecord[]) =>
  balls.filter((ball) => ball.over === balls.at(-1)?.over && isLegalBall(ball)).length

export const isLastOverBowled = (match: Match, balls: BallRecord[]) => legalBallsOfLastOver(balls) >= ballsOfOver(match)

/** The balls that an innings has had of its overs. One that the scorer adds to an over is not taken from the next. */
export function ballsUsed(match: Match, balls: BallRecord[]) {
  const ballsPerOver = ballsOfOver(match)
  const oversBefore = match.isSuperOverClicked ? 0 : (balls.at(-1)?.over ?? 0)
  return oversBefore * ballsPerOver + Math.min(legalBallsOfLastOver(balls), ballsPerOver)
}

/** How far an innings is: "3.4", or in "100b" its balls. A ball that an over has lost since doesn't count. */
export function oversUsed(match: Match, inningsNumber = match.currentInningsNumber) {
  const balls = ballsUsed(match, ballsInPlay(match, inningsNumber))
  return match.liveMatchDetails.seriesType === '100b' ? balls : calculateBallsInOver(match, balls)
}

function areOversBowled(match: Match, balls: BallRecord[], overs: number) {
  const totalBallsBowled = ballsUsed(match, balls)
  const left = calculateRemainingOvers({ totalOvers: overs, totalBallsBowled, ballsPerOver: ballsOfOver(match) })
  return overs > 0 && left.remainingBalls <= 0
}

export const scores = ({ allInningsData }: Match) => ({
  first: safeToNumber(allInningsData.firstInningsData.score),
  second: safeToNumber(allInningsData.secondInningsData.score),
  third: safeToNumber(allInningsData.thirdInningsData.score),
  fourth: safeToNumber(allInningsData.fourthInningsData.score),
})

export const isOverComplete = ({ continueScoring: match }: MatchState) =>
  !match.isPlusOneBallClicked && isLastOverBowled(match, ballsInPlay(match))

// The innings

const isPairCricket = ({ liveMatchDetails, isSuperOverClicked }: Match) =>
  liveMatchDetails.seriesType === 'PairCricket' && !isSuperOverClicked

/** Rain has changed what the side batting second needs, and in how many overs. */
export const isTargetRevised = ({ liveMatchDetails, isSuperOverClicked, currentInningsNumber }: Match) =>
  Boolean(liveMatchDetails.t2RevisedOvers && liveMatchDetails.t2Target) &&
  currentInningsNumber === 2 &&
  !isSuperOverClicked

/** The overs of the innings in play; 0 if it has no end. */
export function oversOfInnings(match: Match) {
  const { seriesType, overs, t2RevisedOvers, oversPerPair } = match.liveMatchDetails
  if (match.isSuperOverClicked) return 1
  if (seriesType === 'Test') return 0
  if (isTargetRevised(match)) return seriesType === '100b' ? customRound(t2RevisedOvers) : t2RevisedOvers
  const pairs = Math.floor(Object.keys(match.battingTeamPlayers).length / 2)
  const oversOfPairs = isPairCricket(match) ? pairs * safeToNumber(oversPerPair) : 0
  return Math.min(Number(overs), oversOfPairs || Infinity)
}

export const areAllOversBowled = (match: Match) => areOversBowled(match, ballsInPlay(match), oversOfInnings(match))

const isEveryoneOut = (dismissals: number, players: PlayerNames = {}) =>
  dismissals > 0 && dismissals >= Object.keys(players).length - 1

/** In pair cricket wickets end nothing, but a free place may find nobody who hasn't batted. */
function isNobodyLeft({ striker, nonStriker, outPlayersList, battingTeamPlayers }: Match) {
  const freePlaces = [striker, nonStriker].filter(({ id }) => !id).length
  const gone = new Set([...outPlayersList, striker.id, nonStriker.id].map(String))
  const left = Object.keys(battingTeamPlayers).filter((id) => !gone.has(id)).length
  return outPlayersList.length > 0 && left < freePlaces
}

/** A side bats in a super over until it has had its over or lost two wickets. */
export const isSuperOverInningsComplete = (match: Match, balls: BallRecord[]) =>
  isLastOverBowled(match, balls) || balls.filter(isDismissal).length >= 2

/** Whether the side at bat has had its overs, or has nobody left to bat. */
function hasBatted(match: Match) {
  if (match.isSuperOverClicked) return isSuperOverInningsComplete(match, ballsInPlay(match))
  if (areAllOversBowled(match)) return true
  return isPairCricket(match)
    ? isNobodyLeft(match)
    : isEveryoneOut(match.outPlayersList.length, match.battingTeamPlayers)
}

/** Whether the next innings may begin. The chase has no next one: it ends with the match. */
export function isInningsComplete({ continueScoring: match, actions }: MatchState) {
  const isFirst = match.currentInningsNumber === 1
  if (match.isSuperOverClicked && isFirst) return hasBatted(match)
  if (actions.isSecondInningsClicked) return true
  if (match.liveMatchDetails.seriesType !== 'Test') return isFirst && hasBatted(match)
  return hasBatted(match) || actions.isThirdInningsClicked || actions.isFourthInningsClicked
}

// "2X": each side bats in two turns of half the match's balls. Team one, team two, and then both again.

const hasTurns = ({ liveMatchDetails, isSuperOverClicked }: Match) =>
  liveMatchDetails.seriesType === '2X' && !isSuperOverClicked

const ballsOfTurn = ({ liveMatchDetails: { overs }, ballsPerOver }: Match) =>
  getHalfBallsLength({ overs, ballsPerOver })

export const isFirstTurnBowled = (match: Match, balls: BallRecord[]) => ballsUsed(match, balls) >= ballsOfTurn(match)

/** Whether a side has had a delivery since its first turn ended. */
export function hasBegunSecondTurn(match: Match, balls: BallRecord[]) {
  const last = balls.findLastIndex(isDelivery)
  return last >= 0 && isFirstTurnBowled(match, balls.slice(0, last))
}

export const isTeamOneOut = ({ ballsData, liveMatchDetails }: Match) =>
  isEveryoneOut(ballsData.inning1Balls.filter(isDismissal).length, liveMatchDetails.players1)

export const isTeamTwoOut = ({ ballsData, liveMatchDetails }: Match) =>
  isEveryoneOut(ballsData.inning2Balls.filter(isDismissal).length, liveMatchDetails.players2)

const hasTeamOneBatted = (match: Match) =>
  isTeamOneOut(match) || areOversBowled(match, match.ballsData.inning1Balls, Number(match.liveMatchDetails.overs))

/** Once team two is in its second turn, a ball that team one has lost since doesn't bring it back. */
export const isTeamOneDone = (match: Match) =>
  hasTeamOneBatted(match) || match.isContinueSecondInnings || hasBegunSecondTurn(match, match.ballsData.inning2Balls)

/** When team one is all out in its first turn, team two has one turn as well. */
const hasHadOnlyTurn = (match: Match) =>
  isTeamOneOut(match) &&
  !hasBegunSecondTurn(match, match.ballsData.inning1Balls) &&
  isFirstTurnBowled(match, match.ballsData.inning2Balls)

export type Turn = 'startSecondInnings' | 'continueFirstInnings' | 'continueSecondInnings'

/** The turn that the match waits for, if the one in play has ended. */
export function nextTurn({ continueScoring: match, actions }: MatchState): Turn | undefined {
  if (!hasTurns(match)) return undefined
  const { inning1Balls, inning2Balls } = match.ballsData
  if (match.currentInningsNumber === 2) {
    const hasHadTurn = isTeamTwoOut(match) || isFirstTurnBowled(match, inning2Balls)
    return hasHadTurn && !isTeamOneDone(match) ? 'continueFirstInnings' : undefined
  }
  if (inning2Balls.some(isDelivery)) {
    return hasTeamOneBatted(match) || actions.isSecondInningsClicked ? 'continueSecondInnings' : undefined
  }
  return isTeamOneOut(match) || isFirstTurnBowled(match, inning1Balls) ? 'startSecondInnings' : undefined
}

/** The legal balls that the over under way still lacks. A first turn may end in the middle of it. */
export function ballsToComplete(match: Match) {
  const balls = ballsInPlay(match)
  const missing = Math.max(0, ballsOfOver(match) - legalBallsOfLastOver(balls))
  const leftInTurn = ballsOfTurn(match) - ballsUsed(match, balls)
  return hasTurns(match) && leftInTurn > 0 ? Math.min(missing, leftInTurn) : missing
}

// The match

/** How the match ends here, if it does. With the sides level, a super over may decide it. */
export function endOfMatch(match: Match): 'superOver' | 'endMatch' | undefined {
  const { seriesType, t2Target } = match.liveMatchDetails
  if (seriesType === 'Test') return isTestDecided(match) ? 'endMatch' : undefined
  if (match.currentInningsNumber !== 2) return undefined

  const isRevised = isTargetRevised(match)
  if (hasTurns(match) && !isRevised) {
    if (!isTeamOneDone(match)) return undefined
    if (hasHadOnlyTurn(match)) return 'endMatch'
  }
  const { first, second } = scores(match)
  const level = isRevised ? t2Target - 1 : first
  // Every pair bats, whatever the score.
  if (second > level && (isRevised || !isPairCricket(match))) return 'endMatch'
  if (!hasBatted(match)) return undefined
  return second === level ? 'superOver' : 'endMatch'
}

/** A "Test" is decided before the last innings only by an innings' defeat. A draw is the scorer's to declare. */
function isTestDecided(match: Match) {
  const { first, second, third, fourth } = scores(match)
  const [batsThird, batsFourth] =
    safeToNumber(match.liveMatchDetails.isFollowon) === 1 ? [second, first] : [first, second]
  if (match.currentInningsNumber === 3) return hasBatted(match) && batsFourth > batsThird + third
  if (match.currentInningsNumber === 4) return hasBatted(match) || batsFourth + fourth > batsThird + third
  return false
}
