/*
 * Drives the app in a browser against a local service and checks both what the screen tells the
 * scorer and what the service received. The tests share one service, so they prepare its match
 * data or its next refusal before the step that asks for it. They reach their screens through the
 * same match menu and work with the page that comes back. The summary tests fill in the form and
 * then compare the body of the saved request, while the overlay test compares the order of the
 * choices that arrived.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { startForTests } from './service'
import { press, pressButton, see, seeNot, settle, visit } from './steps'

/** What a scorer does beside the scoring: he writes a result down, and directs the broadcast. */

const service = startForTests()

/** Opens the menu of the scorer's own match. */
async function openMatchMenu() {
  // Returns the page with the menu of the match open, so a test can still change the answers of
  // the service before it presses an entry.
  const page = await visit(service)
  await pressButton(page, 'Menu')
  await press(page, 'Live Scoring')
  await press(page, 'Lions')
  return page
}

/**
 * The label text stands on the form once for each innings, so the position picks the innings to
 * open. After that click the field is found by its label alone, which works only while a single
 * field carries it. Tab leaves the field, as a user would.
 */
async function type(page: Page, position: number, label: string, text: string) {
  await page.getByText(label, { exact: true }).nth(position).click()
  await page.getByLabel(label, { exact: true }).fill(text)
  await page.keyboard.press('Tab')
}

/**
 * Position 0 is the side that batted first and 1 the other. The values are text, so that a test
 * can also type something that is no number.
 */
async function enterInnings(page: Page, position: number, [runs, wickets, overs]: [string, string, string]) {
  await type(page, position, 'Runs', runs)
  await type(page, position, 'Wickets', wickets)
  await type(page, position, 'Overs', overs)
}

test('a result is written down by hand, also when the service refuses it at first', async () => {
  const page = await openMatchMenu()
  await press(page, 'Update Match Summary')
  await see(page, 'Who Won Toss:', 'First Batting')
  await picture(page, 'summary-empty')
  for (const question of ['Who Won Toss:', 'Batting First:']) {
    await page.getByLabel(question, { exact: true }).getByText('Lions').click()
  }
  await see(page, 'First Batting - Lions', 'Second Batting - Tigers')
  await press(page, 'Max Overs')
  await press(page, '20')
  // The wickets "4a" are no number. Submit must then name the fault and send nothing, which the
  // count of 0 requests below confirms.
  await enterInnings(page, 0, ['120', '4a', '19.4'])
  await enterInnings(page, 1, ['121', '3', '18.2'])
  await page.getByRole('checkbox').last().click()
  await press(page, 'Submit')
  await see(page, '1. Enter a number')
  await picture(page, 'summary-not-a-number')
  assert.equal((await service.requests('/saveLiveMatchInfo')).length, 0)

  await type(page, 0, 'Wickets', '4')
  await seeNot(page, '1. Enter a number')
  // The refusal has to stand before Submit is pressed. The figures typed so far must still be on
  // the form after it.
  await service.refuse('/saveLiveMatchInfo', 'Not now.')
  await press(page, 'Submit')
  await see(page, 'Failed to update match summary', '19.4', '18.2', '121')
  await picture(page, 'summary-refused')
  await seeNot(page, 'Failed to update match summary')
  // Forgets the refused save, so that the list read below holds only what the double click causes.
  await service.clearRequests()
  // Two clicks in quick succession must lead to one save; a second one would turn up in "others"
  // below.
  await page.getByText('Submit', { exact: true }).click({ clickCount: 2, delay: 1 })
  await see(page, 'Match summary updated successfully', 'Upcoming games')
  await seeNot(page, 'Match Completed ')

  const [save, ...others] = await service.requests('/saveLiveMatchInfo')
  assert.deepEqual(others, [])
  const { t1_1balls, t2_1balls, winner, isComplete, fixtureId, matchID } = save?.body as Record<string, unknown>
  // Overs go out as balls: 19.4 is 19 * 6 + 4 = 118, and 18.2 is 18 * 6 + 2 = 110. Nobody picked a
  // winner on the form, and 0 is sent for it.
  assert.deepEqual(
    { t1_1balls, t2_1balls, winner, isComplete, fixtureId, matchID },
    { t1_1balls: 118, t2_1balls: 110, winner: 0, isComplete: 1, fixtureId: 500, matchID: 9001 },
  )
})

