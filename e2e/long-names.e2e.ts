import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Page } from 'playwright-core'

import { openPage } from './browser'
import { startForTests } from './service'
import { openTab, pictureAtRest, see, signIn } from './steps'

/** Names as long as clubs have them, on the narrowest phone, on the screens that everybody passes. */

const service = startForTests()

const league = 'Metropolitan & Northern Counties Amateur Cricket Association'
const series = 'Wednesday Evening Premier Division One (South) 2026'
const longNames = {
  'Merrowfield League': league,
  'Midweek League': series,
  Otters: 'Ashby-de-la-Zouch Hastings Old Boys 2nd XI',
  Kestrels: 'Thiruvananthapuram Strikers Cricket Club',
  Harriers: 'Royal Tunbridge Wells &amp; District Harriers',
  'Merrow Park': 'Sri Ranasinghe Premadasa International Ground No. 2',
  'Alma Abbott': 'Maximiliana-Josephine van den Hoogenbeek-Featherstonehaugh',
}

/** Lets the service name everything at length. */
const lengthenNames = (page: Page) =>
  page.route(
    ({ origin }) => origin === service.address,
    async (route) => {
      if (!['fetch', 'xhr'].includes(route.request().resourceType())) return route.continue()
      const response = await route.fetch()
      let body = await response.text()
      for (const [name, long] of Object.entries(longNames)) body = body.replaceAll(`"${name}"`, `"${long}"`)
      await route.fulfill({ response, body })
    },
  )

/** What a person can't read, hit or have read out on the screen as it stands. */
const faultsOf = (page: Page) =>
  page.evaluate(() => {
    // As methods, since the test runner's compiler marks functions by means that the page lacks.
    const look = {
      isInSight(element: Element) {
        const { x, y, width, height } = element.getBoundingClientRect()
        const top = document.elementFromPoint(x + Math.min(width, 20) / 2, y + height / 2)
        return width > 0 && Boolean(top && (element.contains(top) || top.contains(element)))
      },
      scrollsSideways(element: Element | null): boolean {
        if (!element) return false
        return getComputedStyle(element).overflowX === 'auto' || look.scrollsSideways(element.parentElement)
      },
    }

    const faults: string[] = []
    for (const element of document.querySelectorAll<HTMLElement>('[dir=auto]')) {
      const text = element.innerText
      const { left, right } = element.getBoundingClientRect()
      const isOver = left < innerWidth && right > innerWidth + 1
      if (isOver && look.isInSight(element) && !look.scrollsSideways(element))
        faults.push(`runs over the edge: ${text}`)
      if (/undefined|NaN|Invalid|\[object/.test(text) && look.isInSight(element)) faults.push(`no text: ${text}`)
    }
    for (const button of document.querySelectorAll<HTMLElement>('[role=button]')) {
      const label = button.ariaLabel
      if (button.innerText.trim() || !look.isInSight(button)) continue
      const { width, height } = button.getBoundingClientRect()
      if (!label) faults.push(`nameless button of ${width} x ${height}`)
      else if (Math.min(width, height) < 40) faults.push(`too small for a thumb: ${label}, ${width} x ${height}`)
    }
    return faults
  })

test('long names leave every screen whole, and every icon can be hit', async () => {
  const page = await openPage({ address: service.address, size: { width: 320, height: 568 } })
  await lengthenNames(page)
  await signIn(page)

  const faults: Record<string, string[]> = {}
  const check = async (name: string) => {
    await pictureAtRest(page, `long-names-${name}`)
    const found = await faultsOf(page)
    if (found.length) faults[name] = found
  }

  await see(page, league)
  await check('leagues')
  await openTab(page, 'Schedule')
  await see(page, series)
  await check('schedule')
  await openTab(page, 'Leagues')
  await page.getByText(league).click()
  await see(page, 'Results')
  for (const tab of ['Home', 'Points Table', 'Player Stats', 'Teams', 'Series', 'Matches']) {
    await openTab(page, tab)
    await check(tab)
  }
  await page.getByText('Apr 26, 2026').first().click()
  await see(page, 'Extras')
  for (const tab of ['Info', 'Summary', 'Commentary', 'MVP', 'Scorecard']) {
    await openTab(page, tab)
    await check(`match-${tab}`)
  }
  await page.getByText('Alma Barlow').first().click()
  await see(page, 'Statistics')
  for (const tab of ['Statistics', 'About']) {
    await openTab(page, tab)
    await check(`player-${tab}`)
  }
  assert.deepEqual(faults, {})
})
