import type { MatchState } from '#/core/state/glTypes'
import {
  areAllOversBowled,
  ballsInPlay,
  ballsOfOver,
  ballsUsed,
  calculateRemainingOvers,
  constructScoreString,
  endOfMatch,
  hasBegunSecondTurn,
  isTargetRevised,
  isTeamOneDone,
  isTeamOneOut,
  oversOfInnings,
  scores,
} from '#/scoring/engine'

/** What the side batting second needs, as long as it can still make it: "Need 90 runs from 61 balls (10.1 - Ov)". */
export function chaseText({ continueScoring: match }: MatchState) {
  const { seriesType, t2Target } = match.liveMatchDetails
  if (match.currentInningsNumber !== 2 || seriesType === 'Test' || endOfMatch(match)) return undefined
  if (seriesType === '2X' && !match.isSuperOverClicked && !hasTwoTurnsToAnswer(match)) return undefined

  const { first, second } = scores(match)
  const runsNeeded = (isTargetRevised(match) ? t2Target : first + 1) - second
  if (runsNeeded <= 0) return undefined

  const res = calculateRemainingOvers({
    totalOvers: oversOfInnings(match),
    totalBallsBowled: ballsUsed(match, ballsInPlay(match)),
    ballsPerOver: ballsOfOver(match),
  })
  return constructScoreString({ target: runsNeeded, res, seriesType })
}

/** "2X": what is needed is known once team one is all out in its second turn. */
const hasTwoTurnsToAnswer = (match: MatchState['continueScoring']) =>
  isTeamOneOut(match) && hasBegunSecondTurn(match, match.ballsData.inning1Balls)

/** Par scores go with a chase that is under way. */
export function hasParScores({ continueScoring: match }: MatchState) {
  const { seriesType } = match.liveMatchDetails
  if (match.currentInningsNumber !== 2 || seriesType === 'Test' || match.isSuperOverClicked) return false
  return seriesType === '2X' ? isTeamOneDone(match) : !areAllOversBowled(match)
}
