import { closeBrowser } from '../e2e/browser'
import { startPlay } from '../e2e/scorer'
import { LocalService } from '../e2e/service'
import { median, slowDown } from './browser'

/** How long it takes from a press on "Single" until the score shows the run, on a phone's pace. */
export async function measureTapToScore() {
  const service = await new LocalService().start()
  const page = await startPlay(service)
  await slowDown(page.context(), page)
  const times: number[] = []
  for (const runs of [1, 2, 3, 4, 5]) {
    const time = await page.evaluate(async (score) => {
      const key = [...document.querySelectorAll<HTMLElement>('[role=button]')].find((button) =>
        button.textContent?.includes('Single'),
      )!
      const start = performance.now()
      const isShown = new Promise((resolve) =>
        new MutationObserver(() => document.body.textContent?.includes(score) && resolve(undefined)).observe(
          document.body,
          { subtree: true, childList: true, characterData: true },
        ),
      )
      key.click()
      await isShown
      await new Promise(requestAnimationFrame)
      return performance.now() - start
    }, `${runs}/0`)
    times.push(time)
    await page.waitForTimeout(1000)
  }
  await closeBrowser()
  await service.stop()
  return median(times)
}
