/*
 * Turns the ball records of a player's career into the numbers behind his charts: shots, runs and
 * wickets by match, hauls, and named insights into his batting and bowling. Apart from the list of
 * years, a request first goes through askedInnings, which reads the player and the filters from
 * the query; the innings left are narrowed to those he batted or bowled in, and the counting runs
 * over their balls. The insights stand in tables of functions by name, so that only the asked one
 * is run, and tell picks it or refuses. Nothing here changes the store.
 */
import type {
  BallExtras,
  BallWicketsAndBoundaries,
  BattingPositions,
  BowlingPhase,
  Counts,
  MatchWiseStats,
  RunsBreakdownRow,
  WagonWheelShot,
  WicketHauls,
} from '#/api/playerInsights'
import { noBallsArray, runsConceded, runsOffBat } from '#/scoring/engine/ballTypes'
import type { BallRecord, PlayerId } from '#/scoring/engine/stateTypes'

import { careerOf, groupBy, yearOf, type Innings } from './career'
import { extrasOf } from './charts'
import { ballsPerOver } from './figures'
import { battingOf, bowlingOf, facedBy, isBowlersWicket, isWicket, total } from './players'
import { Refusal, type RouteContext } from './routing'
import { store } from './store'

/** How a player gets his runs and wickets, and how he gets out. */

/** His innings that pass the filter of a request. */
function askedInnings({ query }: RouteContext) {
  const id = Number(query.playerId)
  // A filter that is absent or empty lets every innings pass, and those present must all hold.
  // Innings number and year arrive as text, so they are made numbers before they are compared.
  const innings = careerOf(id).filter(
    (one) =>
      (!query.seriesType || one.match.facts.seriesType === query.seriesType) &&
      (!query.innings || one.inningsNumber === Number(query.innings)) &&
      (!query.year || yearOf(one) === Number(query.year)),
  )
  return { id, innings }
}

/**
 * Two decimals: 33.3333 becomes 33.33.
 */
const rounded = (value: number) => Math.round(value * 100) / 100
/**
 * Counts from 1 up to and including last. For 0 the list is empty, which countByTens and
 * bowlingInsight use to answer with nothing.
 */
const numbersTo = (last: number) => Array.from({ length: last }, (_, index) => index + 1)

const countBy = <Item>(items: Item[], nameOf: (item: Item) => string): Counts =>
  Object.fromEntries(groupBy(items, nameOf).map(([name, some]) => [name, some.length]))

/** Counts numbers by tens, up to the highest of them. The first ten may hold one more, 0. */
function countByTens(numbers: number[], first: 0 | 1): Counts {
  // With first 1, the number 10 gives floor(9 / 10) = 0 and 11 gives 1; with first 0, 9 gives 0
  // and 10 gives 1. A 0 counted with first 1 would land at -1, so it is lifted into the first ten.
  const tenOf = (number: number) => Math.max(0, Math.floor((number - first) / 10))
  // Without numbers the highest is -1, so there are no tens at all. Otherwise empty tens in
  // between still appear: 5 and 25 with first 0 give three entries, the middle one holding 0.
  return Object.fromEntries(
    numbersTo(1 + Math.max(-1, ...numbers.map(tenOf))).map((place) => {
      const from = 10 * (place - 1)
      // The first name begins with 0 in both ways of counting: "0-9" and "10-19" with first 0,
      // "0-10" and "11-20" with first 1.
      const name = `${from && from + first}-${from + 9 + first}`
      return [name, numbers.filter((number) => tenOf(number) === place - 1).length]
    }),
  )
}

/**
 * Latest year first, each once. The whole career is read here; the other filters of the query play
 * no part.
 */
export const activeYears = ({ query }: RouteContext) =>
  [...new Set(careerOf(Number(query.playerId)).map(yearOf))].sort((one, other) => other - one)

// Shots, matches and hauls

const playerOf = (id: PlayerId) => store.players.find(({ playerID }) => playerID === id)

/**
 * The argument own decides whether his shots are shown or the shots played against him. Balls
 * without a direction can't be drawn and are left out, and a style is undefined when the store
 * doesn't know the player.
 */
export const wagonWheel = (request: RouteContext, own: 'batsman' | 'bowler'): WagonWheelShot[] => {
  const { id, innings } = askedInnings(request)
  return innings
    .flatMap(({ balls }) => balls)
    .filter((ball) => ball[own] === id && ball.direction)
    .map((ball) => ({
      direction: ball.direction,
      runsScored: runsOffBat(ball),
      bowlerBowlingStyle: playerOf(ball.bowler)?.bowlingStyle,
      battingStyle: playerOf(ball.batsman)?.battingStyle,
    }))
}

/**
 * A batter who stood only at the other end has batted too, even if he never faced a ball.
 */
const batted = (id: PlayerId, { balls }: Innings) =>
  balls.some(({ batsman, runner }) => batsman === id || runner === id)
const bowled = (id: PlayerId, { balls }: Innings) => balls.some(({ bowler }) => bowler === id)

