import assert from 'node:assert/strict'
import { test } from 'node:test'

import type { Locator } from 'playwright-core'

import { picture } from './browser'
import { bat, openAction, startPlay } from './scorer'
import { startForTests } from './service'
import { eventually, press, see, shown, visitMatch } from './steps'

/** The narrowest phones still in use. What runs into something else or out of sight does so here first. */

const service = startForTests()
const size = { width: 320, height: 568 }

const boxOf = async (element: Locator) => (await element.boundingBox())!

test('the figures of a batter stand apart, each below its title', async () => {
  const page = await startPlay(service, { size })
  await bat(page, '6')
  const rightEdge = async (element: Locator) => {
    const { x, width } = await boxOf(element)
    return Math.round(x + width)
  }
  await see(page, '600.00')
  assert.equal(await rightEdge(shown(page, '600.00')), await rightEdge(shown(page, 'SR')))
  const runs = shown(page, '6').and(page.locator(`:left-of(:text("600.00"))`)).first()
  assert.equal(await rightEdge(runs), await rightEdge(shown(page, 'R').first()))
  await picture(page, 'small-scoring')
})

test('the newest ball of a long over is in sight when it can be deleted', async () => {
  const page = await startPlay(service, { size })
  for (let wide = 1; wide <= 6; wide++) {
    await press(page, 'Wide')
    await press(page, 'WD')
  }
  await bat(page, '1')
  await press(page, 'Edit')
  await see(page, 'DELETE')
  await page.waitForFunction(() => {
    const chosen = document.querySelector('[role=radio][aria-checked=true]')?.getBoundingClientRect()
    return chosen && chosen.right <= innerWidth
  })
  await picture(page, 'small-edit-balls')
})

test('a full team says so', async () => {
  await service.changeMatch({ matchId: 9001, players1: [101, 102, 103], maximumPlayers: 3 })
  const page = await startPlay(service, { size })
  await openAction(page, 'Players', 'Add Players')
  await press(page, 'Add New Player')
  await see(page, 'You have already selected maximum players, please remove a player to add new player')
  await picture(page, 'small-full-team')
})

test('a phone that is folded still shows all of a match', async () => {
  const page = await visitMatch(service, 9100, { size: { width: 700, height: 800 } })
  await see(page, 'SR')
  await page.setViewportSize({ width: 360, height: 800 })
  await eventually(async () => {
    const { x, width } = await boxOf(shown(page, 'SR').first())
    return x + width <= 360 || undefined
  })
})
