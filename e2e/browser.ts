import { spawnSync } from 'node:child_process'
import { mkdirSync } from 'node:fs'

import { chromium, type Browser, type Page } from 'playwright-core'

/** Where a test leaves a picture of each screen that it passes. */
const pictures = 'dist/pictures'

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable']

/** The browser to test with: named by CHROMIUM, or found on the PATH. */
export function findBrowser() {
  if (process.env.CHROMIUM) return process.env.CHROMIUM
  const found = names.map((name) => spawnSync('which', [name], { encoding: 'utf8' }).stdout.trim())
  return found.find(Boolean)
}

let browser: Browser | undefined

interface PageOptions {
  /** The address to open, with its path. */
  address: string
  size?: { width: number; height: number }
  /** A browser that has been here before: what it kept, by key. */
  storage?: Record<string, string>
}

/** Opens a page as a phone would show it, in a browser that knows nothing yet. */
export async function openPage({ address, size = { width: 360, height: 800 }, storage = {} }: PageOptions) {
  browser ??= await chromium.launch({ executablePath: findBrowser() })
  const context = await browser.newContext({ viewport: size, hasTouch: true, permissions: ['clipboard-write'] })
  await context.addInitScript((kept) => {
    if (window !== top || sessionStorage.getItem('isPrepared')) return
    sessionStorage.setItem('isPrepared', 'true')
    for (const [key, value] of Object.entries(kept)) localStorage.setItem(key, value)
  }, storage)
  const page = await context.newPage()
  page.setDefaultTimeout(60_000)
  // Fails the test that runs.
  page.on('pageerror', (error) => {
    throw error
  })
  await page.goto(address)
  return page
}

/** Ends all pages, which would go on asking the service. What a test holds back of them ends, too. */
export async function closePages() {
  for (const context of browser?.contexts() ?? []) {
    for (const page of context.pages()) await page.unrouteAll({ behavior: 'ignoreErrors' })
    await context.close()
  }
}

export async function closeBrowser() {
  await browser?.close()
  browser = undefined
}

/** Keeps a picture of what a person sees now. */
export async function picture(page: Page, name: string) {
  mkdirSync(pictures, { recursive: true })
  await page.screenshot({ path: `${pictures}/${name}.png` })
}
