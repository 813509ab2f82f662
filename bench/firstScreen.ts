import { chromium, type Browser } from 'playwright-core'

import { findBrowser } from '../e2e/browser'
import { LocalService } from '../e2e/service'
import { median, slowDown } from './browser'

const ROUNDS = 15

/** How long it takes from opening an address for the first time until a text stands there. */
async function timeToText(browser: Browser, address: string, text: string) {
  const context = await browser.newContext({ viewport: { width: 360, height: 800 } })
  const page = await context.newPage()
  await slowDown(context, page)
  const start = performance.now()
  await page.goto(address, { waitUntil: 'commit' })
  await page.getByText(text).first().waitFor()
  const time = performance.now() - start
  await context.close()
  return time
}

/** The way to the login screen beside that of an app with nothing in it, in a browser slowed down four times. */
export async function measureFirstScreen(emptyApp: string) {
  const service = await new LocalService().start()
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const app: number[] = []
  const nothing: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    app.push(await timeToText(browser, service.address, 'Welcome Back !'))
    nothing.push(await timeToText(browser, emptyApp, 'Empty'))
  }
  await browser.close()
  await service.stop()
  return { app: median(app), empty: median(nothing) }
}
