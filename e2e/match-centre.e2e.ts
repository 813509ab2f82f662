import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import type { MatchHeaders } from '#/screens/shared/matchTypes'

import { openPage, picture } from './browser'
import { bat, choose, press, seeLine, startPlay } from './scorer'
import { startForTests } from './service'
import { goBack, see, seeNot, signIn } from './steps'

/** A match as its followers see it. */

const service = startForTests()

/** Opens a match by its link, as somebody who has signed in. */
async function openMatchCentre(matchId = 9100) {
  const page = await openPage({ address: `${service.address}/viewScorecard.do?matchId=${matchId}&clubId=38131` })
  await signIn(page)
  await see(page, 'Scorecard', 'Info')
  return page
}

const pressButton = (page: Page, name: string) => page.getByLabel(name, { exact: true }).last().click()

/** What the service answers next, with changes. */
async function changeHeaders(changes: Partial<MatchHeaders> & Record<string, unknown>, matchId = 9100, times = 1) {
  const reply = await fetch(`${service.address}/core/match/getMatchInfoHeaders?matchId=${matchId}`)
  const body = (await reply.json()) as { data: MatchHeaders }
  const changed = { ...body, data: { ...body.data, ...changes } }
  await service.answer({ path: '/getMatchInfoHeaders', body: changed, times })
}

test('a follower reads a live match from a link', async () => {
  const page = await openMatchCentre()
  await see(page, 'Midweek League', 'Live', 'May 05, 2026', 'Merrow Park', 'League', 'New', 'Harriers', 'All')
  await seeLine(page, '21/0 (2.4/20 OV)')
  await seeLine(page, 'Liam Marsh (C) not out 14 11 1 1 127.27')
  await seeLine(page, 'Mia North not out 7 5 1 0 140.00')
  await seeLine(page, 'Arun Mehta 1.4 0 12 0 7.2 0 0')
  await seeLine(page, 'Bill Carter 1.0 0 9 0 9.0 0 0')
  await see(page, 'CRR: 7.88', 'Projected Score: 158', 'Current Partnership:21(16)', 'Arun Mehta to Liam Marsh')
  assert.equal(await page.getByText(/^Target/).count(), 0)
  await picture(page, 'match-centre-live')
  await page.mouse.move(180, 600)
  await page.mouse.wheel(0, 500)
  await page.waitForTimeout(300)
  await picture(page, 'match-centre-commentary')
})

test('the scorer looks at the chase that he scores', async () => {
  const page = await startPlay(service)
  await bat(page, '14')
  await press(page, 'Wide')
  await press(page, 'WD')
  await bat(page, '06')
  await press(page, 'Wicket')
  await press(page, 'Bowled')
  await choose(page, 'Select Batter')
  await bat(page, '2')
  await choose(page, 'Select Bowler')
  await bat(page, '01')
  await press(page, 'LB')
  await press(page, 'LB1')
  await bat(page, '400')
  await press(page, 'Start Second Innings')
  await choose(page, 'Select Batter', 'Select Runner', 'Select Bowler')
  await bat(page, '664')
  await seeLine(page, '16/0')

  await press(page, 'Scorecard')
  await see(page, 'Target : 5 runs in 1.3 overs 3 wkts', 'CRR: 32.00', 'RRR:3.33', 'Current Partnership:16(3)')
  await picture(page, 'match-centre-chase')
  await press(page, 'Tigers')
  await page.waitForTimeout(300)
  await press(page, 'Lions')
  await see(page, 'CRR: 10.00', 'Projected Score: 20', 'Current Partnership:8(7)')
  await seeLine(page, '1 4 wd 0 6 W 2 14 Runs')
  await picture(page, 'match-centre-first-innings')
})
