import { keyValueStore } from '#/core/storage'
import { deletePastBall, isDelivery, setActionsData, startSuperOver, type Decisions } from '#/scoring/engine'
import {
  bat,
  bowl,
  deliveries,
  engine,
  match,
  newMatch,
  open,
  play,
  loadMatch,
  restart,
  run,
  score,
  session,
} from '#/scoring/engine/testing/scorer'

import { nextPanel } from './nextPanel'
import { undo } from './undo'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const panel = () => nextPanel(session())

/** A match of small sides: 101 and on against 201 and on. */
const newGame = (details: Parameters<typeof newMatch>[0] = {}) => newMatch({ size: 4, overs: 1, ...details })

const decide = (choice: Decisions) => session().journal.decide((decided) => ({ ...decided, ...choice }))

const dots = (count: number) => 'G0 '.repeat(count)

async function startSecondInnings(striker = 201, nonStriker = 202, bowler = 101) {
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await open(striker, nonStriker, bowler)
}

test('an innings asks for its players, takes balls and ends each over', async () => {
  await newGame({ overs: 2 })
  expect(panel()).toBe('selectBatter')
  await bat(101)
  expect(panel()).toBe('selectRunner')
  await run(102)
  expect(panel()).toBe('selectBowler')
  await bowl(201)
  expect(panel()).toBe('keypad')

  await play(`${dots(5)} Wd1 Wd1`)
  expect(panel()).toBe('keypad')
  await play('G0')
  expect(panel()).toBe('overEnd')

  decide({ isPlusOneBallClicked: true })
  expect(panel()).toBe('keypad')
  await undo(session())
  expect([panel(), deliveries().length]).toEqual(['overEnd', 8])
  decide({ isPlusOneBallClicked: true })
  await play('G0')
  expect(panel()).toBe('overEnd')

  await bowl(202)
  await play(`${dots(5)} Wd1`)
  expect(panel()).toBe('keypad')
  await play('G0 No0')
  expect(panel()).toBe('innings')
})

test('a wicket asks for a batter, the last one for the next innings', async () => {
  await newGame({ overs: 5 })
  await open()
  await play('G0(b 101)')
  expect(panel()).toBe('selectBatter')
  await bat(103)
  await play('G0(b 103)')
  await bat(104)
  await play('G0(b 104)')
  expect(panel()).toBe('innings')
})

test.each([
  ['an innings', 'isSecondInningsClicked', 'innings'],
  ['the match', 'isEndMatchClicked', 'endMatch'],
] as const)('an undo takes back the end of %s that was asked for, and only then a ball', async (_, asked, end) => {
  await newGame()
  await open()
  await play('G1 G2')
  decide({ asked })
  expect(panel()).toBe(end)
  await undo(session())
  expect([panel(), score()]).toEqual(['keypad', '3/0 (0.2)'])
  await undo(session())
  expect(score()).toBe('1/0 (0.1)')
})

test('swapped ends hold until the next ball, after a restart and once that is undone; an undo takes them back', async () => {
  await newGame()
  await open()
  await play('G1')
  engine.swapEnds()
  await restart()
  expect(match().striker.id).toBe(101)
  await play('G1')
  await undo(session())
  expect(match().striker.id).toBe(101)
  await undo(session())
  expect([match().striker.id, score()]).toEqual([102, '1/0 (0.1)'])
  await undo(session())
  expect(score()).toBe('0/0 (0.0)')
})

type Chase = [
  name: string,
  details: Parameters<typeof newGame>[0] & { ballsPerOver?: number },
  balls: string,
  panel: string,
]
test.each<Chase>([
  ['won with a ball to spare', {}, `${dots(4)} G3`, 'endMatch'],
  ['level', {}, `${dots(5)} G2`, 'superOver'],
  ['lost', {}, dots(6), 'endMatch'],
  ['lost, and a note after it', {}, `${dots(6)} No0`, 'endMatch'],
  ['a wide before the last ball', {}, `${dots(5)} Wd1`, 'keypad'],
  ['eight balls an over', { ballsPerOver: 8 }, dots(6), 'keypad'],
  ['eight balls an over, all bowled', { ballsPerOver: 8 }, dots(8), 'endMatch'],
  ['five balls an over, all bowled', { ballsPerOver: 5 }, dots(5), 'endMatch'],
  ['"100b"', { seriesType: '100b' }, dots(5), 'endMatch'],
  ['a target set for rain', { isDls: true, t2Target: 5, t2RevisedOvers: 1 }, 'G4', 'keypad'],
  ['a target set for rain, reached', { isDls: true, t2Target: 5, t2RevisedOvers: 1 }, 'G4 G1', 'endMatch'],
  ['fewer overs for rain', { overs: 2, isDls: true, t2Target: 5, t2RevisedOvers: 1 }, dots(6), 'endMatch'],
])('a chase of 3 runs: %s', async (_, { ballsPerOver, ...details }, balls, expected) => {
  await newGame(details)
  if (ballsPerOver) setActionsData(session(), { ballsPerOver })
  await open()
  await play('G2')
  await startSecondInnings()
  await play(balls)
  expect(panel()).toBe(expected)
})

