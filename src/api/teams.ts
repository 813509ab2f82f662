/*
 * Reads the teams of a league with their players, groups and divisions, and carries out changes to
 * them. Adding players, the two deletions and the creation of a team hand over their request
 * together with a question and an `isMade` test, which judges from the answer to that question
 * whether the change is in place. An edit of a team goes by its reply alone. Deleting and saving
 * then renew the answers concerned, so that lists already asked for don't keep the old state.
 */
import { change, outcomeOf, renew } from '#/core/answers/change'
import { ask } from '#/core/answers/held'
import { question } from '#/core/answers/question'
import { editionParams, optional, requestUrl } from '#/core/rest/requestUrl'
import { isDone } from '#/core/rest/judge'
import { encryptedId, getResource, postResource, putResource } from '#/core/rest/resource'
import { sendQuietly } from '#/core/rest/send'

import { type Id, isSameId, type LeagueIds, type TeamIds } from './ids'
import { type HeaderPicture, saveHeaderPicture } from './media'

export interface TeamListItem {
  teamID: number
  teamName: string
  logo_file_path?: string
  captainName?: string
  viceCaptainName?: string
  canUpdate?: number | boolean
  canDelete?: number | boolean
}

export interface TeamGroup {
  groupName?: string
  groupId?: Id
  teams?: TeamListItem[]
}

export interface TeamsList {
  teamsList?: TeamGroup[]
  canCreate?: number
}

export interface TeamDetails {
  teamID: number
  teamName: string
  teamCode?: string
  teamDescription?: string
  logo_file_path: string
  backGroundImagePath: string
  captainName: string
  viceCaptainName: string
  canUpdate: 0 | 1
  maxPlayersPerRoaster: number
}

export interface TeamPlayer {
  playerID: number
  firstName: string
  lastName: string
  playingRole?: string
  jerseyNumber?: string | number
  profilepic_file_path?: string
}

export interface TeamPlayersList {
  teamPlayers?: TeamPlayer[]
  canAddPlayer?: number | boolean
  canRemovePlayer?: number | boolean
}

/** One of the user's teams, as it plays in a series. Names may hold HTML entities. */
export interface MyTeam {
  teamID: number
  teamName: string
  logo_file_path?: string
  clubId: number
  clubName?: string
  seriesId?: number
  seriesName?: string
  sport?: string
}

/** What joins a team: players of the league by their ids, and new ones. */
export interface AddTeamPlayersPayload {
  teamId: Id
  clubId: Id
  leagueId: Id
  playerIds: number[]
  newPlayers: { tempId: number; fName: string; lName: string; email: string; customPlayerId?: string }[]
}

export interface TeamPayload {
  lang: 'en'
  /** Enciphered. */
  leagueId: string
  teamCode: string
  teamDescription: string
  teamLogo?: string
  teamName: string
  groupId?: Id
}

// Teams

export const getTeamsListThunk = question<TeamsList, LeagueIds & { seriesID?: Id }>(
  'getTeamsListThunk',
  ({ clubId, seriesID }) => requestUrl('/team/getTeamsList', { clubId, ...optional({ seriesId: seriesID }) }),
)

/** The user's teams under the titles of their groups. The service wants these two numbers and sends all teams. */
export const getMyTeamsThunk = question<Record<string, MyTeam[]>, object>('getMyTeamsThunk', () =>
  requestUrl('/player/mygame/my-teams', { limit: 50, offSet: 50, ...editionParams() }),
)

export const getTeamThunk = question<TeamDetails, TeamIds>('getTeamThunk', ({ clubId, seriesId, teamId }) =>
  requestUrl('/team/getTeam', { clubId, seriesId, teamId }),
)

/**
 * The three ids name the `getTeamThunk` question that the picture belongs to; whatever else the
 * caller passes goes on as the picture.
 */
export const saveTeamsLogoThunk = ({ clubId, seriesId, teamId, ...picture }: TeamIds & HeaderPicture) =>
  saveHeaderPicture('Team', picture, getTeamThunk, { clubId, seriesId, teamId })

