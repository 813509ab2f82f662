import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi } from '#/core/rest/restClient'
import { SOCIAL_BASE_URL } from '#/core/settings'

import type { Id, LeagueDetails, SeriesInfo, TeamDetails } from './leagueTypes'

const get = async <Data>(url: string) => (await getApi<ResponseEnvelope<Data>>(url))?.data

interface LeagueIds {
  clubId: Id
}
interface SeriesIds extends LeagueIds {
  seriesId: Id
}
interface TeamIds extends SeriesIds {
  teamId: Id
}

/** A picture of a page's header, as a data URL. */
export interface HeaderPicture {
  data: string
  type: 'logo' | 'backGround'
}

async function savePicture(owner: 'Club' | 'Series' | 'Team', { data, type }: HeaderPicture, ids: Record<string, Id>) {
  const path = `/media/save${owner}${type === 'logo' ? 'Logo' : 'BackGroundImage'}`
  return (await postApi<ResponseEnvelope>(requestUrl(path, ids), { data }))?.data
}

export const saveClubsLogoThunk = createAsyncThunk(
  'saveClubsLogoThunk',
  ({ clubId, ...picture }: LeagueIds & HeaderPicture) => savePicture('Club', picture, { clubId }),
)

export const saveSeriesLogoThunk = createAsyncThunk(
  'saveSeriesLogoThunk',
  ({ clubId, seriesId, ...picture }: SeriesIds & HeaderPicture) => savePicture('Series', picture, { clubId, seriesId }),
)

export const saveTeamsLogoThunk = createAsyncThunk(
  'saveTeamsLogoThunk',
  ({ clubId, seriesId, teamId, ...picture }: TeamIds & HeaderPicture) =>
    savePicture('Team', picture, { clubId, seriesId, teamId }),
)

export const getleaguesDetailsThunk = createAsyncThunk('getleaguesDetailsThunk', ({ clubId }: LeagueIds) =>
  get<LeagueDetails>(requestUrl('/league/getLeagueDetails', { clubId })),
)

export const getSeriesDetailsThunk = createAsyncThunk('getSeriesDetailsThunk', ({ clubId, seriesId }: SeriesIds) =>
  get<SeriesInfo>(requestUrl('/series/getSeriesDetails', { clubId, seriesId })),
)

export const getTeamThunk = createAsyncThunk('getTeamThunk', ({ clubId, seriesId, teamId }: TeamIds) =>
  get<TeamDetails>(requestUrl('/team/getTeam', { clubId, seriesId, teamId })),
)

/** Follows a league's page or stops following it. It raises no error modal: a failure rejects, for the caller to undo. */
export const followUnfollowThunk = createAsyncThunk(
  'followUnfollowThunk',
  async ({ pageIdToFollow, action }: { pageIdToFollow?: Id; action: 'FOLLOWED' | 'UNFOLLOWED' }) => {
    const url = requestUrl(`${SOCIAL_BASE_URL}/league/followUnfollow`, { pageIdToFollow, action })
    const response = await fetch(url, { headers: { 'Content-Type': 'application/json' } })
    const reply = (await response.json()) as ResponseEnvelope
    if (!response.ok || !reply.responseState) throw new Error(reply.errorMessage ?? `Status ${response.status}`)
    return reply.data
  },
)
