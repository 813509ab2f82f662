import type { BrowserContext, Page } from 'playwright-core'

/** How much slower than this machine the browser runs: about a phone's pace. */
export const SLOWDOWN = 4

export async function slowDown(context: BrowserContext, page: Page) {
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
}

export const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!
