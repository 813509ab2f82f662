import {
  goodBallsArr,
  goodBallsBatsmanArr,
  goodBallsBowlerRunsArr,
  isDismissal,
  isLegalBall,
} from '#/scoring/engine/ballTypes'
import type { BallRecord, BallType, PlayerId } from '#/scoring/engine/stateTypes'

import type { LiveMatch } from './liveMatches'
import { store } from './store'

/** The balls that "12.3" overs stand for. */
export function toBalls(overs: string | number, ballsPerOver = 6) {
  const [whole, balls] = String(overs).split('.')
  return Number(whole) * ballsPerOver + Number(balls ?? 0)
}

export const toOvers = (balls: number, ballsPerOver = 6) =>
  `${Math.floor(balls / ballsPerOver)}.${balls % ballsPerOver}`

const sum = (balls: BallRecord[], value: (ball: BallRecord) => number) =>
  balls.reduce((total, ball) => total + value(ball), 0)
const runsOf = (balls: BallRecord[], types: BallType[]) =>
  sum(balls, ({ ballType, runs }) => (types.includes(ballType) ? runs : 0))

export function inningsTotal({ facts, balls }: LiveMatch, inningsNumber: number) {
  const records = [...balls.values()].filter((ball) => ball.inningsNumber === inningsNumber && !ball.isSuperOver)
  return {
    runs: sum(records, ({ ballType, runs }) => (ballType === 'Remove Penalties' ? -runs : runs)),
    wickets: records.filter(isDismissal).length,
    overs: toOvers(records.filter(isLegalBall).length, facts.seriesType === '100b' ? 5 : 6),
  }
}

/** The players of a match with their figures, the best first: a wicket is worth 20 runs and a catch 10. */
export function mvpRanking({ sides, balls }: LiveMatch) {
  const records = [...balls.values()]
  const figures = (playerId: PlayerId) => {
    const player = store.players.find(({ playerID }) => playerID === playerId)
    const faced = records.filter(({ batsman }) => batsman === playerId)
    const bowled = records.filter(({ bowler }) => bowler === playerId)
    const runsScored = runsOf(faced, ['Good Ball'])
    const wickets = bowled.filter(({ outMethod }) => ['b', 'ct', 'ctw', 'lbw', 'st', 'ht'].includes(outMethod)).length
    const catches = records.filter(
      ({ outMethod, wicketTaker2 }) => ['ct', 'ctw'].includes(outMethod) && wicketTaker2 === playerId,
    ).length
    return {
      playerId,
      fName: player?.firstName,
      lName: player?.lastName,
      profilePicURL: player?.profilepic_file_path,
      totalPoints: runsScored + 20 * wickets + 10 * catches,
      runsScored,
      ballsFaced: faced.filter(({ ballType }) => goodBallsBatsmanArr.includes(ballType)).length,
      wickets,
      runsGiven: runsOf(bowled, goodBallsBowlerRunsArr),
      ballsBowled: bowled.filter(({ ballType }) => goodBallsArr.includes(ballType)).length,
      catches,
    }
  }
  return sides
    .flatMap(({ players }) => players)
    .map(figures)
    .sort((a, b) => b.totalPoints - a.totalPoints)
}

/** What the chasing side should have after each over, for 0 to 9 wickets lost. The rain rule in outline only. */
export function parScores(match: LiveMatch) {
  const overs = Number(match.facts.t2RevisedOvers || match.facts.overs)
  const target = match.facts.t2Target || inningsTotal(match, 1).runs + 1
  return {
    balls: Array.from({ length: Math.floor(overs) + 1 }, (_, oversBowled) => {
      const used = oversBowled / overs
      const par = (wickets: number) => Math.round((target - 1) * (used + (1 - used) * (wickets / 10) ** 1.5))
      return {
        oversBowled,
        oversRemaining: overs - oversBowled,
        data: Array.from({ length: 10 }, (_, lost) => par(lost)),
      }
    }),
  }
}
