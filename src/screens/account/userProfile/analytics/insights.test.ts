/*
 * Checks the sentences, rings, bars and table cells that are made from a player's figures. Most
 * cases feed small counts, whose shares can be worked out by hand, into a chart function and
 * compare the sentences as they are read on the card. `sentencesOf` and `ringOf` flatten the
 * charts for this, so the order of the charts counts in the comparison. Zeros, ties and empty
 * input recur, since they decide whether a chart or sentence appears at all.
 */
import { ballExtrasCharts, ballWicketsCharts, haulCharts, orderCharts, phaseCharts } from './bowling'
import { battingOutTypes, bowlingOutTypes, outBetween } from './dismissals'
import type { InsightChart } from './figures'
import { tableConfig } from './inningsTable'
import { matchWiseChart } from './matchWise'
import { batterRuns, bowlerRuns, positions } from './runs'

/**
 * Drops the undefined and false entries, which stand for sentences with nothing to say.
 */
const sentencesOf = (charts: InsightChart[]) => charts.flatMap(({ sentences = [] }) => sentences).filter(Boolean)
/**
 * Slices of 0 carry no text and so don't show up here.
 */
const ringOf = (charts: InsightChart[]) => charts.flatMap(({ ring = [] }) => ring.flatMap(({ text }) => text ?? []))

// The first case has 15 outs: 9 make 60% and 2 make 13%, while lbw with 0 is not taken as the
// lowest. Zeros alone and an empty object both end without sentences.
test.each([
  [
    { bowled: 4, caught: 9, lbw: 0, runout: 2 },
    ['Bowled (4)', 'Caught (9)', 'Runout (2)'],
    [
      'Have 60% probability to get dismissed by being caught out',
      'Have 13% probability to get dismissed by being runout out',
    ],
  ],
  // The later of two equals is named.
  [
    { bowled: 4, caught: 4 },
    ['Bowled (4)', 'Caught (4)'],
    Array(2).fill('Have 50% probability to get dismissed by being caught out'),
  ],
  [{ bowled: 0, lbw: 0 }, [], []],
  [{}, [], []],
])('the outs %j', (counts, ring, sentences) => {
  const charts = battingOutTypes(counts)
  expect(ringOf(charts)).toEqual(ring)
  expect(sentencesOf(charts)).toEqual(sentences)
})

test('a wicket type keeps its colour beside others that never came', () => {
  // The 0 comes first on purpose: if the ring left it out before colouring, the later slices would
  // take other colours than their bars.
  const [{ ring } = {}, { bars } = {}] = bowlingOutTypes({ bowled: 0, caught: 200, lbw: 1 })
  expect(ring!.map(({ color }) => color)).toEqual(bars!.map(({ fill }) => fill))
  // 200 of 203 is 98.5%, which is rounded up to 99.
  expect(sentencesOf(bowlingOutTypes({ caught: 200, bowled: 2, lbw: 1 }))).toEqual(['Gets a dismissal 99% by caught'])
})

test('when a batter gets out takes both counts', () => {
  const byBalls = { '0-10': 3, '11-20': 3, '21-30': 1 }
  // Two ranges share the highest count of 3, and the later one is named: 3 of 7 is 43%. For the
  // runs, 5 of 7 is 71%.
  expect(sentencesOf(outBetween(byBalls, { '0-9': 5, '10-19': 2 }))).toEqual([
    'Have 43% probability of getting out between 11-20 balls',
    'Scored between 0-9 runs 71% of time before getting out',
  ])
  expect(outBetween(byBalls, {})).toEqual([])
})

test('the positions of a batter', () => {
  // The index plus 1 is the position. Positions 3 and 4 tie at 6 innings, so the later one is
  // expected as the most frequent.
  const figures = {
    innings: [2, 0, 6, 6],
    runs: [31, 0, 120, 118],
    averages: [15.5, 0, 24, 29.5],
    strikeRates: [88.24, 0, 101.7, 131],
  }
  expect(sentencesOf(positions(figures))).toEqual([
    'Frequently bats at position 4',
    'Scored most runs batting at position 3',
    'Averages 29.5 when batting at position 4',
    'Strikes at 131.00 when batting at position 4',
  ])
  expect(positions({ ...figures, runs: [0, 0], averages: undefined })).toHaveLength(2)
})

/**
 * `total` is the runs that came from this stroke, so it equals `runs` times `noOfTimes`.
 */
const row = (runs: number, total: number, noOfTimes: number) => ({ runs, total, noOfTimes })

