/*
 * Pins the chart arithmetic: the tops of line charts, the places of paired bars and the texts of
 * ticks.
 */
import { barPlaces, linearScale, lineChartTop } from './points'

const points = (...values: number[]) => values.map((y, x) => ({ x, y }))

test.each([
  ['the second series climbs higher', [points(0, 6), points(0, 12)], 17],
  ['the first is empty', [[], points(0, 12)], 17],
  ['both are empty', [[], []], 5],
])('the lines end below the top of the chart when %s', (_, series, top) => expect(lineChartTop(series)).toBe(top))

// At 121 categories step is about 2.48, so apart and thickness shrink from the offset of 20 to
// about 0.99.
test.each([1, 2, 9, 21, 51, 121])('the pairs of bars of %d categories stand apart', (categories) => {
  const { step, apart, thickness } = barPlaces({ length: 300, categories, isPaired: true, offset: 20 })
  expect(thickness).toBeGreaterThan(0)
  expect(apart).toBeGreaterThanOrEqual(thickness)
  expect(apart + thickness).toBeLessThan(0.9 * step)
})

// A span of 2 asks for just two ticks, which keeps halves out; from 10,000 on, values other than 0
// are written in thousands.
test.each([
  [2, ['0', '1', '2']],
  [12_600, ['0', '2k', '4k', '6k', '8k', '10k', '12k']],
])('a scale up to %d', (highest, texts) =>
  expect(linearScale([0, highest], [0, 100]).ticks.map(({ text }) => text)).toEqual(texts),
)
