/*
 * Turns a match's ball records into the feed that followers read. `ballFeed` separates ordinary
 * play from super overs, groups each innings by over, and has every over summed up with the
 * figures as they stood at its end. Everything is derived from the records at each call, and
 * nothing is kept between calls.
 */
import type { BallByBallData, BallByBallEntry, BallByBallInnings, BallByBallOver } from '#/api/scorecards'
import {
  isComment,
  isLegalBall,
  isRemark,
  isRunupMark,
  isSuperOverBall,
  noBallsArray,
} from '#/scoring/engine/ballTypes'
import type { BallRecord, InningsNumber } from '#/scoring/engine/stateTypes'

import { rateText } from '#/scoring/engine/arithmetic/quotients'
import { ballsForApp, ballsOfOver, battingSide, oversUsed } from './figures'
import { nameOf, ballsData, type LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, isWicket, scoreOf } from './players'
import { howOut, latestPlayers } from './scorecard'

/** A match ball by ball, as its followers read it. */

function runsDisplay(ball: BallRecord) {
  // The order of the tests matters: a wicket that falls on a wide reads "W", not "wd".
  const { ballType, runs } = ball
  if (isWicket(ball)) return 'W'
  // One run reads "wd", three read "3wd"; no-balls follow the same pattern.
  if (ballType.endsWith('Wide')) return runs > 1 ? `${runs}wd` : 'wd'
  if (noBallsArray.includes(ballType)) return runs > 1 ? `${runs}nb` : 'nb'
  if (ballType.endsWith('Penalties')) return `${runs}P`
  // No runs make a dot.
  return runs ? String(runs) : '.'
}

/** Who leaves without a ball, and why. */
const departure = (ball: BallRecord) =>
  ball.outMethod && isRemark(ball)
    ? `<b>${nameOf(ball.outPerson)}</b>, ${isWicket(ball) ? howOut(ball) : 'retired'}`
    : ''

/**
 * The record's own comment goes first; an empty one gives way to the text about a departure, which
 * is itself empty for ordinary balls.
 */
const entryOf = (ball: BallRecord): BallByBallEntry => ({
  over: ball.over,
  ball: ball.ball,
  runsDisplay: runsDisplay(ball),
  runs: ball.runs,
  ballType: ball.ballType,
  commentary: ball.comment || departure(ball),
  striker: ball.batsman,
  strikerName: nameOf(ball.batsman),
  bowler: ball.bowler,
  bowlerName: nameOf(ball.bowler),
  pitchMap: ball.pitchMap ?? '',
  direction: ball.direction ?? '',
})

/**
 * Needs at least one record of the over, or `last` is undefined and reading its batsman throws.
 * `ballFeed` keeps to this by taking the over numbers from the records themselves.
 */
function overOf(match: LiveMatch, innings: BallRecord[], overNum: number): BallByBallOver {
  const balls = innings.filter(({ over }) => over === overNum)
  // Everything up to the end of this over, later overs left out, so that older overs keep the
  // score and the players' figures of their time.
  const soFar = innings.filter(({ over }) => over <= overNum)
  // The last record that isn't a comment says who was batting and bowling; an over with nothing
  // but comments falls back on its last one.
  const last = balls.findLast((ball) => !isComment(ball)) ?? balls.at(-1)!
  const score = scoreOf(soFar)
  // Scales the run rate: 45 runs off 30 legal balls, at six to the over, is 270 / 30, or 9.
  const perOver = ballsOfOver(match, innings)
  const batter = battingOf(soFar, last.batsman)
  const runner = battingOf(soFar, last.runner)
  const bowler = bowlingOf(soFar, last.bowler, perOver)
  return {
    overNum,
    runs: scoreOf(balls),
    rcb: `${score}/${soFar.filter(isWicket).length}`,
    runRate: rateText(score * perOver, soFar.filter(isLegalBall).length),
    balls: balls.toReversed().map(entryOf),
    ...{ batsmanName: batter.name, batsmanRuns: batter.runs, batsmanBalls: batter.balls },
    ...{ runnerName: runner.name, runnerRuns: runner.runs, runnerBalls: runner.balls },
    ...{
      bowlerName: bowler.name,
      bowlerBalls: ballsForApp(match, bowler.balls, perOver),
      bowlerMaidens: bowler.maidens,
    },
    ...{ bowlerRuns: bowler.runs, bowlerWickets: bowler.wickets },
  }
}

/**
 * An innings without records comes out as undefined, not as an empty one.
 */
export function ballFeed(match: LiveMatch): BallByBallData {
  const { sides } = match
  const records = ballsData(match)
  const inningsOf = (balls: BallRecord[], teamName?: string): BallByBallInnings | undefined => {
    if (!balls.length) return undefined
    // Each over once, however many records it has.
    const overs = [...new Set(balls.map(({ over }) => over))]
    return {
      runs: scoreOf(balls),
      overs: oversUsed(match, balls),
      teamName,
      oversMap: Object.fromEntries(overs.map((over) => [over, overOf(match, balls, over)])),
    }
  }
  const ofPlay = (number: InningsNumber) => {
    // Super-over balls are stored under the same innings numbers, so they must be taken out here
    // or they would count towards the innings.
    const balls = records[`inning${number}Balls`].filter((ball) => !isSuperOverBall(ball) && !isRunupMark(ball))
    return inningsOf(balls, sides[battingSide(match, number)].name)
  }
  /** Of a super over that was played again, the last one. */
  const ofSuperOver = (number: 1 | 2) => {
    const balls = records[`inning${number}Balls`].filter((ball) => isSuperOverBall(ball) && !isRunupMark(ball))
    // The number of the last record's over picks the replay: with records in overs 1 and 2, only
    // those of 2 remain.
    const last = balls.at(-1)
    // The side is found by who bats, not by the innings number. Without records there is no
    // batsman, no side matches, and the result is undefined.
    const batting = sides.find(({ players }) => players.includes(Number(last?.batsman)))
    return inningsOf(
      balls.filter(({ over }) => over === last?.over),
      batting?.name,
    )
  }
  return {
    innings1Balls: ofPlay(1),
    innings2Balls: ofPlay(2),
    innings3Balls: ofPlay(3),
    innings4Balls: ofPlay(4),
    superOverInnings1Balls: ofSuperOver(1),
    superOverInnings2Balls: ofSuperOver(2),
    ...latestPlayers(match),
  }
}