/** His figures in each of his matches that are among these innings. */
function byMatch<Figures>(innings: Innings[], figuresOf: (balls: BallRecord[]) => Figures) {
  // The innings of a match are joined before the figures are taken, so 30 and 45 runs in two
  // innings of it make one entry of 75.
  return groupBy(innings, ({ match }) => match).map(([{ facts }, some]) => ({
    matchDate: facts.matchDate ?? '',
    ...figuresOf(some.flatMap(({ balls }) => balls)),
  }))
}

export function matchWiseStats(request: RouteContext): MatchWiseStats {
  const { id, innings } = askedInnings(request)
  // Only innings he took part in go on, so a match in which he didn't bat has no batting entry
  // instead of one with 0 runs.
  const [battingInnings, bowlingInnings] = [batted, bowled].map((did) => innings.filter((one) => did(id, one)))
  return {
    battingStats: byMatch(battingInnings!, (balls) => ({ runs: battingOf(balls, id).runs })),
    bowlingStats: byMatch(bowlingInnings!, (balls) => ({
      wickets: balls.filter((ball) => ball.bowler === id && isBowlersWicket(ball)).length,
    })),
  }
}

/**
 * The place of a name in this list is its number of wickets, counted from 0, so the order must
 * stay as it is.
 */
const haulNames = [
  'zeroWicketHaul',
  'oneWicketHaul',
  'twoWicketHauls',
  'threeWicketHauls',
  'fourWicketHauls',
  'fiveWicketHauls',
] as const

export function wicketHauls(request: RouteContext): WicketHauls {
  // Built on the figures by match, so the wickets of all asked innings of a match make one haul,
  // and the filters of the request hold here as well.
  const { bowlingStats = [] } = matchWiseStats(request)
  // Seven wickets become min(5, 7) = 5 and count under the last name. A match he bowled in without
  // a wicket counts under the first.
  const matches = (wickets: number) => bowlingStats.filter((one) => Math.min(5, one.wickets ?? 0) === wickets).length
  return {
    playerId: Number(request.query.playerId),
    ...Object.fromEntries(haulNames.map((name, wickets) => [name, matches(wickets)])),
  }
}

// Insights

const outNames: Record<string, string> = {
  b: 'bowled',
  ct: 'caught',
  ctw: 'caughtBehind',
  ht: 'hitWicket',
  lbw: 'lbw',
  mk: 'mankading',
  obf: 'objectingField',
  rto: 'retiredOut',
  ro: 'runout',
  st: 'stumped',
}
/**
 * A way of getting out that has no name above is counted under its own code.
 */
const outTypes = (wickets: BallRecord[]) => countBy(wickets, ({ outMethod }) => outNames[outMethod] ?? outMethod)

/**
 * The values 1, 4, 1 give a row for 1 with total 2 and noOfTimes 2, then a row for 4 with total 4
 * and noOfTimes 1.
 */
const breakdown = (runs: number[]): RunsBreakdownRow[] =>
  groupBy(runs, (value) => value)
    .map(([value, balls]) => ({ runs: value, total: value * balls.length, noOfTimes: balls.length }))
    .sort((one, other) => one.runs - other.runs)

/** From 1, in the order in which the batters came in. */
const positionOf = (id: PlayerId, { balls }: Innings) =>
  1 + [...new Set(balls.flatMap(({ batsman, runner }) => [batsman, runner]))].indexOf(id)

function battingPositions(id: PlayerId, innings: Innings[]): BattingPositions {
  const positions = numbersTo(11).map((position) => {
    // The position is worked out anew for each innings, so one career spreads over several.
    // Innings in which he came in later than eleventh fall into no position.
    const figures = innings.filter((one) => positionOf(id, one) === position).map(({ balls }) => battingOf(balls, id))
    const runs = total(figures, (one) => one.runs)
    const balls = total(figures, (one) => one.balls)
    const outs = figures.filter(({ isOut }) => isOut).length
    // Without a dismissal or a ball there is nothing to divide by, and the rate is 0. With 90 runs
    // from 60 balls and 2 dismissals, the average is 45 and the strike rate 150.
    return {
      innings: figures.length,
      runs,
      average: outs ? rounded(runs / outs) : 0,
      strikeRate: balls ? rounded((100 * runs) / balls) : 0,
    }
  })
  // Turns the rows into four lists of equal length, in which index 0 is position 1.
  return {
    innings: positions.map((one) => one.innings),
    runs: positions.map((one) => one.runs),
    averages: positions.map((one) => one.average),
    strikeRates: positions.map((one) => one.strikeRate),
  }
}

