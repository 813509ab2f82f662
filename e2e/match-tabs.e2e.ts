import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { bat, playToTheChase, seeLine } from './scorer'
import { startForTests } from './service'
import {
  eventually,
  goBack,
  openTab,
  pickFiles,
  pictureAtRest,
  press,
  pressButton,
  see,
  seeNot,
  tapPushMessage,
  visitMatch,
} from './steps'

const service = startForTests()

/** Opens a tab of a match by its link, as somebody who has signed in. */
async function visitTab(matchId: number, name: string) {
  const page = await visitMatch(service, matchId)
  await openTab(page, name)
  return page
}

/** Keeps a picture of a page at its whole length. */
async function pictureOfAll(page: Page, name: string) {
  await page.setViewportSize({ width: 360, height: 2600 })
  await pictureAtRest(page, name)
  await page.setViewportSize({ width: 360, height: 800 })
}

test('the scorer reads the scorecard of his match, and who was best when it is over', async () => {
  const page = await playToTheChase(service)
  await press(page, 'Scorecard')
  await openTab(page, 'Scorecard')
  await seeLine(page, 'Tigers 16/0 (0.3 OV) Batting')
  assert.equal(await page.getByText('Yet to bat').count(), 1)
  await press(page, 'Lions')
  await picture(page, 'match-tabs-scorecard')
  await pictureOfAll(page, 'match-tabs-scorecard-whole')
  for (const line of [
    'Ann Archer (C) not out 6 6 1 0 100.00',
    'Ben Brook b Eli East 10 4 1 1 250.00',
    'Cal Crane (WK) not out 2 2 0 0 100.00',
    'Total : 2',
    '20/1 (2.0 OV) RR:10.00 Yet to bat Dan Drake',
    'Eli East (C) 1.0 0 14 1 14.0 1 0',
    'Fay Fox 1.0 0 5 0 5.0 0 0',
    'Ben Brook 12/1 0.5',
  ]) {
    await seeLine(page, line)
  }
  await page.getByLabel('Statistics of Ben Brook').click()
  await see(page, 'Balls:')
  await pressButton(page, 'Close')
  await see(page, 'Dan Drake')

  await openTab(page, 'Info')
  await see(page, 'Squads')
  await seeNot(page, 'Full Squad')
  await press(page, 'PARSCORE CHART')
  await see(page, 'Overs Bowled')
  await pressButton(page, 'Close')
  await goBack(page)

  await bat(page, '41')
  await press(page, 'End Match')
  await seeLine(page, 'Eli East Most Points, Most Runs, Most Wickets')
  await picture(page, 'match-tabs-best-player')
  await press(page, 'Save')
  await seeLine(page, 'Player of the match Eli East Tigers Runs: 21 Wickets: 1 Catches: 0')
  await see(page, 'Dan Drake', 'Commentary')
  await picture(page, 'match-tabs-complete')
  await openTab(page, 'Info')
  await see(page, 'Match Detail')
  await seeNot(page, 'PARSCORE CHART')
  await openTab(page, 'MVP')
  await see(page, 'Bowling:')
  await picture(page, 'match-tabs-mvp')
})

test('a player has his own profile, whoever was shown before', async () => {
  const page = await visitTab(9100, 'MVP')
  const openPushed = () => tapPushMessage(page, { page: 'UserProfile', userId: 9 })
  await see(page, 'Liam Marsh')
  await openPushed()
  await see(page, 'Eli East')
  await goBack(page)
  await press(page, 'Mia North')
  await seeNot(page, 'Eli East')
  await pictureAtRest(page, 'match-tabs-profile')
  await goBack(page)
  await openPushed()
  await see(page, 'Eli East')
})

