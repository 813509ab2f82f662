/*
 * Adds up a player's batting and bowling over the completed matches in the store. `careerOf` makes
 * a flat list of innings, `groupBy` cuts it by series type, year, innings number or the opponents'
 * style, and `battingRow` or `bowlingRow` turns each piece into figures. `careerStats` takes the
 * row function as an argument, so both kinds share one breakdown. Nothing is kept between calls:
 * the shared store is read anew and not written to.
 */
import { quotientText } from '#/scoring/engine/arithmetic/quotients'
import type { CareerRow, CareerStats } from '#/api/statistics'
import type { BallRecord, PlayerId } from '#/scoring/engine/stateTypes'

import { ballsPerOver, pointsOf, recordsOf, toOvers, whoPlayed } from './figures'
import type { LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, total } from './players'
import { store } from './store'

/** What a player has done in all his matches that are over. */

/** An innings of a match, or some of its balls. */
export interface Innings {
  match: LiveMatch
  inningsNumber: number
  balls: BallRecord[]
}

/**
 * An innings without a ball is dropped, so a match of two innings gives two entries, not four.
 */
const inningsOf = (match: LiveMatch) =>
  [1, 2, 3, 4]
    .map((inningsNumber): Innings => ({ match, inningsNumber, balls: recordsOf(match, inningsNumber) }))
    .filter(({ balls }) => balls.length)

/**
 * Innings in which he did nothing stay in, so that a match he played without batting or bowling
 * still counts in `matches`. The row functions pick out his own innings.
 */
export const careerOf = (id: PlayerId) =>
  store.matches.filter((match) => match.facts.isComplete && whoPlayed(match).includes(id)).flatMap(inningsOf)

/**
 * Groups stand in the order their keys first appear, and items keep theirs: years 2023, 2024, 2023
 * give `[[2023, [a, c]], [2024, [b]]]`.
 */
export function groupBy<Item, Key>(items: Item[], keyOf: (item: Item) => Key) {
  const groups = new Map<Key, Item[]>()
  for (const item of items) groups.set(keyOf(item), [...(groups.get(keyOf(item)) ?? []), item])
  return [...groups]
}

/**
 * The date has to end in its year. Without a date this is NaN, which a Map takes as equal to
 * itself, so such innings still form one group.
 */
export const yearOf = ({ match }: Innings) => Number(match.facts.matchDate?.slice(-4))
const seriesTypeOf = ({ match }: Innings) => match.facts.seriesType.replace(' ', '')
const rate = (dividend: number, divisor: number) => quotientText(dividend, divisor || 1, 2)
/**
 * Innings of one match hold the same `match` object, so the set counts it once.
 */
const countMatches = (career: Innings[]) => new Set(career.map(({ match }) => match)).size

/**
 * With 120 runs in 5 innings, 2 of them not out, the average divides by 3 and comes to 40. Someone
 * who was never out gets '0.00'.
 */
function battingRow(id: PlayerId, career: Innings[]) {
  const innings = career
    .filter(({ balls }) => balls.some(({ batsman, runner }) => batsman === id || runner === id))
    .map(({ balls }) => battingOf(balls, id))
  const runsScored = total(innings, ({ runs }) => runs)
  const ballsFaced = total(innings, ({ balls }) => balls)
  const notOuts = innings.filter(({ isOut }) => !isOut).length
  // The lower bound counts and the upper doesn't: 50 is one of the `fifties`, not of the
  // `twentyFives`.
  const scores = (from: number, to = Infinity) => innings.filter(({ runs }) => runs >= from && runs < to).length
  return {
    matches: countMatches(career),
    innings: innings.length,
    ballsFaced,
    runsScored,
    average: innings.length > notOuts ? rate(runsScored, innings.length - notOuts) : '0.00',
    strikeRate: rate(100 * runsScored, ballsFaced),
    highestScore: Math.max(0, ...innings.map(({ runs }) => runs)),
    notOuts,
    fours: total(innings, ({ fours }) => fours),
    sixers: total(innings, ({ sixers }) => sixers),
    ducks: innings.filter(({ runs, isOut }) => !runs && isOut).length,
    twentyFives: scores(25, 50),
    fifties: scores(50, 75),
    seventyFives: scores(75, 100),
    hundreds: scores(100),
    points: pointsOf({ runs: runsScored }),
  }
}

