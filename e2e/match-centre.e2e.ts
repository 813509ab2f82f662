import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { MatchHeaders } from '#/api/matches'

import { picture } from './browser'
import { bat, playToTheChase, seeLine } from './scorer'
import { startForTests } from './service'
import {
  copiedBy,
  eventually,
  goBack,
  openTab,
  pictureAtRest,
  press,
  pressButton,
  scroll,
  see,
  seeNot,
  seeTab,
  settle,
  visitMatch,
} from './steps'

/** A match as its followers see it. */

const service = startForTests()

/** Opens a match by its link, as somebody who has signed in. */
async function openMatchCentre(matchId = 9100) {
  const page = await visitMatch(service, matchId)
  await see(page, 'Scorecard', 'Info')
  return page
}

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
  await scroll(page, 500)
  await pictureAtRest(page, 'match-centre-commentary')
})

test('the scorer looks at the chase that he scores', async () => {
  const page = await playToTheChase(service)
  await seeLine(page, '16/0')

  await press(page, 'Scorecard')
  await seeLine(page, 'Par Score : 5')
  await see(page, 'Target : 5 runs in 1.3 overs 3 wkts', 'CRR: 32.00', 'RRR:3.33', 'Current Partnership:16(3)')
  await picture(page, 'match-centre-chase')
  await service.clearRequests()
  await pressButton(page, 'Reload')
  await eventually(async () => (await service.requests('/dlParScoreBallByBall'))[0])
  await pressButton(page, 'Tigers')
  await press(page, 'Lions')
  await see(page, 'CRR: 10.00', 'Projected Score: 20', 'Current Partnership:8(7)')
  await seeLine(page, '1 4 wd 0 6 W 2 14 Runs')
  await picture(page, 'match-centre-first-innings')

  await goBack(page)
  await seeNot(page, 'RRR:3.33')
  await bat(page, '41')
  await see(page, 'End Match')
  await press(page, 'Scorecard')
  await seeLine(page, '21/0 (0.5/2 OV)')
  assert.equal(await page.getByText(/^Target/).count(), 0)

  // The next balls would go into a match that is gone.
  await pressButton(page, 'Administration')
  await press(page, 'Delete Match')
  await press(page, 'Yes')
  await see(page, 'Live Scoring')
  await seeNot(page, 'End Match')
  await picture(page, 'match-centre-scored-match-deleted')
})

test('whoever comes before the first ball sees it, and keeps what he has on a bad line', async () => {
  const page = await openMatchCentre(9001)
  await see(page, 'Innings Name', 'Stay tuned for live ball-by-ball updates.')
  await picture(page, 'match-centre-before')
  const ball = { over: 0, ball: 1, runsDisplay: 4, runs: 4, ballType: 'Good Ball', bowlerName: 'Eli East' }
  const commentary = 'Driven &amp; <b>gone</b>.</br>What a start!<img src=x onerror=alert(1)>'
  const wicket = { over: 0, ball: 2, runsDisplay: 'W', ballType: 'No Count Ball', commentary: 'Ben Brook, timed out' }
  const over = { overNum: 0, runs: 4, balls: [wicket, { ...ball, strikerName: 'Ann Archer', commentary }] }
  const data = { innings1Balls: { teamName: 'Lions', runs: 4, overs: '0.1', oversMap: { 0: over } } }
  await service.answer({ path: '/getBallByBall', body: { responseState: true, data } })
  await pressButton(page, 'Reload')
  await see(page, 'Lions', 'Eli East to Ann Archer', 'CRR: 24.00')
  await seeLine(page, 'Driven & gone. What a start!')
  await seeLine(page, '4 W 4 Runs')
  await seeLine(page, 'W 0.2 Ben Brook, timed out')
  await picture(page, 'match-centre-first-ball')

  await page.context().setOffline(true)
  await pressButton(page, 'Reload')
  await page.getByLabel('Reload', { exact: true }).waitFor()
  await see(page, 'Eli East to Ann Archer')
})

test('what a bad line kept away comes with a reload', async () => {
  await service.answer({ path: '/getMatchInfo', status: 500, times: 3 })
  const page = await openMatchCentre()
  await press(page, 'Ok')
  await see(page, 'Harriers')
  await pressButton(page, 'Reload')
  await see(page, 'Midweek League')
})

