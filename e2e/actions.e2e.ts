/*
 * Plays matches in the scorer's app and checks what the actions around the scoring keys do to the
 * score line, to later balls and to what the service is sent. Each test opens its own page on the
 * one service of this file, plays up to the state it needs, and then uses the settings or an
 * action. What the service should know or refuse is told to it before the step that meets it.
 * Waiting for a text on the page comes before reading the requests, as reading them doesn't wait.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { picture } from './browser'
import { acceptPlayers, bat, openAction, openMatch, seeLine, sentBalls, startPlay, startSecondInnings } from './scorer'
import { startForTests } from './service'
import { press, pressButton, see, seeNot } from './steps'

/** What the scorer settles on the actions screen while the match runs. */

const service = startForTests()

/**
 * Asks the service anew at each call, so it gives the newest ball at that moment. At least one
 * ball must have been sent, or the result is undefined in spite of its type.
 */
const lastBall = async () => (await sentBalls(service)).at(-1)!
const savedChanges = async () => (await service.requests('/saveLiveMatchInfo')).map(({ body }) => body)

// The setting for the last overs is 1, which takes the last over out of the rule. In over 1 of 2 a
// wide counts as a ball, in over 2 of 2 it doesn't, and once the match has 3 overs the same second
// over counts wides again.
test('what a wide is worth, and in which overs it counts as a ball', async () => {
  const page = await startPlay(service)
  await press(page, 'Wide')
  await press(page, '1 run')
  await pressButton(page, 'Change Runs for Wide - 1 run(s)')
  await picture(page, 'actions-runs-for-wide')
  await press(page, '2')
  await press(page, 'Wide')
  await see(page, '2 runs')
  await press(page, 'WD')
  // The wide brings the 2 runs just set, but no ball: the over stays at 0.0.
  await seeLine(page, '2/0 (0.0 / 2 ov)')

  await press(page, 'Settings')
  await press(page, 'Extras')
  await press(page, 'Wides')
  await picture(page, 'actions-extras')
  await page.getByLabel('Last overs, Wide').click()
  await press(page, '1')
  await press(page, 'Wide')
  await see(page, 'Wide As Good Ball')
  await picture(page, 'actions-wide-as-good-ball')
  // Playwright refuses to click when a locator matches several elements, hence the first one.
  await page.getByText('WD', { exact: true }).first().click()
  await seeLine(page, '4/0 (0.1 / 2 ov)')
  const { ballType, runs } = await lastBall()
  assert.deepEqual([ballType, runs], ['Good Wide', 2])

  // The good wide was ball 1, so five dots make six and the over ends. If the wide didn't count,
  // no new bowler would be asked for here.
  await bat(page, '00000')
  await acceptPlayers(page, 'Select Bowler')
  await press(page, 'Wide')
  // Waits for the keys of the wide first. The count below doesn't wait and would also be 0 on a
  // screen that is still changing.
  await see(page, 'WD')
  assert.equal(await page.getByText('Wide As Good Ball').count(), 0)
  await press(page, 'WD')
  await seeLine(page, '6/0')

  await openAction(page, 'Match Settings', 'Change Max Overs')
  await press(page, '3')
  await seeLine(page, '/ 3 ov)')
  assert.deepEqual((await savedChanges()).at(-1), { matchID: 9001, overs: '3' })
  await press(page, 'Wide')
  await see(page, 'Wide As Good Ball', '2 runs')

  // Both the worth of a wide and the rule for the last overs have to outlive a reload.
  await page.reload()
  await openMatch(page)
  await press(page, 'Wide')
  await see(page, 'Wide As Good Ball', '2 runs')
})

test('a short over, a bowler who retires during his over, and a batter who may come back', async () => {
  await service.changeMatch({ matchId: 9001, overs: 20 })
  const page = await startPlay(service)
  // Three dots and three wides leave the over at three balls and the score at 3/0, with three
  // balls missing for the short over to fill.
  await bat(page, '000')
  for (let wides = 0; wides < 3; wides++) {
    await press(page, 'Wide')
    await press(page, 'WD')
  }
  await openAction(page, 'Match Settings', 'Short Over')
  await picture(page, 'actions-short-over')
  await press(page, 'Yes')
  await see(page, 'Select Bowler', '+1 Ball')
  // The missing balls are sent as balls of a type of their own, numbered on from the third, so the
  // next over starts at 1.0.
  const fillers = (await sentBalls(service)).filter(({ ballType }) => ballType === 'Bowler Count Ball')
  assert.deepEqual(
    fillers.map(({ ball }) => ball),
    [4, 5, 6],
  )

  await acceptPlayers(page, 'Select Bowler')
  await bat(page, '00')
  await openAction(page, 'Players', 'Retire Bowler')
  await picture(page, 'actions-retire-bowler')
  await press(page, 'Save')
  await acceptPlayers(page, 'Select Bowler')
  // Two balls of the retired bowler and one of his successor belong to the same over: 1.0 and
  // three balls is 1.3.
  await bat(page, '0')
  await seeLine(page, '3/0 (1.3 / 20 ov)')
  // Read before the retirement, which is sent as a ball too and would then be the last one.
  const { batsman } = await lastBall()

  await openAction(page, 'Players', 'Retire Batter')
  await picture(page, 'actions-retire-batter')
  await page.getByRole('radio').first().click()
  await press(page, 'Select Batter')
  await see(page, 'Cal Crane (3)')
  const retired = await lastBall()
  // The retirement carries the numbers of the ball before it, over 1 and ball 3, and so moves
  // neither the count nor the score.
  assert.deepEqual([retired.outMethod, retired.outPerson, retired.over, retired.ball], ['rt', batsman, 1, 3])
  await seeLine(page, '3/0 (1.3 / 20 ov)')
})

