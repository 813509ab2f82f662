/*
 * Turns the counts of a bowler into charts with sentences below them. Each exported function takes
 * one answer of the service, makes entries of name and value from it, and lets the helpers of
 * `./figures` colour the bars and find the highest and lowest. Those two skip whatever is not
 * above 0, and the functions here lean on that: a 0 can stand for "no such figure". Missing or
 * empty input gives no charts, and a sentence without a finding stays undefined or false.
 */
import type { BallExtras, BallWicketsAndBoundaries, BowlingPhase, Counts, WicketHauls } from '#/api/playerInsights'
import { quotientText } from '#/scoring/engine/arithmetic/quotients'

import {
  colouredBars,
  countsChart,
  highest,
  lowest,
  namedBars,
  percent,
  type Entry,
  type InsightChart,
  type Outlier,
} from './figures'

/** What a bowler does early and late in an innings. The economy rates are told where his runs are known. */
export function phaseCharts(phases: BowlingPhase[] = [], withEconomy: boolean): InsightChart[] {
  if (!phases.length) return []
  const figures = (valueOf: (phase: BowlingPhase) => number) =>
    phases.map((phase): Entry => [phase.overs, valueOf(phase)])
  /** How long it takes to the next wicket or extra. Phases without any have no such time. */
  const oversPer = (field: 'wickets' | 'extras') =>
    figures((phase) => (phase[field] > 0 ? Number(quotientText(phase.noOfOvers, phase[field], 2)) : 0))

  // Without economy rates the list is empty, so `lowest` and `highest` find nothing. The chart of
  // runs is still drawn, just without its two sentences.
  const economy = withEconomy ? figures((phase) => phase.economy) : []
  const [thrifty, costly] = [lowest(economy), highest(economy)]
  // Fewer overs per wicket are better, so the lowest is the best. With 4 wickets in 10 overs and 8
  // in 12 the figures are 2.5 and 1.5, and 1.5 wins. A phase without wickets has 0 here and is
  // skipped, so it is named neither best nor poor.
  const [best, poor] = [lowest(oversPer('wickets')), highest(oversPer('wickets'))]
  const extras = figures((phase) => phase.extras)
  // The phase is picked by its number of extras, but the sentence tells its overs per extra,
  // looked up by name. The names of the phases therefore have to differ. Without a phase there is
  // no sentence.
  const extrasText = (amount: string, phase?: Outlier) =>
    phase &&
    `Gave ${amount} number of extras between ${phase.name} overs ` +
      `at the rate of 1 extra per ${new Map(oversPer('extras')).get(phase.name)} overs`

  const chart = (
    field: 'noOfOvers' | 'runs' | 'wickets' | 'extras',
    yAxisLabel: string,
    sentences?: InsightChart['sentences'],
  ) => ({ ...namedBars(figures((phase) => phase[field])), xAxisLabel: 'Overs', yAxisLabel, sentences })
  return [
    chart('noOfOvers', 'No.of.overs'),
    chart('runs', 'Runs', [
      thrifty && `Best economy rate:  ${thrifty.value}/over between ${thrifty.name} overs.`,
      costly && `Poor economy rate - ${costly.value}/over between ${costly.name} overs.`,
    ]),
    chart('wickets', 'Wickets', [
      best && `Best bowling performance: 1 wicket in ${best.value} overs in ${best.name} overs slot`,
      poor && `Poor bowling performance: 1 wicket in ${poor.value} overs in ${poor.name} overs slot`,
    ]),
    chart('extras', 'Extras', [extrasText('most', highest(extras)), extrasText('least', lowest(extras))]),
  ]
}

/**
 * The order matters: it is the order of the bars, and `haulCharts` takes the last match as the
 * biggest haul.
 */
const wicketHaulsObj = {
  zeroWicketHaul: '0 Wkts',
  oneWicketHaul: '1 Wkts',
  twoWicketHauls: '2 Wkts',
  threeWicketHauls: '3 Wkts',
  fourWicketHauls: '4 Wkts',
  fiveWicketHauls: '5 Wkts',
}

