import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { picture } from './browser'
import { servePageForTests } from './pages/build'
import { openTab, see } from './steps'

const served = servePageForTests('tabs.tsx')

/** The numbers of the rows that the window shows, from top to bottom. */
const shownRows = (page: Page, name: string) =>
  page.evaluate((start) => {
    const texts = [...document.querySelectorAll('div')].filter(
      (element) => !element.children.length && element.textContent!.startsWith(`${start} `),
    )
    return texts
      .map((element) => ({
        top: element.getBoundingClientRect().top,
        row: Number(element.textContent!.split(' ').at(-1)),
      }))
      .filter(({ top }) => top > 0 && top < window.innerHeight)
      .sort((one, other) => one.top - other.top)
      .map(({ row }) => row)
  }, name)

/** Turns the wheel until a row is in the window, and looks whether it stands among its neighbours. */
async function scrollTo(page: Page, name: string, row: number) {
  await page.mouse.move(180, 600)
  for (let turns = 0; turns < 400; turns++) {
    const rows = await shownRows(page, name)
    if (rows.includes(row)) {
      assert.deepEqual(
        rows,
        Array.from(rows, (_, index) => rows[0]! + index),
      )
      assert.ok(rows.length > 5, `${rows}`)
      return
    }
    await page.mouse.wheel(0, 600)
    await page.waitForTimeout(30)
  }
  assert.fail(`${name} ${row} never came`)
}

test('long lists under a header show each row in its place', async () => {
  const page = await served.open()
  await see(page, 'All about the match')
  await openTab(page, 'Balls')
  await see(page, 'Ball 1')
  await picture(page, 'tabs-row-1')
  await scrollTo(page, 'Ball', 60)
  await picture(page, 'tabs-row-60')
  await scrollTo(page, 'Ball', 900)
  await picture(page, 'tabs-row-900')

  // The next tab begins under the tabs.
  await openTab(page, 'Matches')
  await see(page, 'Result 1')
  await picture(page, 'tabs-nested')
  await scrollTo(page, 'Result', 300)
})

test('tabs below tabs load more rows as they are reached', async () => {
  const page = await served.open()
  await openTab(page, 'Matches')
  await openTab(page, 'Schedule')
  await see(page, 'Fixtures of this year', 'Fixture 1')
  await scrollTo(page, 'Fixture', 60)
  await scrollTo(page, 'Fixture', 150)
  await see(page, 'No more fixtures')
  await picture(page, 'tabs-nested-end')
  await openTab(page, 'Matches')
  await page.mouse.wheel(0, -100_000)
  await openTab(page, 'Archive')
  await see(page, 'No old matches')
  await picture(page, 'tabs-empty')
})
