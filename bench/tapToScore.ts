import { closeBrowser } from '../e2e/browser'
import { startPlay } from '../e2e/scorer'
import { LocalService } from '../e2e/service'
import { median, slowDown, timeTap } from './browser'

/** How long it takes from a press on "Single" until the score shows the run, on a phone's pace. */
export async function measureTapToScore() {
  const service = await new LocalService().start()
  const page = await startPlay(service)
  await slowDown(page.context(), page)
  const times: number[] = []
  for (const runs of [1, 2, 3, 4, 5]) {
    times.push(await timeTap(page.getByRole('button').filter({ hasText: 'Single' }).first(), `${runs}/0`))
    await page.waitForTimeout(1000)
  }
  await closeBrowser()
  await service.stop()
  return median(times)
}
