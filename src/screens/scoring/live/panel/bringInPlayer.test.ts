/*
 * Runs bringInPlayer against scripted matches and a fake service, and checks who is on strike,
 * which questions were asked and what the last ball records. Each test sets up a match, plays
 * balls written as a short string, then calls choose, which gives the same answer to every
 * question and collects the texts. Some tests also load or switch matches, to see that a choice
 * lasts and stays in its own match.
 */
import { glConfig } from '#/core/state/gl'
import { SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { noBowler, setActionsData, setBowler, setIsBowlerRetired } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import {
  batters,
  lastBall,
  loadMatch,
  match,
  newMatch,
  open,
  pickMatch,
  play,
  session,
} from '#/scoring/engine/testing/scorer'

import type { PlayerRole } from '../playerRoles'
import { bringInPlayer } from './bringInPlayer'
import { nextPanel } from './nextPanel'

// Jest lifts these mocks above the imports, so the modules under test already load with the
// replacements.
jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
// The service answers at once: nothing has to be waited for.
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => new Promise(() => {}) }))

/**
 * Emptied at the start of each choose, so it holds only the questions of the latest choice.
 */
let asked: string[]
/** Chooses a player, and answers what the app asks about it. */
async function choose(role: PlayerRole, id: number, isYes = true) {
  asked = []
  await bringInPlayer(session(), role, { id: String(id), value: `Player ${id}` }, async ({ text }) => {
    asked.push(text)
    return isYes
  })
}
const onStrike = () => match().striker.id
/**
 * One full over of six balls, with the runs on the first: over(1) plays G1 and then five times G0.
 */
const over = (runs = 0) => play(`G${runs} G0 G0 G0 G0 G0`)

/**
 * Needs an open match, since it writes to the current session. Tests that leave it out expect no
 * question about the strike.
 */
const withOnStrikeQuestion = () => setActionsData(session(), { enableOnStrikePopup: true })

test('the first players of an innings come without a question', async () => {
  await newMatch()
  withOnStrikeQuestion()
  await choose(SELECT_BATTER, 101)
  // The first batter already leaves a record, with runner 0 until the runner is chosen. Over and
  // ball stay at 0, as nothing has been bowled.
  expect(lastBall()).toMatchObject({ batsman: 101, runner: 0, over: 0, ball: 0 })
  await choose(SELECT_RUNNER, 102)
  await choose(SELECT_BOWLER, 201)
  expect(asked).toEqual([])
  expect(batters()).toEqual(['101: 0 (0)', '102: 0 (0)'])
  const comment = '<b>Player 201</b>, comes into the attack.'
  expect(lastBall()).toMatchObject({ batsman: 101, runner: 102, bowler: 201, over: 0, ball: 0, comment })
})

test('players come in also where the application store holds the match', async () => {
  // The switch is shared by the whole module, so finally turns it off even when an expectation
  // fails; otherwise the later tests would run on the store too.
  glConfig.useStore = true
  try {
    await newMatch({ matchId: 346 })
    withOnStrikeQuestion()
    for (const [role, id] of [
      [SELECT_BATTER, 101],
      [SELECT_RUNNER, 102],
      [SELECT_BOWLER, 201],
    ] as const) {
      await choose(role, id)
    }
    expect(lastBall()).toMatchObject({ batsman: 101, runner: 102, bowler: 201 })
    await over()
    await choose(SELECT_BOWLER, 202)
    expect(asked).toEqual(['Is A2 on Strike?'])
  } finally {
    glConfig.useStore = false
  }
})

test('the next over comes from the other end, unless the scorer knows better; a restart keeps his word', async () => {
  await newMatch()
  withOnStrikeQuestion()
  await open()
  await over()
  // Six balls without a run leave 101 at his end, so the new over proposes 102, who is A2. The yes
  // accepts that.
  await choose(SELECT_BOWLER, 202)
  expect(asked).toEqual(['Is A2 on Strike?'])
  expect(onStrike()).toBe(102)
  expect(lastBall()).toMatchObject({ over: 1, ball: 0, batsman: 102, runner: 101 })

  await over()
  // After the second over the proposal is A1. The no turns it down, so 102 faces again, and does
  // so after the match is loaded anew.
  await choose(SELECT_BOWLER, 201, false)
  expect(asked).toEqual(['Is A1 on Strike?'])
  expect(onStrike()).toBe(102)
  await loadMatch()
  expect(onStrike()).toBe(102)
})