test('the strokes of a batter, and those off a bowler', () => {
  // There are 116 runs from 100 balls. The fours made 48 of the runs, which is 41%, and the dots
  // were 40 of the balls, which is 40%: the two sentences measure different things.
  const rows = [row(0, 0, 40), row(1, 36, 36), row(2, 20, 10), row(4, 48, 12), row(6, 12, 2)]
  expect(sentencesOf(batterRuns(rows))).toEqual([
    'Most likely to hit 4s, 41% of the times',
    'Most likely to play 0s, 40% of the times',
  ])
  expect(ringOf(batterRuns(rows))).toEqual(['1s (31.03%)', '2s (17.24%)', '4s (41.38%)', '6s (10.34%)'])
  expect(sentencesOf(bowlerRuns(rows, 'Sam Field'))).toEqual([
    'Batsmen scores 4s when they face Sam Field bowling 41% of the time.',
    'Gave 40% of the total runs to the batsmen via 0s',
  ])
  // Dots alone make bars, but no shares of nothing.
  expect(batterRuns([row(0, 0, 3)]).map(({ ring }) => ring)).toEqual([undefined, undefined])
})

/**
 * The runs follow from overs and economy, so the figures of a phase agree with each other.
 */
const phase = (overs: string, noOfOvers: number, wickets: number, extras: number, economy: number) => ({
  ...{ overs, noOfOvers, wickets, extras, economy },
  runs: noOfOvers * economy,
})

test('the phases of an innings: the fewest overs per wicket are the best', () => {
  // The overs per wicket are 2.5, 1.5 and none for the last phase, which is thus neither best nor
  // poor. The extras are ranked by count, 5 against 2, though the sentence tells 2 and 2.5 overs
  // for each.
  const phases = [phase('1-6', 10, 4, 5, 5.2), phase('7-15', 12, 8, 3, 7.5), phase('16-20', 5, 0, 2, 9)]
  const others = [
    'Best bowling performance: 1 wicket in 1.5 overs in 7-15 overs slot',
    'Poor bowling performance: 1 wicket in 2.5 overs in 1-6 overs slot',
    'Gave most number of extras between 1-6 overs at the rate of 1 extra per 2 overs',
    'Gave least number of extras between 16-20 overs at the rate of 1 extra per 2.5 overs',
  ]
  expect(sentencesOf(phaseCharts(phases, true))).toEqual([
    'Best economy rate:  5.2/over between 1-6 overs.',
    'Poor economy rate - 9/over between 16-20 overs.',
    ...others,
  ])
  // Leaving out the economy takes away its two sentences and no others.
  expect(sentencesOf(phaseCharts(phases, false))).toEqual(others)
  expect(sentencesOf(phaseCharts([phase('1-6', 4, 0, 0, 0)], true))).toEqual([])
})

/**
 * The place of an argument is the number of wickets, from 0 to 5. The id of the player is included
 * to show that it isn't counted as a haul.
 */
const hauls = (...matches: number[]) => {
  const [zeroWicketHaul, oneWicketHaul, twoWicketHauls, threeWicketHauls, fourWicketHauls, fiveWicketHauls] = matches
  return {
    ...{ playerId: 700, zeroWicketHaul, oneWicketHaul, twoWicketHauls },
    ...{ threeWicketHauls, fourWicketHauls, fiveWicketHauls },
  }
}

// One match with 4 wickets beats three with 2. Matches without any wicket still make a chart, but
// no best haul; zeros alone or no hauls make none.
test.each([
  [hauls(7, 5, 3, 0, 1, 0), 1, ['Best wicket haul 1 in 4 Wkts']],
  [hauls(7, 0, 0, 0, 0, 0), 1, []],
  [hauls(0, 0, 0, 0, 0, 0), 0, []],
  [{ playerId: 700 }, 0, []],
])('the hauls %j', (matches, count, sentences) => {
  expect(haulCharts(matches)).toHaveLength(count)
  expect(sentencesOf(haulCharts(matches))).toEqual(sentences)
})

// Of 14 wickets the places 1 to 3 and 4 to 6 have 6 each, which is 43%, and the rest have 2, which
// is 14%. A list shorter than the order is fine, and zeros leave the bars without sentences.
test.each([
  [
    [3, 2, 1, 4, 0, 2, 1, 0, 1, 0, 0],
    ['43% Top order wickets', '43% Middle order wickets', '14% Lower order wickets'],
  ],
  [[1, 0, 3], ['100% Top order wickets']],
  [[0, 0, 0, 0], []],
])('the wickets by position %j', (wickets, sentences) => {
  const charts = orderCharts(wickets)
  expect(charts[0]!.bars!.map(({ x }) => x)).toEqual(wickets.map((_, index) => index + 1))
  expect(sentencesOf(charts)).toEqual(sentences)
})

