import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi } from '#/core/rest/restClient'
import { CREATE_MATCH_THUNK, MATCH_CREATION_DETAILS_THUNK } from '#/core/strings'

import type { CreateLiveMatchPayload } from './createLiveMatchPayload'
import type { MatchCreationDetails } from './matchCreationDetails'

/** The requests of match set-up. They end with the service's reply, or with nothing when none came; none fails. */

type Id = number | string
interface Fixture {
  clubId?: Id
  fixtureId?: Id
}

const get = async <Data>(path: string, params: Parameters<typeof requestUrl>[1]) =>
  (await getApi<ResponseEnvelope<Data>>(requestUrl(path, params)))?.data

export const fetchMatchCreationDetailsThunk = createAsyncThunk(
  MATCH_CREATION_DETAILS_THUNK,
  ({ clubId, fixtureId }: Fixture) =>
    get<MatchCreationDetails>('/scoring/livescore/get/details/forLiveMatchCreation', { clubId, fixtureId }),
)

export const createMatchThunk = createAsyncThunk(
  CREATE_MATCH_THUNK,
  async ({ clubId = 0, fixtureId = 0, data }: Fixture & { data: CreateLiveMatchPayload }) =>
    (await postApi<ResponseEnvelope>(requestUrl('/scoring/livescore/createLiveMatch', { clubId, fixtureId }), data))
      ?.data,
)
