import { createAsyncThunk } from '@reduxjs/toolkit'

import { question } from '#/core/answers/question'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { encryptedId, getResource, postResource, putResource } from '#/core/rest/resource'

type Id = number | string

interface SeriesIds {
  leagueId: Id
  seriesId?: Id
}

/** These answers have no envelope, but what is read of one. */
const send = async <Data>(path: string) => (await getResource<Data>(path)) as ResponseEnvelope<Data> | undefined

/** The groups of a series. The teams themselves come with the league's own list. */
export const getTeamsListThunk = question<{ groups?: { groupId: Id; groupName: string }[] }, SeriesIds>(
  'getTeamGroupsThunk',
  ({ leagueId, seriesId }) => `/series/${encryptedId(seriesId)}/teams?year=&leagueId=${encryptedId(leagueId)}`,
  { send },
)

interface SeriesWithDivisions {
  id: Id
  name: string
  divisionsList?: { id: Id; name: string }[]
}
export const getSeriesInTeamsThunk = question<{ seriesList?: SeriesWithDivisions[] }, SeriesIds>(
  'getSeriesInTeamsThunk',
  ({ leagueId, seriesId }) => `/league/${encryptedId(leagueId)}/series?year=&seriesId=${encryptedId(seriesId)}`,
  { send },
)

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

interface SavedTeam {
  seriesId: Id
  /** As the list of series gives it. The series itself doesn't count then. */
  divisionId?: Id
  data: TeamPayload
}
const teamsPath = ({ seriesId, divisionId }: SavedTeam) =>
  divisionId ? `/series/division/${encodeURIComponent(divisionId)}/team` : `/series/${encryptedId(seriesId)}/team`

export const createTeamThunk = createAsyncThunk('createTeamThunk', (team: SavedTeam) =>
  postResource(teamsPath(team), team.data),
)

export const editTeamThunk = createAsyncThunk('editTeamThunk', (team: SavedTeam & { teamId: Id }) =>
  putResource(`${teamsPath(team)}/${encryptedId(team.teamId)}`, team.data),
)