/** Loads the teams of a league anew, wherever they show. */
export const renewTeams = (clubId?: Id) => renew(getTeamsListThunk, { clubId })

/** Whether a list has a team that is meant. */
export const hasTeam = (list: TeamsList | undefined, isMeant: (team: TeamListItem) => boolean) =>
  Boolean(list?.teamsList?.some(({ teams }) => teams?.some(isMeant)))

/**
 * The request names only the club and the team; `seriesId` merely picks the list in which the team
 * must be missing afterwards. The renewal names no series, as the team may stand in other lists of
 * the club too. It runs whatever the outcome, and the reply waits for it.
 */
export async function deleteTeamThunk({ clubId, seriesId, teamId }: TeamIds) {
  const reply = await outcomeOf({
    tell: () => sendQuietly(requestUrl('/admin/deleteTeam', { clubId, teamId })),
    question: getTeamsListThunk,
    about: { clubId, seriesID: seriesId },
    isMade: (list) => !hasTeam(list, ({ teamID }) => isSameId(teamID, teamId)),
    isRepeatable: true,
  })
  await renewTeams(clubId)
  return reply
}

// Their players

export const getTeamPlayersThunk = question<TeamPlayersList, LeagueIds & { teamId?: Id }>(
  'getTeamPlayersThunk',
  ({ clubId, teamId }) => requestUrl('/team/getTeamPlayers', { clubId, teamId }),
)

export const addPlayerToTeamThunk = ({ clubId, data }: LeagueIds & { data: AddTeamPlayersPayload }) =>
  change({
    tell: () => sendQuietly(requestUrl('/admin/addPlayerToTeam', { clubId }), data),
    question: getTeamPlayersThunk,
    about: { clubId, teamId: data.teamId },
    // Listed players are found by id, new ones by both names among those who weren't there before.
    // If player 7 is Ann Lee and another Ann Lee is added, a list with 7 alone doesn't count, but
    // one with 7 and 12 does. Unless `wasHeld` is true, nobody passes as added, so a request with
    // new players can't be taken as made; one with ids only still can.
    isMade(now, before, wasHeld) {
      const has = (list: typeof now, id: Id) => Boolean(list?.teamPlayers?.some(({ playerID }) => playerID === id))
      // A new player may have the name of one who has been there before.
      const added = now?.teamPlayers?.filter(({ playerID }) => wasHeld && !has(before, playerID)) ?? []
      return (
        data.playerIds.every((id) => has(now, id)) &&
        data.newPlayers.every(({ fName, lName }) =>
          added.some(({ firstName, lastName }) => firstName === fName && lastName === lName),
        )
      )
    },
  })

export async function deletePlayerFromTeamThunk({ clubId, teamId, data }: LeagueIds & { teamId: Id; data: number[] }) {
  const reply = await outcomeOf({
    tell: () => sendQuietly(requestUrl('/admin/deletePlayerFromTeam', { clubId, teamId }), data),
    question: getTeamPlayersThunk,
    about: { clubId, teamId },
    // One player left over is enough to fail: for 4 and 9, a list that still has 9 means that the
    // removal isn't made.
    isMade: (now) => !now?.teamPlayers?.some(({ playerID }) => data.includes(playerID)),
    isRepeatable: true,
  })
  await renew(getTeamPlayersThunk, { clubId, teamId })
  return reply
}

// Making and changing a team

interface SeriesOfLeague {
  leagueId: Id
  seriesId?: Id
}

/** The groups of a series. The teams themselves come with the league's own list. */
export const getTeamGroupsThunk = question<{ groups?: { groupId: Id; groupName: string }[] }, SeriesOfLeague>(
  'getTeamGroupsThunk',
  ({ leagueId, seriesId }) => `/series/${encryptedId(seriesId)}/teams?year=&leagueId=${encryptedId(leagueId)}`,
  { send: getResource },
)

interface SeriesWithDivisions {
  id: Id
  name: string
  divisionsList?: { id: Id; name: string }[]
}

