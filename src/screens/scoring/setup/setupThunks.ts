import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer, postAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { CREATE_MATCH_THUNK, MATCH_CREATION_DETAILS_THUNK } from '#/core/strings'

import type { CreateLiveMatchPayload } from './createLiveMatchPayload'
import type { MatchCreationDetails } from './matchCreationDetails'

/** The requests of match set-up. They end with the service's reply, or with nothing when none came; none fails. */

type Id = number | string
interface Fixture {
  clubId?: Id
  fixtureId?: Id
}

export const fetchMatchCreationDetailsThunk = createAsyncThunk(
  MATCH_CREATION_DETAILS_THUNK,
  ({ clubId, fixtureId }: Fixture) =>
    getAnswer<MatchCreationDetails>(
      requestUrl('/scoring/livescore/get/details/forLiveMatchCreation', { clubId, fixtureId }),
    ),
)

export const createMatchThunk = createAsyncThunk(
  CREATE_MATCH_THUNK,
  ({ clubId = 0, fixtureId = 0, data }: Fixture & { data: CreateLiveMatchPayload }) =>
    postAnswer(requestUrl('/scoring/livescore/createLiveMatch', { clubId, fixtureId }), data),
)
