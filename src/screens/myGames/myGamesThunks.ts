import { createAsyncThunk } from '@reduxjs/toolkit'

import { postAnswer, question } from '#/core/answers/question'
import { editionParams, requestUrl } from '#/core/rest/requestUrl'
import { GET_AVAILABILITY_STATUS_THUNK, MY_SCHEDULES_THUNK } from '#/core/strings'
import type { LeagueListItem } from '#/screens/league/leagueTypes'
import type { FixtureListItem, MatchListItem } from '#/screens/shared/matchTypes'

import type { AvailabilityStatusData, MyTeam } from './myGamesTypes'

interface FixtureIds {
  clubId?: number | string
  fixtureId?: number | string
}

/** The leagues of the user, also where the edition lists others. */
export const getOwnLeaguesThunk = question<LeagueListItem[], object>('getOwnLeaguesThunk', () =>
  requestUrl('/player/mygame/my-clubs', editionParams()),
)

/** Live and finished matches of the user. */
export const getMyMatchesThunk = question<{ cricketMatches?: MatchListItem[] }, object>(
  'getMyMatches',
  ({ offSet = 0 }) => requestUrl('/player/mygame/my-matches-all', { limit: 50, offSet, ...editionParams() }),
  { rows: 'cricketMatches', pageSize: 50, ids: ['clubId', 'matchId'] },
)

/** Fixtures that the user's teams are to play. */
export const mySchedulesThunk = question<FixtureListItem[], object>(MY_SCHEDULES_THUNK, () =>
  requestUrl('/player/mygame/my-schedules', editionParams()),
)

/** The user's teams under the titles of their groups. The service wants these two numbers and sends all teams. */
export const getMyTeamsThunk = question<Record<string, MyTeam[]>, object>('getMyTeamsThunk', () =>
  requestUrl('/player/mygame/my-teams', { limit: 50, offSet: 50, ...editionParams() }),
)

/** What the players of the user's team have said for a fixture. */
export const getAvailabilityStatusThunk = question<AvailabilityStatusData, FixtureIds>(
  GET_AVAILABILITY_STATUS_THUNK,
  ({ clubId, fixtureId }) => requestUrl('/player/getAvailabilityStatus', { clubId, fixtureId }),
)

/** Names the players of the user's team for a fixture. */
export const finalizePlayingXIThunk = createAsyncThunk(
  'finalizePlayingXIThunk',
  ({ clubId, fixtureId, data }: FixtureIds & { data: number[] }) =>
    postAnswer(requestUrl('/player/finalizePlayingXI', { clubId, fixtureId }), data),
)
