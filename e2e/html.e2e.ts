/*
 * Opens the page of html.tsx and checks that text from others appears as words, that its link
 * opens in a new page, and that nothing in it ran.
 */
import assert from 'node:assert/strict'
import { readFileSync } from 'node:fs'
import { test } from 'node:test'

import { picture } from './browser'
import { servePageForTests } from './pages/build'
import { see } from './steps'

const served = servePageForTests('html.tsx')

test("what others wrote is shown as the app's own text, and runs nothing", async () => {
  const page = await served.open()
  const body = readFileSync('assets/flags/latest/png/BRB.png')
  await page.context().route('https://club.example/**', (route) => route.fulfill({ body, contentType: 'image/png' }))
  await see(page, 'Ann Archer', 'Moor Lane', 'two new nets', 'Cake')
  await page.getByText('two new nets').click()
  // The wait begins before the click, because the new page could otherwise open before anything
  // listens for it.
  const opened = page.context().waitForEvent('page')
  await page.getByRole('link', { name: 'Moor Lane' }).click()
  assert.equal(await (await opened).evaluate(() => location.href), 'https://club.example/ground')
  assert.equal(await page.evaluate(() => 'attacked' in window), false)
  await picture(page, 'html-text')
})
