import { quotientText } from './arithmetic/quotients'
import {
  goodBallsBatsmanArr,
  goodBallsBowlerArr,
  isComment,
  isDismissal,
  isLegalBall,
  runsConceded,
  runsOffBat,
} from './ballTypes'
import type { BallRecord, BatterFigures, BowlerFigures, OverPosition, PlayerId } from './stateTypes'

/** What records add up to: the batter's, the bowler's and the innings' figures. */

const sum = (balls: BallRecord[], worth: (ball: BallRecord) => number) =>
  balls.reduce((total, ball) => total + worth(ball), 0)

const count = (balls: BallRecord[], isCounted: (ball: BallRecord) => boolean) => balls.filter(isCounted).length

// The batter

export function batterFigures(inningsBalls: BallRecord[], id: PlayerId, name: string): BatterFigures {
  const faced = inningsBalls.filter(({ batsman, ballType }) => batsman === id && goodBallsBatsmanArr.includes(ballType))
  const runs = sum(faced, runsOffBat)
  return {
    id,
    name,
    balls: faced.length,
    runs,
    '4s': count(faced, ({ isFour }) => isFour),
    '6s': count(faced, ({ isSix }) => isSix),
    sr: faced.length ? (runs * 100) / faced.length : 0,
  }
}

// The bowler

const bowlersWickets = ['b', 'ct', 'ctw', 'lbw', 'st', 'ht']

/** The whole overs of a bowler in which no run is charged to him. */
export function maidenOvers(bowlersBalls: BallRecord[], ballsPerOver: number) {
  const overs = new Map<number, { bowled: number; runs: number }>()
  for (const ball of bowlersBalls) {
    const { bowled, runs } = overs.get(ball.over) ?? { bowled: 0, runs: 0 }
    overs.set(ball.over, { bowled: bowled + Number(isLegalBall(ball)), runs: runs + runsConceded(ball) })
  }
  return [...overs.values()].filter(({ bowled, runs }) => bowled >= ballsPerOver && !runs).length
}

export function bowlerFigures(
  inningsBalls: BallRecord[],
  id: PlayerId,
  name: string,
  ballsPerOver: number,
): BowlerFigures {
  const bowled = inningsBalls.filter((ball) => ball.bowler === id && !isComment(ball))
  const balls = count(bowled, ({ ballType }) => goodBallsBowlerArr.includes(ballType))
  const runs = sum(bowled, runsConceded)
  return {
    id,
    name,
    balls,
    maiden: maidenOvers(bowled, ballsPerOver),
    runs,
    wickets: count(bowled, ({ outPerson, outMethod }) => outPerson > 0 && bowlersWickets.includes(outMethod)),
    economy: runs > 0 && balls > 0 ? quotientText(runs * ballsPerOver, balls, 2) : '0.00',
  }
}

// The innings

export const inningsRuns = (inningsBalls: BallRecord[]) =>
  sum(inningsBalls, (ball) => {
    if (isComment(ball)) return 0
    return ball.ballType === 'Remove Penalties' ? -Math.abs(ball.runs) : ball.runs
  })

export const dismissedBatters = (inningsBalls: BallRecord[]) =>
  inningsBalls.filter(isDismissal).map(({ outPerson }) => outPerson)

/** The overs of an innings by the slot of its last record, which a wide shares with the ball bowled again after it. */
export function oversText(position: Partial<OverPosition>, ballsPerOver: number) {
  const { completeOvers: over = 0, completedBallsInCurrentOver: ball = 0 } = position
  return ball >= ballsPerOver ? `${over + 1}.0` : `${over}.${ball}`
}
