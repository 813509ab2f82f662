import { customRound, safeToNumber } from '#/core/format'
import type { GlState } from '#/core/state/glTypes'
import {
  ballsInPlay,
  ballsOfOver,
  calculateRemainingOvers,
  constructScoreString,
  getHalfBallsLength,
  getOverNumber,
  isLegalBall,
} from '#/scoring/engine'

import { ballsUsed, isTeamOneDone, isTeamOneOut, scores } from '../matchRules'

/** What the side batting second needs, as long as it needs any: "Need 90 runs from 61 balls (10.1 - Ov)". */
export function chaseText({ continueScoring: match }: GlState) {
  const { seriesType, overs, t2Target, t2RevisedOvers } = match.liveMatchDetails
  if (match.currentInningsNumber !== 2 || seriesType === 'Test') return undefined
  if (seriesType === '2X' && !match.isSuperOverClicked && !hasTwoTurnsToAnswer(match)) return undefined

  const { first, second } = scores(match)
  const isRevised = Boolean(t2RevisedOvers && t2Target) && !match.isSuperOverClicked
  const runsNeeded = (isRevised ? t2Target : first + 1) - second
  if (runsNeeded <= 0) return undefined

  const revisedOvers = seriesType === '100b' ? customRound(t2RevisedOvers) : t2RevisedOvers
  const res = calculateRemainingOvers({
    totalOvers: match.isSuperOverClicked ? 1 : isRevised ? revisedOvers : safeToNumber(overs),
    totalBallsBowled: ballsUsed(match, ballsInPlay(match)),
    ballsPerOver: ballsOfOver(match),
  })
  return constructScoreString({ target: runsNeeded, res, seriesType })
}

/** "2X": what is needed is known once team one is all out in its second turn. */
function hasTwoTurnsToAnswer(match: GlState['continueScoring']) {
  const half = getHalfBallsLength({ overs: match.liveMatchDetails.overs, ballsPerOver: match.ballsPerOver })
  return isTeamOneOut(match) && match.ballsData.inning1Balls.filter(isLegalBall).length > half
}

/** Par scores go with a chase that is under way. */
export function hasParScores({ continueScoring: match, actions: { actionsData } }: GlState) {
  const { seriesType, overs } = match.liveMatchDetails
  if (match.currentInningsNumber !== 2 || seriesType === 'Test' || match.isSuperOverClicked) return false
  if (seriesType === '2X') return isTeamOneDone(match)
  const bowled = getOverNumber({ inningsKey: 'secondInningsData', ballsData: match.ballsData, actionsData })
  return Number(bowled) !== Number(overs)
}
