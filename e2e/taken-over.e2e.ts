import assert from 'node:assert/strict'
import { test } from 'node:test'

import { bat, openMatch, seeLine, startPlay } from './scorer'
import { startForTests } from './service'
import { press, see, seeNot, visitMyGames } from './steps'

/** A phone beside the pitch loses its network, and somebody else enters its balls again and goes on. */

const service = startForTests()

/** Ann enters the two again that Sam's phone has kept to itself, and a four. */
async function takeOver() {
  const other = await visitMyGames(service, { userName: 'ann' })
  await openMatch(other)
  await bat(other, '24')
  await see(other, 'Saved')
  return other
}

test('balls that were entered again elsewhere count once, and the match can be ended from the phone that was left behind', async () => {
  const page = await startPlay(service)
  await bat(page, '1')
  await see(page, 'Saved')
  await page.context().setOffline(true)
  await see(page, 'Offline')
  await bat(page, '2')
  await seeLine(page, '3/0 (0.2 / 2 ov)')

  const other = await takeOver()
  await seeLine(other, '7/0 (0.3 / 2 ov)')

  await page.context().setOffline(false)
  await see(page, 'Save Local Balls')
  await press(page, 'No')
  await seeLine(page, '7/0 (0.3 / 2 ov)')

  await page.route(/saveBalls/, (upload) => upload.abort(), { times: 1 })
  await bat(page, '6')
  await seeLine(page, '13/0 (0.4 / 2 ov)')
  await bat(other, '6')
  await seeLine(other, '13/0 (0.4 / 2 ov)')
  await press(page, 'Settings')
  await press(page, 'End Match')
  await press(page, 'Publish Scores')
  await press(page, 'End Match')
  await see(page, 'Save Local Balls')
  await press(page, 'No')
  await seeNot(page, 'Save Local Balls')
  await seeLine(page, '13/0 (0.4 / 2 ov)')
  assert.equal(
    (await service.requests('/saveLiveMatchInfo')).some(({ body }) => 'isComplete' in (body as object)),
    false,
  )
})

test('a phone that is taken up again has what others have scored, and asks about balls that never got through', async () => {
  const page = await startPlay(service)
  await bat(page, '1')
  await see(page, 'Saved')
  await page.route(/saveBalls/, (upload) => upload.abort())
  await bat(page, '2')
  await press(page, 'Ok')

  const other = await takeOver()

  await page.unrouteAll()
  const takeUp = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')))
  await takeUp()
  await see(page, 'Save Local Balls')
  await press(page, 'No')
  await seeLine(page, '7/0 (0.3 / 2 ov)')

  await bat(other, '6')
  await seeLine(other, 'Saved at 0.4')
  await takeUp()
  await seeLine(page, '13/0 (0.4 / 2 ov)')
})
