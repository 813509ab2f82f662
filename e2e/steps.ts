import type { FileChooser, Page } from 'playwright-core'

import { openPage, picture } from './browser'
import type { LocalService } from './service'

/** What a person does and sees, whatever the screen. */

/** The places where a text stands on the screen, to the letter. */
export const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true })

/** In how many places a text stands now. */
export const isThere = (page: Page, text: string) => shown(page, text).count()

/** Waits until each text stands on the screen. */
export async function see(page: Page, ...texts: string[]) {
  for (const text of texts) await shown(page, text).first().waitFor()
}

/** Waits until a text is gone. */
export const seeNot = (page: Page, text: string) => page.getByText(text, { exact: true }).waitFor({ state: 'hidden' })

/** Waits until a tab is the chosen one. */
export const seeTab = (page: Page, name: string) =>
  page.getByRole('tab', { name, exact: true, selected: true }).waitFor()

/** Presses what bears a text, on the screen in front. */
export const press = (page: Page, text: string) => shown(page, text).last().click()

/** Presses a button by its name, which an icon only tells a screen reader. */
export const pressButton = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click()

export const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last().click()

/** Fills a field, which may only show its label yet. */
export async function fill(page: Page, label: string, text: string) {
  await press(page, label)
  await page.getByLabel(label, { exact: true }).filter({ visible: true }).last().fill(text)
}

/** Chooses in a field of a form. */
export async function choose(page: Page, field: string, option: string) {
  await press(page, field)
  await page.getByRole('radio', { name: option, exact: true }).click()
  await page.getByRole('dialog').waitFor({ state: 'detached' })
}

type Files = Parameters<FileChooser['setFiles']>[0]

/** Picks files by an entry of the media sheet, which is open. */
export async function pickFiles(page: Page, entry: string, files: Files) {
  const chooser = page.waitForEvent('filechooser')
  await press(page, entry)
  await (await chooser).setFiles(files)
}

/** A sheet opens a moment after its button was pressed, and its actions run a moment after it has closed. */
export const settle = (page: Page) => page.waitForTimeout(500)

/** Keeps a picture of the screen once its movements have ended. */
export async function pictureAtRest(page: Page, name: string) {
  await settle(page)
  await picture(page, name)
}

/** Turns the wheel over the page. */
export async function scroll(page: Page, distance: number) {
  await page.mouse.move(180, 600)
  await page.mouse.wheel(0, distance)
}

/** Some texts as they stand below each other, from the top. */
export async function fromTheTop(page: Page, ...texts: string[]) {
  const places = await Promise.all(
    texts.map(async (text) => ({ text, top: (await shown(page, text).last().boundingBox())!.y })),
  )
  return places.sort((one, other) => one.top - other.top).map(({ text }) => text)
}

/** Leaves the screen on top, after the moment that a person needs, and waits until it has gone. */
export async function goBack(page: Page) {
  await page.waitForTimeout(300)
  const arrow = page.getByRole('button', { name: 'Back', exact: true }).last()
  const left = (await arrow.elementHandle())!
  await arrow.click()
  await left.waitForElementState('hidden')
}

interface SignIn {
  userName?: string
  password?: string
  /** How often the button is pressed, as quickly as it goes. */
  presses?: number
}

/** Signs in on the login screen, as Sam when nobody else is named. */
export async function signIn(page: Page, { userName = 'sam', password = 'pass', presses = 1 }: SignIn = {}) {
  await fill(page, 'Username / Email / Phone number', userName)
  await fill(page, 'Password', password)
  await page.getByText('Login', { exact: true }).click({ clickCount: presses, delay: 1 })
}

export interface Visit {
  isGuest?: boolean
  userName?: string
  size?: { width: number; height: number }
  /** The moment from which the app's clock runs, and can be turned by the test. */
  time?: Date
}

/** Opens the app at a page of the web site, as Sam, as another user or as a guest. */
export async function visit(service: LocalService, path = '', { isGuest = false, userName, size, time }: Visit = {}) {
  const page = await openPage({ address: service.address + path, size })
  if (time) await page.clock.install({ time })
  if (isGuest) await press(page, 'Skip Login')
  else await signIn(page, { userName })
  return page
}

/** Signs in, and comes to the first screen. */
export async function visitMyGames(service: LocalService, options?: Visit) {
  const page = await visit(service, '', options)
  await seeTab(page, 'My Games')
  return page
}

/** Opens what the settings hold about the account. */
export async function openPreferences(page: Page) {
  await pressButton(page, 'Menu')
  await press(page, 'Settings')
  await see(page, 'End User License Agreement')
  await press(page, 'Account Preferences')
  await see(page, 'Personal Information')
}

/** Opens a match by its link. */
export const visitMatch = (service: LocalService, matchId: number, options?: Visit) =>
  visit(service, `/viewScorecard.do?matchId=${matchId}&clubId=38131`, options)

/** Opens the page of the league that Sam runs. */
export async function visitLeague(service: LocalService, options?: Visit) {
  const page = await visit(service, '/home.do?clubId=38131', options)
  await see(page, 'Merrowfield League', 'Results')
  return page
}

/** Taps on a push message about something. The app hears it a moment after its first screen stands. */
export const tapPushMessage = (page: Page, additionalData: object) =>
  page.waitForFunction(
    (data) => {
      const detail = { notification: { additionalData: data } }
      return !window.dispatchEvent(new CustomEvent('pushOpened', { detail, cancelable: true }))
    },
    additionalData,
    { polling: 50 },
  )

/** What is copied by what a person does. */
export async function copiedBy(page: Page, copy: () => Promise<unknown>) {
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write'])
  // Earlier tests have left their texts.
  await page.evaluate(() => navigator.clipboard.writeText(''))
  await copy()
  return page.evaluate(async () => {
    let copied = ''
    while (!copied) copied = await navigator.clipboard.readText()
    return copied
  })
}

/** Holds the answers of a path back from a page, or the requests from the service, until what is given is called. */
export async function holdBack(page: Page, path: string, what: 'answers' | 'requests' = 'answers') {
  let letGo = () => {}
  const isLetGo = new Promise<void>((resolve) => (letGo = resolve))
  await page.route(
    ({ pathname }) => pathname.endsWith(path),
    async (route) => {
      if (what === 'requests') return isLetGo.then(() => route.continue())
      const response = await route.fetch()
      await isLetGo
      await route.fulfill({ response })
    },
  )
  return letGo
}

/** The service does what it is asked next at a path, but its reply gets lost. */
export async function loseReply(page: Page, path: string) {
  let isLost = false
  await page.route(
    ({ pathname }) => pathname.endsWith(path),
    // It stays for all later requests: one that is sent while the browser ends it would hang.
    async (route) => {
      if (isLost) return route.fallback()
      isLost = true
      // The test may end before the service has answered.
      await route
        .fetch()
        .then(() => route.abort())
        .catch(() => {})
    },
  )
}

/** Asks again and again until there is an answer. */
export async function eventually<Answer>(ask: () => Promise<Answer | undefined>, patience = 60_000): Promise<Answer> {
  for (const end = Date.now() + patience; Date.now() < end;) {
    const answer = await ask()
    if (answer !== undefined) return answer
    await new Promise((resolve) => setTimeout(resolve, 50))
  }
  throw new Error(`Nothing came in ${patience} ms`)
}
