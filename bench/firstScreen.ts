import { spawnSync } from 'node:child_process'
import { readFileSync } from 'node:fs'
import { createServer } from 'node:http'
import type { AddressInfo } from 'node:net'

import { chromium, type Browser } from 'playwright-core'

import { findBrowser } from '../e2e/browser'
import { LocalService } from '../e2e/service'
import { median, slowDown } from './browser'

const ROUNDS = 9

/** Serves the empty app, built when it is first needed. */
async function serveEmptyApp() {
  const env = { ...process.env, EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1' }
  spawnSync('npx expo export --platform web --output-dir ../../dist/empty', { cwd: 'bench/empty', shell: true, env })
  const server = createServer(({ url }, outgoing) => {
    const path = url === '/' ? '/index.html' : url
    outgoing.setHeader('Content-Type', path?.endsWith('.js') ? 'text/javascript' : 'text/html')
    if (path === '/favicon.ico') outgoing.statusCode = 404
    outgoing.end(path === '/favicon.ico' ? '' : readFileSync(`dist/empty${path}`))
  })
  await new Promise<void>((resolve) => server.listen(0, resolve))
  return { address: `http://localhost:${(server.address() as AddressInfo).port}/`, stop: () => server.close() }
}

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
export async function measureFirstScreen() {
  const [service, empty] = await Promise.all([new LocalService().start(), serveEmptyApp()])
  const browser = await chromium.launch({ executablePath: findBrowser() })
  const app: number[] = []
  const nothing: number[] = []
  for (let round = 0; round < ROUNDS; round++) {
    app.push(await timeToText(browser, service.address, 'Welcome Back !'))
    nothing.push(await timeToText(browser, empty.address, 'Empty'))
  }
  await browser.close()
  await service.stop()
  empty.stop()
  return { app: median(app), empty: median(nothing) }
}
