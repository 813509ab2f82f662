import { safeToNumber } from '#/core/format'
import type { MatchState } from '#/core/state/glTypes'
import { getMatchDataOvers, oversUsed, type InningsDataKey } from '#/scoring/engine'

/** The runs, wickets and overs of an innings as the score card has them. */
export interface TeamScore {
  runs: number
  wickets: number
  /** In "100b" a count of balls. */
  overs: string | number
  inningsNumber: number
}

type Row = 1 | 2

const inningsKeys: InningsDataKey[] = ['firstInningsData', 'secondInningsData', 'thirdInningsData', 'fourthInningsData']

export function inningsScore({ continueScoring: match }: MatchState, inningsNumber: number): TeamScore {
  const { score, wickets } = match.allInningsData[inningsKeys[inningsNumber - 1]!]
  return {
    runs: safeToNumber(score),
    wickets: safeToNumber(wickets),
    overs: oversUsed(match, inningsNumber),
    inningsNumber,
  }
}

/**
 * The score of a row's side. In a super over the sides may bat in the other order: each keeps its row, and has no score
 * until it bats.
 */
export function rowScore(state: MatchState, row: Row): TeamScore | undefined {
  const { isSuperOverClicked, currentInningsNumber, battingTeamName, liveMatchDetails } = state.continueScoring
  if (!isSuperOverClicked) return inningsScore(state, row)

  const name = row === 1 ? liveMatchDetails.teamOneName : liveMatchDetails.teamTwoName
  const isBatting = name === battingTeamName
  if (currentInningsNumber === 1) return isBatting ? inningsScore(state, 1) : undefined
  return inningsScore(state, isBatting ? 2 : 1)
}

/** A side's second innings in a "Test", once it has begun. */
export function secondInningsScore(state: MatchState, row: Row): TeamScore | undefined {
  const { currentInningsNumber, liveMatchDetails } = state.continueScoring
  const followsOn = safeToNumber(liveMatchDetails.isFollowon) === 1
  const inningsNumber = (row === 1) === followsOn ? 4 : 3
  return currentInningsNumber >= inningsNumber ? inningsScore(state, inningsNumber) : undefined
}

/** The overs of a score beside what the innings may have, such as "(3.4 / 20 ov)". */
export function oversLine({ continueScoring }: MatchState, { overs, inningsNumber }: TeamScore) {
  const { liveMatchDetails, isSuperOverClicked } = continueScoring
  const limit = getMatchDataOvers({
    ...liveMatchDetails,
    inningsKey: inningsKeys[inningsNumber - 1]!,
    revisedOvers: liveMatchDetails.t2RevisedOvers,
    isSuperOverClicked,
  })
  return `(${overs} ${limit} ${liveMatchDetails.seriesType === '100b' ? '' : 'ov'})`
}

/** Whether a score belongs to the innings in progress. A chase that has had its overs no longer does. */
export function isInProgress({ continueScoring }: MatchState, { overs, inningsNumber }: TeamScore) {
  const { liveMatchDetails, currentInningsNumber } = continueScoring
  const hasHadItsOvers =
    liveMatchDetails.seriesType !== 'Test' && inningsNumber === 2 && overs === `${liveMatchDetails.overs}.0`
  return inningsNumber === currentInningsNumber && !hasHadItsOvers
}