function bowlingRow(id: PlayerId, career: Innings[]) {
  // One length of over serves the whole row, taken from the first innings in the list.
  const ballsInOver = career[0] ? ballsPerOver(career[0].match.facts) : 6
  const innings = career
    .filter(({ balls }) => balls.some(({ bowler }) => bowler === id))
    .map(({ balls }) => bowlingOf(balls, id, ballsInOver))
  const runsConceded = total(innings, ({ runs }) => runs)
  const ballsBowled = total(innings, ({ balls }) => balls)
  const wickets = total(innings, (one) => one.wickets)
  // The economy is runs per over, worked out from balls: 30 runs off 24 balls, six to the over, is
  // 30 * 6 / 24 = 7.5.
  return {
    matches: countMatches(career),
    innings: innings.length,
    runsConceded,
    overs: toOvers(ballsBowled, ballsInOver),
    wickets,
    maidens: total(innings, ({ maidens }) => maidens),
    average: wickets ? rate(runsConceded, wickets) : '0.00',
    economy: rate(runsConceded * ballsInOver, ballsBowled),
    ballsBowled,
    points: pointsOf({ wickets }),
  }
}

type RowOf = (id: PlayerId, career: Innings[]) => CareerRow

/** The figures by the type of series, and within each by year, innings and the style of the opponents. */
function careerStats(id: PlayerId, rowOf: RowOf, opponent: 'bowler' | 'batsman'): CareerStats {
  const rows = (career: Innings[], field: string, valueOf: (innings: Innings) => string | number) =>
    groupBy(career, valueOf).map(([value, some]) => ({ ...rowOf(id, some), [field]: value }))

  const style = opponent === 'bowler' ? 'bowlingStyle' : 'battingStyle'
  // A player who isn't in the store, or has no style there, counts as 'Unknown', so his balls
  // aren't lost.
  const styleOf = (ball: BallRecord) =>
    store.players.find(({ playerID }) => playerID === ball[opponent])?.[style] ?? 'Unknown'
  const own = opponent === 'bowler' ? 'batsman' : 'bowler'
  const byStyle = (career: Innings[]) =>
    career.flatMap((innings) => {
      // Only balls he faced or bowled himself count here, not those he saw as runner. An innings
      // against two styles becomes two entries, and so adds to `innings` in both rows.
      const balls = innings.balls.filter((ball) => ball[own] === id)
      return groupBy(balls, styleOf).map(([name, some]) => ({ ...innings, balls: some, style: name }))
    })

  // The last key in each entry is built from `style`: `bowlingStylesStats` for a batter,
  // `battingStylesStats` for a bowler.
  return Object.fromEntries(
    groupBy(careerOf(id), seriesTypeOf).map(([seriesType, career]) => [
      seriesType,
      {
        overAllStats: [{ ...rowOf(id, career), playerId: id, seriesType }],
        yearWiseStats: rows(career, 'matchYear', yearOf),
        inningsWiseStats: rows(career, 'innings_nummber', ({ inningsNumber }) => inningsNumber),
        [`${style}sStats`]: groupBy(byStyle(career), (innings) => innings.style).map(([name, some]) => ({
          ...rowOf(id, some),
          [style]: name,
        })),
      },
    ]),
  )
}

export const battingCareer = (id: PlayerId) => careerStats(id, battingRow, 'bowler')
export const bowlingCareer = (id: PlayerId) => careerStats(id, bowlingRow, 'batsman')

/** A row for each type of series, or the one that is asked for. */
export function careerSummary(id: PlayerId, wanted?: string) {
  const seriesTypes = groupBy(careerOf(id), ({ match }) => match.facts.seriesType)
    .filter(([seriesType]) => !wanted || seriesType === wanted)
    .map(([, career]) => career)
  // Both lists come from the same groups, so rows at the same place are about the same type of
  // series.
  return {
    battingStats: seriesTypes.map((career) => battingRow(id, career)),
    bowlingStats: seriesTypes.map((career) => bowlingRow(id, career)),
  }
}
