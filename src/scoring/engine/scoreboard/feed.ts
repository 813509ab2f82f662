import { safeToNumber } from '#/core/format'
import type { MatchState } from '#/core/state/glTypes'

import { isBatterComing } from '../announcements'
import {
  ballsOfOver,
  calculateBallsInOver,
  calculateRequiredRunRate,
  calculateRunRate,
  calculateRunsForExtras,
  oversLeft,
} from '../arithmetic'
import { isRunupMark } from '../ballTypes'
import { ballsInPlay } from '../liveScoringState'
import { ballsUsed, oversUsed } from '../matchRules'
import { runningOver } from '../runningOver'
import { inningsDataKeys } from '../scorebook'
import type { BallRecord, LiveMatchDetails, PlayerId } from '../stateTypes'

type Field = string | number | undefined

const line = (number: number, fields: Field[]) => `*${String(number).padStart(2, '0')},${fields.join(',')}#`

const sum = ([first, second]: number[]) => first! + second!

/** The batters of an innings as they came to the crease. One who comes back keeps his place. */
function arrivalOrder(balls: BallRecord[]) {
  const order: PlayerId[] = []
  for (const { runner, batsman } of balls.filter(isBatterComing)) {
    const newcomer = [runner, batsman].find((id) => id && !order.includes(id))
    if (newcomer) order.push(newcomer)
  }
  return order
}

/** A super over is a match of its own, to which no rain rule applies. */
const asSuperOver = (match: LiveMatchDetails): LiveMatchDetails => ({ ...match, overs: 1, isDls: false })

/** The score as the scoreboard is sent it: eleven lines, always all of them and in this order. */
export function scoreboardLines(state: MatchState) {
  const { continueScoring } = state
  const { striker, nonStriker, bowler, currentInningsNumber: number, isSuperOverClicked } = continueScoring
  const match = isSuperOverClicked ? asSuperOver(continueScoring.liveMatchDetails) : continueScoring.liveMatchDetails
  const isTest = match.seriesType === 'Test'
  const isRevised = Boolean(match.isDls) && !isTest
  const isFollowOn = safeToNumber(match.isFollowon) === 1
  const matchOvers = isRevised ? match.t2RevisedOvers : match.overs

  const inningsKey = inningsDataKeys[number - 1]!
  const innings = continueScoring.allInningsData[inningsKey]
  const ballsPerOver = ballsOfOver(continueScoring) || 6
  const oversBowled = calculateBallsInOver(continueScoring, ballsUsed(continueScoring, ballsInPlay(continueScoring)))
  const runsOf = (other: number) =>
    other <= number ? safeToNumber(continueScoring.allInningsData[inningsDataKeys[other - 1]!].score) : 0
  // The side that batted first and the other one, each with both its innings.
  const teamOne = [1, isFollowOn ? 4 : 3].map(runsOf)
  const teamTwo = [2, isFollowOn ? 3 : 4].map(runsOf)

  const arrivals = arrivalOrder(continueScoring.currentInningsBalls)
  const position = (id: PlayerId | null) => (id ? arrivals.indexOf(id) + 1 : 0)

  function chase() {
    if (number !== (isTest ? 4 : 2)) return [0, 0, 0, 0, 0]
    const [batting, fielding] = isFollowOn ? [teamOne, teamTwo] : [teamTwo, teamOne]
    const target = isRevised ? match.t2Target : sum(fielding) + 1
    const currentScore = sum(batting)
    return [
      matchOvers,
      target,
      target - currentScore,
      calculateRunRate({ totalRuns: innings.score, overs: oversBowled, ballsPerOver }),
      calculateRequiredRunRate({ target, currentScore, oversBowled, totalOvers: matchOvers, ballsPerOver }),
    ]
  }

  function totals() {
    if (!isTest && (number > 2 || (number === 2 && isRevised))) return [0, 0, 0, 0, 0]
    return [...teamOne, ...teamTwo, oversLeft({ overs: match.overs, oversBowled, ballsPerOver })]
  }

  const atTheCrease = [striker, nonStriker].flatMap(({ id, runs }) => [position(id), runs])

  return [
    [match.seriesName ?? 'CHAMPIONSHIP'],
    [match.teamOneName ?? 'TEAM A', match.teamTwoName ?? 'TEAM B'],
    [striker.name ?? 'PLAYER ONE', nonStriker.name ?? 'PLAYER TWO'],
    [...atTheCrease, innings.score ?? 0, oversUsed(continueScoring), innings.wickets ?? 0],
    chase(),
    [
      bowler.name ?? 'BOWLER',
      calculateBallsInOver(continueScoring, bowler.balls),
      bowler.maiden,
      bowler.runs,
      bowler.wickets,
    ],
    totals(),
    [0, 0],
    [number, matchOvers, striker.balls, nonStriker.balls, 'A'],
    runningOver(continueScoring.currentRunningOver)
      .filter((ball) => !isRunupMark(ball))
      .map((ball) => calculateRunsForExtras(state, ball)),
    [0],
  ].map((fields, i) => line(i + 1, fields))
}
