import type { PlayerId } from '#/scoring/engine/stateTypes'

import type { Fixture, Team } from './data/leagues'
import { changeMatch, startMatch } from './liveMatches'
import { resetStore, store } from './store'

const fixtureOf = (id: number) => store.fixtures.find(({ fixtureId }) => fixtureId === id)!

/** Opens a fixture with the first players of both squads, in the shirts that they own. */
function startSampleMatch(fixture: Fixture, matchId: number, scorer: number) {
  const teamOf = (id: number) => store.teams.find(({ teamID }) => teamID === id)!
  const [one, two] = [teamOf(fixture.teamOne), teamOf(fixture.teamTwo)]
  const side = ({ squad, wicketKeeper }: Team) => ({ players: squad.slice(0, fixture.maximumPlayers), wicketKeeper })
  const shirt = (id: PlayerId) => [id, store.players.find(({ playerID }) => playerID === id)!.jerseyNumber]
  return startMatch(fixture, matchId, {
    scorer,
    sides: [side(one), side(two)],
    jerseyNumbers: Object.fromEntries([...one.squad, ...two.squad].map(shirt)),
  })
}

export function loadSampleData() {
  resetStore()
  startSampleMatch(fixtureOf(500), 9001, 7)
  changeMatch(startSampleMatch(fixtureOf(503), 9100, 8), { status: 'live', tossWon: 22, battingFirst: 22 })
}

/** One more match like 9001. */
export function addSampleMatch(matchId: number) {
  const fixture = { ...fixtureOf(500), fixtureId: matchId, isComplete: 0 }
  store.fixtures.push(fixture)
  return startSampleMatch(fixture, matchId, 7)
}
