import { setActionsData, startSuperOver } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { engine, match, newMatch, open, play, session } from '#/scoring/engine/testing/scorer'

import { chaseText, hasParScores } from './chase'
import { getLastBallDescription } from './lastBall'
import { savedUpTo } from './places'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const lastBallLine = () => {
  const { title = '', subTitle = '' } = getLastBallDescription(session()) ?? {}
  return title + subTitle
}

async function startSecondInnings() {
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await open(201, 202, 101)
}

test('the last ball in words', async () => {
  await newMatch()
  expect(getLastBallDescription(session())).toBeUndefined()
  await open()
  expect(lastBallLine()).toBe('B1 comes into attack.')

  const lines: [string, string][] = [
    ['G1', 'B1 to A1, 1 run'],
    ['G0', 'B1 to A2, 0 runs'],
    ['Plus5', 'B1 to A2, PENALTY'],
    ['G0(ct 102)', 'WICKET! B1 to A2, Catch Fielder'],
  ]
  for (const [ball, line] of lines) {
    await play(ball)
    expect(lastBallLine()).toBe(line)
  }
  await engine.createBall({ ballType: 'No Count Ball', ballRequestFrom: 'matchLevelComment', comment: '<b>Rain</b>' })
  expect(lastBallLine()).toBe('Rain')
})

test.each<[Parameters<typeof newMatch>[0] & object, string, string | undefined]>([
  [{}, 'G1', 'Need 150 runs from 119 balls (19.5 - Ov)'],
  [{}, 'G0 G0 G0 G0 G0 G0 G0', 'Need 151 runs from 114 balls (19 - Ov)'],
  [{ seriesType: '100b' }, 'G1 Wd1', 'Need 149 runs from 99 balls'],
  [{ isDls: true, t2Target: 120, t2RevisedOvers: 15 }, 'G0', 'Need 120 runs from 89 balls (14.5 - Ov)'],
  [{ seriesType: 'Test' }, 'G0', undefined],
])('the chase of %o', async (details, balls, expected) => {
  await newMatch(details)
  await open()
  await play('G150')
  expect(chaseText(session())).toBeUndefined()
  await startSecondInnings()
  await play(balls)
  expect([chaseText(session()), hasParScores(session())]).toEqual([expected, details.seriesType !== 'Test'])
})

test('a chase counts the balls that the scorer gives an over, a super over those of the format', async () => {
  await newMatch({ overs: 1 })
  setActionsData(session(), { ballsPerOver: 8 })
  await open()
  await play('G1')
  await startSecondInnings()
  await play('G0')
  expect(chaseText(session())).toBe('Need 2 runs from 7 balls (0.7 - Ov)')

  startSuperOver(session(), 1)
  await open()
  await play('G1 G0 G0 G0 G0 G0')
  await startSecondInnings()
  await play('G0 G0')
  expect(chaseText(session())).toBe('Need 2 runs from 4 balls (0.4 - Ov)')
  expect(hasParScores(session())).toBe(false)
  await play('G0 G0 G0 G0')
  expect(chaseText(session())).toBeUndefined()
})

test('"Saved" goes as far as the service has every ball', async () => {
  await newMatch()
  await open()
  const accept = (count: number) => (service.misbehave = () => ({ accepts: () => service.balls.size < count }))
  accept(3)
  await play('G1')
  expect(savedUpTo(session())).toBeUndefined()
  accept(5)
  await play('G1 G1')
  const saved = match().ballsData.inning1Balls.filter(({ isSaved }) => isSaved)
  expect([saved.length, savedUpTo(session())]).toEqual([5, '0.2'])
  accept(99)
  await play('G1')
  expect(savedUpTo(session())).toBe('0.4')
})