test('an over that has lost a ball isn’t over, whatever the number of its last one', async () => {
  await newGame()
  await open()
  await play('G2')
  await startSecondInnings()
  await play(`${dots(5)} G2`)
  await deletePastBall(session(), deliveries(2)[2]!)
  expect([panel(), engine.checkIsSuperOver()]).toEqual(['keypad', false])
  await play('G0')
  expect(panel()).toBe('superOver')
})

test('the scorer closes an innings or the match early, but not for another visit', async () => {
  await newGame({ overs: 5 })
  await open()
  await play('G1')
  decide({ asked: 'isSecondInningsClicked' })
  expect(panel()).toBe('innings')
  decide({ asked: 'isEndMatchClicked' })
  expect(panel()).toBe('endMatch')
  await loadMatch()
  expect(panel()).toBe('keypad')
})

describe('a super over', () => {
  const six = { first: 'G6', rest: dots(5) }
  async function playSuperOver(first: string, second: string) {
    startSuperOver(session(), 2)
    expect(panel()).toBe('selectBatter')
    await open(201, 202, 101)
    await play(first)
    expect(panel()).toBe('innings')
    await engine.onClickStartNextInnings({ inningsNumber: 2 })
    await open(101, 102, 201)
    expect(panel()).toBe('keypad')
    await play(second)
  }

  test.each([
    ['an ordinary match', {}],
    ['a match with a target set for rain', { isDls: true, t2Target: 3, t2RevisedOvers: 1 }],
    ['a match with sides that bat twice', { seriesType: '2X', overs: 2 }],
  ])('after %s goes on until one side is ahead', async (_, details) => {
    await newGame(details)
    await open()
    await play('G2')
    await startSecondInnings()
    await playSuperOver(`${six.first} ${six.rest}`, `${six.first} ${six.rest}`)
    expect(panel()).toBe('superOver')
    await playSuperOver(dots(6), 'G1')
    expect(panel()).toBe('endMatch')
  })

  test('that has only a note keeps its side after a restart; another phone asks who begins it', async () => {
    await newGame()
    startSuperOver(session(), 1)
    await engine.createBall({ ballType: 'No Count Ball', comment: 'Drinks' })
    await restart()
    expect(panel()).toBe('selectBatter')
    keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))
    await restart()
    expect(panel()).toBe('superOver')
    startSuperOver(session(), 1)
    expect([panel(), match().battingTeamName]).toEqual(['selectBatter', 'Lions'])
    await open()
    await play('G1')
    expect([panel(), score()]).toEqual(['keypad', '1/0 (0.1)'])
  })

  test('has as many balls as the format, whatever the match had', async () => {
    await newGame()
    setActionsData(session(), { ballsPerOver: 8 })
    await playSuperOver(`G1 ${dots(5)}`, dots(6))
    expect(panel()).toBe('endMatch')
  })

  test.each([
    ['lost', 'G2', 'endMatch'],
    ['level', '', 'superOver'],
  ])('ends each innings with the second wicket, also off a wide: %s', async (_, first, expected) => {
    await newGame()
    startSuperOver(session(), 1)
    await open()
    await play(`${first} G0(b 101)`)
    await bat(103)
    expect(panel()).toBe('keypad')
    await play('Wd0(st 103)')
    expect(panel()).toBe('innings')

    await engine.onClickStartNextInnings({ inningsNumber: 2 })
    await open(201, 202, 101)
    await play('G0(b 201)')
    await bat(203)
    expect(panel()).toBe('keypad')
    await play('No0(mk 203)')
    expect(panel()).toBe(expected)
  })
})

