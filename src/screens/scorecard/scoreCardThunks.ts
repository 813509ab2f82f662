import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import type { MatchHeaders } from '#/screens/shared/matchTypes'

export const getMatchHeadersInfoThunk = createAsyncThunk(
  'getMatchHeadersInfoThunk',
  async ({ clubId, matchId }: { clubId: number; matchId: number }) =>
    (await getApi<ResponseEnvelope<MatchHeaders | null>>(requestUrl('/match/getMatchInfoHeaders', { clubId, matchId })))
      ?.data,
)

/** What the screens read of a match beside its headers. */
export interface MatchInfo {
  seriesName?: string
  seriesType?: string
}

export const getMatchInfoThunk = createAsyncThunk(
  'getMatchInfoThunk',
  async ({ clubId, matchId }: { clubId: number; matchId: number }) =>
    (await getApi<ResponseEnvelope<MatchInfo | null>>(requestUrl('/match/getMatchInfo', { clubId, matchId })))?.data,
)
