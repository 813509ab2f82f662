import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { acceptPlayers, bat, openAction, seeLine, sentBalls, startPlay, startSecondInnings } from './scorer'
import { startForTests } from './service'
import { fill, goBack, press, see, settle, tapPushMessage } from './steps'

/** What changes about a match while it is scored: its players, its commentary, and its overs when it rains. */

const service = startForTests()

test('a player joins with one who is new to the league, also when the service refuses at first', async () => {
  await service.changeMatch({ matchId: 9001, players1: [101, 102, 103], maximumPlayers: 6 })
  const page = await startPlay(service)
  await openAction(page, 'Players', 'Add Players')
  await press(page, 'Dan Drake')
  await press(page, 'Add New Player')
  await fill(page, 'First Name', 'Tom')
  await fill(page, 'Last Name', 'Hall')
  await press(page, 'Continue')
  await press(page, 'Tom Hall')
  await see(page, 'Remove New Player')
  await press(page, 'Cancel')
  await picture(page, 'changes-add-players')

  await service.refuse('/saveLiveMatchInfo', 'The squad is full.')
  await press(page, 'Add (2) player(s)')
  await see(page, 'The squad is full.')
  await press(page, 'Ok')
  await press(page, 'Add (2) player(s)')
  await see(page, '2 players added successfully in Lions.', 'Wide')
  const { players1, newPlayers1 } = await service.sentBody('/saveLiveMatchInfo')
  assert.deepEqual([players1, (newPlayers1 as unknown[]).length], [['101', '102', '103', '104'], 1])

  await openAction(page, 'Players', 'Remove Players')
  await see(page, 'Cal Crane', 'Dan Drake', 'Tom Hall', '5 Active player')
  await picture(page, 'changes-remove-players')
  assert.equal(await page.getByText('Ann Archer', { exact: true }).filter({ visible: true }).count(), 0)
  await press(page, 'Cal Crane')
  await press(page, 'Remove (1) player(s)')
  await see(page, 'Wide')
  const left = (await service.sentBody('/saveLiveMatchInfo')).players1 as string[]
  assert.deepEqual([left.length, left.includes('103')], [4, false])
})

test('another player keeps wicket, and makes the next catch behind it', async () => {
  const page = await startPlay(service)
  await openAction(page, 'Players', 'Replace Wicket Keeper')
  await press(page, 'Fay Fox')
  await picture(page, 'changes-wicket-keeper')
  await press(page, 'Done')
  await press(page, 'Wicket')
  await press(page, 'Catch Wicket Keeper')
  await press(page, 'Save')
  await see(page, 'Select Batter')
  const [line, wicket] = (await sentBalls(service)).slice(-2)
  assert.equal(line?.comment, 'Tigers has changed the wicket-keeper from  Gus Gray to  Fay Fox')
  assert.equal(wicket?.wicketTaker2, 202)
})

test('a decision about the last ball is reviewed', async () => {
  const page = await startPlay(service)
  await bat(page, '0')
  await openAction(page, 'Match Settings', 'DRS / Third Umpire')
  await press(page, 'Select Review Type')
  await press(page, 'DRS-Tigers')
  await press(page, 'Wicket')
  await press(page, 'Select Wicket Type')
  await press(page, 'LBW')
  await page.getByLabel('On Field Umpire Decision').getByText('Not Out').click()
  await page.getByLabel('Third Umpire Decision').getByText('Out', { exact: true }).click()
  await picture(page, 'changes-review')
  await press(page, 'Save')
  await see(page, 'Scoring Settings')
  const review = await service.sentBody('/saveDrsReview')
  assert.deepEqual([review.reviewBy, review.wicketType, review.thirdUmpireDecision], ['Tigers', 'LBW', 'Out'])
  await press(page, 'Save')
  await see(page, 'Tigers took DRS for Wicket - LBW | On-field: Not Out | Third Umpire: Out')
  await press(page, 'Undo')
  await seeLine(page, '0/0 (0.1 / 2 ov)')
})