// The striker's id also tells how many questions to expect: 101 means that the ends stay and
// nothing is asked, 102 that they change and the strike is asked about once.
test.each([
  ['in the middle of an over the ends stay', 'G0 G0 G0', 101, { over: 0, ball: 3 }],
  ['after his last ball the next over begins', 'G0 G0 G0 G0 G0 G0', 102, { over: 1, ball: 0 }],
])('the bowler retires: %s', async (_, balls, striker, place) => {
  await newMatch()
  withOnStrikeQuestion()
  await open()
  await play(balls)
  session().dispatch(setIsBowlerRetired(true))
  session().dispatch(setBowler(noBowler()))
  expect(nextPanel(session())).toBe('selectBowler')
  await choose(SELECT_BOWLER, 202)
  expect(asked).toHaveLength(striker === 101 ? 0 : 1)
  expect(onStrike()).toBe(striker)
  expect(lastBall()).toMatchObject({ bowler: 202, ...place })
  expect(nextPanel(session())).toBe('keypad')
})

test('a bowler past his overs comes on only when the scorer wants it', async () => {
  await newMatch({ overs: 3 })
  await open()
  await over()
  await choose(SELECT_BOWLER, 202)
  await over()
  // In a match of three overs, 201 has bowled one, and that is enough for the question to come.
  // The no leaves 202 as the bowler and the panel at the end of the over.
  await choose(SELECT_BOWLER, 201, false)
  expect(asked).toHaveLength(1)
  expect(match().bowler.id).toBe(202)
  expect(nextPanel(session())).toBe('overEnd')
  await choose(SELECT_BOWLER, 201)
  expect(match().bowler.id).toBe(201)
  // With no question about the strike, the ends simply change with each over: 101, then 102, then
  // 101 again.
  expect(onStrike()).toBe(101)
})

test.each([
  ['on strike', true, 103, 102],
  ['at the other end', false, 102, 103],
])('the new batter is %s, also when a note followed the wicket', async (_, isYes, striker, nonStriker) => {
  await newMatch()
  withOnStrikeQuestion()
  await open()
  // The wicket is the second entry and another one follows it, so the last ball alone doesn't show
  // that a batter is out.
  await play('G0 G0(b 101) No0')
  await choose(SELECT_BATTER, 103, isYes)
  expect(asked).toEqual(['Is Player 103 on Strike?'])
  expect(batters()).toEqual([`${striker}: 0 (0)`, `${nonStriker}: 0 (0)`])
  expect(lastBall()).toMatchObject({ batsman: striker, runner: nonStriker, over: 0 })
})

test('a new runner takes the strike when the striker is not on it', async () => {
  await newMatch()
  withOnStrikeQuestion()
  await open()
  // Here the runner is out, and 101 stays in with two balls faced. The no puts 103 on strike, and
  // the striker comes first in the list.
  await play('G0 G0(ro 102)')
  await choose(SELECT_RUNNER, 103, false)
  expect(asked).toEqual(['Is A1 on Strike?'])
  expect(batters()).toEqual(['103: 0 (0)', '101: 0 (2)'])
})

test('the comment quotes the career when the service tells it', async () => {
  await newMatch()
  // Innings not out don't count in the average: 90 / (6 - 2) = 22.50.
  const career = { matches: 9, runsScored: 90, innings: 6, notOuts: 2, highestScore: 41 }
  service.misbehave = (path) =>
    path.endsWith('/getStats') ? { reply: { responseState: true, data: { battingStats: [career] } } } : {}
  await choose(SELECT_BATTER, 101)
  const announcement = '<b>Player 101</b>, comes to the crease.'
  expect(lastBall().comment).toBe(`${announcement} </br> MAT:9 | RUNS:90 | AVG:22.50 | HR:41`)

  // A failed request costs only the career line; the player comes in all the same.
  service.misbehave = () => ({ status: 500 })
  await choose(SELECT_RUNNER, 102)
  expect(lastBall().comment).toBe('<b>Player 102</b>, comes to the crease.')
})

test('who comes in stays, and in his own match, whatever the scorer opens before his career is known', async () => {
  await newMatch()
  // The statistics stay unanswered until the test calls answer, so it decides what happens in
  // between.
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  service.misbehave = (path) => (path.endsWith('/getStats') ? { answersAfter } : {})
  // Not awaited on purpose: 101 has to be on strike, even after a reload, while his career is
  // still on its way.
  const choice = choose(SELECT_BATTER, 101)
  await loadMatch()
  expect(onStrike()).toBe(101)
  // The late answer arrives while another match is open. It must add no ball there, and the first
  // match must still have 101 when it is picked again.
  await pickMatch(777)
  answer()
  await choice
  expect(match().ballsData.inning1Balls).toEqual([])
  await pickMatch()
  expect(onStrike()).toBe(101)
})