test('the squads are shown in full on a press, and what went before the match below them', async () => {
  const page = await visitTab(9100, 'Info')
  await see(page, 'Full Squad', 'Omar Page')
  await seeNot(page, 'Paul Quist')
  await picture(page, 'match-tabs-info')
  await see(page, 'Players to Watch Out', 'Ground Name')
  await pictureOfAll(page, 'match-tabs-info-whole')
  await press(page, 'Full Squad')
  await see(page, 'Paul Quist', 'Zara Adams', 'Kavya Rao')
  await seeNot(page, 'Full Squad')
  await picture(page, 'match-tabs-squads')
})

test('long names keep the score in sight, and bowlers of "100b" have their balls counted', async () => {
  for (const path of ['match/getMatchInfo', 'match/getMatchInfoHeaders', 'scoreCard/getScoreCard']) {
    const reply = await fetch(`${service.address}/core/${path}?matchId=2016&clubId=38131`)
    const text = await reply.text()
    const body = text.replaceAll('Kestrels', 'Saint Aldhelm&#39;s Old Collegians &amp; Friends Second Eleven')
    await service.answer({ path: `/${path}`, body: JSON.parse(body), times: 9 })
  }
  const page = await visitTab(2016, 'Info')
  await see(page, 'Full Squad')
  await picture(page, 'match-tabs-long-names')
  await openTab(page, 'Scorecard')
  await see(page, 'B')
  await picture(page, 'match-tabs-balls')
  await pictureOfAll(page, 'match-tabs-balls-whole')
  await page.getByLabel('Statistics of Karin Lowe', { exact: true }).last().click()
  await seeLine(page, 'Overs: 2.2')
})

test('photos are deleted together, and the one that is refused stays', async () => {
  const page = await visitTab(9100, 'Gallery')
  await see(page, 'Opening over.svg', 'Add image')
  await picture(page, 'match-tabs-gallery')
  await press(page, 'Opening over.svg')
  await pictureAtRest(page, 'match-tabs-photo')
  await press(page, 'Close')

  const tiles = page.locator('[aria-pressed]')
  await tiles.nth(0).click({ delay: 700 })
  await see(page, 'Delete (1)')
  await tiles.nth(1).click()
  await tiles.nth(2).click()
  await press(page, 'Delete (3)')
  await see(page, 'Are you sure you want to delete this images?')
  await picture(page, 'match-tabs-delete-photos')
  await service.clearRequests()
  await service.refuse('/deleteGalleryImage', 'Locked')
  await page.getByRole('dialog').getByText('Delete', { exact: true }).last().click()
  await see(page, 'Locked')
  await picture(page, 'match-tabs-photo-refused')
  await eventually(async () => ((await tiles.count()) === 1 ? true : undefined))
  assert.equal((await service.requests('/deleteGalleryImage')).length, 3)
  // After a refusal it is looked which of them are there.
  assert.equal((await service.requests('/getImages')).length, 2)

  await press(page, 'Cancel')

  // Refused at first, then pressed twice.
  await service.answer({ path: '/saveGalleryImage', body: { responseState: false } })
  for (const outcome of ['Image upload error', 'Image Uploaded Successfully']) {
    await press(page, 'Add image')
    await pickFiles(page, 'Load from library', 'assets/flags/latest/png/BRB.png')
    await see(page, 'Details')
    if (outcome.endsWith('error')) await page.getByLabel('Title', { exact: true }).fill('Our flag')
    await pictureAtRest(page, 'match-tabs-new-photo')
    await page.getByText('Save', { exact: true }).dblclick()
    await see(page, outcome)
    await seeNot(page, outcome)
  }
  await see(page, 'Our flag.png')
  assert.equal((await service.requests('/saveGalleryImage')).length, 2)
  await picture(page, 'match-tabs-photo-added')

  await service.clearRequests()
  await service.answer({ path: '/getImages', status: 500 })
  await pressButton(page, 'Reload')
  await eventually(async () => ((await service.requests('/getImages')).length === 1 ? true : undefined))
  await pictureAtRest(page, 'match-tabs-reload-failed')
  assert.equal(await tiles.count(), 2)
})