describe('a "Test"', () => {
  const allOut = async (players: [number, number, number], bowler: number, runs: number) => {
    const [one, two, three] = players
    await open(one, two, bowler)
    await play(`G${runs} G0(b ${one})`)
    if (panel() === 'selectBatter') await bat(three)
    await play(`G0(b ${three})`)
  }
  const startInnings = async (inningsNumber: number, team: number) => {
    await engine.onClickStartNextInnings({ inningsNumber })
    engine.setTeamsData(team)
  }
  const lions: [number, number, number] = [101, 102, 103]
  const tigers: [number, number, number] = [201, 202, 203]

  test.each([
    ['an innings defeat', 0, [2, 8, 4], 'endMatch'],
    ['a target for the last innings', 0, [2, 4, 4], 'innings'],
    ['an innings defeat after a follow-on', 1, [8, 2, 4], 'endMatch'],
    ['a target after a follow-on', 1, [8, 4, 6], 'innings'],
  ] as const)('has %s', async (_, isFollowon, [first, second, third], expected) => {
    await newGame({ seriesType: 'Test', size: 3, isFollowon })
    await allOut(lions, 201, first)
    expect(panel()).toBe('innings')
    await startInnings(2, 2)
    await allOut(tigers, 101, second)
    await startInnings(3, isFollowon ? 2 : 1)
    await (isFollowon ? allOut(tigers, 101, third) : allOut(lions, 201, third))
    expect(panel()).toBe(expected)

    if (expected === 'endMatch') return
    await startInnings(4, isFollowon ? 1 : 2)
    await (isFollowon ? open(101, 102, 201) : open(201, 202, 101))
    await play('G2')
    expect(panel()).toBe('keypad')
    await play('G1')
    expect(panel()).toBe('endMatch')
  })
})

describe('"2X"', () => {
  const game = { seriesType: '2X', overs: 2 }

  test('lets the sides bat in turns', async () => {
    await newGame(game)
    await open()
    await play(`G4 ${dots(5)}`)
    expect(panel()).toBe('startSecondInnings')
    await startSecondInnings()
    await play(`G6 ${dots(5)}`)
    expect(panel()).toBe('continueFirstInnings')
    engine.onPressContinueFirstInnings()
    await bowl(202)
    await play(`G4 ${dots(5)}`)
    expect(panel()).toBe('continueSecondInnings')
    engine.onPressContinueSecondInnings()
    await bowl(102)
    await play('G2')
    expect(panel()).toBe('keypad')
    await play('G1')
    expect(panel()).toBe('endMatch')
  })

  const bowlTeamOneOut = async () => {
    await play('G0(b 101)')
    await bat(103)
    await play('G0(b 103)')
  }

  test('gives team two one turn when team one is all out in its first', async () => {
    await newGame({ ...game, size: 3 })
    await open()
    await play('G4')
    await bowlTeamOneOut()
    expect([panel(), match().currentInningsNumber]).toEqual(['selectBatter', 2])
    await open(201, 202, 101)
    await play(dots(5))
    expect(panel()).toBe('keypad')
    await play('G0')
    expect(panel()).toBe('endMatch')
  })

  test('lets team two answer when team one is all out in its second turn', async () => {
    await newGame({ ...game, size: 3 })
    await open()
    await play(`G4 ${dots(5)}`)
    await startSecondInnings()
    await play(dots(6))
    engine.onPressContinueFirstInnings()
    await bowl(202)
    await play(`G0 G0(b ${match().striker.id})`)
    await bat(103)
    await play('G0(b 103)')
    expect([panel(), match().currentInningsNumber]).toEqual(['overEnd', 2])
  })
})