test('the balls of an over', () => {
  // Builds the six balls of an over, labelled "Ball 1" to "Ball 6", with the figures for each
  // index.
  const balls = <Figures>(figuresOf: (index: number) => Figures) =>
    Array.from({ length: 6 }, (_, index) => ({ ball: `Ball ${index + 1}`, ...figuresOf(index) }))
  const extras = (noBalls: number[], wides: number[]) =>
    ballExtrasCharts(balls((index) => ({ noOfNoBalls: noBalls[index]!, noOfWides: wides[index]! })))

  expect(sentencesOf(extras([0, 0, 0, 0, 0, 0], [2, 0, 0, 1, 0, 0]))).toEqual([
    'Most likely to give a Wide every 1st ball of the over.',
  ])
  // Balls 2 and 4 tie, and the later one is named. The chart of wides is there too but says
  // nothing.
  expect(sentencesOf(extras([0, 2, 0, 2, 0, 0], [0, 0, 0, 0, 0, 0]))).toEqual([
    'Most likely to give a No ball every 4th ball of the over.',
  ])
  // Without no balls only the chart of wides is left, even with all its bars at 0.
  expect(extras([0, 0, 0, 0, 0, 0], [0, 0, 0, 0, 0, 0])).toHaveLength(1)

  // Ball 5 has 4 of 8 boundaries and ball 6 has 2 of 5 wickets, hence 50% and 40%.
  const boundaries = [1, 0, 3, 0, 4, 0]
  const wickets = [1, 1, 1, 0, 0, 2]
  const charts = ballWicketsCharts(
    balls((index) => ({ noOfBoundaries: boundaries[index]!, noOfWickets: wickets[index]! })),
  )
  expect(sentencesOf(charts)).toEqual([
    'Have 50% probability to give a boundary for 5th ball of the over.',
    'Have 40% probability to take a wicket on the 6th ball of the over.',
  ])
})

test.each([
  [40, 17, 55],
  [3, 3, 55],
  [2, 2, 0],
  [1, 1, 0],
])('of %d matches %d are shown, the first and the last among them', (count, shown, angle) => {
  // The dates alternate between March 2026 and December 2025, so they arrive out of order. Sorting
  // them as text would put March first, although it is the later month, so only a comparison of
  // real dates passes.
  const days = Array.from(
    { length: count },
    (_, day) => `${day % 2 ? '12' : '03'}/${10 + (day >> 1)}/${day % 2 ? 2025 : 2026}`,
  )
  const [chart] = matchWiseChart(
    days.map((day, runs) => [day, runs]),
    'Runs',
  )
  // Sorts a copy, because `sort` changes the array it is called on.
  const inOrder = [...days].sort((one, other) => Date.parse(one) - Date.parse(other))
  const drawn = chart!.bars!.map(({ x }) => String(x))
  expect(drawn).toHaveLength(shown)
  expect([drawn[0], drawn.at(-1)]).toEqual([inOrder[0], inOrder.at(-1)])
  // Filtering the sorted days by the drawn ones proves that the bars run in order of time, without
  // fixing which days between the ends are picked.
  expect(drawn).toEqual(inOrder.filter((day) => drawn.includes(day)))
  expect(chart!.angle).toBe(angle)
})

// The fours come as text and still give 9 / 4 = 2.25. A missing count is 0.0% in a worked-out
// column but stays undefined in one passed on as sent, and 0 matches don't break the averages.
test.each([
  [
    'batting',
    { matches: 4, innings: 4, notOuts: 1, fours: '9', sixers: 0, fifties: 1 },
    {
      '4s Avg/Match': '2.25',
      '6s Avg/Match': '0.00',
      'Out %': '75.0%',
      '50s %': '25.0%',
      '25s %': '0.0%',
      Average: undefined,
    },
  ],
  ['batting', { matches: 0, fours: 0 }, { '4s Avg/Match': '0.00', 'Out %': '0.0%', '100s %': '0.0%' }],
  ['bowling', { matches: 3, wickets: 5, economy: '7.50' }, { 'Wickets Avg/Match': '1.67', Economy: '7.50' }],
] as const)('the %s row of an innings %j', (type, row, cells) => {
  const written = Object.fromEntries(tableConfig[type].map(([title, text]) => [title, text(row)]))
  // Compares only the cells named in the case, so the rows can leave out the other fields.
  expect(written).toMatchObject(cells)
})
