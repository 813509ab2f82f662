/*
 * Plays a short match ball by ball through the screen and checks the score, the players' figures
 * and what is saved. Most tests start from play(), which sets the toss, seats the first three
 * players and enters balls as a string with one character per ball. Strike follows the runs and
 * the ends of overs, so the strings decide which batter a later line must name. Other tests cut
 * the network or make the service refuse, then reopen the match to see what the device kept. The
 * chase tests build on chase(), and endings() picks their closing requests out of the others.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import { picture } from './browser'
import { acceptPlayers, bat, openMatch, seeLine, startPlay, startSecondInnings } from './scorer'
import { startForTests } from './service'
import { press, pressButton, see, seeNot, visit } from './steps'

const service = startForTests()

/** Opens the match and plays balls off the bat. */
async function play(balls = '', opening?: Parameters<typeof startPlay>[1]) {
  // The players are in place before the first key is pressed. With no balls given, the match
  // stands at 0/0 with Ann on strike.
  const page = await startPlay(service, opening)
  await bat(page, balls)
  return page
}

test('the toss, the first three players and an over', async () => {
  const page = await visit(service)
  await openMatch(page)
  await see(page, 'Toss Won By')
  await picture(page, 'scoring-toss')
  // Keeps the last part of each path. The filter "iveMatchInfo" leaves out the first letter,
  // because it is a capital in one name and could differ in another; it lets both the reading and
  // the saving of the match through. Opening the match reads, saves and reads again before the
  // toss is entered.
  const saves = (await service.requests()).map(({ path }) => path.split('/').at(-1))
  assert.deepEqual(
    saves.filter((path) => path?.includes('iveMatchInfo')),
    ['getLiveMatchInfo', 'saveLiveMatchInfo', 'getLiveMatchInfo'],
  )
  await press(page, 'Lions')
  await press(page, 'Batting')
  await press(page, 'Save')
  await seeLine(page, 'Sunday Cup Live May 03, 2026 02:00 PM Lions 0/0 (0.0 / 2 ov) Tigers 0/0 (0.0 / 2 ov)')
  await picture(page, 'scoring-first-batter')

  await press(page, 'Select Batter')
  await see(page, 'Ann Archer (1)', 'Add Players')
  await picture(page, 'scoring-player-dialog')
  await press(page, 'Save')
  await see(page, 'Ann Archer on strike now.')
  await acceptPlayers(page, 'Select Runner')
  await see(page, 'Ben Brook at the non-striking end.')
  await press(page, 'Select Bowler')
  await see(page, 'Eli East')
  await press(page, 'Save')
  await see(page, 'Eli East comes into attack.', 'Wide')

  await bat(page, '1')
  await seeLine(page, '1/0 (0.1 / 2 ov)')
  await bat(page, '40')
  await press(page, 'Wide')
  await press(page, 'WD')
  await bat(page, '620')
  // The runs are 1 + 4 + 0 + 1 for the wide + 6 + 2 + 0 = 14. The wide is no ball of the over, so
  // the six others make it 1.0.
  await seeLine(page, '14/0 (1.0 / 2 ov)')
  // Ann's single puts Ben on strike, and he stays there: 4, 0, 6 and 2 and 0 give him 12 from 5
  // balls, a rate of 240. The wide counts for neither batter.
  await seeLine(page, '(2) Ben Brook 12 5 1 1 240.00 (1) Ann Archer 1 1 0 0 100.00')
  await seeLine(page, '(21) Eli East 1.0 0 14 0 14.00')
  // The wide and the six after it both stand at 0.4, since the wide does not move the count on.
  await seeLine(page, '1 0.1 4 0.2 0 0.3 wd 0.4 6 0.4 2 0.5 0 0.6 14 Runs Saved at 1.0 (1Inn) Select Bowler +1 Ball')
  await picture(page, 'scoring-over-complete')
})