test('an over of eight balls, each with its run-up', async () => {
  const page = await startPlay(service)
  await openAction(page, 'Match Settings', 'Balls per Over - 6')
  await press(page, '8')
  // Seven dots would have ended an over of six. That the keys are still there shows that the over
  // now has eight.
  await bat(page, '0000000')
  await see(page, 'Wide')
  await press(page, 'Settings')
  await page.getByRole('switch', { name: 'Capture Ball Runup' }).click()
  await picture(page, 'actions-switched')
  await press(page, 'Save')
  // With the switch on, the keys for a ball come only after the run-up has started. Stopping it
  // takes them back, so it has to be started again before the eighth ball.
  await press(page, 'Bowler Run-Up Started')
  await see(page, 'Wide')
  await openAction(page, 'Players', 'Bowler Run-Up Stopped')
  await see(page, 'Bowler Run-Up Stopped successfully.')
  await press(page, 'Bowler Run-Up Started')
  await bat(page, '0')
  await see(page, 'Select Bowler', '+1 Ball')
  await seeLine(page, '0/0 (1.0 / 2 ov)')
})

test('a "Test" rests when the service knows of it, and not without a network', async () => {
  await service.changeMatch({ matchId: 9001, seriesType: 'Test' })
  const page = await startPlay(service)
  await press(page, 'Settings')
  await press(page, 'Match Settings')
  await page.context().setOffline(true)
  // Waits until the page has noticed the lost network. Otherwise the next press could still go the
  // way of a page that is online.
  await see(page, 'Offline')
  await pressButton(page, 'End Scoring Session')
  await see(page, 'No Internet')
  await press(page, 'OK')
  await page.context().setOffline(false)
  await see(page, 'Online')

  await service.refuse('/saveLiveMatchInfo', 'Not now.')
  await pressButton(page, 'End Scoring Session')
  await see(page, 'Match Status')
  await picture(page, 'actions-match-status')
  await press(page, 'Lunch')
  await see(page, 'Not now.')
  await press(page, 'Ok')
  // The refused status has not ended the session, so the same way is open again, and this time it
  // leads out to the list of matches.
  await pressButton(page, 'End Scoring Session')
  await press(page, 'Lunch')
  await see(page, 'Live Scoring')
  assert.deepEqual((await savedChanges()).at(-1), { matchID: 9001, status: 'Lunch' })
})

test('what the scoring screen goes on with: the toss, the next innings, the end of the match', async () => {
  const page = await startPlay(service)
  await openAction(page, 'Match Settings', 'Change Toss')
  await see(page, 'Toss Won By')
  await press(page, 'Cancel')
  await bat(page, '4')
  await openAction(page, 'Match Settings', 'Start Second Innings')
  await startSecondInnings(page)
  await bat(page, '0')

  await press(page, 'Settings')
  await press(page, 'End Match')
  await see(page, 'Publish Scores')
  await picture(page, 'actions-end-match')
  await press(page, 'Publish Scores')
  await seeNot(page, 'Scoring actions')
  // The first request for the players is refused, and the one after "Try again" comes half a
  // second late.
  await service.refuse('/getManOfTheMatchInfo', 'Still counting.')
  await service.answer({ path: '/getManOfTheMatchInfo', delayMs: 500 })
  await press(page, 'End Match')
  await see(page, 'Still counting.')
  await press(page, 'Try again')
  // No player is chosen at this point, so Save has to be off.
  await page.getByRole('button', { name: 'Save', exact: true, disabled: true }).waitFor()
  await see(page, 'Player of the match', 'Runs:')
  assert.deepEqual((await savedChanges()).at(-1), { isComplete: 1, matchID: 9001 })
  await picture(page, 'actions-player-of-the-match')

  // The service doesn't take the choice at first; it stays.
  await service.refuse('/updateManOfTheMatch', 'Not now.')
  await press(page, 'Ben Brook')
  await press(page, 'Save')
  await see(page, 'Not now.')
  await press(page, 'Ok')
  await press(page, 'Save')
  await see(page, 'Commentary')
  // Save was pressed twice but the player only once. Two requests with the same id show that the
  // choice outlived the refusal.
  const chosen = (await service.requests('/updateManOfTheMatch')).map(({ query }) => query.playerId)
  assert.deepEqual(chosen, ['102', '102'])
  await page.goBack()
  await see(page, 'Live Scoring')
})
