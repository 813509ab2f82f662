import type { Page } from 'playwright-core'

import type { BallRecord } from '#/scoring/engine/stateTypes'

import { openPage } from './browser'
import type { LocalService } from './service'
import { signIn } from './steps'

/** What a scorer does in match 9001: Lions (Ann Archer 101, Ben Brook 102...) bat against Tigers (Eli East 201...). */

export const press = (page: Page, text: string) =>
  page.getByText(text, { exact: true }).filter({ visible: true }).last().click()

const runKeys: Record<string, string> = { 0: 'Dot', 1: 'Single', 2: 'Double', 3: 'Triple', 4: 'Four', 6: 'Six' }

/** Enters balls off the bat, such as "1046": a single, a dot ball, a four and a six. */
export async function bat(page: Page, balls: string) {
  for (const runs of balls) await press(page, runKeys[runs]!)
}

export async function openMatch(page: Page) {
  await page.getByLabel('More', { exact: true }).click()
  await press(page, 'Score')
  await press(page, 'Sunday Cup')
  await press(page, 'Continue Scoring')
}

/** The preset players take their places. */
export async function choose(page: Page, ...roles: string[]) {
  for (const role of roles) {
    await press(page, role)
    await press(page, 'Save')
  }
}

interface Opening {
  size?: { width: number; height: number }
  /** Scoring options of the match, as an earlier visit left them. */
  options?: object
}

/** Opens the match with Ann on strike, Ben at the other end and Eli about to bowl the first ball. */
export async function startPlay(service: LocalService, { size, options = {} }: Opening = {}) {
  await service.changeMatch({ matchId: 9001, tossWon: 501, battingFirst: 501 })
  const page = await openPage({
    address: service.address,
    size,
    storage: { '9001Actions': JSON.stringify(options) },
  })
  await signIn(page)
  await openMatch(page)
  await choose(page, 'Select Batter', 'Select Runner', 'Select Bowler')
  await page.getByText('Eli East comes into attack.').waitFor()
  return page
}

/** Presses a row of a section of the actions screen. */
export async function openAction(page: Page, section: string, row: string) {
  await press(page, 'Settings')
  await press(page, section)
  await press(page, row)
}

/** Waits until the screen shows a line, however it is broken. */
export const seeLine = (page: Page, line: string) =>
  page.waitForFunction((text) => document.body.innerText.replace(/\s+/g, ' ').includes(text), line)

/** The records that the service got, each once and as it came last. */
export async function sentBalls(service: LocalService) {
  const balls = (await service.requests('/saveBalls')).flatMap(({ body }) => body as BallRecord[])
  return [...new Map(balls.map((ball) => [String(ball.clientId), ball])).values()]
}