export const getSeriesInTeamsThunk = question<{ seriesList?: SeriesWithDivisions[] }, SeriesOfLeague>(
  'getSeriesInTeamsThunk',
  ({ leagueId, seriesId }) => `/league/${encryptedId(leagueId)}/series?year=&seriesId=${encryptedId(seriesId)}`,
  { send: getResource },
)

/** A team with the division of the series that it is in, if it is in one; or why that can't be told. */
export async function getTeamWithDivision({ clubId, seriesId, teamId }: TeamIds) {
  // Neither question needs the other's answer, so both are asked at once.
  const [team, series] = await Promise.all([
    ask(getTeamThunk, { clubId, seriesId, teamId }),
    ask(getSeriesInTeamsThunk, { leagueId: clubId!, seriesId }),
  ])
  // A series that isn't found, or has no divisions, gives an empty array: no lists are asked for
  // then, and the team comes back without a division.
  const divisions = series?.data?.seriesList?.find(({ id }) => isSameId(id, seriesId))?.divisionsList ?? []
  // The lists keep the order of `divisions`, so `place` is an index into both.
  const lists = await Promise.all(divisions.map(({ id }) => ask(getTeamsListThunk, { clubId, seriesID: id })))
  const place = lists.findIndex((list) => hasTeam(list?.data, ({ teamID }) => isSameId(teamID, teamId)))
  // A failed list matters only while the team hasn't been found. With three divisions, the team in
  // the second and the third list failed, `place` is 1 and the failure is ignored. If no list
  // shows the team, a failed one might have had it, so the answer is a failure rather than "no
  // division".
  const failed = [team, series, ...(place < 0 ? lists : [])].filter((reply): boolean => !isDone(reply))
  if (!isDone(team) || failed.length) return { ...failed[0], responseState: false, data: undefined }
  // A `place` of -1 finds no element, which leaves `division` undefined.
  return { ...team, data: { ...team.data, division: divisions[place]?.id } }
}

interface SavedTeam {
  seriesId: Id
  /** As the list of series gives it. The series itself doesn't count then. */
  divisionId?: Id
  data: TeamPayload
}

/**
 * A division's id goes into the path as it came, only escaped for the URL, whereas a series' id is
 * enciphered here. Enciphering both alike would change the division's address.
 */
const teamsPath = ({ seriesId, divisionId }: SavedTeam) =>
  divisionId ? `/series/division/${encodeURIComponent(divisionId)}/team` : `/series/${encryptedId(seriesId)}/team`

const createTeamThunk = (team: SavedTeam) => postResource(teamsPath(team), team.data)

const editTeamThunk = (team: SavedTeam & { teamId: Id }) =>
  putResource(`${teamsPath(team)}/${encryptedId(team.teamId)}`, team.data)

/** Creates a team, or changes the one with this id. */
export async function saveTeam(clubId: Id, teamId: Id | undefined, team: SavedTeam) {
  // Any other status is marked as an error, which `outcomeOf` and the caller then see. No reply at
  // all stays undefined and gets no such mark.
  async function tell() {
    const reply = await (teamId ? editTeamThunk({ ...team, teamId }) : createTeamThunk(team))
    // Here "Success" alone counts.
    return reply?.status === 'Success' ? reply : reply && { ...reply, error: true }
  }
  // A new team has no id yet, so it is looked for by name, in the list of its division or else of
  // its series. For an edit, a name in the list would prove nothing, since the team was there
  // before.
  const reply = await (teamId
    ? tell()
    : outcomeOf({
        tell,
        question: getTeamsListThunk,
        about: { clubId, seriesID: team.divisionId || team.seriesId },
        isMade: (list) => hasTeam(list, ({ teamName }) => teamName === team.data.teamName),
      }))
  // Neither renewal is awaited: the caller has the reply at once, while lists and details may
  // still be loading.
  void renewTeams(clubId)
  void renew(getTeamThunk, { clubId })
  return reply
}