/** In how many matches he took so many wickets. */
export function haulCharts(hauls: WicketHauls = {}): InsightChart[] {
  // Going through the known hauls keeps their order and leaves out other fields of the answer,
  // such as the id of the player.
  const keys = (Object.keys(wicketHaulsObj) as (keyof typeof wicketHaulsObj)[]).filter((key) => key in hauls)
  const matchesOf = (key: keyof typeof wicketHaulsObj) => hauls[key] ?? 0
  // A count of 0 is falsy, so an answer with nothing but zeros gives no chart.
  if (!keys.some(matchesOf)) return []
  // The biggest haul wins, however rare it is: with 5 matches of one wicket and 1 match of four,
  // four is named. A bowler without wickets gets the bars but no sentence.
  const best = keys.filter((key) => key !== 'zeroWicketHaul' && matchesOf(key)).at(-1)
  return [
    {
      bars: colouredBars(keys.map((key) => [wicketHaulsObj[key], matchesOf(key)])),
      sentences: [best && `Best wicket haul ${matchesOf(best)} in ${wicketHaulsObj[best]}`],
    },
  ]
}

/** Whom he got out: the batters by their place in the order. */
export function orderCharts(wickets: number[] | Counts = []): InsightChart[] {
  // The place comes from the order of the values, starting at 1. This works for an array as well
  // as for an object, whose keys are not read.
  const entries = Object.values(wickets).map((count, index): Entry => [index + 1, count])
  if (!entries.length) return []
  // `to` is exclusive, so the slices 0-3, 3-6 and from 6 mean the places 1 to 3, 4 to 6 and 7
  // onwards. With 6 of 14 wickets in the first slice the text says 43%. A share that rounds to 0
  // gives no sentence.
  const shareOf = (order: string, from: number, to?: number) => {
    const count = entries.slice(from, to).reduce((sum, [, some]) => sum + some, 0)
    const share = percent(count, entries)
    return share !== '0' && `${share}% ${order} order wickets`
  }
  return [
    {
      ...{ bars: colouredBars(entries), xAxisLabel: 'Position', yAxisLabel: 'Wickets' },
      sentences: [shareOf('Top', 0, 3), shareOf('Middle', 3, 6), shareOf('Lower', 6)],
    },
  ]
}

/**
 * Draws one bar for each key of the answer, in the order in which the object lists them, with no
 * sentence.
 */
export function extrasCharts(extras: Counts = {}): InsightChart[] {
  const entries = Object.entries(extras)
  return entries.length ? [{ ...namedBars(entries), xAxisLabel: 'Wides', yAxisLabel: 'No.Of Times' }] : []
}

/**
 * The balls whose ordinal doesn't end in "th"; the keys must match the whole label.
 */
const ordinals: Record<string, string> = { 'Ball 1': '1st', 'Ball 2': '2nd', 'Ball 3': '3rd' }
/** "Ball 4" is the 4th. */
const getBallLabel = (ball: Entry[0]) => ordinals[ball] ?? `${String(ball).replace('Ball ', '')}th`

/** On which balls of the over he gives extras. */
export function ballExtrasCharts(balls: BallExtras[] = []): InsightChart[] {
  if (!balls.length) return []
  const noBalls = balls.map(({ ball, noOfNoBalls }): Entry => [ball, noOfNoBalls])
  const wides = balls.map(({ ball, noOfWides }): Entry => [ball, noOfWides])
  const chart = (entries: Entry[], yAxisLabel: string, extra: string) =>
    countsChart(
      entries,
      ['Balls', yAxisLabel],
      ({ name }) => `Most likely to give a ${extra} every ${getBallLabel(name)} ball of the over.`,
    )
  // The chart of no balls appears only if there was at least one, while the wides are drawn even
  // when all are 0.
  return [...(highest(noBalls) ? [chart(noBalls, 'No balls', 'No ball')] : []), chart(wides, 'Wides', 'Wide')]
}

/** On which balls of the over he is hit to the boundary, and takes wickets. */
export function ballWicketsCharts(balls: BallWicketsAndBoundaries[] = []): InsightChart[] {
  // The percentage is the ball's share of all boundaries or wickets: 4 of 8 boundaries on ball 5
  // read as 50%.
  if (!balls.length) return []
  return [
    countsChart(
      balls.map(({ ball, noOfBoundaries }) => [ball, noOfBoundaries]),
      ['Ball', 'Boundaries'],
      ({ name, share }) => `Have ${share}% probability to give a boundary for ${getBallLabel(name)} ball of the over.`,
    ),
    countsChart(
      balls.map(({ ball, noOfWickets }) => [ball, noOfWickets]),
      ['Ball', 'Wickets'],
      ({ name, share }) => `Have ${share}% probability to take a wicket on the ${getBallLabel(name)} ball of the over.`,
    ),
  ]
}
