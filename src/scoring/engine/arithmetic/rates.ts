import { safeToNumber } from '#/core/format'

import { goodBallsBatsmanArr } from '../ballTypes'
import type { BallType } from '../stateTypes'
import { ballCount, getBallsPerOverSeriesType, getTotalBalls } from './overs'
import { quotientText, rateText } from './quotients'

type NumberOrText = number | string | null

export function calculateStrikeRate({
  runsScored,
  ballsFaced,
}: {
  runsScored?: NumberOrText
  ballsFaced?: NumberOrText
}) {
  return rateText(safeToNumber(runsScored) * 100, safeToNumber(ballsFaced))
}

export function calculateEconomy({
  runsConceded,
  oversBowled,
  seriesType,
}: {
  runsConceded?: NumberOrText
  oversBowled?: NumberOrText
  seriesType?: string
}) {
  const runs = safeToNumber(runsConceded) * getBallsPerOverSeriesType({ seriesType })
  return rateText(runs, getTotalBalls(oversBowled, seriesType), 1)
}

export function battingAverage({
  runsScored,
  innings,
  notOuts,
}: {
  runsScored?: NumberOrText
  innings?: NumberOrText
  notOuts?: NumberOrText
}) {
  const runs = safeToNumber(runsScored)
  const dismissals = safeToNumber(innings) - safeToNumber(notOuts)
  if (!runs) return '0.00'
  return dismissals > 0 ? quotientText(runs, dismissals, 2) : '--.--'
}

export function calculateRunRate({
  totalRuns,
  overs,
  seriesType,
  ballsPerOver = getBallsPerOverSeriesType({ seriesType }),
}: {
  totalRuns?: NumberOrText
  overs?: NumberOrText
  seriesType?: string
  ballsPerOver?: number
}) {
  const balls = ballCount(overs, ballsPerOver)
  const runs = safeToNumber(totalRuns)
  if (!balls) return '0.00'
  return runs ? quotientText(runs * ballsPerOver, balls, 2) : '0'
}

/** Negative once the target is passed. */
export function calculateRequiredRunRate({
  target,
  currentScore,
  oversBowled,
  totalOvers,
  ballsPerOver = 6,
}: {
  target: number
  currentScore: number
  oversBowled: string
  totalOvers: number
  ballsPerOver?: number
}) {
  const ballsLeft = totalOvers * ballsPerOver - ballCount(oversBowled, ballsPerOver)
  return rateText((target - currentScore) * ballsPerOver, ballsLeft)
}

interface MatchHeader {
  matchOvers?: NumberOrText
  /** In balls. */
  t2RevisedOvers?: NumberOrText
  t2Target?: NumberOrText
}

/** The required rate that followers of a match see; a chase revised for rain goes before the given one. */
export function formulaRR({
  matchHeadersInfo: { matchOvers, t2RevisedOvers, t2Target },
  completedOvers,
  currentRuns,
  target,
  seriesType,
}: {
  matchHeadersInfo: MatchHeader
  completedOvers: string
  currentRuns: number
  target: number
  seriesType?: string
}) {
  const [ballLimit, revisedTarget] = [safeToNumber(t2RevisedOvers), safeToNumber(t2Target)]
  const isRevised = ballLimit > 0 && revisedTarget > 0
  const runs = Math.max(0, (isRevised ? revisedTarget : target) - currentRuns)
  const balls = isRevised ? ballLimit : getTotalBalls(matchOvers, seriesType)
  const ballsLeft = balls - getTotalBalls(completedOvers, seriesType)
  return rateText(runs * getBallsPerOverSeriesType({ seriesType }), ballsLeft)
}

interface FollowedBall {
  ball?: number
  ballType: BallType
  runs?: NumberOrText
  runsDisplay?: NumberOrText
}

/** An over of a match as its followers get it, the latest ball first. */
interface FollowedOver {
  balls?: FollowedBall[]
}
/** By their numbers, so that they stand in order. */
export type OversMap = Record<string, FollowedOver>

const hasOvers = (oversMap?: OversMap | null): oversMap is OversMap => Object.keys(oversMap ?? {}).length > 0

const latestFirst = (oversMap?: OversMap | null) =>
  Object.values(oversMap ?? {})
    .reverse()
    .flatMap(({ balls = [] }) => balls)

const runsOf = (balls: FollowedBall[]) => balls.reduce((sum, { runs }) => sum + (parseInt(String(runs), 10) || 0), 0)

/** What a side of pair cricket has before its first ball. */
const isStartingScore = ({ ball, ballType }: FollowedBall) => ball === 0 && ballType === 'Add Penalties'

export function getProjectedScore({
  runs,
  oversMap,
  matchOvers,
  completedOvers,
  seriesType,
}: {
  runs: NumberOrText
  oversMap?: OversMap | null
  matchOvers: NumberOrText
  completedOvers: string
  seriesType?: string
}) {
  if (!hasOvers(oversMap)) return undefined
  const balls = getTotalBalls(completedOvers, seriesType)
  if (!balls) return '0'
  const start = runsOf(latestFirst(oversMap).filter(isStartingScore))
  const made = safeToNumber(runs) - start
  return String(start + Number(quotientText(getTotalBalls(matchOvers, seriesType) * made, balls, 0)))
}

/** Runs and balls since the last wicket. What a wicket of pair cricket costs is a record of its own behind it. */
export function getPartnershipScore(oversMap?: OversMap | null) {
  const balls = latestFirst(oversMap)
  const wicket = balls.findIndex(({ runsDisplay }) => runsDisplay === 'W')
  const partnership = balls
    .slice(0, wicket < 0 ? undefined : wicket)
    .filter((ball) => !['Auto Comment Ball', 'Remove Penalties'].includes(ball.ballType) && !isStartingScore(ball))
  return {
    partnershipRuns: runsOf(partnership),
    partnershipBalls: partnership.filter(({ ballType }) => goodBallsBatsmanArr.includes(ballType)).length,
  }
}

/** The innings of a followed match that can be chosen: those with overs. */
const followedInnings = [
  'innings1Balls',
  'innings2Balls',
  'innings3Balls',
  'innings4Balls',
  'superOverInnings1Balls',
  'superOverInnings2Balls',
] as const
type FollowedInnings = (typeof followedInnings)[number]

export const getTeamsWithOversData = (
  innings?: Partial<Record<FollowedInnings, { teamName?: string; oversMap?: OversMap } | null>> | null,
  seriesType?: string,
) =>
  (Object.keys(innings ?? {}) as FollowedInnings[])
    .filter((key) => followedInnings.includes(key) && hasOvers(innings![key]?.oversMap))
    .map((key) => {
      const suffix = key.startsWith('superOver') ? ' (Super over)' : seriesType === 'Test' ? ` (Innings${key[7]})` : ''
      return { title: `${innings![key]!.teamName ?? ''}${suffix}`, key }
    })
