import type { BrowserContext, Locator, Page } from 'playwright-core'

/** How much slower than this machine the browser runs: about a phone's pace. */
export const SLOWDOWN = 4

export async function slowDown(context: BrowserContext, page: Page) {
  const session = await context.newCDPSession(page)
  await session.send('Emulation.setCPUThrottlingRate', { rate: SLOWDOWN })
}

/** How long it takes from a press until a text is painted that wasn't there; without one, until the tab is marked. */
export const timeTap = (pressed: Locator, text?: string) =>
  pressed.evaluate(async (element: HTMLElement, awaited) => {
    const start = performance.now()
    const isDone = new Promise<void>((resolve) =>
      new MutationObserver(() => {
        const tab = element.getAttribute('aria-selected')
        if (awaited ? document.body.textContent.includes(awaited) : tab === 'true') resolve()
      }).observe(document.body, {
        ...{ subtree: true, childList: true, characterData: true },
        attributeFilter: ['aria-selected'],
      }),
    )
    element.click()
    await isDone
    await new Promise(requestAnimationFrame)
    return performance.now() - start
  }, text)

export const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!
