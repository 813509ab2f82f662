import type { Page } from 'playwright-core'

import { openPage } from './browser'
import type { LocalService } from './service'
import { eventually, see, signIn } from './steps'

/** What a person does on the page of a league, and what its service says. */

export const shown = (page: Page, text: string) => page.getByText(text, { exact: true }).filter({ visible: true })
export const press = (page: Page, text: string) => shown(page, text).last().click()
export const openTab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).click()
export const isThere = (page: Page, text: string) => shown(page, text).count()
/** A sheet opens a moment after its button was pressed, and its actions run a moment after it has closed. */
export const settle = (page: Page) => page.waitForTimeout(500)

export const leagueOf = (service: LocalService) => ({
  answer: (path: string, data: unknown, times = 1) =>
    service.answer({ path, times, body: { responseState: true, data } }),
  refuse: (path: string, errorMessage: string) =>
    service.answer({ path, body: { responseState: false, errorMessage } }),
  /** The last request for a path, which may still be on its way. */
  sent: (path: string) => eventually(async () => (await service.requests(path)).at(-1)),

  /** Opens the league's page by its address, as sam or as a guest. */
  async visitLeague({ isGuest = false } = {}) {
    const page = await openPage({ address: `${service.address}/home.do?clubId=38131` })
    if (isGuest) await page.getByText('Skip Login').click()
    else await signIn(page)
    await see(page, 'Merrowfield League', 'Results')
    return page
  },
})
