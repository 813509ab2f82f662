/*
 * Lets administrators list teams by group, create and change them, and add players to their
 * squads. Creating and changing share teamFields, which checks the group against the series before
 * anything is stored. Where a series has divisions, a new team must go into one of them.
 */
import type { AddTeamPlayersPayload, TeamPayload } from '#/api/teams'

import { newTeam, type Series, type Team } from '../data/leagues'
import { signUp } from '../liveMatches'
import { findTeam } from '../lookups'
import { resource } from '../resource'
import { Refusal, type Routes } from '../routing'
import { divisionsOf, groupOf, groupsOf, seriesOf } from '../seriesSettings'
import { signedIn } from '../session'
import { nextId, store } from '../store'

function teamFields(series: Series, payload: TeamPayload): Partial<Team> {
  const { teamName, teamCode, teamDescription, teamLogo } = payload
  // Empty text, "0" and what isn't a number all mean that the team has no group.
  const groupId = Number(payload.groupId) || undefined
  // The group that comes back is compared with the one asked for, so getting a different one
  // counts as not found.
  if (groupId && groupOf(series, { groupId }).groupId !== groupId) {
    throw new Refusal(`${series.seriesName} has no such group.`)
  }
  // A change writes all of these fields: without a logo in the form the old one is cleared, and
  // without a group the team leaves its group.
  return { teamName, teamCode, teamDescription, logo_file_path: teamLogo ?? '', groupId }
}

function addTeam(series: Series, payload: TeamPayload) {
  if (divisionsOf(series.seriesID).length) throw new Refusal(`Choose a division of ${series.seriesName}.`)
  const id = nextId(store.teams.map(({ teamID }) => teamID))
  // The fields are worked out before the push, so a refused group adds no team. They come last and
  // win over the defaults of a new team.
  store.teams.push({ ...newTeam(id, series, payload.teamName), ...teamFields(series, payload) })
}

/** A team may move to another series. One that is in a division of the series stays there. */
function changeTeam(id: number | undefined, named: Series, payload: TeamPayload) {
  const team = findTeam({ query: { teamId: String(id) } })
  // Say series 10 has divisions 11 and 12 and the team is in 12. A form that names 10 leaves it in
  // 12; one that names 20 moves it to 20.
  const series = divisionsOf(named.seriesID).find(({ seriesID }) => seriesID === team.seriesId) ?? named
  Object.assign(team, teamFields(series, payload), { seriesId: series.seriesID })
}

/** Teams as administrators create and change them. */
export const teamRoutes: Routes = {
  'GET /core/series/:series/teams': resource(({ ids }) => ({ groups: groupsOf(seriesOf(ids.series)) })),
  'GET /core/league/:league/series': resource(({ leagueId }) => ({
    seriesList: store.seriesList
      .filter(({ clubId }) => clubId === leagueId)
      .map(({ seriesID: id, seriesName: name }) => ({
        id,
        name,
        divisionsList: divisionsOf(id).map((division) => ({ id: division.seriesID, name: division.seriesName })),
      })),
  })),

  'POST /core/series/division/:plainDivision/team': resource<TeamPayload>(
    ({ plain, body }) => addTeam(seriesOf(Number(plain.plainDivision)), body),
    'Team created successfully',
  ),
  'PUT /core/series/division/:plainDivision/team/:team': resource<TeamPayload>(
    ({ plain, ids, body }) => changeTeam(ids.team, seriesOf(Number(plain.plainDivision)), body),
    'Team updated successfully',
  ),
  'POST /core/series/:series/team': resource<TeamPayload>(
    ({ ids, body }) => addTeam(seriesOf(ids.series), body),
    'Team created successfully',
  ),
  'PUT /core/series/:series/team/:team': resource<TeamPayload>(
    ({ ids, body }) => changeTeam(ids.team, seriesOf(ids.series), body),
    'Team updated successfully',
  ),

  'POST /core/admin/addPlayerToTeam': (request) => {
    signedIn(request)
    const { teamId, playerIds, newPlayers } = request.body as AddTeamPlayersPayload
    const { teamID, squad } = findTeam({ query: { teamId: String(teamId) } })
    // Who is in the squad already is skipped, so sending the same ids again adds nobody twice.
    squad.push(...playerIds.filter((id) => !squad.includes(id)))
    for (const { tempId, fName, lName } of newPlayers) {
      signUp({ newPlayerId: Number(tempId), firstName: fName, lastName: lName }, teamID)
    }
  },
}
