/*
 * Drives the first team's sheet through the store's actions and checks the list, the picks, the
 * captain and the keeper that result. Each test starts from the same details after a reset. The
 * helpers read the state anew at each call, because a dispatch can replace the sheet.
 */
import { store } from '#/app/store'
import { ASCENDING_BY_NUMBERS, ASCENDING_BY_NAMES, DESCENDING_BY_NAMES, DESCENDING_BY_NUMBERS } from '#/core/strings'

import {
  addClubPlayers,
  clearTeamSheets,
  dropNewPlayer,
  enterNewPlayer,
  selectPlayer,
  setBattingPosition,
  setMatchDetails,
  setShowClubPlayers,
  setWicketKeeper,
  sortTeam,
} from '../createMatchSlice'
import type { AddedPlayer } from './teamSheet'

const { dispatch, getState } = store
const sheet = () => getState().createMatch.teamSheets[1]
const names = () => sheet().players.map(({ value }) => value)
const pick = (...ids: number[]) => ids.forEach((id) => dispatch(selectPlayer({ team: 1, id })))
const zoe: AddedPlayer = { newPlayerId: 1700000000000, firstName: 'Zoe', lastName: 'Yates' }

/**
 * Integer keys are walked in rising order, here Bob, Ann, Cal, so only real sorting gives Ann,
 * Bob, Cal. Keeper 8 is not in the team, and player 9 is known to the club alone.
 */
const details = {
  teamOnePlayers: { 3: 'Cal', 1: 'Bob', 2: 'Ann' },
  clubOnePlayers: { 2: 'Ann', 9: 'Ida' },
  teamOneCaptain: 1,
  teamOneWicketKeeper: 8,
  maximumPlayers: 2,
}

beforeEach(() => {
  dispatch({ type: 'RESET' })
  dispatch(setMatchDetails(details))
})

test('lists a team by name, with its captain and keeper when they belong to it', () => {
  expect(names()).toEqual(['Ann', 'Bob', 'Cal'])
  expect(sheet().captain).toEqual({ id: 1, value: 'Bob' })
  expect(sheet().wicketKeeper).toBeUndefined()
})

test('a full side takes nobody until somebody is left out, however quick the taps', () => {
  // The third tap finds two of two places taken and changes nothing.
  pick(3, 1, 2)
  expect(sheet().playingEleven).toEqual([3, 1])
  // Tapping 3 again leaves him out, which makes room for 2.
  pick(3, 2)
  expect(sheet().playingEleven).toEqual([1, 2])
})

test('a new player stands first and plays, until he is removed', () => {
  dispatch(enterNewPlayer({ team: 1, player: zoe }))
  expect(names()).toEqual(['Zoe Yates', 'Ann', 'Bob', 'Cal'])
  expect(sheet().playingEleven).toEqual([zoe.newPlayerId])
  // The newest player stands first, so this makes Zoe the keeper; removing her must then clear
  // that role too.
  dispatch(setWicketKeeper({ team: 1, player: sheet().players[0]! }))
  dispatch(dropNewPlayer({ team: 1, id: zoe.newPlayerId }))
  expect(sheet()).toMatchObject({ playingEleven: [], newPlayers: [], wicketKeeper: undefined })
  expect(names()).toEqual(['Ann', 'Bob', 'Cal'])
})

test('takes players of the club once, and those of the team as what they are', () => {
  pick(1)
  const players = { 1: 'Bob', 2: 'Ann', 9: 'Ida' }
  dispatch(addClubPlayers({ team: 1, players }))
  // The second round finds all three picked and adds nobody. Three play although the maximum is
  // two, and only 9, whom the list lacked, counts as new.
  dispatch(addClubPlayers({ team: 1, players }))
  expect(sheet().playingEleven).toEqual([1, 2, 9])
  expect(sheet().newPlayers).toEqual([{ newPlayerId: 9, firstName: 'Ida', lastName: '' }])
  expect(names()).toEqual(['Ann', 'Bob', 'Cal', 'Ida'])
})

test('club players are picked afresh; going back keeps the picks and lists new players again', () => {
  pick(1)
  dispatch(setShowClubPlayers(true))
  expect(names()).toEqual(['Ann', 'Ida'])
  expect(sheet()).toMatchObject({ playingEleven: [], captain: undefined })
  pick(9)
  dispatch(enterNewPlayer({ team: 1, player: zoe }))
  // The list is built again with new players at its end, so Zoe moves from first to last.
  dispatch(setShowClubPlayers(false))
  expect(sheet().playingEleven).toEqual([9, zoe.newPlayerId])
  expect(names()).toEqual(['Ann', 'Bob', 'Cal', 'Zoe Yates'])
  dispatch(clearTeamSheets())
  expect(sheet()).toMatchObject({ playingEleven: [], newPlayers: [] })
})

test.each([
  [ASCENDING_BY_NAMES, ['Ann', 'Bob', 'Cal']],
  [DESCENDING_BY_NAMES, ['Cal', 'Bob', 'Ann']],
  // Ann has no position.
  [ASCENDING_BY_NUMBERS, ['Bob', 'Cal', 'Ann']],
  [DESCENDING_BY_NUMBERS, ['Cal', 'Bob', 'Ann']],
] as const)('sorts by %s', (order, expected) => {
  // Bob gets 3 and Cal 7. Rising order compares 3 with 7 and falling order -7 with -3, while Ann
  // gets the largest safe integer both times.
  dispatch(setBattingPosition({ playerId: 1, position: 3 }))
  dispatch(setBattingPosition({ playerId: 3, position: 7 }))
  dispatch(sortTeam({ team: 1, order }))
  expect(names()).toEqual(expected)
})
