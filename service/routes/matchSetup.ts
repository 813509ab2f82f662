/*
 * Takes a fixture from the scorer's list to a running match. scoringSchedules sorts the fixtures
 * by who scores them, creationDetails gathers what the form needs, and createMatch signs up new
 * players and hands both sides to startMatch. The remaining routes search umpires and club players
 * by name for that form.
 */
import type { PlayerId } from '#/scoring/engine/stateTypes'

import type { Fixture, Player, Team } from '../data/leagues'
import { namesOf, signUp, startMatch, teamsOf, type NewPlayer } from '../liveMatches'
import { fixturesOf } from '../lists'
import { findFixture } from '../lookups'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { umpireNames } from '../schedule'
import { signedIn } from '../session'
import { store } from '../store'

/**
 * Case is ignored, and a missing or empty search matches every text.
 */
const contains = (text: string, search = '') => text.toLowerCase().includes(search.toLowerCase())
const fullName = ({ firstName, lastName }: Player) => `${firstName} ${lastName}`

/** The scorer's own matches, those that nobody has begun and those of other scorers. */
function scoringSchedules(request: RouteContext) {
  const { userId } = signedIn(request)
  const fixtures = fixturesOf(request)
  // A fixture without a match has no scorer, so this gives undefined. For user 5, a scorer of 5
  // puts the fixture in the first list, undefined in the second and 8 in the third. The fallback
  // to userId in the third test keeps fixtures that nobody has begun out of it.
  const scorerOf = ({ matchId }: Fixture) => store.matches.find(({ facts }) => facts.matchId === matchId)?.scorer
  return {
    myMatches: fixtures.filter((fixture) => scorerOf(fixture) === userId),
    matchesReadyToStart: fixtures.filter((fixture) => !scorerOf(fixture)),
    otherInprogressMatches: fixtures.filter((fixture) => (scorerOf(fixture) ?? userId) !== userId),
    message: '',
    canUpdate: 1,
  }
}

const teamOf = (id: number) => store.teams.find(({ teamID }) => teamID === id)

/** Who umpires at one end: a person, or a team and the player whom it sends. */
const umpire = (fixture: Fixture, place: 1 | 2) => {
  // The place is worked into the keys, so both ends can be spread into one object. Mind the third
  // id: it is read from umpire1TPId but sent as umpireTP1Id.
  const names = umpireNames(fixture)
  return {
    [`umpire${place}Id`]: fixture[`umpire${place}Id`] ?? 0,
    [`umpire${place}Name`]: names[`umpire${place}Name`],
    [`umpireTP${place}Id`]: fixture[`umpire${place}TPId`] ?? 0,
    [`umpire${place}TeamId`]: fixture[`umpire${place}TeamId`] ?? 0,
    [`umpire${place}TeamName`]: names[`umpire${place}`],
  }
}

/** What is known of a fixture before its match is created. */
function creationDetails(fixture: Fixture) {
  const [one, two] = [teamOf(fixture.teamOne), teamOf(fixture.teamTwo)]
  const squad = (team?: Team) => namesOf(team?.squad ?? [])
  // The key has the form under which finalizePlayingXI stores the captain's choice. Until a choice
  // is made the list is empty.
  const finalEleven = (teamId: number) => store.elevens.get(`${fixture.fixtureId} ${teamId}`) ?? []
  // A fixture has a single clubId, so one list of the league's players serves both teams.
  const clubPlayers = namesOf(
    store.teams.filter(({ clubId }) => clubId === fixture.clubId).flatMap((team) => team.squad),
  )
  return {
    teamOne: fixture.teamOne,
    teamTwo: fixture.teamTwo,
    teamOneName: fixture.teamOneName,
    teamTwoName: fixture.teamTwoName,
    teamOnePlayers: squad(one),
    teamTwoPlayers: squad(two),
    clubOnePlayers: clubPlayers,
    clubTwoPlayers: clubPlayers,
    teamOneCaptain: one?.captain,
    teamTwoCaptain: two?.captain,
    teamOneWicketKeeper: one?.wicketKeeper,
    teamTwoWicketKeeper: two?.wicketKeeper,
    teamOnePlayingXI: finalEleven(fixture.teamOne),
    teamTwoPlayingXI: finalEleven(fixture.teamTwo),
    maximumPlayers: fixture.maximumPlayers,
    canAddPlayers: true,
    clubStructure: true,
    playersLatestMatchBattingPosition: {},
    playersLatestJerseyNumbers: {},
    maxOvers: fixture.maxOvers,
    ...umpire(fixture, 1),
    ...umpire(fixture, 2),
  }
}

