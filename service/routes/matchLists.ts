import { internationalClubId, type Fixture, type Team } from '../data/leagues'
import { whoPlayed } from '../figures'
import { fixtureListItem, fixturesOf, matchesOf, matchListItem, ownTeam, page } from '../lists'
import type { RouteContext, Routes } from '../routing'
import { accountOf, signedIn } from '../session'
import { store } from '../store'

/** A guest has no player. */
const playerOf = ({ query }: RouteContext) => accountOf(query['X-Auth-Token'])?.playerID

const myTeams = (request: RouteContext) => {
  const { playerID } = signedIn(request)
  const clubId = Number(request.query.clubId)
  return store.teams.filter((team) => team.squad.includes(playerID) && (!clubId || team.clubId === clubId))
}

function teamEntry({ teamID, teamName, logo_file_path, clubId, seriesId }: Team) {
  const league = store.leagues.find((one) => one.clubId === clubId)
  const series = store.seriesList.find(({ seriesID }) => seriesID === seriesId)
  const { clubName, sport } = league ?? {}
  return { teamID, teamName, logo_file_path, clubId, clubName, sport, seriesId, seriesName: series?.seriesName }
}

/** Whoever opens a fixture for scoring makes a match of it, which stands among the matches from then on. */
const isToCome = ({ matchId }: Fixture) => !matchId

/** Matches and fixtures: those of a league, series or team, and the user's own. */
export const matchListRoutes: Routes = {
  'GET /core/match/getMatches': (request) => page(request, matchesOf(request)).map(matchListItem),
  'GET /core/match/getSchedule': (request) => ({
    fixtureList: page(request, fixturesOf(request, isToCome)).map((fixture) =>
      fixtureListItem(fixture, playerOf(request)),
    ),
    canCreate: 1,
  }),

  'GET /core/match/getInternationalMatches': () => {
    const asked = { query: { clubId: String(internationalClubId) } }
    const matches = matchesOf(asked)
    const isOver = ({ facts }: (typeof matches)[number]) => Boolean(facts.isComplete)
    return {
      liveMatches: matches.filter((match) => !isOver(match)).map(matchListItem),
      completedMatches: matches.filter(isOver).slice(0, 4).map(matchListItem),
      upcomingMatches: fixturesOf(asked, isToCome).map((fixture) => fixtureListItem(fixture)),
    }
  },

  /** Of the user, or of the player that the request names. */
  'GET /core/player/mygame/my-matches-all': (request) => {
    const playerId = Number(request.query.playerId) || signedIn(request).playerID
    const own = matchesOf(request, (match) => whoPlayed(match).includes(playerId))
    return { cricketMatches: page(request, own).map(matchListItem) }
  },
  'GET /core/player/mygame/my-schedules': (request) => {
    const { playerID } = signedIn(request)
    return fixturesOf(request, (fixture) => isToCome(fixture) && !!ownTeam(fixture, playerID)).map((fixture) =>
      fixtureListItem(fixture, playerID),
    )
  },
  /** The teams by the year of their series. The app asks for a second page and means all of them. */
  'GET /core/player/mygame/my-teams': (request) => {
    const yearOf = ({ seriesId }: Team) => store.seriesList.find(({ seriesID }) => seriesID === seriesId)!.year
    const teams = myTeams(request)
    const years = [...new Set(teams.map(yearOf))].sort().reverse()
    return Object.fromEntries(
      years.map((year) => [`Season ${year}`, teams.filter((team) => yearOf(team) === year).map(teamEntry)]),
    )
  },
}
