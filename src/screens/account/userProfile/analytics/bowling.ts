import type { BallExtras, BallWicketsAndBoundaries, BowlingPhase, Counts, WicketHauls } from '#/api/playerInsights'
import { quotientText } from '#/scoring/engine/arithmetic/rates'

import { colouredBars, highest, lowest, percent, type Entry, type InsightChart } from './figures'

const entriesOf = <Row>(rows: Row[], nameOf: (row: Row) => Entry[0], valueOf: (row: Row) => number) =>
  rows.map((row): Entry => [nameOf(row), valueOf(row)])

const phaseOf = ({ overs }: BowlingPhase) => overs

/** What a bowler does early and late in an innings. The economy rates are told where his runs are known. */
export function phaseCharts(phases: BowlingPhase[] = [], withEconomy: boolean): InsightChart[] {
  if (!phases.length) return []
  const valuesOf = (field: Exclude<keyof BowlingPhase, 'overs'>) => entriesOf(phases, phaseOf, (phase) => phase[field])
  /** How long it takes to the next wicket or extra. Phases without any have no such time. */
  const oversPer = (field: 'wickets' | 'extras', phase: BowlingPhase) =>
    phase[field] > 0 ? Number(quotientText(phase.noOfOvers, phase[field], 2)) : 0

  const economy = valuesOf('economy')
  const [thrifty, costly] = withEconomy ? [lowest(economy), highest(economy)] : []
  const perWicket = entriesOf(phases, phaseOf, (phase) => oversPer('wickets', phase))
  const [best, poor] = [lowest(perWicket), highest(perWicket)]
  const extras = (name: Entry[0]) =>
    oversPer(
      'extras',
      phases.find(({ overs }) => overs === name)!,
    )
  const [most, least] = [highest(valuesOf('extras')), lowest(valuesOf('extras'))]

  const chart = (field: 'noOfOvers' | 'runs' | 'wickets' | 'extras', yAxisLabel: string) => ({
    bars: colouredBars(valuesOf(field)),
    xAxisLabel: 'Overs',
    yAxisLabel,
  })
  return [
    chart('noOfOvers', 'No.of.overs'),
    {
      ...chart('runs', 'Runs'),
      sentences: [
        thrifty && `Best economy rate:  ${thrifty.value}/over between ${thrifty.name} overs.`,
        costly && `Poor economy rate - ${costly.value}/over between ${costly.name} overs.`,
      ],
    },
    {
      ...chart('wickets', 'Wickets'),
      sentences: [
        best && `Best bowling performance: 1 wicket in ${best.value} overs in ${best.name} overs slot`,
        poor && `Poor bowling performance: 1 wicket in ${poor.value} overs in ${poor.name} overs slot`,
      ],
    },
    {
      ...chart('extras', 'Extras'),
      sentences: [
        most &&
          `Gave most number of extras between ${most.name} overs at the rate of 1 extra per ${extras(most.name)} overs`,
        least &&
          `Gave least number of extras between ${least.name} overs at the rate of 1 extra per ${extras(least.name)} overs`,
      ],
    },
  ]
}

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
  const keys = (Object.keys(wicketHaulsObj) as (keyof typeof wicketHaulsObj)[]).filter((key) => key in hauls)
  const matchesOf = (key: keyof typeof wicketHaulsObj) => hauls[key] ?? 0
  if (!keys.some(matchesOf)) return []
  const best = keys.filter((key) => key !== 'zeroWicketHaul' && matchesOf(key)).at(-1)
  return [
    {
      bars: colouredBars(entriesOf(keys, (key) => wicketHaulsObj[key], matchesOf)),
      sentences: [best && `Best wicket haul ${matchesOf(best)} in ${wicketHaulsObj[best]}`],
    },
  ]
}

/** Whom he got out: the batters by their place in the order. */
export function orderCharts(wickets: number[] | Counts = []): InsightChart[] {
  const entries = Object.values(wickets).map((count, index): Entry => [index + 1, count])
  if (!entries.length) return []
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

export function extrasCharts(extras: Counts = {}): InsightChart[] {
  const entries = Object.entries(extras)
  return entries.length ? [{ bars: colouredBars(entries), xAxisLabel: 'Wides', yAxisLabel: 'No.Of Times' }] : []
}

const ordinals: Record<string, string> = { 'Ball 1': '1st', 'Ball 2': '2nd', 'Ball 3': '3rd' }
/** "Ball 4" is the 4th. */
const getBallLabel = (ball: Entry[0]) => ordinals[ball] ?? `${String(ball).replace('Ball ', '')}th`

const ballOf = ({ ball }: { ball: string }) => ball

/** On which balls of the over he gives extras. */
export function ballExtrasCharts(balls: BallExtras[] = []): InsightChart[] {
  if (!balls.length) return []
  const noBalls = entriesOf(balls, ballOf, (ball) => ball.noOfNoBalls)
  const wides = entriesOf(balls, ballOf, (ball) => ball.noOfWides)
  const [noBall, wide] = [highest(noBalls), highest(wides)]
  return [
    ...(noBall
      ? [
          {
            ...{ bars: colouredBars(noBalls), xAxisLabel: 'Balls', yAxisLabel: 'No balls' },
            sentences: [`Most likely to give a No ball every ${getBallLabel(noBall.name)} ball of the over.`],
          },
        ]
      : []),
    {
      ...{ bars: colouredBars(wides), xAxisLabel: 'Balls', yAxisLabel: 'Wides' },
      sentences: [wide && `Most likely to give a Wide every ${getBallLabel(wide.name)} ball of the over.`],
    },
  ]
}

/** On which balls of the over he is hit to the boundary, and takes wickets. */
export function ballWicketsCharts(balls: BallWicketsAndBoundaries[] = []): InsightChart[] {
  if (!balls.length) return []
  const boundaries = entriesOf(balls, ballOf, (ball) => ball.noOfBoundaries)
  const wickets = entriesOf(balls, ballOf, (ball) => ball.noOfWickets)
  const [boundary, wicket] = [highest(boundaries), highest(wickets)]
  return [
    {
      ...{ bars: colouredBars(boundaries), xAxisLabel: 'Ball', yAxisLabel: 'Boundaries' },
      sentences: [
        boundary &&
          `Have ${boundary.share}% probability to give a boundary for ${getBallLabel(boundary.name)} ball of the over.`,
      ],
    },
    {
      ...{ bars: colouredBars(wickets), xAxisLabel: 'Ball', yAxisLabel: 'Wickets' },
      sentences: [
        wicket &&
          `Have ${wicket.share}% probability to take a wicket on the ${getBallLabel(wicket.name)} ball of the over.`,
      ],
    },
  ]
}