test('a "Test" has two innings a side, and an abandoned match a winner of its own', async () => {
  // Set before the page opens, so the form comes up with Tigers (502) batting first and with a
  // second innings for both sides.
  await service.changeMatch({ matchId: 9001, seriesType: 'Test', battingFirst: 502 })
  const page = await openMatchMenu()
  await press(page, 'Update Match Summary')
  await see(page, 'First Batting - Tigers', 'Second Batting - Lions')
  assert.equal(await page.getByText('Innings 2', { exact: true }).count(), 2)
  await picture(page, 'summary-test')
  await page.getByRole('checkbox').first().click()
  await press(page, 'Abandone Type')
  await press(page, 'Forefeit')
  await press(page, 'Select Winner')
  await picture(page, 'summary-winners')
  await press(page, 'Match Will be rescheduled')
  await picture(page, 'summary-abandoned')
  // Taking the tick away hides the abandon type again. The request then says 0 for isAbandoned but
  // still carries the type and the winner chosen before.
  await page.getByRole('checkbox').first().click()
  await seeNot(page, 'Forefeit')
  await press(page, 'Submit')
  await see(page, 'Upcoming games')
  const { isAbandoned, abandoneType, winner } = (await service.requests('/saveLiveMatchInfo')).at(-1)?.body as Record<
    string,
    unknown
  >
  assert.deepEqual([isAbandoned, abandoneType, winner], [0, 'forefeit', -2])
})

test('without the result that the service has there is no form', async () => {
  const page = await openMatchMenu()
  // Comes after the menu has opened and before the form asks for its data, so the refusal meets
  // that request.
  await service.refuse('/matchSummaryDetails', 'Not yours.')
  await press(page, 'Update Match Summary')
  await see(page, 'Not yours.')
  await press(page, 'Ok')
  await see(page, 'Upcoming games')
})

test('the scorer chooses what the broadcast shows', async () => {
  const page = await openMatchMenu()
  await press(page, 'Overlay Controls')
  await see(page, 'Sunday Cup', 'Pre-match', 'Others')
  await picture(page, 'overlays')
  // Counts only visible buttons, as a pressed one may sit in a hidden part of the page.
  const marked = page.locator('[aria-pressed=true]').filter({ visible: true })

  await press(page, 'Live match')
  // A choice made without a network must leave no button marked.
  await page.context().setOffline(true)
  await press(page, 'Scorebar')
  await see(page, 'No Internet')
  await press(page, 'OK')
  assert.equal(await marked.count(), 0)
  await page.context().setOffline(false)

  // The browser has to report the network as back before the next choice, or that one could fail
  // as well.
  await page.waitForFunction(() => navigator.onLine)
  await press(page, 'T2 Bowling')
  await see(page, 'Overlay controls updated successfully')
  await picture(page, 'overlays-chosen')
  assert.equal(await marked.textContent(), 'T2 Bowling')
  await seeNot(page, 'Overlay controls updated successfully')

  await service.refuse('/matchOverlayConfig', 'Not now.')
  await press(page, 'Others')
  await press(page, 'Hide Graphics')
  await see(page, 'Not now.')
  await picture(page, 'overlays-refused')
  await seeNot(page, 'Not now.')

  // The line fails the first choice when the second has been made.
  let fail = () => {}
  // Only the first request is caught, and it hangs until fail() aborts it. The second choice
  // passes through and succeeds meanwhile, so the failure of the older one arrives last.
  await page.route(/matchOverlayConfig/, (route) => void (fail = () => void route.abort()), { times: 1 })
  await press(page, 'Scorebar')
  await press(page, 'Match Summary')
  await see(page, 'Overlay controls updated successfully')
  fail()
  await settle(page)
  // T2 Bowling, Hide Graphics and Match Summary arrived, in that order. The Scorebar choices did
  // not: one was made offline, the other was aborted in the browser.
  const asked = await service.requests('/matchOverlayConfig')
  assert.deepEqual(
    asked.map(({ query }) => [query.matchId, query.viewId]),
    [
      ['9001', '3'],
      ['9001', '0'],
      ['9001', '8'],
    ],
  )
})