test('a match that there is not says so, and the service is left in peace', async () => {
  const page = await openMatchCentre(9)
  await see(page, 'There is nothing under this id.')
  await page.waitForTimeout(500)
  // Once for the page, and on a slow machine once more for its tab.
  assert.ok((await service.requests('/getBallByBall')).length <= 2)
  await picture(page, 'match-centre-none')
})

test('a match that ends while it is followed', async () => {
  const page = await openMatchCentre()
  await see(page, 'CRR: 7.88')
  await changeHeaders({ isComplete: 1, result: 'Harriers won by 3 runs' })
  await pressButton(page, 'Reload')
  await see(page, 'Harriers won by 3 runs', 'Completed', 'Commentary')
  await seeNot(page, 'CRR: 7.88')
  await picture(page, 'match-centre-ended')
})

test('the card above the tabs is as new as the page below it', async () => {
  const page = await visitMatch(service, 9100, { time: new Date() })
  await openTab(page, 'Summary')
  await see(page, 'Harriers bat first')
  await changeHeaders({ innings1Total: { runs: 25, wickets: 0, overs: '2.5' } })
  await page.clock.runFor(31_000)
  await see(page, '25/0 (2.5/20 OV)')
  await changeHeaders({ innings1Total: { runs: 31, wickets: 0, overs: '3.0' } }, 9100, 9)
  await settle(page)
  await openTab(page, 'Scorecard')
  await see(page, '31/0 (3.0/20 OV)')
})

test('a "Test" has no score to expect', async () => {
  await service.changeMatch({ matchId: 9100, seriesType: 'Test' })
  const page = await openMatchCentre()
  await see(page, 'CRR: 7.88')
  assert.equal(await page.getByText(/^Projected Score/).count(), 0)
})

test('a match of a hundred balls between clubs with long names', async () => {
  const teamTwoName = 'Saint Aldhelm&#39;s Old Collegians &amp; Friends Second Eleven'
  await service.changeMatch({ matchId: 9100, seriesType: '100b' })
  await changeHeaders({ teamTwoName, innings1Total: { runs: 110, wickets: 3, overs: '12.3' } }, 9100, 9)
  const page = await openMatchCentre()
  await seeLine(page, "Saint Aldhelm's Old Collegians & Friends Second Eleven")
  await seeLine(page, '110/3 (63/100b)')
  await see(page, 'Balls', '11 - 14', '14')
  await picture(page, 'match-centre-hundred')
})

test('a match is shared outside the app, and its documents are opened', async () => {
  const page = await openMatchCentre()
  await pressButton(page, 'Share')
  await see(page, 'Share as a Post', 'Share using Chat', 'Share Externally')
  await pictureAtRest(page, 'match-centre-share')
  const text = await copiedBy(page, () => press(page, 'Share Externally'))
  const link = `${service.address}/viewScorecard.do?&matchId=9100&clubId=38131`
  assert.equal(text, `Match Scorecard\n\nRead more at: ${link}`)

  await pressButton(page, 'Documents')
  await page.getByLabel('Rules.pdf').waitFor()
  await pictureAtRest(page, 'match-centre-documents')
  const opened = page.waitForEvent('popup')
  await pressButton(page, 'Rules.pdf')
  assert.match((await opened).url(), /Rules\.pdf$/)
})

test('a guest reads the match, and can neither chat about it nor look after it', async () => {
  const page = await visitMatch(service, 9100, { isGuest: true })
  await see(page, 'Midweek League')
  await pressButton(page, 'Share')
  await see(page, 'Share as a Post', 'Share Externally')
  assert.equal(await page.getByText('Share using Chat').count(), 0)
  assert.equal(await page.getByLabel('Administration').count(), 0)
})

test('a match is deleted once the service agrees', async () => {
  const page = await openMatchCentre()
  const remove = async () => {
    await pressButton(page, 'Administration')
    await press(page, 'Delete Match')
    await see(page, 'Are you sure to delete the match?')
  }
  await remove()
  await picture(page, 'match-centre-delete')
  await service.refuse('/deleteScoreCard', 'Not yours.')
  await press(page, 'Yes')
  await see(page, 'Not yours.')
  await picture(page, 'match-centre-not-deleted')
  await press(page, 'Ok')
  await see(page, 'Midweek League')
  await remove()
  await press(page, 'Yes')
  await seeTab(page, 'My Games')
})
