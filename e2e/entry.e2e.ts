/*
 * Enters balls with the scorer's keys and compares two results: the score line on the screen and
 * the records that the service has stored. Most tests press keys, wait for the score line and then
 * read the stored balls through deliveries, so a ball that is shown but not stored, or stored
 * twice, is noticed. The service can be told to refuse or delay a save, and the browser can be
 * taken offline, to see that balls stay single and in order. Scores build up within a test, so its
 * steps depend on those before them.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { seeLine, sentBalls, startPlay } from './scorer'
import { startForTests } from './service'
import { press, pressButton, see } from './steps'

/** How each delivery gets into the match: keys, extras, dismissals, and the pictures of its way. */

const service = startForTests()

/**
 * Automatic comments are stored in the same list as the balls, so they are taken out before
 * anything is counted or the last ball is taken.
 */
const deliveries = async () => (await sentBalls(service)).filter(({ ballType }) => ballType !== 'Auto Comment Ball')
const lastDelivery = async () => (await deliveries()).at(-1)!

test('every extra makes the record that its chip names', async () => {
  const page = await startPlay(service)
  // The score is a running total, so rows can't change places without new totals: Wide gives 1,
  // WD+1 adds 2 for 3, and -P5 takes 19 back to 14.
  const entries: [extra: string, chip: string, then: string[], score: number][] = [
    ['Wide', 'WD', [], 1],
    ['Wide', 'WD+1', [], 3],
    ['NB', 'NB', [], 4],
    ['NB', 'NB+4', ['Yes'], 9],
    ['NB', 'NB+1', [], 11],
    ['Byes', 'B2', [], 13],
    ['LB', 'LB1', [], 14],
    ['Penalties', '+P5', [], 19],
    ['Penalties', '-P5', [], 14],
    ['Penalties', '5', [], 19],
    ['Penalties', '4', ['No'], 23],
  ]
  for (const [extra, chip, answers, score] of entries) {
    await press(page, extra)
    // The expected score serves as the row's key here: 11 is the NB+1 row, where the no-ball is
    // turned into byes before its chip is pressed.
    if (score === 11) await press(page, 'Bye')
    if (score === 4 || score === 11) await picture(page, `entry-no-ball-${score}`)
    await press(page, chip)
    for (const answer of answers) {
      await see(page, 'Is this Boundary?')
      await picture(page, 'entry-boundary')
      await press(page, answer)
    }
    await seeLine(page, `${score}/0`)
  }
  // Four of the eleven entries count towards the over: the bye, the leg bye and the two good
  // balls. Wides, no-balls and added or removed penalties don't.
  await seeLine(page, '23/0 (0.4 / 2 ov)')
  const made = (await deliveries()).map(({ ballType, runs, isFour }) => `${ballType} ${runs}${isFour ? ' four' : ''}`)
  assert.deepEqual(made, [
    'Wide 1',
    'Wide 2',
    'No Ball 1',
    'No Ball of Bat 5 four',
    'No Ball Bye 2',
    'Bye 2',
    'Leg Bye 1',
    'Add Penalties 5',
    'Remove Penalties 5',
    'Good Ball 5',
    'Good Ball 4',
  ])
  await picture(page, 'entry-extras')
})