describe('"2X" with half an over to each turn', () => {
  /** One over and a half for each turn. */
  const game = { seriesType: '2X', overs: 3 }
  const playTurn = async (bowlers: [number, number]) => {
    await play(dots(6))
    await bowl(bowlers[1])
    await play(dots(3))
  }

  test('a ball added to an over is not taken from the turn', async () => {
    await newGame(game)
    await open()
    await play(dots(6))
    decide({ isPlusOneBallClicked: true })
    await play('G0')
    await bowl(202)
    await play(dots(2))
    expect(panel()).toBe('keypad')
    await play('G0')
    expect(panel()).toBe('startSecondInnings')
  })

  test('the turn ends when the scorer ends its over, and the rest of the over is bowled later', async () => {
    await newGame(game)
    await open()
    await play(dots(6))
    await bowl(202)
    await play('G0')
    await engine.endOver()
    expect(panel()).toBe('startSecondInnings')

    await startSecondInnings()
    await playTurn([101, 102])
    expect(panel()).toBe('continueFirstInnings')
    engine.onPressContinueFirstInnings()
    await play(dots(2))
    expect(panel()).toBe('keypad')
    await engine.endOver()
    expect([panel(), match().currentInningsNumber]).toEqual(['overEnd', 1])
  })

  test.each([1, 2])('a ball that innings %i has lost doesn’t send the sides round', async (inningsNumber) => {
    await newGame(game)
    await open()
    await playTurn([201, 202])
    await startSecondInnings()
    await playTurn([101, 102])
    engine.onPressContinueFirstInnings()
    await play(dots(3))
    await bowl(201)
    await play(dots(6))
    expect(panel()).toBe('continueSecondInnings')
    engine.onPressContinueSecondInnings()
    await deletePastBall(session(), deliveries(inningsNumber).at(-1)!)
    expect([panel(), match().currentInningsNumber]).toEqual(['keypad', 2])
  })

  test('team one has its last over to the end, also when nobody of team two is left', async () => {
    await newGame({ ...game, overs: 2 })
    await open()
    await play(`G4 ${dots(5)}`)
    await startSecondInnings()
    await play('G0(b 201)')
    await bat(203)
    await play('G0(b 203)')
    await bat(204)
    await play('G0(b 204)')
    expect(panel()).toBe('continueFirstInnings')
    engine.onPressContinueFirstInnings()
    await bowl(202)
    await play(dots(6))
    await deletePastBall(session(), deliveries(1).at(-3)!)
    expect(panel()).toBe('keypad')
    await play('G0')
    expect(panel()).toBe('continueSecondInnings')
    engine.onPressContinueSecondInnings()
    expect(panel()).toBe('endMatch')
  })

  test('team two goes on with its innings when the scorer closes that of team one', async () => {
    await newGame(game)
    await open()
    await playTurn([201, 202])
    await startSecondInnings()
    await playTurn([101, 102])
    engine.onPressContinueFirstInnings()
    await play('G0')
    decide({ asked: 'isSecondInningsClicked' })
    expect(panel()).toBe('continueSecondInnings')
    engine.onPressContinueSecondInnings()
    await play('G0')
    expect([panel(), deliveries(2).at(-1)]).toMatchObject(['keypad', { over: 1, ball: 4 }])
  })
})

describe('pair cricket', () => {
  const pairs = { seriesType: 'PairCricket', overs: 6, oversPerPair: 1 }

  test('ends when every pair has batted, and not at the target', async () => {
    await newGame(pairs)
    await open()
    await play(`G1 ${dots(5)}`)
    expect(panel()).toBe('selectBatter')
    await bat(103)
    await run(104)
    await bowl(202)
    await play(`${dots(5)} Wd1`)
    expect(panel()).toBe('keypad')
    await play('G0')
    expect(panel()).toBe('innings')

    await startSecondInnings()
    await play(`G4 ${dots(5)}`)
    expect(panel()).toBe('selectBatter')
    await bat(203)
    await run(204)
    await bowl(102)
    await play(dots(6))
    expect(panel()).toBe('endMatch')
  })

  test('asks for nobody when the last pair has left and its over has lost a ball since', async () => {
    await newGame(pairs)
    await open()
    await play(dots(6))
    await bat(103)
    await run(104)
    await bowl(202)
    await play(dots(6))
    await deletePastBall(session(), deliveries(1).findLast(isDelivery)!)
    expect(panel()).toBe('innings')
  })

  test('offers no super over while pairs are still to bat', async () => {
    await newGame({ ...pairs, size: 6 })
    await open()
    await play(`G1 ${dots(5)}`)
    await startSecondInnings()
    for (const [one, two] of [
      [201, 202],
      [203, 204],
    ] as const) {
      if (one > 201) {
        await bat(one)
        await run(two)
        await bowl(102)
      }
      await play(dots(6))
    }
    await bat(205)
    await run(206)
    await bowl(101)
    await play('G1(ro 205)')
    expect(panel()).toBe('keypad')
  })
})
