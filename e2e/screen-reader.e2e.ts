/*
 * Runs the axe checks over the screens of the app and fails if they find anything. A test opens
 * its starting page, gets a reader for it, and calls read() with a name on one screen after
 * another. The findings gather under those names in one object, which is compared with an empty
 * one at the end, so a failure shows the faults of all screens read rather than the first alone.
 * What a screen loads has to be visible before read(), or the check would judge a page that is
 * still filling.
 */
import assert from 'node:assert/strict'
import { test } from 'node:test'

import axe from 'axe-core'
import type { Page } from 'playwright-core'

import { startForTests } from './service'
import { goBack, openTab, press, pressButton, see, settle, visit, visitLeague, visitMatch, visitMyGames } from './steps'

/** What a screen reader tells of the app: every control has a name and a role, and none is out of its reach. */

const service = startForTests()

/** Collects what can't be told of the screens that it is shown. */
function reader(page: Page) {
  // Handed out together with read(), which goes on filling this same object. Names should differ
  // within a test, because a later screen with faults replaces the entry of an earlier one with
  // the same name.
  const faults: Record<string, string[]> = {}
  const read = async (screen: string) => {
    await settle(page)
    // Puts axe into the page before each run, since a page that has been loaded anew no longer has
    // it.
    await page.evaluate(axe.source)
    const { violations } = await page.evaluate(() =>
      // The design gives the colours, and the app has no landmarks.
      window.axe.run(document, { rules: { region: { enabled: false }, 'color-contrast': { enabled: false } } }),
    )
    // A fault becomes its rule and the start of the element's markup, cut at 150 characters to
    // keep the message readable.
    const found = violations.flatMap(({ id, nodes }) => nodes.map(({ html }) => `${id}: ${html.slice(0, 150)}`))
    // Screens without faults get no entry, so the final comparison with {} holds.
    if (found.length) faults[screen] = found
  }
  return { read, faults }
}

/**
 * Tells the type checker about the global that the injected source creates; the functions run in
 * the page use it.
 */
declare global {
  interface Window {
    axe: typeof axe
  }
}

test('the tabs of the app, and what opens from their header', async () => {
  const page = await visitMyGames(service)
  const { read, faults } = reader(page)
  await page.keyboard.press('Tab')
  // Matches the button only while it has the focus. It must therefore be the first stop of the Tab
  // key, or the click finds nothing and fails.
  await page.getByRole('button', { name: 'Menu' }).and(page.locator(':focus')).click()
  await read('menu')
  await pressButton(page, 'Close')
  for (const tab of ['Leagues', 'Schedule', 'Matches', 'Teams']) {
    await openTab(page, tab)
    await read(tab)
  }
  await openTab(page, 'International')
  await see(page, 'News')
  await read('international')
  await openTab(page, 'Home')
  // The post comes from the service, so its text shows that the feed has loaded.
  await see(page, 'Nets at six & bring the new balls')
  await read('feed')

  await press(page, 'Chat')
  await see(page, 'Can you score on Sunday?')
  await read('chat')
  await press(page, 'Can you score on Sunday?')
  await see(page, 'Message 119')
  await read('conversation')
  await goBack(page)

  await openTab(page, 'Home')
  await pressButton(page, 'Notifications')
  await see(page, 'Connection Requests')
  await read('notifications')
  await goBack(page)
  await pressButton(page, 'Search')
  await page.getByPlaceholder('Search').last().fill('ann')
  await page.keyboard.press('Enter')
  await see(page, 'Ann Archer')
  await read('search')
  assert.deepEqual(faults, {})
})

test('a post with its comments', async () => {
  const page = await visit(service, '/maintabs/post-details?postId=423')
  const { read, faults } = reader(page)
  await pressButton(page, 'Comments')
  await see(page, 'View 1 more replies')
  await read('comments')
  assert.deepEqual(faults, {})
})

test('a league and its forms', async () => {
  const page = await visitLeague(service)
  const { read, faults } = reader(page)
  for (const tab of ['Home', 'Points Table', 'Player Stats', 'Teams', 'Documents', 'Matches']) {
    await openTab(page, tab)
    await read(tab)
  }
  await press(page, 'Control Panel')
  await press(page, 'Approve Players (2)')
  // The approvals arrive after the screen has opened. Several controls may begin with these words,
  // and waiting for the first is enough.
  await page
    .getByLabel(/^Decide on/)
    .first()
    .waitFor()
  await read('approvals')
  await goBack(page)
  await openTab(page, 'Series')
  await press(page, 'Create Series')
  await read('form')
  assert.deepEqual(faults, {})
})

test('a match, a report about it, and the analytics of a player', async () => {
  const page = await visitMatch(service, 9100)
  const { read, faults } = reader(page)
  for (const tab of ['Info', 'Summary', 'Live', 'Scorecard', 'Analytics']) {
    await openTab(page, tab)
    await read(tab)
  }
  await pressButton(page, 'Administration')
  await read('administration')
  await press(page, 'Captain Match Report')
  await press(page, 'Match Details')
  await read('report')
  // Closing the report returns to the match, whose tabs are needed for the way to a player.
  await pressButton(page, 'Close')

  await openTab(page, 'Scorecard')
  await press(page, 'Liam Marsh')
  await openTab(page, 'Analytics')
  await see(page, 'Wagon Wheel')
  await read('player')
  assert.deepEqual(faults, {})
})
