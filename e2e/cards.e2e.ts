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

const openPart = async (name: 'Matches' | 'Results' | 'Fixtures') => {
  const page = await openPage({ address: served.address, size: { width: 360, height: 1500 } })
  await page.getByText(name, { exact: true }).click()
  return page
}

test('matches with long names, in balls and without scores', async () => {
  const page = await openPart('Matches')
  await page.getByText('(63/100b)').waitFor()
  await picture(page, 'cards-matches')
})

test('a match with several videos asks for the part', async () => {
  const page = await openPart('Results')
  await page.getByRole('button', { name: 'Video', exact: true }).click()
  await page.getByText('Part 2').waitFor()
  await page.waitForTimeout(400)
  await picture(page, 'cards-results')
})

test('a fixture says how long it is until it starts', async () => {
  const page = await openPart('Fixtures')
  await page.getByText('Starts in 1 min').waitFor()
  await picture(page, 'cards-fixtures')
})
