/*
 * Plays a live match in the browser while requests are delayed or their replies are lost, and
 * checks that the score, the match and the list of matches still come out right. The two
 * disturbances differ: delay makes a request reach the service late, whereas loseReply keeps the
 * answer from the page. Either has to be set before the press that sends the request. Between them
 * the tests follow a match from its creation through changes and a handover to its end.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { bat, openAction, playToTheChase, seeLine, startPlay } from './scorer'
import { startForTests } from './service'
import { fill, isThere, loseReply, pictureAtRest, press, pressButton, see, seeNot, settle, visit } from './steps'

/** The end of a match, and what is changed about it, on a line that is slow or loses the service's word. */

const service = startForTests()

/** Requests need so long to reach the service. */
const delay = (page: Page, path: string, milliseconds: number) =>
  page.route(
    ({ pathname }) => pathname.endsWith(path),
    async (route) => {
      // The request waits in the browser, so until the time is up the service knows nothing of it.
      // Then it goes on unchanged.
      await new Promise((resolve) => setTimeout(resolve, milliseconds))
      await route.continue()
    },
  )

test('a second tap on the winning hit ends nothing, and nobody scores on once the match has ended', async () => {
  const page = await playToTheChase(service)
  // The place is measured before the first click, because "Six" may be gone after it. The second
  // click goes to the same spot, whatever stands there 600 milliseconds later.
  const { x, y } = (await page.getByText('Six', { exact: true }).last().boundingBox())!
  await page.mouse.click(x, y)
  await page.waitForTimeout(600)
  await page.mouse.click(x, y)
  await press(page, 'End Match')
  await see(page, 'Player of the match')
  await settle(page)
  await pressButton(page, 'Close')
  await see(page, 'Upcoming games')
  await pictureAtRest(page, 'ends-back')
  assert.deepEqual([await isThere(page, 'End Match'), await isThere(page, 'Lions')], [0, 0])
})

test('a result that is written down begins with the balls that were on their way', async () => {
  const page = await startPlay(service)
  await delay(page, '/saveBalls', 3000)
  // One ball for 1 and one for 6: the summary has to show 7 runs after 0.2 overs, although both
  // balls are still held back when it is opened.
  await bat(page, '16')
  await press(page, 'Settings')
  await press(page, 'End Match')
  await press(page, 'Update Match Summary')
  await see(page, 'Who Won Toss:', '7', '0.2')
})

test('what the scorer changes stands also when only the reply was lost', async () => {
  // Lions have three players of at most six, which leaves room for the one who is added below.
  await service.changeMatch({ matchId: 9001, players1: [101, 102, 103], maximumPlayers: 6 })
  const page = await startPlay(service)
  await bat(page, '1')
  await loseReply(page, '/saveLiveMatchInfo')
  await openAction(page, 'Match Settings', 'Change Max Overs')
  await press(page, '5')
  await seeLine(page, '/ 5 ov)')
  assert.equal(await isThere(page, 'Oops!!!'), 0)

  // Set up anew for the second change, which is saved through the same path.
  await loseReply(page, '/saveLiveMatchInfo')
  await openAction(page, 'Players', 'Add Players')
  await press(page, 'Add New Player')
  await fill(page, 'First Name', 'Tom')
  await fill(page, 'Last Name', 'Hall')
  await page.getByRole('dialog').getByText('Continue').click()
  await press(page, 'Add (1) player(s)')
  await see(page, '1 players added successfully in Lions.', 'Wide')
  await bat(page, '4')
  // 1 and 4 make 5 after two balls, and the limit of 5 overs from the first change still stands.
  await seeLine(page, '5/0 (0.2 / 5 ov)')
})

test('a match whose creation is answered unheard is opened, and one that is handed over late leaves the list', async () => {
  const page = await visit(service)
  await pressButton(page, 'Menu')
  await press(page, 'Live Scoring')
  await press(page, 'Lions')
  await press(page, 'Change Scorer')
  await page.getByRole('textbox').fill('ann')
  await press(page, 'Search')
  await press(page, 'Ann Archer')
  await delay(page, '/saveChangeScorer', 2000)
  await press(page, 'Save')
  await pressButton(page, 'Close')
  // The handover is still on its way, so the match is listed at first. Seeing it there makes its
  // disappearance a real change.
  await see(page, 'Pick from where you left')
  await seeNot(page, 'Pick from where you left')

  await press(page, 'Red Hawks')
  await press(page, 'Start Live Scoring')
  await see(page, 'Umpire 1')
  await press(page, 'Continue')
  await page.getByRole('checkbox').filter({ hasText: 'Ann Archer', visible: true }).click()
  await press(page, 'Continue')
  await page.getByRole('checkbox').filter({ hasText: 'Eli East', visible: true }).click()
  // Set just before the last Continue, the one that creates the match. The page must go on to the
  // toss although it hears no answer.
  await loseReply(page, '/createLiveMatch')
  await press(page, 'Continue')
  await see(page, 'Toss Won By')
})