test('an over ends, and the next one begins from the other end', async () => {
  const page = await play('100000')
  await see(page, 'Select Bowler', '+1 Ball')
  // Allows a seventh ball in the over. Once it is bowled the over is complete again, and the same
  // key is offered once more.
  await press(page, '+1 Ball')
  await bat(page, '0')
  await see(page, '+1 Ball')
  // First the ball goes, and then the leave for it.
  await press(page, 'Undo')
  await see(page, 'Wide')
  await press(page, 'Undo')
  await seeLine(page, '0.5 0 0.6 1 Runs')

  await press(page, 'Select Bowler')
  await see(page, 'Fay Fox (22)')
  // Leaving the dialog without a choice must keep the over waiting for a bowler, so that the next
  // step can open it again.
  await press(page, 'Cancel')
  await acceptPlayers(page, 'Select Bowler')
  await see(page, 'Fay Fox comes into attack.', 'Wide')
  // The single took Ann off strike and the end of the over brings her back. "SR" ends the heading
  // of the table, so the text matches only if she is in its first row.
  await seeLine(page, 'SR (1) Ann Archer 1 1')
  await picture(page, 'scoring-second-over')
})

test('the scorer says who is on strike', async () => {
  // With this option the scorer is asked about the strike once the new bowler is in. The answer
  // "No" moves Ben to the first row, and reopening the match must show him there still.
  const page = await play('100000', { options: { enableOnStrikePopup: true } })
  await acceptPlayers(page, 'Select Bowler')
  await see(page, 'On Strike Batter', 'Is Ann Archer on Strike?')
  await picture(page, 'scoring-on-strike')
  await press(page, 'No')
  await see(page, 'Wide')
  await seeLine(page, 'SR (2) Ben Brook')
  await page.reload()
  await openMatch(page)
  await seeLine(page, 'SR (2) Ben Brook')
})

test('a wicket, the end of the innings and a session that cannot be ended', async () => {
  // Five balls here and a dot below complete the over with 1 + 4 + 0 + 6 + 2 + 0 = 13 runs. Ann is
  // then back on strike, which is why the wicket line names her.
  const page = await play('14062')
  await bat(page, '0')
  await acceptPlayers(page, 'Select Bowler')
  await press(page, 'Wicket')
  await press(page, 'Bowled')
  await seeLine(page, 'WICKET! Fay Fox to Ann Archer, Bowled')
  await seeLine(page, '13/1')
  await press(page, 'Select Batter')
  await see(page, 'Cal Crane (3)')
  await picture(page, 'scoring-next-batter')
  await press(page, 'Save')
  // The wicket was the first ball of the over, so these five finish it and the innings: 13 + 4 + 1
  // = 18.
  await bat(page, '40001')
  await seeLine(page, '18/1 (2.0 / 2 ov)')
  await see(page, 'Start Second Innings', 'End Scoring Session')
  await picture(page, 'scoring-innings-complete')

  const refusal = { responseState: false, errorMessage: 'The session is still needed.' }
  // The session is refused on the first press only. The second press must end it and lead back to
  // the list of matches.
  await service.answer({ path: '/endScorerSession', body: refusal })
  await press(page, 'End Scoring Session')
  await see(page, 'Error!', 'The session is still needed.')
  await picture(page, 'scoring-session-kept')
  await press(page, 'OK')
  await seeNot(page, 'Error!')
  await press(page, 'End Scoring Session')
  await see(page, 'Live Scoring')
})

/** Scores two balls that only the device knows, and comes back to the match online. */
async function returnWithUnsavedBalls() {
  // Starts online, so that the match and its players are on the device before the network goes.
  const page = await play()
  await see(page, 'Wide')
  await page.context().setOffline(true)
  await see(page, 'Offline')
  await bat(page, '1')
  await see(page, 'No Internet Connection')
  await picture(page, 'scoring-offline')
  // The message about the network covers the keys and has to be closed before the next ball. That
  // ball brings the score to 1 + 4 = 5.
  await press(page, 'OK')
  await seeNot(page, 'Saved')
  await bat(page, '4')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  // The page itself can be loaded again only with a network. The two balls are still unsent, so
  // opening the match must ask about them.
  await page.context().setOffline(false)
  await page.reload()
  await openMatch(page)
  await see(page, 'Save Local Balls')
  return page
}

