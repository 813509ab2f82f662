/*
 * Answers requests about leagues, their series and teams, and changes leagues, teams and squads in
 * the store. listLeagues serves both the user's own leagues and those of another player.
 * teamGroups sorts teams into the groups of their series, and both the team list and the points
 * table are built on it.
 */
import type { LeagueCreateBody } from '#/api/leagues'
import { formatDate } from '#/core/dates'
import type { PlayerId } from '#/scoring/engine/stateTypes'

import { league, type League } from '../data/leagues'
import { ofLeague, matchesOf, page, withDivisions } from '../lists'
import { namesOf } from '../liveMatches'
import { findLeague, findSeries, findTeam } from '../lookups'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { groupOf, groupsOf } from '../seriesSettings'
import { signedIn, viewerOf } from '../session'
import { pointsTable } from '../statistics'
import { nextId, store } from '../store'

/**
 * Only the key of the logo changes, to the spelling that the response uses.
 */
const listed = ({ logoFilePath, ...league }: League) => ({ ...league, logo_file_path: logoFilePath })

/** The leagues of the user; the edition of one league asks for that one only. */
function listLeagues({ query }: RouteContext) {
  // A league without a role is left out even when it is asked for by id. Without a clubId every
  // league with a role stays.
  return store.leagues
    .filter(({ clubId, role }) => role && (!query.clubId || clubId === Number(query.clubId)))
    .map(listed)
}

/** The teams of a series, or of each of its divisions; without a series those of the league. A team has its group. */
function teamGroups(request: RouteContext) {
  const { seriesId, clubId, teamId } = request.query
  const series = seriesId
    ? withDivisions(Number(seriesId))
    : store.seriesList.filter((one) => one.clubId === Number(clubId))
  // Each series is split into its groups, and each group takes the teams of that series that
  // groupOf puts there. The last filter has two meanings: with a teamId it keeps the whole group
  // around that team, and without one it drops groups that have no teams.
  return series
    .flatMap((one) =>
      groupsOf(one).map((group) => ({
        group,
        teams: store.teams.filter(
          (team) => team.seriesId === one.seriesID && groupOf(one, team).groupId === group.groupId,
        ),
      })),
    )
    .filter(({ teams }) => (Number(teamId) ? teams.some(({ teamID }) => teamID === Number(teamId)) : teams.length))
}

function createLeague(request: RouteContext) {
  signedIn(request)
  const { name, sport, city, country } = request.body as LeagueCreateBody
  if (store.leagues.some(({ clubName }) => clubName === name)) throw new Refusal('The name is taken.')
  const clubId = nextId(store.leagues.map((one) => one.clubId))
  // The role matters, since listLeagues skips leagues that have none.
  store.leagues.push(
    league(clubId, name, { sport, location: `${city}, ${country}`, role: 'Playing', currentSeries: '' }),
  )
  return { clubId, message: `${name} has been created.` }
}

export const leagueRoutes: Routes = {
  'POST /core/league/createUpdateLeague': createLeague,
  'GET /core/player/mygame/my-clubs': (request) => {
    const userId = Number(request.query.userId)
    // A missing userId becomes NaN, which counts as the user's own request, just as the viewer's
    // own id does.
    const isOther = userId && userId !== viewerOf(request)
    if (!isOther) return signedIn(request) && listLeagues(request)
    // An account leads from the user id to the player id. Where no account matches, the given id
    // is itself taken as a player id.
    const playerId = store.accounts.find((account) => account.userId === userId)?.playerID ?? userId
    const clubs = store.teams.filter(({ squad }) => squad.includes(playerId)).map(({ clubId }) => clubId)
    // The list still starts from leagues in which a role is set, then narrows to those where the
    // other player is in a squad. The role is overwritten because the stored one is not that
    // player's.
    return listLeagues(request)
      .filter(({ clubId }) => clubs.includes(clubId))
      .map((league) => ({ ...league, role: 'Playing' }))
  },
  'GET /core/league/getClubList': listLeagues,
  'GET /core/league/getLeagueDetails': (request) => ({
    ...findLeague(request),
    canApprovePlayers: 1,
    canApproveProfileClaims: 1,
    approvePlayersCount: ofLeague(request, store.unApprovedPlayers).length,
    profileClaimsCount: ofLeague(request, store.profileClaims).length,
  }),
  'GET /core/series/getSeriesList': (request) => ({
    seriesList: page(
      request,
      store.seriesList
        .filter(
          ({ clubId, year }) => clubId === Number(request.query.clubId) && year.includes(request.query.year ?? ''),
        )
        .map(({ logoPath, ...series }) => ({ ...series, logo_file_path: logoPath, canUpdate: 1, canDelete: 1 })),
    ),
    canCreate: 1,
  }),
  'GET /core/team/getTeamsList': (request) => ({
    teamsList: teamGroups(request).map(({ group, teams }) => ({
      ...group,
      teams: teams.map((team) => ({
        ...team,
        captainName: namesOf([team.captain])[team.captain],
        viceCaptainName: '',
        canUpdate: 1,
        canDelete: 1,
      })),
    })),
    canCreate: 1,
  }),
  'GET /core/team/getPointsTable': (request) => {
    // The team is blanked here and for teamGroups, and the choice of group is made separately
    // below.
    const matches = matchesOf({ query: { ...request.query, teamId: '' } })
    const teamId = Number(request.query.teamId)
    // A group that holds the asked team stays whole, so its rivals remain in the table. Without a
    // teamId all groups pass.
    const groups = teamGroups({ ...request, query: { ...request.query, teamId: '' } }).filter(
      ({ teams }) => !teamId || teams.some((team) => team.teamID === teamId),
    )
    // The count is taken after filtering: a series with groups A and B shows both names, but
    // asking for one team of A leaves one group, headed 'League Points Table'.
    return groups.map(({ group, teams }) => ({
      groupName: groups.length > 1 ? group.groupName : 'League Points Table',
      teams: pointsTable(teams, matches).map((team) => ({ team })),
    }))
  },
  'GET /core/series/getSeriesDetails': (request) => {
    const { seriesName, startDate, ...series } = findSeries(request)
    return { ...series, name: seriesName, startDate: formatDate({ dateString: startDate }), canChangeBGImage: 1 }
  },
  'GET /core/team/getTeam': (request) => {
    const team = findTeam(request)
    return {
      ...team,
      captainName: namesOf([team.captain])[team.captain] ?? '',
      viceCaptainName: '',
      canUpdate: 1,
      maxPlayersPerRoaster: 30,
    }
  },
  'GET /core/admin/deleteTeam': (request) => {
    signedIn(request)
    const team = findTeam(request)
    // Fixtures refer to teams by id, so a team that one of them still names has to stay.
    if (store.fixtures.some(({ teamOne, teamTwo }) => [teamOne, teamTwo].includes(team.teamID))) {
      throw new Refusal(`${team.teamName} have matches and can't be deleted.`)
    }
    store.teams = store.teams.filter((other) => other !== team)
  },
  'POST /core/admin/deletePlayerFromTeam': (request) => {
    signedIn(request)
    const team = findTeam(request)
    // The ids are turned into numbers because a Set compares strictly: '41' would not match 41 in
    // the squad.
    const leaving = new Set((request.body as PlayerId[]).map(Number))
    team.squad = team.squad.filter((id) => !leaving.has(id))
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
