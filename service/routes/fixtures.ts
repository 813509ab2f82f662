/*
 * Keeps players' answers about a fixture, the eleven a captain picks and the fixtures themselves
 * in the shared store. Reading the statuses and picking the eleven both start in ownFixture, which
 * ties the signed-in player to a team. Answers are stored by fixture and player, elevens by
 * fixture and team, and the two are joined only when the statuses are read.
 */
import type { FixturePayload } from '#/api/fixtures'

import type { Fixture } from '../data/leagues'
import { ownTeam } from '../lists'
import { findFixture } from '../lookups'
import { resource } from '../resource'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { fixtureChanges } from '../schedule'
import { seriesOf } from '../seriesSettings'
import { signedIn } from '../session'
import { nextId, store } from '../store'

/** A fixture with the team for which the user plays in it. */
function ownFixture(request: RouteContext) {
  const { playerID } = signedIn(request)
  const fixture = findFixture(request)
  const team = ownTeam(fixture, playerID)
  if (!team) throw new Refusal('You don’t play in this match.')
  // For fixture 12 and team 5 the key is "12 5". Match creation in matchSetup.ts reads the elevens
  // by a key of the same form, so the two must change together.
  return { ...fixture, team, key: `${fixture.fixtureId} ${team.teamID}`, isCaptain: team.captain === playerID }
}

export const fixtureRoutes: Routes = {
  'GET /core/player/getAvailabilityStatus': (request) => {
    const { fixtureId, team, key, isCaptain, maximumPlayers } = ownFixture(request)
    return {
      fixturePlayerStatus: store.players
        .filter(({ playerID }) => team.squad.includes(playerID))
        .map(({ playerID, firstName, lastName }) => ({
          playerId: playerID,
          fName: firstName,
          lName: lastName,
          statusCode: store.availability.get(`${fixtureId} ${playerID}`) ?? '',
          playingXI: store.elevens.get(key)?.includes(playerID) ?? false,
        })),
      isCaptian: isCaptain,
      maximumPlayers,
    }
  },
  'POST /core/player/finalizePlayingXI': (request) => {
    const { key, isCaptain } = ownFixture(request)
    if (!isCaptain) throw new Refusal('Only the captain chooses the players.')
    // The new list replaces the earlier one whole; nothing is merged.
    store.elevens.set(key, request.body as number[])
  },
  'GET /core/player/createUpdatePlayerAvailableStatus': (request) => {
    signedIn(request)
    const { playerId, playerAvailabilityStatus = '' } = request.query
    // The default of '' lets a missing answer fail here like an unknown one, before anything is
    // stored.
    if (!['A', 'NA', 'NS'].includes(playerAvailabilityStatus)) throw new Refusal('Choose an answer.')
    store.availability.set(`${findFixture(request).fixtureId} ${playerId}`, playerAvailabilityStatus)
  },
  'POST /core/series/:series/fixture': resource<FixturePayload>(({ ids, leagueId, body }) => {
    const fixtureId = nextId(store.fixtures.map((fixture) => fixture.fixtureId))
    const fixture = { clubId: leagueId, fixtureId, matchId: 0, isComplete: 0, status: '' }
    // The changes are spread last, so they win over the defaults. A matchId of 0 marks a fixture
    // without a match, which the update below relies on.
    store.fixtures.push({ ...fixture, ...fixtureChanges(seriesOf(ids.series), body) } as Fixture)
  }, 'Fixture created successfully'),
  'PUT /core/series/:series/fixture/:fixture': resource<FixturePayload>(({ ids, body }) => {
    // The lookup reads its id from a query as text, so the id from the path is wrapped to look
    // like one.
    const fixture = findFixture({ query: { fixtureId: String(ids.fixture) } })
    if (fixture.matchId) throw new Refusal('This match is being scored already.')
    Object.assign(fixture, fixtureChanges(seriesOf(ids.series), body))
  }, 'Fixture updated successfully'),
  'GET /core/admin/deleteFixture': (request) => {
    signedIn(request)
    const fixture = findFixture(request)
    store.fixtures = store.fixtures.filter((other) => other !== fixture)
  },
}
