import { test } from 'node:test'

import { openPage, picture } from './browser'
import { press } from './scorer'
import { startForTests } from './service'
import { see, signIn } from './steps'

const service = startForTests()

/** Opens a match by its link, as somebody who has signed in. */
async function openMatchCentre(matchId: number, clubId = 38131) {
  const page = await openPage({ address: `${service.address}/viewScorecard.do?matchId=${matchId}&clubId=${clubId}` })
  await signIn(page)
  return page
}

test('a follower reads a live match from a link', async () => {
  const page = await openMatchCentre(9100)
  await see(page, 'Scorecard', 'Midweek League', 'May 05, 2026', 'Merrow Park', 'Live', 'New', 'Harriers', 'All')
  await picture(page, 'match-centre-live')
  await page.getByText('Innings').count()
  await page.mouse.move(180, 600)
  await page.mouse.wheel(0, 600)
  await page.waitForTimeout(500)
  await picture(page, 'match-centre-commentary')
  await press(page, 'Info')
  await page.waitForTimeout(500)
  await picture(page, 'match-centre-info')
})
