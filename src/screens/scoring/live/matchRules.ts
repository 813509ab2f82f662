import { customRound, safeToNumber } from '#/core/format'
import type { GlState } from '#/core/state/glTypes'
import {
  ballsInPlay,
  ballsOfOver,
  calculateRemainingOvers,
  getHalfBallsLength,
  isDismissal,
  isLegalBall,
  isSuperOverInningsComplete,
  type BallRecord,
  type ContinueScoringState,
} from '#/scoring/engine'

/** When an over, an innings and the match are over, in every format. */

type Match = ContinueScoringState

const legalBallsOfLastOver = (balls: BallRecord[]) =>
  balls.filter((ball) => ball.over === balls.at(-1)?.over && isLegalBall(ball)).length

const isLastOverBowled = (match: Match, balls: BallRecord[]) => legalBallsOfLastOver(balls) >= ballsOfOver(match)

/** The balls that an innings has had of its overs. One that the scorer adds to an over is not taken from the next. */
export function ballsUsed(match: Match, balls: BallRecord[]) {
  const ballsPerOver = ballsOfOver(match)
  const oversBefore = match.isSuperOverClicked ? 0 : (balls.at(-1)?.over ?? 0)
  return oversBefore * ballsPerOver + Math.min(legalBallsOfLastOver(balls), ballsPerOver)
}

function areOversBowled(match: Match, balls: BallRecord[], overs: number) {
  const totalBallsBowled = ballsUsed(match, balls)
  const left = calculateRemainingOvers({ totalOvers: overs, totalBallsBowled, ballsPerOver: ballsOfOver(match) })
  return overs > 0 && left.remainingBalls <= 0
}

const isEveryoneOut = (dismissals: number, players: object = {}) =>
  dismissals > 0 && dismissals >= Object.keys(players).length - 1

const isAllOut = ({ outPlayersList, battingTeamPlayers }: Match) =>
  isEveryoneOut(outPlayersList.length, battingTeamPlayers)

export const scores = ({ allInningsData }: Match) => ({
  first: safeToNumber(allInningsData.firstInningsData.score),
  second: safeToNumber(allInningsData.secondInningsData.score),
  third: safeToNumber(allInningsData.thirdInningsData.score),
  fourth: safeToNumber(allInningsData.fourthInningsData.score),
})

export const isOverComplete = ({ continueScoring: match }: GlState) =>
  !match.isPlusOneBallClicked && isLastOverBowled(match, ballsInPlay(match))

// The innings

/** Pair cricket ends when every pair has batted for its overs; wickets end nothing. */
function havePairsBatted(match: Match, balls: BallRecord[]) {
  const { overs, oversPerPair } = match.liveMatchDetails
  const pairs = Math.floor(Object.keys(match.battingTeamPlayers).length / 2)
  const oversOfPairs = pairs * safeToNumber(oversPerPair)
  return areOversBowled(match, balls, oversOfPairs ? Math.min(oversOfPairs, Number(overs)) : Number(overs))
}

/** In pair cricket as many wickets as end other innings say nothing: level scores may just be passed. */
export const areMorePairsToBat = ({ continueScoring: match }: GlState) =>
  match.liveMatchDetails.seriesType === 'PairCricket' &&
  !match.isSuperOverClicked &&
  !havePairsBatted(match, match.currentInningsBalls)

/** Whether the next innings may begin. The chase has no next one: it ends with the match. */
export function isInningsComplete({ continueScoring: match, actions }: GlState) {
  const { seriesType, overs } = match.liveMatchDetails
  const isFirst = match.currentInningsNumber === 1
  if (match.isSuperOverClicked && isFirst) return isSuperOverInningsComplete(ballsInPlay(match))
  if (actions.isSecondInningsClicked) return true
  if (seriesType === 'Test') return isAllOut(match) || actions.isThirdInningsClicked || actions.isFourthInningsClicked
  if (!isFirst) return false
  if (seriesType === 'PairCricket') return havePairsBatted(match, match.currentInningsBalls)
  return areOversBowled(match, match.currentInningsBalls, Number(overs)) || (seriesType !== '2X' && isAllOut(match))
}

/** "2X": with team one all out, team two bats without being asked, in the innings that it has begun if there is one. */
export function turnAfterAllOut({ continueScoring: match }: GlState) {
  const isDue =
    match.liveMatchDetails.seriesType === '2X' &&
    match.currentInningsNumber === 1 &&
    !match.isSuperOverClicked &&
    isAllOut(match)
  if (!isDue) return undefined
  return match.ballsData.inning2Balls.length ? 'continue' : 'start'
}

// The match

export function isMatchOver({ continueScoring: match }: GlState) {
  const { seriesType, overs, t2Target, t2RevisedOvers } = match.liveMatchDetails
  if (seriesType === 'Test') return isTestDecided(match)
  if (match.currentInningsNumber !== 2) return false

  const { first, second } = scores(match)
  const balls = match.ballsData.inning2Balls
  if (match.isSuperOverClicked) {
    return second > first || (second < first && isSuperOverInningsComplete(ballsInPlay(match)))
  }
  if (t2RevisedOvers && t2Target) {
    const revisedOvers = seriesType === '100b' ? customRound(t2RevisedOvers) : t2RevisedOvers
    return second >= t2Target || isAllOut(match) || areOversBowled(match, balls, revisedOvers)
  }
  if (seriesType === 'PairCricket') return havePairsBatted(match, balls)
  if (seriesType === '2X') {
    if (!isTeamOneDone(match)) return false
    if (hasHadOnlyTurn(match)) return true
  }
  return second > first || (second < first && (isAllOut(match) || areOversBowled(match, balls, Number(overs))))
}

export const isTeamOneOut = ({ ballsData, liveMatchDetails }: Match) =>
  isEveryoneOut(ballsData.inning1Balls.filter(isDismissal).length, liveMatchDetails.players1)

export const isTeamOneDone = (match: Match) =>
  isTeamOneOut(match) || areOversBowled(match, match.ballsData.inning1Balls, Number(match.liveMatchDetails.overs))

/** "2X": when team one is all out in its first turn, team two has one turn as well. */
function hasHadOnlyTurn(match: Match) {
  const half = getHalfBallsLength({ overs: match.liveMatchDetails.overs, ballsPerOver: match.ballsPerOver })
  const { inning1Balls, inning2Balls } = match.ballsData
  const isOutInFirstTurn = isTeamOneOut(match) && inning1Balls.filter(isLegalBall).length <= half
  return isOutInFirstTurn && inning2Balls.filter(isLegalBall).length >= half
}

/** A "Test" is decided before the last innings only by an innings' defeat. A draw is the scorer's to declare. */
function isTestDecided(match: Match) {
  const { first, second, third, fourth } = scores(match)
  const [batsThird, batsFourth] =
    safeToNumber(match.liveMatchDetails.isFollowon) === 1 ? [second, first] : [first, second]
  if (match.currentInningsNumber === 3) return isAllOut(match) && batsFourth > batsThird + third
  if (match.currentInningsNumber === 4) return isAllOut(match) || batsFourth + fourth > batsThird + third
  return false
}
