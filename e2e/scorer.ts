import type { Page } from 'playwright-core'

import type { BallRecord } from '#/scoring/engine/stateTypes'

import { openPage } from './browser'
import type { LocalService } from './service'
import { press, pressButton, signIn } from './steps'

/** What a scorer does in match 9001: Lions (Ann Archer 101, Ben Brook 102...) bat against Tigers (Eli East 201...). */

const runKeys: Record<string, string> = { 0: 'Dot', 1: 'Single', 2: 'Double', 3: 'Triple', 4: 'Four', 6: 'Six' }

/** Enters balls off the bat, such as "1046": a single, a dot ball, a four and a six. */
export async function bat(page: Page, balls: string) {
  for (const runs of balls) await press(page, runKeys[runs]!)
}

export async function openMatch(page: Page) {
  await pressButton(page, 'More')
  await press(page, 'Score')
  await press(page, 'Sunday Cup')
  await press(page, 'Continue Scoring')
}

/** The preset players take their places. */
export async function acceptPlayers(page: Page, ...roles: string[]) {
  for (const role of roles) {
    await press(page, role)
    await press(page, 'Save')
  }
}

/** The first three players of an innings take their places. */
const openInnings = (page: Page) => acceptPlayers(page, 'Select Batter', 'Select Runner', 'Select Bowler')

export async function startSecondInnings(page: Page) {
  await press(page, 'Start Second Innings')
  await openInnings(page)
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
  await openInnings(page)
  await page.getByText('Eli East comes into attack.').waitFor()
  return page
}

/** Both sides have batted; Tigers need five more. */
export async function playToTheChase(service: LocalService) {
  const page = await startPlay(service)
  await bat(page, '14')
  await press(page, 'Wide')
  await press(page, 'WD')
  await bat(page, '06')
  await press(page, 'Wicket')
  await press(page, 'Bowled')
  await acceptPlayers(page, 'Select Batter')
  await bat(page, '2')
  await acceptPlayers(page, 'Select Bowler')
  await bat(page, '01')
  await press(page, 'LB')
  await press(page, 'LB1')
  await bat(page, '400')
  await startSecondInnings(page)
  await bat(page, '664')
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
