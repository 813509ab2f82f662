/*
 * Checks which match settings are offered, and which are greyed out, for several series types and
 * innings. The helpers build the rows from the live session on each call, so a test can play balls
 * or dispatch a change and then ask again. The table covers the starting state of an innings,
 * while the tests after it follow a row as it changes during play.
 */
import { setCurrentInningsNumber, setIsContinueFirstInnings, type LiveMatchDetails } from '#/scoring/engine'
import { engine, match, newMatch, open, play, session } from '#/scoring/engine/testing/scorer'

import { matchSettings } from './actionRows'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/**
 * Takes a missing isShown as true, as the screen does, so hidden rows never reach the
 * expectations.
 */
const shown = () => matchSettings(session()).filter(({ isShown = true }) => isShown)
const enabled = () =>
  shown()
    .filter(({ isDisabled }) => !isDisabled)
    .map(({ text }) => text)
/**
 * Compares the beginning only, because a text may carry its value: "Balls per Over - 6" is found
 * by "Balls per Over".
 */
const isEnabled = (text: string) => enabled().some((row) => row.startsWith(text))

/** The texts of the rows; those that are greyed out stand in parentheses. */
async function rowsOf(details: Partial<LiveMatchDetails>, inningsNumber = 1) {
  // The match must exist before the innings number is set on its session. No ball is bowled, so
  // rows that depend on play show their state at the start.
  await newMatch(details)
  session().dispatch(setCurrentInningsNumber(inningsNumber))
  return shown()
    .map(({ text, isDisabled }) => (isDisabled ? `(${text})` : text))
    .join(', ')
}

/**
 * This row has no condition for being shown or disabled, so it stands without parentheses in each
 * line of the table.
 */
const always = 'Maximum Balls per Over'
test.each([
  [
    'Twenty20',
    1,
    `Change Toss, Change Max Overs, Balls per Over - 6, ${always}, (Change Target Runs), Delayed Match, Short Over, DRS / Third Umpire, Start Second Innings`,
  ],
  [
    'Twenty20',
    2,
    `(Change Toss), (Change Max Overs), Balls per Over - 6, ${always}, Change Target Runs, Delayed Match, Short Over, DRS / Third Umpire, (Start Second Innings)`,
  ],
  [
    '100b',
    1,
    `Change Toss, Change Max Overs, Balls per Over - 5, ${always}, (Change Target Runs), Short Over, DRS / Third Umpire, Start Second Innings`,
  ],
  [
    'Test',
    3,
    `(Change Toss), (Change Max Overs), Balls per Over - 6, ${always}, (Change Target Runs), (Delayed Match), Short Over, DRS / Third Umpire, End Scoring Session, Start Fourth Innings`,
  ],
  [
    'Test',
    4,
    `(Change Toss), (Change Max Overs), Balls per Over - 6, ${always}, (Change Target Runs), (Delayed Match), Short Over, DRS / Third Umpire, End Scoring Session, (Start Fourth Innings)`,
  ],
  [
    '2X',
    2,
    `(Change Toss), (Change Max Overs), Balls per Over - 6, ${always}, Change Target Runs, Delayed Match, Short Over, DRS / Third Umpire, Continue First Innings`,
  ],
])('the match settings of "%s" in innings %i', async (seriesType, inningsNumber, rows) => {
  // The whole list is compared as one string, so the order of the rows is tested too.
  expect(await rowsOf({ seriesType }, inningsNumber)).toBe(rows)
})

// With 2 overs in the match the first turn of a side is one over. After six balls the first
// innings can go on; the seventh ball belongs to the second turn and takes the offer away.
test('"2X": each side goes on with its innings in turn', async () => {
  await newMatch({ seriesType: '2X', overs: 2 })
  session().dispatch(setCurrentInningsNumber(2))
  await open(201, 202, 101)
  await play('G0 G0 G0 G0 G0 G0')
  expect(isEnabled('Continue First Innings')).toBe(true)
  await play('G0')
  expect(isEnabled('Continue First Innings')).toBe(false)
  // The flag is set directly instead of through the row's action, since only the offer of the
  // opposite row is tested here.
  session().dispatch(setIsContinueFirstInnings(true))
  expect(isEnabled('Continue Second Innings')).toBe(true)
})

test('the toss can be changed until the first ball, whatever was said about the match before', async () => {
  await newMatch()
  await open()
  // A comment is stored as a ball that doesn't count, so the toss must still be open after it.
  await engine.createBall({ ballType: 'No Count Ball', ballRequestFrom: 'matchLevelComment', comment: 'Wet grass' })
  expect(isEnabled('Change Toss')).toBe(true)
  await play('G0')
  expect(isEnabled('Change Toss')).toBe(false)
})

test('the length of an over can be changed until the second over begins', async () => {
  await newMatch()
  await open()
  await play('G0 G0 G0 G0 G0 G0')
  // At "1.0" the over is complete but the next hasn't begun. The row compares with "greater than
  // 1", so it's still enabled, and the first ball of the second over closes it.
  expect(match().allInningsData.firstInningsData.overs).toBe('1.0')
  expect(isEnabled('Balls per Over')).toBe(true)
  await open(101, 102, 202)
  await play('G0')
  expect(isEnabled('Balls per Over')).toBe(false)
})
