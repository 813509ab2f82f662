import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'

export const getMatchHeadersInfoThunk = createAsyncThunk(
  'getMatchHeadersInfoThunk',
  async ({ clubId, matchId }: { clubId: number; matchId: number }) =>
    (await getApi<ResponseEnvelope>(requestUrl('/match/getMatchInfoHeaders', { clubId, matchId })))?.data,
)
