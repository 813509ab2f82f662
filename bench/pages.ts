/*
 * Times taps in the app beside a tap that opens an empty screen, and returns medians over the
 * rounds. A round first opens the empty app, then walks one path through the real one: a league, a
 * match in it, that match's Commentary tab, and back to the league for its Series tab. Each tap
 * starts from where the one before it ended, so their order can't change freely.
 */
import type { Page } from 'playwright-core'

import { closeBrowser, openPage } from '../e2e/browser'
import { LocalService } from '../e2e/service'
import { goBack, openTab, shown, visitMyGames } from '../e2e/steps'
import { median, slowDown, timeTap } from './browser'

const ROUNDS = 3

const tab = (page: Page, name: string) => page.getByRole('tab', { name, exact: true }).last()

/** How long a person waits after a tap, on pages that he opens for the first time, and for an empty screen. */
export async function measurePages(emptyApp: string) {
  const service = await new LocalService().start()
  const times = {
    empty: [] as number[],
    league: [] as number[],
    leagueTab: [] as number[],
    match: [] as number[],
    matchTab: [] as number[],
  }
  for (let round = 0; round < ROUNDS; round++) {
    const empty = await openPage({ address: `${emptyApp}screens` })
    await slowDown(empty.context(), empty)
    times.empty.push(await timeTap(shown(empty, 'Open'), 'Nothing here'))
    await empty.context().close()

    const page = await visitMyGames(service)
    await openTab(page, 'Leagues')
    // The screens are fetched once the app is quiet.
    await page.waitForTimeout(3000)
    await page.waitForLoadState('networkidle')
    // Slowed only here, so that the way to this page and the fetching before it run at full speed.
    await slowDown(page.context(), page)
    times.league.push(await timeTap(shown(page, 'Merrowfield League'), 'Kestrels won by 3 wickets'))
    await page.waitForTimeout(2000)
    times.match.push(await timeTap(shown(page, 'Kestrels won by 3 wickets'), 'Total Runs'))
    await page.waitForTimeout(2000)
    // Without a text to wait for, the time ends when the tab is marked as selected, not when its
    // content stands.
    times.matchTab.push(await timeTap(tab(page, 'Commentary')))
    await goBack(page)
    times.leagueTab.push(await timeTap(tab(page, 'Series')))
    await page.context().close()
  }
  await closeBrowser()
  await service.stop()
  return {
    empty: median(times.empty),
    pages: {
      'League page': { content: median(times.league), tab: median(times.leagueTab) },
      'Match centre': { content: median(times.match), tab: median(times.matchTab) },
    },
  }
}