test('each of the thirteen dismissals makes its record, and an undo brings the batter back', async () => {
  const page = await startPlay(service)
  // A dot ball comes first so that an undo has something to stop at: if it took back more than the
  // wicket, the line would fall from 0.1 to 0.0.
  await press(page, 'Dot')
  await seeLine(page, '0/0 (0.1 / 2 ov)')

  const runOut = async () => {
    await press(page, 'Ben Brook')
    await press(page, 'Choose Fielder 2')
    await press(page, 'Substitute')
    await page.getByLabel('Substitute Name:').fill('Joe')
    await page.getByPlaceholder('Enter').fill('1')
    await picture(page, 'entry-run-out')
    await press(page, 'Save')
  }
  const wideStumping = async () => {
    await press(page, 'Is the ball wide?')
    await press(page, 'Save')
  }
  /** What the no-ball itself is worth is entered for the scorer. */
  const noBallWithByes = async () => {
    await press(page, 'Good Ball')
    await press(page, 'No Ball Bye')
    await press(page, 'Save')
  }
  const save = () => press(page, 'Save')
  // A record reads: ball type, runs, way of getting out, who is out, two wicket takers and a
  // substitute. In the run out, choosing Ben Brook gives 102 and the run typed in gives 1. A kind
  // without details is saved by the press on the kind itself.
  const dismissals: [kind: string, record: string, details?: () => Promise<void>][] = [
    ['Bowled', 'Good Ball 0 b 101 201 0'],
    ['Catch Fielder', 'Good Ball 0 ct 101 201 201', save],
    ['Catch Wicket Keeper', 'Good Ball 0 ctw 101 201 203', save],
    ['LBW', 'Good Ball 0 lbw 101 201 0'],
    ['Stumped', 'Wide 1 st 101 201 203', wideStumping],
    ['Run Out', 'Good Ball 1 ro 102 201 -1 Joe', runOut],
    ['Hit Wicket', 'Good Ball 0 ht 101 201 0', save],
    ['Handled Ball', 'Good Ball 0 hdb 101 201 0'],
    ['Hit Ball Twice', 'Good Ball 0 hbt 101 201 0'],
    ['Timed Out', 'No Count Ball 0 to 101 201 0'],
    ['Run Out (Mankad)', 'No Count Ball 0 mk 102 201 0'],
    ['Obstructing The Field', 'No Ball Bye 1 obf 101 201 0', noBallWithByes],
    ['Retired Out', 'No Count Ball 0 rto 101 201 0'],
  ]
  for (const [kind, record, details] of dismissals) {
    await press(page, 'Wicket')
    await press(page, kind)
    await details?.()
    // The question for the next player shows that the wicket has gone through, so the last
    // delivery is read after it.
    await see(page, kind === 'Run Out (Mankad)' ? 'Select Runner' : 'Select Batter')
    const {
      ballType,
      runs,
      outMethod,
      outPerson,
      wicketTaker1,
      wicketTaker2,
      substituteName = '',
    } = await lastDelivery()
    // Without a substitute the join ends in a space, which would spoil the comparison.
    const made = [ballType, runs, outMethod, outPerson, wicketTaker1, wicketTaker2, substituteName].join(' ').trim()
    assert.equal(made, record)
    // The undo brings back the same score and batters each time, so one dismissal doesn't affect
    // the next.
    await press(page, 'Undo')
    await seeLine(page, '0/0 (0.1 / 2 ov)')
    await see(page, '(1) Ann Archer', '(2) Ben Brook')
  }

  // The service refuses the wicket: nobody is out.
  const refusal = { responseState: false, errorCode: 'IPE500', rootCause: 'Scorer Changed' }
  await service.answer({ path: '/saveBalls', body: refusal })
  await press(page, 'Wicket')
  await press(page, 'Bowled')
  await see(page, 'Scorer Changed')
  await picture(page, 'entry-refused')
  await see(page, '(1) Ann Archer', '(2) Ben Brook', 'Wide')
  await seeLine(page, '0/0 (0.1 / 2 ov)')
})

const enableCaptures = { enablePitchMap: true, enableDirections: true }

test('the way of a ball is captured once, and can be left out', async () => {
  const page = await startPlay(service, { options: enableCaptures })
  const tap = (picture: 'Pitch' | 'Field', x: number, y: number) =>
    page.getByLabel(picture, { exact: true }).click({ position: { x, y } })
  // Joining writes null and undefined as nothing, so a ball without captures reads as a bare bar
  // between spaces.
  const captured = async () => (await deliveries()).map(({ pitchMap, direction }) => [pitchMap, direction].join(' | '))

  await press(page, 'Single')
  await tap('Pitch', 150, 350)
  await tap('Pitch', 140, 150)
  await picture(page, 'entry-pitch-map')
  await press(page, 'SAVE')
  await tap('Field', 200, 100)
  await picture(page, 'entry-wagon-wheel')
  // If the second click saved another ball, both the score of 1 and the single captured row would
  // be wrong.
  await page.getByText('SAVE').last().dblclick()

  await seeLine(page, '1/0 (0.1 / 2 ov)')
  const shown = ['5-8-150.00;350.00-140.00;150.00 | 22;357;35-1126.54,563.27']
  assert.deepEqual(await captured(), shown)

  // Wides and byes are never captured.
  await press(page, 'Wide')
  await press(page, 'WD')
  await seeLine(page, '2/0')
  await press(page, 'Double')
  await tap('Pitch', 150, 350)
  // The slow answer leaves the save open while the second click on Cancel lands. Cancel still
  // counts the two runs, but drops the pitch point that was already tapped.
  await service.answer({ path: '/saveBalls', delayMs: 1000 })
  await page.getByText('Cancel').last().dblclick()
  await seeLine(page, '4/0')
  assert.deepEqual(await captured(), [...shown, ' | ', ' | '])

  // Close gives up the ball itself, unlike Cancel: the score stays at 4/0 and no fourth delivery
  // is made. During a catch it first leads back to the choice of the fielder, and a second Close
  // leaves that too.
  await press(page, 'Double')
  await pressButton(page, 'Close')
  await see(page, 'Support')
  await press(page, 'Wicket')
  await press(page, 'Catch Fielder')
  await press(page, 'Save')
  await see(page, 'Pitch Map')
  await pressButton(page, 'Close')
  await see(page, 'Caught By')
  await pressButton(page, 'Close')
  await seeLine(page, '4/0 (0.2 / 2 ov)')
  await see(page, '(1) Ann Archer', '(2) Ben Brook')
  assert.equal((await captured()).length, 3)

  await press(page, 'Double')
  await see(page, 'Pitch Map')
  // Going back in the browser works like Cancel and not like Close: the double counts, so 4
  // becomes 6.
  await page.goBack()
  await seeLine(page, '6/0 (0.3 / 2 ov)')
})