test('balls that were bowled are put right: one brought more, one was none, one is missing', async () => {
  const page = await startPlay(service)
  await bat(page, '140')
  await press(page, 'Edit')
  await page.getByRole('radio').nth(1).click()
  await fill(page, 'Runs', '6')
  await picture(page, 'changes-edit-ball')
  await press(page, 'Save')
  await see(page, 'Update Balls')
  await press(page, 'Save')
  await seeLine(page, '7/0 (0.3 / 2 ov)')

  await press(page, 'DELETE')
  await press(page, 'Yes')
  await see(page, 'Wide')
  await seeLine(page, '7/0 (0.2 / 2 ov)')

  await press(page, 'Edit')
  await press(page, '+ Add Ball')
  await press(page, 'Ball Number')
  await press(page, '3')
  await fill(page, 'Runs', '2')
  await picture(page, 'changes-add-ball')
  await press(page, 'Save')
  await see(page, 'Wide')
  await seeLine(page, '9/0 (0.3 / 2 ov)')
  await see(page, 'Saved')
})

test('a ball that was missed after a wicket is the new batter’s', async () => {
  const page = await startPlay(service)
  await press(page, 'Wicket')
  await press(page, 'Bowled')
  await acceptPlayers(page, 'Select Batter')
  await press(page, 'Edit')
  await press(page, '+ Add Ball')
  await press(page, 'Ball Number')
  await press(page, '2')
  await fill(page, 'Runs', '2')
  await press(page, 'Save')
  await see(page, 'Eli East to Cal Crane, 2 runs')
})

async function comment(page: Page, text: string, isOnMatch = false) {
  await press(page, 'Comment')
  await page.getByLabel('Comments', { exact: true }).fill(text)
  if (isOnMatch) await press(page, 'Match Level Comments')
  await press(page, 'Save')
  await see(page, 'Wide')
}

test('a comment on the match takes no ball from the over; one on a ball changes nothing else about it', async () => {
  const page = await startPlay(service)
  await bat(page, '1')
  await comment(page, 'DRS not in use', true)
  await bat(page, '4')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  const four = (await sentBalls(service)).at(-1)
  await comment(page, '5 < 6')
  const [note, ball] = (await sentBalls(service)).slice(-2)
  assert.deepEqual([note?.ballType, note?.comment], ['No Count Ball', 'DRS not in use'])
  assert.deepEqual({ ...ball, ballId: 0 }, { ...four, comment: '5 &lt; 6' })

  await press(page, 'Comment')
  await page.getByLabel('Comments', { exact: true }).fill('SIX! slog')
  await picture(page, 'changes-suggested-comment')
  await press(page, 'SIX! Slog-swept with the spin, and it lands halfway up the bank.')
  await page.context().setOffline(true)
  await press(page, 'Save')
  await see(page, 'No Internet')
  await press(page, 'OK')
  await see(page, 'SIX! Slog-swept with the spin, and it lands halfway up the bank.')
})

/** The lines on rain, as the followers of the match have them. */
const linesOnRain = async () =>
  (await sentBalls(service)).map(({ comment }) => comment).filter((text) => text.includes('Interruption'))

async function loseOvers(page: Page, overs: string) {
  await press(page, 'Select Lost Overs')
  await page.getByRole('radio', { name: overs, exact: true }).click()
  await press(page, 'Save')
}