/**
 * TeamPart<'Players', …> stands for the two keys team1Players and team2Players with the same type
 * of value.
 */
type TeamPart<Suffix extends string, Value> = Record<`team${1 | 2}${Suffix}`, Value>
type MatchCreation = TeamPart<'Players', PlayerId[]> &
  TeamPart<'NewPlayers', NewPlayer[]> &
  TeamPart<'WicketKeeper', PlayerId> & {
    overs: number
    playersBattingPosition: Record<PlayerId, number>
    playersLatestJerseyNumbers: Record<PlayerId, string>
  }

/** New players come under a temporary id and play under their own. */
function createMatch(request: RouteContext) {
  const { userId } = signedIn(request)
  const fixture = findFixture(request)
  // This check comes before any sign-up, so a refused request adds no players and uses up no match
  // id.
  if (fixture.matchId) throw new Refusal('This match is being scored already.')

  const [one, two] = teamsOf(fixture)
  const creation = request.body as MatchCreation
  const { team1NewPlayers, team2NewPlayers } = creation
  // Maps each temporary id to the id that signUp returns. It has to be complete before the sides
  // are built, because they are translated through it.
  const ids = new Map([
    ...team1NewPlayers.map((player) => [player.newPlayerId, signUp(player, one.teamID)] as const),
    ...team2NewPlayers.map((player) => [player.newPlayerId, signUp(player, two.teamID)] as const),
  ])
  // If signUp returned 210 for the temporary id 3, then 3 becomes 210, while an id that is not in
  // the map stays as it is.
  const ownId = (id: PlayerId) => ids.get(id) ?? id
  // New players follow the chosen ones. The wicketkeeper is translated too, as a new player may
  // keep wicket.
  const side = (players: PlayerId[], newPlayers: NewPlayer[], wicketKeeper: PlayerId) => ({
    players: [...players, ...newPlayers.map(({ newPlayerId }) => newPlayerId)].map(ownId),
    wicketKeeper: ownId(wicketKeeper),
  })
  // The match id is taken from the counter and moves it on. Object keys are text, so the ids of
  // the batting positions are turned into numbers before the map can find them.
  startMatch(fixture, store.nextMatchId++, {
    scorer: userId,
    sides: [
      side(creation.team1Players, team1NewPlayers, creation.team1WicketKeeper),
      side(creation.team2Players, team2NewPlayers, creation.team2WicketKeeper),
    ],
    overs: creation.overs,
    battingPositions: Object.fromEntries(
      Object.entries(creation.playersBattingPosition).map(([id, position]) => [ownId(Number(id)), position]),
    ),
    jerseyNumbers: creation.playersLatestJerseyNumbers,
  })
}

/** Names by id of the umpires, players or teams that a series offers. */
function findUmpires({ query }: RouteContext) {
  const teams = store.teams.filter(({ seriesId }) => seriesId === Number(query.seriesId))
  // Teams and players are limited to the series asked for, but any other search type falls back to
  // the store's umpires, whatever the series. The result is then narrowed by name.
  const names =
    query.searchType === 'Team'
      ? Object.fromEntries(teams.map(({ teamID, teamName }) => [teamID, teamName]))
      : namesOf(query.searchType === 'Player' ? teams.flatMap(({ squad }) => squad) : store.umpires)
  return Object.fromEntries(Object.entries(names).filter(([, name]) => contains(name, query.searchString)))
}

export const matchSetupRoutes: Routes = {
  'GET /core/scoring/livescore/schedules': scoringSchedules,
  'GET /core/scoring/livescore/get/details/forLiveMatchCreation': (request) => creationDetails(findFixture(request)),
  'GET /core/umpire/getUmpiresForSeries': findUmpires,
  'GET /core/scoring/livescore/getClubPlayers': ({ query }) => {
    // A player in two teams of the club is in this list twice, yet appears once in the result,
    // because the filter runs over the players.
    const ids = store.teams.filter(({ clubId }) => clubId === Number(query.clubId)).flatMap(({ squad }) => squad)
    return store.players.filter(
      (player) => ids.includes(player.playerID) && contains(fullName(player), query.searchStr),
    )
  },
  'POST /core/scoring/livescore/createLiveMatch': createMatch,
}
