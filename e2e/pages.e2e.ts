import { equal, ok } from 'node:assert/strict'
import { test } from 'node:test'

import { openPage, picture } from './browser'
import { press } from './scorer'
import { startForTests } from './service'
import { goBack, see, signIn } from './steps'

const service = startForTests()

/** Opens the app at a page of the web site, as somebody who has signed in. */
async function open(path = '') {
  const page = await openPage({ address: service.address + path })
  await signIn(page)
  return page
}

test('somebody reads international news and shares them', async () => {
  const page = await open()
  await press(page, 'International')
  await see(
    page,
    'All Series',
    'Northern Trophy',
    'Matches',
    'News',
    'Scotland & Ireland agree on “three more summers”',
  )
  await page.waitForTimeout(1000)
  await picture(page, 'pages-international')
  await press(page, 'Scotland & Ireland agree on “three more summers”')
  await see(page, 'The two boards will meet again in May.')
  await page.waitForTimeout(1000)
  await picture(page, 'pages-news-article')
})
