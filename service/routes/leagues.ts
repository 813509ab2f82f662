import type { League } from '../data/leagues'
import { findLeague, findSeries, findTeam } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

/** The leagues of the user; the edition of one league asks for that one only. */
function listLeagues({ query }: RouteContext) {
  const listed = ({ logoFilePath, ...league }: League) => ({ ...league, logo_file_path: logoFilePath })
  return store.leagues.filter(({ clubId }) => !query.clubId || clubId === Number(query.clubId)).map(listed)
}

export const leagueRoutes: Routes = {
  'GET /core/player/mygame/my-clubs': (request) => {
    signedIn(request)
    return listLeagues(request)
  },
  'GET /core/league/getClubList': listLeagues,
  'GET /core/league/getLeagueDetails': (request) => ({
    ...findLeague(request),
    canApprovePlayers: 1,
    canApproveProfileClaims: 1,
    approvePlayersCount: 0,
    profileClaimsCount: 0,
  }),
  'GET /core/series/getSeriesList': ({ query }) => ({
    seriesList: store.seriesList.filter(({ clubId }) => clubId === Number(query.clubId)),
    canCreate: 1,
  }),
  'GET /core/series/getSeriesDetails': (request) => {
    const { seriesName, ...series } = findSeries(request)
    return { ...series, name: seriesName, canChangeBGImage: 1 }
  },
  'GET /core/team/getTeam': (request) => {
    const team = findTeam(request)
    const captain = store.players.find(({ playerID }) => playerID === team.captain)
    return {
      ...team,
      captainName: `${captain?.firstName} ${captain?.lastName}`,
      viceCaptainName: '',
      canUpdate: 1,
      maxPlayersPerRoaster: 30,
    }
  },
  'GET /core/team/getTeamPlayers': (request) => {
    const { squad } = findTeam(request)
    return {
      teamPlayers: store.players.filter(({ playerID }) => squad.includes(playerID)),
      canAddPlayer: 1,
      canRemovePlayer: 1,
    }
  },
}
