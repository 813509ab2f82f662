import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page, Route } from 'playwright-core'

import type { BallRecord } from '#/scoring/engine/stateTypes'

import { acceptPlayers, bat, openAction, seeLine, startPlay } from './scorer'
import { startForTests } from './service'
import { goBack, openTab, pictureAtRest, press, pressButton, see, settle, shown, tapPushMessage } from './steps'

/** A scorer with two matches on a slow line: 9001 is on, and 9002, between the same teams, has its toss. */

const service = startForTests()
const later = 3000

async function startBoth() {
  const page = await startPlay(service)
  await service.changeMatch({ matchId: 9002, tossWon: 501, battingFirst: 501 })
  return page
}

/** Taps a match in the lists of the hub. */
async function pick(page: Page, matchId: 9001 | 9002) {
  await see(page, 'Live Scoring')
  await settle(page)
  const cards = shown(page, 'Sunday Cup')
  await (matchId === 9001 ? cards.first() : cards.last()).click()
}

async function open(page: Page, matchId: 9001 | 9002) {
  await pick(page, matchId)
  await press(page, 'Continue Scoring')
}

/** The runs of the deliveries that the service has got, by the match that they were sent to. */
async function deliveries(matchId: number) {
  const uploads = (await service.requests('/saveBalls')).filter(({ query }) => query.matchId === String(matchId))
  const balls = uploads.flatMap(({ body }) => body as BallRecord[])
  for (const { clientId } of balls) assert.match(String(clientId), new RegExp(`^${matchId}\\d{13}$`))
  const latest = [...new Map(balls.map((ball) => [String(ball.clientId), ball])).values()]
  return latest.filter(({ ballType }) => ballType !== 'Auto Comment Ball').map(({ runs }) => runs)
}

/** From the scorecard by way of a player to his league. */
async function visitLeagueOf(page: Page) {
  await press(page, 'Sunday Cup')
  await openTab(page, 'Scorecard')
  await settle(page)
  await page.getByText('Ann Archer').filter({ visible: true }).last().click()
  await openTab(page, 'About')
  await press(page, 'Merrowfield League')
}

test('a look at another match on the way changes nothing about the one that is scored', async () => {
  const page = await startBoth()
  await bat(page, '1')
  await seeLine(page, '1/0 (0.1 / 2 ov)')
  await visitLeagueOf(page)
  await press(page, 'Live Scoring')
  await pick(page, 9002)
  await pictureAtRest(page, 'two-matches-hub')
  await press(page, 'Cancel')
  for (let screens = 0; screens < 4; screens++) await goBack(page)
  await bat(page, '4')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  assert.deepEqual([await deliveries(9001), await deliveries(9002)], [[1, 4], []])
})

test('a late ball and a late end stay in their match while the scorer plays the other one', async () => {
  const page = await startBoth()
  await service.answer({ path: '/saveBalls', delayMs: later })
  await bat(page, '1')
  await goBack(page)
  await open(page, 9002)
  await acceptPlayers(page, 'Select Batter', 'Select Runner', 'Select Bowler')
  await bat(page, '2')
  await page.waitForTimeout(later)
  await bat(page, '3')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  assert.deepEqual([await deliveries(9001), await deliveries(9002)], [[1], [2, 3]])

  await goBack(page)
  await open(page, 9001)
  await seeLine(page, '1/0 (0.1 / 2 ov)')
  await openAction(page, 'Match Settings', 'End Match')
  await press(page, 'Publish Scores')
  await service.answer({ path: '/saveLiveMatchInfo', delayMs: later })
  await press(page, 'End Match')
  await goBack(page)
  await open(page, 9002)
  await page.waitForTimeout(later)
  await pictureAtRest(page, 'two-matches-other')
  await bat(page, '4')
  await seeLine(page, '9/0 (0.3 / 2 ov)')
  const ended = (await service.requests('/saveLiveMatchInfo')).filter(
    ({ body }) => (body as { isComplete?: number }).isComplete,
  )
  assert.deepEqual(
    ended.map(({ query }) => query.matchId),
    ['9001'],
  )
})

test('a match that is handed over late leaves the scorer in the other one', async () => {
  const page = await startBoth()
  await goBack(page)
  await pick(page, 9001)
  await press(page, 'Change Scorer')
  await page.getByRole('textbox').fill('ann')
  await press(page, 'Search')
  await press(page, 'Ann Archer')
  await service.answer({ path: '/saveChangeScorer', delayMs: later, body: { responseState: true } })
  await press(page, 'Save')
  await pressButton(page, 'Close')
  await open(page, 9002)
  await acceptPlayers(page, 'Select Batter', 'Select Runner', 'Select Bowler')
  await page.waitForTimeout(later)
  await bat(page, '2')
  await seeLine(page, '2/0 (0.1 / 2 ov)')
})

test('what becomes of a result says which match it is about once the scorer is in another one', async () => {
  const page = await startBoth()
  await goBack(page)
  await pick(page, 9001)
  await press(page, 'Update Match Summary')
  await service.answer({ path: '/saveLiveMatchInfo', delayMs: later, body: { responseState: false } })
  await press(page, 'Submit')
  await page.goBack()
  await open(page, 9002)
  await see(page, 'Lions vs Tigers: Failed to update match summary', 'Select Batter')
})

test('a ball that is under way when the scorer gives it up is not there twice when he enters it again', async () => {
  const page = await startBoth()
  let release = () => {}
  const isReleased = new Promise<void>((resolve) => (release = resolve))
  const hold = async (upload: Route) => {
    await isReleased
    await upload.continue()
  }
  await page.route(/saveBalls/, hold, { times: 1 })
  await bat(page, '4')
  await goBack(page)
  await open(page, 9001)
  await see(page, 'Save Local Balls')
  await press(page, 'No')
  await seeLine(page, '0/0 (0.0 / 2 ov)')
  await bat(page, '4')
  await seeLine(page, '4/0 (0.1 / 2 ov)')
  release()
  await bat(page, '1')
  await see(page, 'Saved')
  await page.reload()
  await pressButton(page, 'More')
  await press(page, 'Score')
  await open(page, 9001)
  await seeLine(page, '5/0 (0.2 / 2 ov)')
})

test('a ball whose way was being asked for is there when the match is opened anew from elsewhere', async () => {
  const page = await startPlay(service, { options: { enablePitchMap: true } })
  await bat(page, '1')
  await see(page, 'Pitch Map')
  await tapPushMessage(page, { page: 'UserProfile', userId: 7 })
  await openTab(page, 'About')
  await press(page, 'Merrowfield League')
  await press(page, 'Live Scoring')
  await open(page, 9001)
  await seeLine(page, '1/0 (0.1 / 2 ov)')
  for (let screens = 0; screens < 4; screens++) await goBack(page)
  await see(page, 'Pick from where you left')
})

test('a match that its scorer deletes in the results is closed, so that no ball is entered for nothing', async () => {
  const page = await startBoth()
  await bat(page, '1')
  await visitLeagueOf(page)
  await see(page, 'Sunday Cup')
  const buttons = page.getByLabel('More', { exact: true }).filter({ visible: true })
  await buttons.nth(1).click()
  await settle(page)
  await press(page, 'Delete Scorecard')
  await press(page, 'Yes')
  assert.equal((await service.sent('/deleteScoreCard')).query.matchId, '9001')
  await see(page, 'Live Scoring')
  await goBack(page)
  await goBack(page)
  await see(page, 'Pick from where you left')
  await pictureAtRest(page, 'two-matches-deleted')
})
