/*
 * Plays short matches through the scoring engine and compares the rows of the score card as text.
 * The order of steps counts: a match or super over is set up, `open` puts the players in, then
 * balls are played, and each expectation reads the session as those steps left it. A row joins the
 * side's first innings with its second once that has begun.
 */
import { deletePastBall, setIsFollowon, startSuperOver } from '#/scoring/engine'
import { deliveries, engine, lastBall, newMatch, open, play, session } from '#/scoring/engine/testing/scorer'

import { placeOfBall } from '../strips/places'
import { isInProgress, oversLine, rowScore, secondInningsScore, type TeamScore } from './teamScores'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

/** A row as it reads on the card; the score of the innings in progress stands in stars. */
function row(number: 1 | 2) {
  const state = session()
  const text = (score: TeamScore) => {
    const line = `${score.runs}/${score.wickets} ${oversLine(state, score)}`
    return isInProgress(state, score) ? `*${line}*` : line
  }
  return [rowScore(state, number), secondInningsScore(state, number)]
    .filter((score) => score !== undefined)
    .map(text)
    .join(' & ')
}
const rows = () => [row(1), row(2)]

/**
 * Team 2 bats unless told otherwise. The third id given to `open` comes from the other side.
 */
async function startInnings(inningsNumber: number, team: 1 | 2 = 2) {
  await engine.onClickStartNextInnings({ inningsNumber })
  engine.setTeamsData(team)
  await (team === 1 ? open(101, 102, 201) : open(201, 202, 101))
}

test.each([
  [{ overs: 1 }, '4/0 (0.1 / 1 ov)', ['*0/0 (0.0 / 1 ov)*', '2/0 (1.0 / 1 ov)']],
  [{ seriesType: '100b', overs: 20 }, '4/0 (1 / 100b )', ['*0/0 (0 / 100b )*', '*2/0 (5 / 100b )*']],
  [{ isDls: true, t2RevisedOvers: 15 }, '4/0 (0.1 / 20 ov)', ['*0/0 (0.0 / 20 ov)*', '*2/0 (1.0 / 15 ov)*']],
])('of %o', async (details, first, [before, second]) => {
  // In the first case the chase has used 1.0 of 1 over, so it loses its stars although innings 2
  // is still the current one. In the last, the 15 revised overs limit the second row and leave the
  // first at 20.
  await newMatch(details)
  expect(row(1)).toBe(before)
  await open()
  await play('G4')
  await startInnings(2)
  await play('G2 G0 G0 G0 G0 G0')
  expect(rows()).toEqual([first, second])
})

test.each([
  ['without a follow-on', 0, ['1/0 (0.1  ov) & 3/0 (0.1  ov)', '2/0 (0.1  ov) & *4/0 (0.1  ov)*']],
  ['with one', 1, ['1/0 (0.1  ov) & *4/0 (0.1  ov)*', '2/0 (0.1  ov) & 3/0 (0.1  ov)']],
])('of a "Test" %s', async (_, isFollowon, expected) => {
  await newMatch({ seriesType: 'Test' })
  await open()
  await play('G1')
  await startInnings(2)
  await play('G2')
  // The flag decides whose innings the third and fourth are. With 0, row 1 takes the third and row
  // 2 the fourth; with 1 it is the other way round. The teams passed to `startInnings` below have
  // to match it.
  session().dispatch(setIsFollowon(isFollowon))
  await startInnings(3, isFollowon ? 2 : 1)
  await play('G3')
  await startInnings(4, isFollowon ? 1 : 2)
  await play('G4')
  expect(rows()).toEqual(expected)
})

test('of an over that has lost a ball: the one before its last isn’t the end', async () => {
  await newMatch()
  await open()
  await play('G1 G0 G0 G0 G0')
  // Takes a scoreless ball out of the five, which leaves four. The sixth ball bowled is then the
  // fifth that counts, so the over reads 0.5, and the next one makes it 1.0.
  await deletePastBall(session(), deliveries()[1]!)
  await play('G0')
  expect(row(1)).toBe('*1/0 (0.5 / 20 ov)*')
  await play('G0')
  expect(row(1)).toBe('*1/0 (1.0 / 20 ov)*')
})

test('of a super over: each side keeps its row, whoever bats first', async () => {
  await newMatch({ overs: 1 })
  // Team 2 bats first here, so row 1 has no score yet and reads as an empty string.
  startSuperOver(session(), 2)
  await open(201, 202, 101)
  await play('G6 G0 G0 G0 G0 G0')
  expect(rows()).toEqual(['', '*6/0 (1.0 / 1 ov)*'])
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await open(101, 102, 201)
  await play('G1')
  expect(rows()).toEqual(['*1/0 (0.1 / 1 ov)*', '6/0 (1.0 / 1 ov)'])
})

test.each([
  ['Twenty20', '*0/0 (0.0 / 1 ov)*', '*1/0 (0.1 / 1 ov)*', '0.1'],
  ['100b', '*0/0 (0 / 5 )*', '*1/0 (1 / 5 )*', '1'],
])('a second super over of "%s" counts its own balls', async (seriesType, before, after, place) => {
  await newMatch({ seriesType })
  startSuperOver(session(), 1)
  await open()
  await play('G1 G1 G1 G1 G1 G1')
  // Six balls were played in the first super over. The new one has to start from none, so one ball
  // later the count is 0.1, or 1 in "100b".
  startSuperOver(session(), 1)
  expect(row(1)).toBe(before)
  await open()
  await play('G1')
  expect([row(1), placeOfBall(lastBall(), seriesType)]).toEqual([after, place])
})
