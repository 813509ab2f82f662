import assert from 'node:assert/strict'
import { test } from 'node:test'

import { bat, openMatch, seeLine, sentBalls, startPlay } from './scorer'
import { startForTests } from './service'
import { loseReply, pictureAtRest, press, see } from './steps'

/** A scorer beside a pitch where the line loses answers and holds requests. */

const service = startForTests()

test('an app that is closed after a tap goes on with every ball within seconds, once its scorer has said that they count', async () => {
  const page = await startPlay(service)
  await bat(page, '1')
  await see(page, 'Saved')
  await loseReply(page, '/saveBalls')
  await bat(page, '4')
  await see(page, 'No Internet Connection')

  let release = () => {}
  const isReleased = new Promise<void>((resolve) => (release = resolve))
  await page.route(/getLiveMatchInfo|getBalls/, async (request) => {
    await isReleased
    await request.continue()
  })
  await page.reload()
  await openMatch(page)
  await press(page, 'Yes')
  await seeLine(page, '5/0 (0.2 / 2 ov)')
  await bat(page, '6')
  await pictureAtRest(page, 'worst-line')
  release()
  await bat(page, '2')
  await seeLine(page, 'Saved at 0.4')
  await seeLine(page, '13/0 (0.4 / 2 ov)')
  const deliveries = (await sentBalls(service)).filter(({ ballType }) => ballType === 'Good Ball')
  assert.deepEqual(
    deliveries.map(({ over, ball, runs }) => [over, ball, runs]),
    [
      [0, 1, 1],
      [0, 2, 4],
      [0, 3, 6],
      [0, 4, 2],
    ],
  )
})
