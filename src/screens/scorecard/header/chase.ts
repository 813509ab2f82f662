import type { MatchHeaders, MatchInfo } from '#/api/matches'
import { calculateOverNumber, getTotalBalls } from '#/scoring/engine/arithmetic'

interface MatchState {
  info?: MatchInfo
  headers?: MatchHeaders
}

/** Where one wicket ends the innings. A longer list has players who don't bat. */
const wicketsOf = (players: unknown[]) => Math.min(players.length, 11) - 1

/**
 * Whether the second innings chases a target. That of a "Test" doesn't, and sides that bat in turns ("2X") come back to
 * the first one.
 */
function isTargetSet({ info, headers }: MatchState) {
  if (info?.seriesType !== '2X') return info?.seriesType !== 'Test'
  const { overs, wickets = 0 } = headers?.innings1Total ?? {}
  const isBowledOut = getTotalBalls(overs) >= getTotalBalls(headers?.matchOvers)
  return isBowledOut || wickets >= wicketsOf(info.team1Players ?? Array(11).fill(0))
}

/** How many wickets the side batting second has left; nobody knows without its players, and in pair cricket batters stay in. */
function wicketsInHand({ info, headers }: MatchState) {
  const batters = info?.seriesType === 'PairCricket' ? undefined : info?.team2Players
  return batters && Math.max(0, wicketsOf(batters) - (headers?.innings2Total?.wickets ?? 0))
}

/** Whether the side batting second can still reach the target. */
export const isChasing = (state: MatchState) => isTargetSet(state) && wicketsInHand(state) !== 0

/** What the side batting second still needs, or nothing when it needs none or doesn't chase. */
export function runsNeededText(state: MatchState) {
  const { info, headers } = state
  const seriesType = info?.seriesType
  const { runs: scored = 0, overs } = headers?.innings2Total ?? {}
  const bowled = getTotalBalls(overs, seriesType)
  if (!headers || headers.isComplete || !(scored || bowled) || !isChasing(state)) return undefined

  const { isDls, t2Target, t2RevisedOvers, matchOvers, innings1Total } = headers
  const isRevised = isDls && t2Target && t2RevisedOvers
  const runs = (isRevised ? t2Target : (innings1Total?.runs ?? 0) + 1) - scored
  const balls = (isRevised ? t2RevisedOvers : getTotalBalls(matchOvers, seriesType)) - bowled
  if (runs <= 0 || balls <= 0) return undefined
  const time = seriesType === '100b' ? `${balls} balls` : `${calculateOverNumber(balls)} overs`
  const inHand = wicketsInHand(state)
  return `${runs} runs in ${time}${inHand === undefined ? '' : ` ${inHand} wkts`}`
}

/** The formats that the rain rule doesn't cover. */
const withoutParScore = ['Test', '2X', '100b', 'PairCricket']

/** Whether there is a chase that rain could end. */
export const hasParScore = ({ info, headers }: MatchState) =>
  !!headers &&
  !headers.isComplete &&
  isChasing({ info, headers }) &&
  !withoutParScore.includes(info?.seriesType ?? '') &&
  getTotalBalls(headers.innings2Total?.overs) > 0