export function battingInsight(request: RouteContext) {
  const { id, innings: asked } = askedInnings(request)
  const innings = asked.filter((one) => batted(id, one))
  // Innings that he ended not out are missing here, and so from both countings by tens below.
  const dismissed = innings.map(({ balls }) => battingOf(balls, id)).filter(({ isOut }) => isOut)
  const balls = innings.flatMap((one) => one.balls)
  const insights: Record<string, () => unknown> = {
    // The one who is out is compared, not the one who faced: his partner can be run out on his
    // ball, and he on his partner's.
    outtypes: () => outTypes(balls.filter((ball) => isWicket(ball) && ball.outPerson === id)),
    batsmanOutVSBalls: () =>
      countByTens(
        dismissed.map((one) => one.balls),
        1,
      ),
    batsmanOutBetweenRuns: () =>
      countByTens(
        dismissed.map((one) => one.runs),
        0,
      ),
    battingPosition: () => battingPositions(id, innings),
    batsmanRunsBreakDown: () => breakdown(facedBy(balls, id).map(runsOffBat)),
  }
  return tell(insights, request)
}

/** The first and the last over of each phase. What comes later is one more. */
const phases = [
  [1, 6],
  [7, 15],
  [16, 20],
  [21, 90],
] as const

function phasesOf(id: PlayerId, innings: Innings[]): BowlingPhase[] {
  return phases.flatMap(([first, last]) => {
    const parts = innings.map((one) => {
      // Overs of the balls count from 0, those of the phases from 1. The phase 7-15 therefore
      // takes ball.over from 6 to 14.
      const balls = one.balls.filter((ball) => ball.bowler === id && ball.over >= first - 1 && ball.over < last)
      const perOver = ballsPerOver(one.match.facts)
      const figures = bowlingOf(balls, id, perOver)
      const { wides, noballs } = extrasOf(balls)
      // Balls become overs innings by innings, because the length of an over belongs to the match.
      // The result is a plain fraction: 9 balls at 6 an over are 1.5 overs.
      return { ...figures, overs: figures.balls / perOver, extras: wides + noballs }
    })
    const overs = total(parts, (one) => one.overs)
    const runs = total(parts, (one) => one.runs)
    // A phase in which he has no legal ball is left out, which also keeps the economy from
    // dividing by 0.
    if (!overs) return []
    return {
      overs: `${first}-${last}`,
      noOfOvers: rounded(overs),
      runs,
      wickets: total(parts, ({ wickets }) => wickets),
      extras: total(parts, ({ extras }) => extras),
      economy: rounded(runs / overs),
    }
  })
}

export function bowlingInsight(request: RouteContext) {
  const { id, innings: asked } = askedInnings(request)
  const innings = asked.filter((one) => bowled(id, one))
  const balls = innings.flatMap((one) => one.balls).filter(({ bowler }) => bowler === id)
  const wickets = balls.filter(isBowlersWicket)
  // One row for each ball number from 1 to 6, over all his overs together; a number without balls
  // still gets its row. If he bowled nothing, there are no rows. Balls with a higher number are in
  // none of them.
  const ofEachBall = <Figures>(figuresOf: (balls: BallRecord[]) => Figures) =>
    numbersTo(balls.length ? 6 : 0).map((place) => ({
      ball: `Ball ${place}`,
      ...figuresOf(balls.filter(({ ball }) => ball === place)),
    }))
  const insights: Record<string, () => unknown> = {
    outtypes: () => outTypes(wickets),
    bowlerRunsBreakDown: () => breakdown(balls.map(runsConceded)),
    bowlerPerformVSDiffPhases: () => phasesOf(id, innings),
    bowlerBattingPositionVSWickets() {
      // Goes back to the whole innings, since positionOf needs the balls of the other bowlers as
      // well to know the order in which the batters came in.
      const positions = innings.flatMap((one) =>
        one.balls
          .filter((ball) => ball.bowler === id && isBowlersWicket(ball))
          .map(({ outPerson }) => positionOf(outPerson, one)),
      )
      // Index 0 counts the wickets at position 1. Without a wicket the list is empty, not eleven
      // zeros.
      return positions.length ? numbersTo(11).map((position) => positions.filter((one) => one === position).length) : []
    },
    bowlerExtrasAnalysis() {
      const { wides, noballs } = extrasOf(balls)
      return balls.length ? { Wides: wides, 'No Balls': noballs } : {}
    },
    bowlerBallByBallExtras: (): BallExtras[] =>
      ofEachBall((some) => ({
        noOfNoBalls: some.filter(({ ballType }) => noBallsArray.includes(ballType)).length,
        noOfWides: some.filter(({ ballType }) => ballType === 'Wide').length,
      })),
    bowlerBallByBallWicketsBoundary: (): BallWicketsAndBoundaries[] =>
      ofEachBall((some) => ({
        noOfBoundaries: some.filter(({ isFour, isSix }) => isFour || isSix).length,
        noOfWickets: some.filter(isBowlersWicket).length,
      })),
  }
  return tell(insights, request)
}

function tell(insights: Record<string, () => unknown>, { query }: RouteContext) {
  // The name has to match a key of the table exactly; a missing one is looked up as empty text and
  // refused.
  const insight = insights[query.insight ?? '']
  if (!insight) throw new Refusal(`No insight is called "${query.insight}"`)
  return insight()
}
