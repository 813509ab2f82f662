/*
 * Runs teamWithoutCaptain against the real store. Each row resets the store, lays its changes over
 * the common details, picks players and names the page from which the scorer wants to go on. The
 * expected value is the team whose captain is missing, or undefined when nothing stands in the
 * way.
 */
import { store } from '#/app/store'

import { selectPlayer, setMatchDetails } from '../createMatchSlice'
import type { MatchCreationDetails, TeamNumber } from '../matchCreationDetails'
import { teamWithoutCaptain } from './captainCheck'

const details: MatchCreationDetails = {
  teamOnePlayers: { 1: 'Ann', 2: 'Ben' },
  teamTwoPlayers: { 3: 'Eli' },
  teamOneCaptain: 1,
  teamTwoCaptain: 3,
}

test.each<[string, TeamNumber, number[], MatchCreationDetails, TeamNumber | undefined]>([
  ['plays', 1, [1], {}, undefined],
  ['was left out', 1, [2], {}, 1],
  ['was never named', 1, [1], { teamOneCaptain: undefined }, 1],
  ['belongs to a final eleven', 1, [], { teamOnePlayingXI: [1, 2] }, undefined],
  ['of the first team was left out', 2, [3], {}, 1],
  ['of the second team was left out', 2, [1], {}, 2],
  ['was left out where the other eleven is final', 2, [], { teamTwoPlayingXI: [3] }, undefined],
])('the captain %s', (_, page, picked, changes, expected) => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setMatchDetails({ ...details, ...changes }))
  // Player 3 is the only one of the second team, so the id alone tells for which team to pick.
  picked.forEach((id) => store.dispatch(selectPlayer({ team: id === 3 ? 2 : 1, id })))
  expect(teamWithoutCaptain(store.getState().createMatch, page)).toBe(expected)
})
