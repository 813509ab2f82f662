/*
 * Checks what the choices for extras and runs are worth, and which of them can be a four or a six.
 * `worth` stores the match's options in the session, and each later `session()` call has the same
 * ids and so reads them; a test therefore sets them before it builds choices that depend on them.
 */
import { setActionsData, openSession } from '#/scoring/engine'

import { allRuns, mayBeBoundary, noBalls, wides, withBoundary, type Choice } from './deliveries'

const session = () => openSession({ clubId: 12, matchId: 345 })

const worth = (wideBallRuns: number, noballRuns: number) => setActionsData(session(), { wideBallRuns, noballRuns })
const choice = (choices: Choice[], label: string) => choices.find((one) => one.label === label)!.delivery

test('an extra counts what the match gives for it; byes off a no-ball cost one run besides', () => {
  worth(2, 3)
  expect(choice(wides(session(), 'Good Wide'), 'WD+4')).toEqual({
    ballType: 'Good Wide',
    runs: 6,
    isFour: false,
    isSix: false,
  })
  // Off the bat the match's value counts, 3 + 1 = 4; with a bye the no-ball is a fixed single run,
  // 1 + 1 = 2.
  expect(choice(noBalls(session(), 'Off the Bat'), 'NB+1')).toMatchObject({ ballType: 'No Ball of Bat', runs: 4 })
  expect(choice(noBalls(session(), 'Bye'), 'NB+1')).toMatchObject({ ballType: 'No Ball Bye', runs: 2 })
})

test.each([
  // What a no-ball is worth, the runs off it, and whether they can be a four or a six.
  [1, 'NB', undefined],
  [1, 'NB+3', undefined],
  [1, 'NB+4', 'four'],
  [1, 'NB+5', 'four'],
  [1, 'NB+6', 'six'],
  [2, 'NB+3', undefined],
  [2, 'NB+4', 'four'],
])('with no-balls worth %d, %s can be a boundary: %s', (noballRuns, label, boundary) => {
  worth(1, noballRuns)
  // The total includes the no-ball, which has to come off first: with no-balls worth 2, NB+3
  // totals 5 but only 3 came off the bat, so it can't be a four.
  const delivery = choice(noBalls(session(), 'Off the Bat', { areLegal: true }), label)
  expect(mayBeBoundary(session(), delivery)).toBe(!!boundary)
  if (!boundary) return
  expect(withBoundary(session(), delivery, true)).toMatchObject({
    isFour: boundary === 'four',
    isSix: boundary === 'six',
  })
  expect(withBoundary(session(), delivery, false)).toMatchObject({ isFour: false, isSix: false })
})

test('of the runs off a legal ball only four and six can be a boundary', () => {
  const boundaries = allRuns().filter(({ delivery }) => mayBeBoundary(session(), delivery))
  expect(boundaries.map(({ label }) => label)).toEqual(['4', '6'])
  worth(1, 1)
  expect(noBalls(session(), 'Leg Bye').some(({ delivery }) => mayBeBoundary(session(), delivery))).toBe(false)
})
