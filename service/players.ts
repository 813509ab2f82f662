/*
 * Works out what a player did in whatever balls the caller hands over, be it part of an innings or
 * several joined ones. The functions keep no state and recognise the player by his id in the ball
 * records. Batting figures rest on facedBy and isWicket, bowling figures on isBowlersWicket, and
 * callers elsewhere use the same tests so that their counts agree with these.
 */
import {
  endsPair,
  goodBallsBatsmanArr,
  isComment,
  isDismissal,
  isLegalBall,
  noBallsArray,
  runsConceded,
  runsOffBat,
} from '#/scoring/engine/ballTypes'
import { maidenOvers } from '#/scoring/engine/figures'
import type { BallRecord, PlayerId } from '#/scoring/engine/stateTypes'

import { nameOf } from './liveMatches'

/** What players did in some balls of a match. */

export const total = <Item>(items: Item[], value: (item: Item) => number) =>
  items.reduce((sum, item) => sum + value(item), 0)

/**
 * Comments add nothing, and "Remove Penalties" takes its runs away: 4 runs, 5 of that type and
 * then 1 make 4 - 5 + 1 = 0.
 */
export const scoreOf = (balls: BallRecord[]) =>
  total(balls, (ball) => (isComment(ball) ? 0 : ball.ballType === 'Remove Penalties' ? -ball.runs : ball.runs))

/** A batter is out, also where no ball was bowled for it. At the end of a pair nobody is. */
export const isWicket = (ball: BallRecord) => isDismissal(ball) && !endsPair(ball)

export const facedBy = (balls: BallRecord[], id: PlayerId) =>
  balls.filter(({ batsman, ballType }) => batsman === id && goodBallsBatsmanArr.includes(ballType))

/**
 * Runs, balls and boundaries come from the balls he faced, but isOut looks through all of them, as
 * he can be run out while his partner faces.
 */
export function battingOf(balls: BallRecord[], id: PlayerId) {
  const faced = facedBy(balls, id)
  return {
    name: nameOf(id),
    runs: total(faced, runsOffBat),
    balls: faced.length,
    fours: faced.filter(({ isFour }) => isFour).length,
    sixers: faced.filter(({ isSix }) => isSix).length,
    isOut: balls.some((ball) => isWicket(ball) && ball.outPerson === id),
  }
}

/**
 * Only these ways of getting out are credited to the bowler; a run out, "ro", is not among them.
 */
const bowlersWickets = ['b', 'ct', 'ctw', 'lbw', 'st', 'ht']
export const isBowlersWicket = ({ outMethod }: BallRecord) => bowlersWickets.includes(outMethod)

export function bowlingOf(balls: BallRecord[], id: PlayerId, ballsPerOver: number) {
  // Comments go first, so that they can't enter any of the counts below.
  const bowled = balls.filter((ball) => ball.bowler === id && !isComment(ball))
  return {
    name: nameOf(id),
    balls: bowled.filter(isLegalBall).length,
    maidens: maidenOvers(bowled, ballsPerOver),
    runs: total(bowled, runsConceded),
    wickets: bowled.filter(isBowlersWicket).length,
    dotBalls: bowled.filter((ball) => isLegalBall(ball) && !ball.runs).length,
    wides: bowled.filter(({ ballType }) => ballType === 'Wide').length,
    noBalls: bowled.filter(({ ballType }) => noBallsArray.includes(ballType)).length,
  }
}

/** Catches of the wicket-keeper are among the catches. A run out is direct when one fielder did it alone. */
export function fieldingOf(balls: BallRecord[], id: PlayerId) {
  // Catches and stumpings are credited to wicketTaker2.
  const taken = (...outMethods: string[]) =>
    balls.filter((ball) => outMethods.includes(ball.outMethod) && ball.wicketTaker2 === id).length
  const runOuts = balls.filter(
    ({ outMethod, wicketTaker1, wicketTaker2 }) => outMethod === 'ro' && [wicketTaker1, wicketTaker2].includes(id),
  )
  // When two fielders share a run out, it is indirect for both of them.
  const direct = runOuts.filter(({ wicketTaker2 }) => !wicketTaker2).length
  return {
    catches: taken('ct', 'ctw'),
    wkcatches: taken('ctw'),
    stumpings: taken('st'),
    direct,
    indirect: runOuts.length - direct,
  }
}
