import { service } from '#/scoring/engine/testing/fakeService'
import { device, lastBall, loadMatch, newMatch, open, play, session, startAgain } from '#/scoring/engine/testing/scorer'

import { findUnsavedBalls, saveUnsavedBalls } from './unsavedBalls'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

test.each([
  ['arrives, is no question', 0],
  ['is refused, is asked about, and not the next one', 1],
])('a ball that is on its way when the match is opened, and %s', async (_, asked) => {
  await newMatch()
  await open()
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  service.misbehave = () => ({ answersAfter, status: asked ? 500 : 200 })
  const ball = play('G1')
  const { clientId } = lastBall()
  const found = findUnsavedBalls(session())
  const next = play('G2')
  answer()
  await Promise.all([ball, next])
  expect((await found).map((left) => left.clientId)).toEqual(asked ? [clientId] : [])
})

test('balls that others may have entered again are only sent once the scorer can see that', async () => {
  await newMatch()
  await open()
  service.misbehave = () => ({ isLost: true })
  await play('G1')
  service.misbehave = () => ({})
  const [waiting] = await device.getUnSavedBalls()
  service.balls.set('9', { ...waiting!, clientId: Number(waiting!.clientId) + 1 })
  service.asked.length = 0
  startAgain()
  await saveUnsavedBalls(session(), [waiting!])
  expect(service.bodies('saveBalls')).toEqual([])
  await loadMatch()
  await saveUnsavedBalls(session(), [waiting!])
  expect(service.bodies('saveBalls')).toMatchObject([[{ clientId: waiting!.clientId }]])
})