test('rain costs an over, costs two after all, and then none; every ball stays', async () => {
  const page = await startPlay(service)
  await bat(page, '4')
  await service.refuse('/getDLInterruptions', 'Not yet.')
  await openAction(page, 'Match Settings', 'Delayed Match')
  await see(page, 'Not yet.')
  await press(page, 'Try again')
  await see(page, 'No Interruptions')
  await service.refuse('/saveDLInterruption', 'Not now.')
  await press(page, 'ADD INTERRUPTION')
  await press(page, 'Yes')
  await loseOvers(page, '1')
  await see(page, 'Not now.')
  await press(page, 'Ok')
  await see(page, 'No Interruptions')
  assert.equal((await service.requests('/deleteBalls')).length, 1)

  await press(page, 'ADD INTERRUPTION')
  await press(page, 'Yes')
  await loseOvers(page, '1')
  await seeLine(page, '4/0 (0.1 / 2 ov) Tigers 0/0 (0.0 / 1 ov)')
  const added = await service.sentBody('/saveDLInterruption')

  await service.answer({ path: '/saveBalls', acknowledge: [] })
  await bat(page, '1')
  await openAction(page, 'Match Settings', 'Delayed Match')
  await press(page, 'Interruptions 1')
  await see(page, 'Lions - 4/0 (0.1)', 'Overs Reduced - 1.0')
  await picture(page, 'changes-interruption')
  await press(page, 'Edit')
  await loseOvers(page, '2')
  await see(page, 'Wide')
  assert.deepEqual(await service.sentBody('/saveDLInterruption'), { ...added, oversLost: '2.0', id: 1, action: 'edit' })
  assert.equal((await linesOnRain()).at(-1), '<b>Interruption occurred - 2.0 overs reduced</b>')

  await openAction(page, 'Match Settings', 'Delayed Match')
  await press(page, 'Interruptions 1')
  await press(page, 'DELETE')
  await press(page, 'Yes')
  await seeLine(page, '5/0 (0.2 / 2 ov) Tigers 0/0 (0.0 / 2 ov)')
  await bat(page, '2')
  await seeLine(page, '7/0 (0.3 / 2 ov)')
  await see(page, 'Saved')
})

test('the chase has its par scores, and gets a new target', async () => {
  await service.changeMatch({ matchId: 9001, overs: 1 })
  const page = await startPlay(service)
  await bat(page, '666666')
  await startSecondInnings(page)
  await bat(page, '1')
  await press(page, 'PARSCORE CHART')
  await seeLine(page, `1 0 ${Array(10).fill(36).join(' ')}`)
  await picture(page, 'changes-par-scores')
  await page.goBack()
  await see(page, 'Wide')
  await openAction(page, 'Match Settings', 'Change Target Runs')
  await press(page, 'Save')
  await see(page, 'Please enter Target Overs and Target Runs')
  for (const [label, typed] of [
    ['Overs', '0.5'],
    ['Runs', '1-2'],
  ] as const) {
    await press(page, label)
    await page.getByLabel(label, { exact: true }).pressSequentially(typed)
  }
  await picture(page, 'changes-target')
  await press(page, 'Save')
  await seeLine(page, 'Need 11 runs from 4 balls')
  assert.deepEqual(await linesOnRain(), ['"<b>Interruption occurred - 0.5 overs reduced and revised target is 12</b>"'])
})

test('a screen that is done while its scorer reads a message is gone when he returns', async () => {
  const page = await startPlay(service)
  await bat(page, '1')
  /** Taps on a message while a save is under way, and comes back after it has ended. */
  const readMeanwhile = async () => {
    await settle(page)
    await tapPushMessage(page, { page: 'Match', clubId: 38131, matchId: 9001 })
    await see(page, 'Squads')
    await page.waitForTimeout(3000)
    await goBack(page)
  }
  await press(page, 'Comment')
  await page.getByRole('textbox').fill('Well run')
  await service.answer({ path: '/saveBalls', delayMs: 2000 })
  await press(page, 'Save')
  await readMeanwhile()
  await see(page, 'Wide')

  await press(page, 'Edit')
  await press(page, '+ Add Ball')
  await press(page, 'Ball Number')
  await press(page, '2')
  await fill(page, 'Runs', '4')
  await service.answer({ path: '/saveBalls', delayMs: 2000 })
  await press(page, 'Save')
  await readMeanwhile()
  await see(page, 'Wide')
  await seeLine(page, '5/0 (0.2 / 2 ov)')

  // Nobody scores a match on that has its result.
  await openAction(page, 'Match Settings', 'End Match')
  await press(page, 'Update Match Summary')
  await see(page, 'Who Won Toss:')
  await page.getByRole('checkbox').last().click()
  await service.answer({ path: '/saveLiveMatchInfo', delayMs: 2000 })
  await press(page, 'Submit')
  await readMeanwhile()
  await see(page, 'Upcoming games')
})
