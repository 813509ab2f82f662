import { performance } from 'node:perf_hooks'

import { readSavedBalls } from '#/scoring/engine/savedBalls'
import { bat, bowl, engine, match, newMatch, open, play } from '#/scoring/engine/testing/scorer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const RECORDS = 2000
const SAMPLE = 100

const median = (times: number[]) => times.sort((a, b) => a - b)[times.length >> 1]!

/** Enters a ball; its time ends when the service has it and the device knows. */
async function timeBall(ball: string) {
  const start = performance.now()
  await play(ball)
  return performance.now() - start
}

/** Overs of two bowlers with a wicket now and then, until the innings has its share of the match's records. */
async function playInnings(number: number, times: number[]) {
  const [batting, bowling] = number % 2 ? [100, 200] : [200, 100]
  if (number > 1) await engine.onClickStartNextInnings({ inningsNumber: number })
  engine.setTeamsData(number % 2 ? 1 : 2)
  await open(batting + 1, batting + 2, bowling + 1)

  const records = () => match().ballsData[`inning${number as 1 | 2 | 3 | 4}Balls`].length
  for (let over = 1, wickets = 0; records() < RECORDS / 4; over++) {
    for (const ball of ['G0', 'G1', 'G4', 'Wd1', 'By1', 'G0', 'G2']) times.push(await timeBall(ball))
    if (over % 8 === 0 && wickets < 9) {
      await play(`No0(rto ${match().striker.id})`)
      await bat(batting + 3 + wickets++)
    }
    await bowl(bowling + 1 + (over % 2))
  }
}

/** The cost of a ball at the start and at the end of a five-day match, beside the time to write that match out once. */
test('a five-day match', async () => {
  await newMatch({ seriesType: 'Test', overs: 90 })
  const times: number[] = []
  for (const number of [1, 2, 3, 4]) await playInnings(number, times)

  const stored = readSavedBalls({ clubId: 12, matchId: 345 })!
  const writing = Array.from({ length: SAMPLE }, () => {
    const start = performance.now()
    JSON.stringify(stored)
    return performance.now() - start
  })
  const [start, end, floor] = [times.slice(0, SAMPLE), times.slice(-SAMPLE), writing].map(median)
  const milliseconds = (time: number) => `${time.toFixed(2)} ms`
  process.stdout.write(
    `Engine, ${RECORDS} records: a ball costs ${milliseconds(start!)} at the start and ${milliseconds(end!)} at the end, ` +
      `${(end! / floor!).toFixed(2)} times the ${milliseconds(floor!)} of writing the match out once (at most 1)\n`,
  )
  expect(end! / floor!).toBeLessThan(1)
})
