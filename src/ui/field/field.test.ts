/*
 * Checks how stored pitch maps and shot directions are read, and how badges are switched and
 * filter shots. The badge tests run on the real wagon wheel badges, so a change to those changes
 * what is expected here.
 */
import { checkBoxData, filterByBadges, toggleBadge } from './badges'
import { readDirection } from './field'
import { readPitchMap } from './pitch'

// In the second row "null" becomes NaN, which finds no cell; `toEqual` overlooks the undefined
// `lengthCell`.
test.each([
  ['5-8-150.25;340.50-148.00;160.75', { lengthCell: 8, first: { x: 150.25, y: 340.5 }, second: { x: 148, y: 160.75 } }],
  ['8-null-130.00;120.00-150.00;190.00', { first: { x: 130, y: 120 }, second: { x: 150, y: 190 } }],
  ['5-8-150.25;340.50', undefined],
  ['5-8-1"/><script>;2-3;4', undefined],
  ['', undefined],
  [null, undefined],
])('the pitch map "%s"', (text, ball) => expect(readPitchMap(text)).toEqual(ball))

test.each([
  ['22;357;35-1126.54,563.27', { x: 1126.54, y: 563.27 }],
  ['22;357;35', undefined],
  ['22;357;35-<b>,1', undefined],
  [undefined, undefined],
])('the direction "%s"', (text, end) => expect(readDirection(text)).toEqual(end))

/**
 * Each press starts from the selection that the one before it left.
 */
const press = (chosen: typeof checkBoxData, ...labels: (string | number)[]) =>
  labels.reduce(
    (now, label) =>
      toggleBadge(
        checkBoxData,
        now,
        checkBoxData.find((badge) => badge.label === label)!,
      ),
    chosen,
  )
const labelsOf = (badges: typeof checkBoxData) => badges.map(({ label }) => label)

test('badges are on one by one, or all of them', () => {
  expect(labelsOf(press(checkBoxData, 4))).toEqual([0, 1, 2, 3, 6])
  // The 4 goes to the end when it is chosen again, and "All" follows since the set is complete.
  expect(labelsOf(press(checkBoxData, 4, 4))).toEqual([0, 1, 2, 3, 6, 4, 'All'])
  expect(press(checkBoxData, 'All')).toEqual([])
  expect(labelsOf(press([], 1))).toEqual([1])
  expect(press([], 'All')).toEqual(checkBoxData)
})

test('a shot without a badge is seen while all are on', () => {
  const shown = (chosen: typeof checkBoxData) => filterByBadges([5, 4, 1], checkBoxData, chosen, (runs) => runs)
  expect(shown(checkBoxData)).toEqual([5, 4, 1])
  // Switching off 1 also takes "All" away, so 5, which has no badge, goes as well.
  expect(shown(press(checkBoxData, 1))).toEqual([4])
  expect(shown([])).toEqual([])
})