test('balls scored offline are saved after a restart, also when the service refuses at first', async () => {
  const page = await returnWithUnsavedBalls()
  await picture(page, 'scoring-unsaved-balls')
  // A failure of the service gives the same message as no network. The balls must stay on the
  // device, and the question must come again when the match is next opened.
  await service.answer({ path: '/saveBalls', status: 500 })
  await press(page, 'Yes')
  await see(page, 'No Internet Connection')
  await press(page, 'Ok')
  await seeLine(page, '5/0 (0.2 / 2 ov)')

  await page.reload()
  await openMatch(page)
  await see(page, 'Save Local Balls')
  await press(page, 'Yes')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  await see(page, 'Saved', 'at 0.2 (1Inn)')
  await page.reload()
  await openMatch(page)
  // Waiting for the score shows that the match has loaded. Counting earlier would find no question
  // simply because nothing was there yet.
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  assert.equal(await page.getByText('Save Local Balls').count(), 0)
})

test('balls scored offline are given up, and the others stay', async () => {
  const page = await returnWithUnsavedBalls()
  // Gives both balls up, so the score falls back to 0/0 and the next ball is again 0.1.
  await press(page, 'No')
  await seeLine(page, '0/0 (0.0 / 2 ov)')
  await see(page, 'Wide')
  await bat(page, '2')
  await seeLine(page, '2/0 (0.1 / 2 ov)')
})

test('a match that is opened without a network gets its names with the network', async () => {
  // Leaves 3 runs from 2 balls on the device, with Ben on strike after the single and the two.
  const page = await play('12')
  await page.reload()
  await pressButton(page, 'More')
  await press(page, 'Score')
  // The list has to be there before the network goes, because the match is opened from it.
  await see(page, 'Sunday Cup')
  await page.context().setOffline(true)
  await see(page, 'Offline')
  await press(page, 'Sunday Cup')
  await press(page, 'Continue Scoring')
  // Checks only the score, since names may not be there yet; the same line is awaited with "Lions"
  // once the network is back.
  await seeLine(page, '3/0 (0.2')
  await page.context().setOffline(false)
  await seeLine(page, 'Lions 3/0 (0.2 / 2 ov)')
  await bat(page, '4')
  await seeLine(page, 'Eli East to Ben Brook, 4 runs')
})

test('a match that this phone has never had says that it needs the network, and comes with it', async () => {
  await service.changeMatch({ matchId: 9001, tossWon: 501, battingFirst: 501 })
  const page = await visit(service)
  await pressButton(page, 'More')
  await press(page, 'Score')
  await see(page, 'Sunday Cup')
  await page.context().setOffline(true)
  await see(page, 'Offline')
  await press(page, 'Sunday Cup')
  await press(page, 'Continue Scoring')
  await see(page, 'No Internet Connection', 'Try again')
  await picture(page, 'scoring-unknown-match')
  await page.context().setOffline(false)
  // Nobody presses "Try again": the return of the network alone must bring the match. The toss was
  // set beforehand, so the first question is for a batter.
  await see(page, 'Select Batter')
})

test('a player who was not there is replaced, in all that he did', async () => {
  // Ann took the single, so Ben faced the five dots and Eli bowled the whole over. After the
  // replacement those five balls belong to Cal, and the over with its one run to Gus.
  const page = await play('100000')
  await acceptPlayers(page, 'Select Bowler')
  await page.getByLabel('Edit Ben Brook').click()
  await see(page, 'Replace the Runner', 'Current Runner', 'Ben Brook (2)', 'Cal Crane (3)')
  await press(page, 'Save')
  await seeLine(page, '(3) Cal Crane 0 5')
  await page.getByLabel('Edit Eli East').click()
  await see(page, 'Replace the prev Bowler', 'All Overs')
  await press(page, 'Eli East (21)')
  await press(page, 'Gus Gray (23)')
  await picture(page, 'scoring-replaced-bowler')
  await press(page, 'SAVE')
  await seeLine(page, '(23) Gus Gray 1.0 0 1 0 1.00')
})

