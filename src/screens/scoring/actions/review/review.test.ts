import { service } from '#/scoring/engine/testing/fakeService'
import { lastBall, match, newMatch, open, play, score, session } from '#/scoring/engine/testing/scorer'

import { reviewers, saveReview, subjects, type Review } from './review'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const reviews = () => match().currentInningsBalls.filter(({ ballRequestFrom }) => ballRequestFrom === 'drsUmpireReview')
let wide: Review

beforeEach(async () => {
  await newMatch()
  Object.assign(session().fixture, { teamOneName: 'Lions', teamTwoName: 'Tigers' })
  wide = {
    by: reviewers(session())[1],
    subject: 'Extra',
    type: subjects.Extra.types[1],
    onField: 'Yes',
    thirdUmpire: 'No',
  }
  await open()
  await play('G4')
})

test('a ball has one review, which the commentary and the service know by the same id', async () => {
  expect(await saveReview(session(), wide)).toBe(true)
  expect(await saveReview(session(), wide)).toBe(false)
  const [line, ...others] = reviews()
  expect(others).toEqual([])
  expect(line!.comment).toBe('<b>Lions took DRS for Extra - Wide | On-field: Yes | Third Umpire: No</b>')
  expect(service.bodies('saveDrsReview')).toEqual([
    {
      matchID: 345,
      ballClientId: String(line!.clientId),
      inningNum: 1,
      onFieldDecision: 'Yes',
      thirdUmpireDecision: 'No',
      reviewBy: 'Lions',
      reviewType: 'Extra',
      extraType: 'Wide',
    },
  ])
  await play('G0(lbw 101)')
  expect(lastBall()).toMatchObject({ ball: 2, ballRequestFrom: 'postDrsReview', reviewClientId: line!.clientId })
})

test('a review that the service refuses can be saved again', async () => {
  service.misbehave = (path) => (path.endsWith('/saveDrsReview') ? { reply: { responseState: false } } : {})
  expect(await saveReview(session(), wide)).toBe(false)
  expect([reviews(), score()]).toEqual([[], '4/0 (0.1)'])
  service.misbehave = () => ({})
  expect(await saveReview(session(), wide)).toBe(true)
  expect([...service.balls.values()].filter(({ comment }) => comment.includes('DRS'))).toHaveLength(1)
})

test('a review whose reply was lost is saved again as the same one', async () => {
  service.misbehave = (path) => (path.endsWith('/saveDrsReview') ? { isAnswerLost: true } : {})
  expect(await saveReview(session(), wide)).toBe(false)
  service.misbehave = () => ({})
  expect(await saveReview(session(), { ...wide, thirdUmpire: 'Yes' })).toBe(true)
  const ids = service.bodies<{ ballClientId: string }>('saveDrsReview').map(({ ballClientId }) => ballClientId)
  expect([new Set(ids).size, reviews().length, reviews()[0]?.comment]).toEqual([
    1,
    1,
    expect.stringContaining('Umpire: Yes'),
  ])
})

test('nothing is recorded while something is left open', async () => {
  expect(await saveReview(session(), { ...wide, thirdUmpire: undefined })).toBe(false)
  expect(reviews()).toEqual([])
})