/** Presses as a thumb that bounces after 120 ms, on a phone that gets to the second press later. */
async function pressTwice(page: Page, text: string) {
  const key = page.getByText(text, { exact: true })
  // Hovering scrolls the key into view, so its box is measured where the presses will land.
  await key.hover()
  const { x, y } = (await key.boundingBox())!
  // A devtools session lets the test set the time of an event. The two presses are stamped 0.12 s
  // apart, but the page gets the second at least 400 ms after the first, so code that went by
  // arrival could take them for two balls.
  const session = await page.context().newCDPSession(page)
  const begun = Date.now() / 1000
  for (const clickCount of [1, 2]) {
    const press = { x: x + 5, y: y + 5, button: 'left', clickCount, timestamp: begun + clickCount * 0.12 } as const
    await session.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...press })
    await session.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...press })
    await page.waitForTimeout(400)
  }
}

test('two quick presses are one ball, and the next key counts as soon as it is saved', async () => {
  const page = await startPlay(service)
  await press(page, 'Wide')
  await pressTwice(page, 'WD')
  await seeLine(page, '1/0 (0.0 / 2 ov)')

  await service.answer({ path: '/saveBalls', delayMs: 1000 })
  // Wide, single and four make 1, 2 and 6 in three deliveries. A doubled single or a lost four
  // would change both the score and the count.
  await page.getByText('Single').dblclick()
  await seeLine(page, '2/0 (0.1 / 2 ov)')
  await picture(page, 'entry-saving')
  await press(page, 'Four')
  await seeLine(page, '6/0 (0.2 / 2 ov)')
  assert.equal((await deliveries()).length, 3)
})

test('a network that holds a ball back lets the next one through', async () => {
  const page = await startPlay(service)
  // Twenty seconds outlast the presses below, so the four is entered while the single still waits
  // for its answer. Both must be stored once, in the order of the keys.
  await service.answer({ path: '/saveBalls', delayMs: 20_000 })
  await press(page, 'Single')
  await press(page, 'Four')
  await seeLine(page, 'Saved at 0.2')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  assert.deepEqual(
    (await deliveries()).map(({ runs }) => runs),
    [1, 4],
  )
})

test('without a network the scorer hears once an over that play can go on', async () => {
  const page = await startPlay(service)
  await page.context().setOffline(true)
  // The page has to notice the lost network first, or the single might be entered as if online.
  await see(page, 'Offline')
  await press(page, 'Single')
  await see(page, 'No Internet Connection')
  await picture(page, 'entry-offline')
  await press(page, 'OK')
  await press(page, 'Dot')
  await pressTwice(page, 'Four')
  await seeLine(page, '5/0 (0.3 / 2 ov)')
  await picture(page, 'entry-offline-balls')
  // Counting doesn't wait, so it comes after the score line that shows the dot and the four as
  // entered.
  assert.equal(await page.getByText('No Internet Connection').count(), 0)
  await page.context().setOffline(false)
  await see(page, 'Online')
  // One more ball follows once the network is back. The service must then hold all four in the
  // order of entry, with the twice pressed four once.
  await press(page, 'Dot')
  await seeLine(page, 'Saved at 0.4')
  assert.deepEqual(
    (await deliveries()).map(({ runs }) => runs),
    [1, 0, 4, 0],
  )
})

test('with the run-up captured, each delivery begins with it', async () => {
  const page = await startPlay(service, { options: { enableCaptureBallRunup: true } })
  await picture(page, 'entry-run-up')
  for (const runs of ['Single', 'Dot']) {
    // The Wicket key is missing until the run-up has been entered, at the second ball as at the
    // first.
    assert.equal(await page.getByText('Wicket', { exact: true }).count(), 0)
    await press(page, 'Bowler Run-Up Started')
    await press(page, runs)
  }
  await see(page, 'Bowler Run-Up Started')
  assert.deepEqual(
    (await deliveries()).map(({ ballType }) => ballType),
    ['Bowler Run-up Start', 'Good Ball', 'Bowler Run-up Start', 'Good Ball'],
  )
})
