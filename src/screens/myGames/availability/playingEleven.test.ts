/*
 * Checks the rules of choosing players without a screen: how an answer changes the selection, when
 * a full team is closed, where the captain starts and how players are grouped.
 */
import { afterAnswer, canChange, groupPlayers, namedBefore, type Selection } from './playingEleven'

/**
 * `choosing()` without players differs from `notYet` in `isOn` alone, and that decides whether an
 * available player joins.
 */
const choosing = (...players: number[]): Selection => ({ players, isOn: true })
const notYet: Selection = { players: [], isOn: false }

test.each<[before: Selection, playerId: number, code: 'A' | 'NA' | 'NS', after: Selection]>([
  [notYet, 1, 'A', notYet],
  [choosing(), 1, 'A', choosing(1)],
  [choosing(), 1, 'NA', choosing()],
  [choosing(2), 1, 'A', choosing(2, 1)],
  [choosing(2, 1), 2, 'A', choosing(1)],
  [choosing(2, 1), 1, 'NS', choosing(2)],
  [choosing(2), 1, 'NA', choosing(2)],
])('%j: player %i answers %s', (before, playerId, code, after) => {
  expect(afterAnswer(before, playerId, code)).toEqual(after)
})

test('a full eleven changes only within itself', () => {
  // Two of two places are taken, so 1 and 2 can change and 3 can't; with a third place he can.
  expect([1, 2, 3].map((id) => canChange(choosing(1, 2), id, 2))).toEqual([true, true, false])
  expect(canChange(choosing(1, 2), 3, 3)).toBe(true)
})

test('the captain begins with the players whom he has named', () => {
  const fixturePlayerStatus = [1, 2, 3].map((playerId) => ({ playerId, playingXI: playerId > 1 }))
  expect(namedBefore({ fixturePlayerStatus })).toEqual(choosing(2, 3))
  expect(namedBefore()).toEqual(notYet)
})

test('players stand in groups, and without an answer in one of their own', () => {
  // The index serves as id. Players 1 and 3, with an empty and a missing code, share "NR", and the
  // groups come in the order of their first player.
  const players = (['NS', '', 'A', undefined, 'NS'] as const).map((statusCode, playerId) => ({ playerId, statusCode }))
  expect(groupPlayers(players).map(([code, group]) => [code, group.map(({ playerId }) => playerId)])).toEqual([
    ['NS', [0, 4]],
    ['NR', [1, 3]],
    ['A', [2]],
  ])
})
