import { after, before, test } from 'node:test'

import { closeBrowser, openPage, picture } from './browser'
import { servePage } from './pages/build'

let served: Awaited<ReturnType<typeof servePage>>

before(async () => {
  served = await servePage('cards.tsx')
})
after(async () => {
  await closeBrowser()
  served.stop()
})

test('a match with several videos asks for the part', async () => {
  const page = await openPage({ address: served.address, size: { width: 360, height: 1900 } })
  await page.getByText('Innings break').first().waitFor()
  await picture(page, 'cards-matches')
  await page.getByRole('button', { name: 'Video', exact: true }).click()
  await page.getByText('Part 2').waitFor()
  await page.waitForTimeout(400)
  await picture(page, 'cards-results')
})