/** One over a side: Lions make a run, Tigers need two. */
async function chase() {
  // Shortens the match before it is opened. Lions then end on 1 after six balls, which sets Tigers
  // a target of 2.
  await service.changeMatch({ matchId: 9001, overs: 1 })
  const page = await play('100000')
  await press(page, 'Start Second Innings')
  await press(page, 'Select Batter')
  await see(page, 'Eli East (21)')
  await press(page, 'Save')
  await acceptPlayers(page, 'Select Runner', 'Select Bowler')
  await see(page, 'Need 2 runs from 6 balls (1 - Ov)', 'PARSCORE CHART')
  return page
}

/**
 * Other saves of the match use the same path, so only bodies that carry isComplete count as an
 * attempt to end it.
 */
const endings = async () =>
  (await service.requests('/saveLiveMatchInfo')).filter(({ body }) => 'isComplete' in (body as object))

test('the chase is won, and the match ends with every ball saved', async () => {
  const page = await chase()
  await picture(page, 'scoring-chase')
  await bat(page, '1')
  // Put between the two balls, so that the winning one gets an answer that acknowledges nothing.
  // While that lasts, End Match must fail without sending an ending.
  await service.answer({ path: '/saveBalls', acknowledge: [] })
  await bat(page, '1')
  await see(page, 'End Match')
  // A second tap on the key, which is there no more.
  await page.mouse.click(100, 600)
  await picture(page, 'scoring-match-over')

  await service.answer({ path: '/saveBalls', acknowledge: [] })
  await press(page, 'End Match')
  await see(page, 'OK')
  await picture(page, 'scoring-match-not-ended')
  await press(page, 'OK')
  assert.equal((await endings()).length, 0)

  // Now the balls go through and the ending itself is refused. The next press must succeed.
  await service.refuse('/saveLiveMatchInfo', 'Not now.')
  await press(page, 'End Match')
  await see(page, 'Not now.')
  await press(page, 'Ok')
  await press(page, 'End Match')
  await see(page, 'Player of the match')
  assert.deepEqual((await endings()).at(-1)?.body, { isComplete: 1, matchID: 9001 })
})

test('level scores: a super over, or a winner whom the scorer names', async () => {
  const page = await chase()
  // One run from six balls equals the score of Lions, so neither side has won.
  await bat(page, '100000')
  await see(page, 'Super Over')
  await picture(page, 'scoring-level')
  await press(page, 'End Match')
  await see(page, 'Select Winner', 'Split Points')
  await picture(page, 'scoring-winner')
  // Offline the choice can't be sent. The dialog must still be open when the network returns, so
  // that the scorer can choose again.
  await page.context().setOffline(true)
  await see(page, 'Offline')
  await press(page, 'Split Points')
  await press(page, 'OK')
  await page.context().setOffline(false)
  await see(page, 'Online', 'Select Winner')
  // Clicks near the corner, because the middle of the backdrop, where a click goes by default, may
  // lie under the dialog.
  await page.getByTestId('backdrop').click({ position: { x: 10, y: 10 } })
  await seeNot(page, 'Select Winner')

  await press(page, 'Super Over')
  await see(page, 'Select Batting Team')
  await press(page, 'Save')
  await seeLine(page, '(0.0 / 1 ov)')
  await acceptPlayers(page, 'Select Batter', 'Select Runner', 'Select Bowler')
  // Six runs in the one over make the target 7, which "61" below reaches exactly.
  await bat(page, '600000')
  await startSecondInnings(page)
  await see(page, 'Need 7 runs from 6 balls (1 - Ov)')
  await picture(page, 'scoring-super-over')
  await bat(page, '61')
  await press(page, 'End Match')
  await press(page, 'Lions')
  await see(page, 'Player of the match')
  // Lions are team 501. After a super over the ending carries the winner and the way it was
  // decided, unlike the plain ending of a won chase.
  const ending = { abandoneType: 'superover', isComplete: 1, matchID: 9001, winner: 501 }
  assert.deepEqual((await endings()).at(-1)?.body, ending)
})
