import { service } from '#/scoring/engine/testing/fakeService'
import { bowl, engine, lastBall, match, newMatch, open, play, score, session } from '#/scoring/engine/testing/scorer'

import { undo } from '../../live/panel/undo'
import { commentOnMatch, saveComment } from './comments'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const comments = () => match().currentInningsBalls.map(({ comment }) => comment)

test('a comment between overs stands on the last delivery, and replaces nothing that was written since', async () => {
  await newMatch()
  await open()
  await play('G0 G0 G0 G0 G0 G4')
  const boundary = lastBall()
  await commentOnMatch(session(), 'Drinks')
  expect(lastBall()).toMatchObject({ over: 0, ball: 6 })
  await bowl(202)
  const before = comments()
  await saveComment(session(), '5 < 6 & <b>done</b>', false)

  const comment = '5 &lt; 6 &amp; &lt;b&gt;done&lt;/b&gt;'
  expect(service.bodies('saveBalls').at(-1)).toEqual([{ ...boundary, comment, isSaved: false }])
  expect(comments()).toEqual(before.map((text, i) => (i === before.length - 3 ? comment : text)))
  expect(score()).toBe('4/0 (1.0)')
})

test('a comment that does not reach the service goes with the next ball', async () => {
  await newMatch()
  await open()
  await play('G1')
  service.misbehave = () => ({ status: 500 })
  await saveComment(session(), 'Edged', false)
  service.misbehave = () => ({})
  await play('G2')
  expect([...service.balls.values()].map(({ comment }) => comment).slice(-2)).toEqual(['Edged', ''])
})

test('before the first ball a comment is one on the match, and takes no ball from the over', async () => {
  await newMatch()
  await saveComment(session(), 'Sunny', false)
  expect(lastBall()).toMatchObject({
    ballType: 'No Count Ball',
    ballRequestFrom: 'matchLevelComment',
    comment: 'Sunny',
  })
  await open()
  await saveComment(session(), 'Cloudy', true)
  await undo(session())
  expect(comments().filter((text) => !text.startsWith('<b>'))).toEqual(['Sunny'])
  await undo(session())
  expect(match().bowler.id).toBe(201)
  await play('G1')
  await saveComment(session(), 'Quiet so far', true)
  await play('G2')
  expect(lastBall().ball).toBe(2)
  expect(engine.getUnsavedBalls()).toEqual([])
})
