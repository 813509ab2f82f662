/*
 * Lists a league's fixtures for scoring or streaming, fetches the details for creating a live
 * match from one, and creates it. The list is a `question`, while the other two send their request
 * at each call and leave the list as it is.
 */
import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly } from '#/core/rest/send'
import { SCHEDULES_THUNK } from '#/core/strings'
import type { CreateLiveMatchPayload } from '#/screens/scoring/setup/createLiveMatchPayload'
import type { HubMode, LiveSchedules } from '#/screens/scoring/setup/hub/schedules'
import type { MatchCreationDetails } from '#/screens/scoring/setup/matchCreationDetails'

import type { FixtureIds, LeagueIds } from './ids'

type Fixture = Partial<FixtureIds>

/** A league's fixtures, as the hub lists them. Whatever moves one to another list renews them. */
export const fetchSchedulesThunk = question<LiveSchedules, LeagueIds & { type: HubMode }>(
  SCHEDULES_THUNK,
  ({ clubId, type }) => requestUrl(`/scoring/${type === 'scoring' ? 'livescore' : 'livestream'}/schedules`, { clubId }),
)

/**
 * Missing ids are handed to `requestUrl` as undefined here, with no default.
 */
export const fetchMatchCreationDetailsThunk = ({ clubId, fixtureId }: Fixture) =>
  sendQuietly<MatchCreationDetails>(
    requestUrl('/scoring/livescore/get/details/forLiveMatchCreation', { clubId, fixtureId }),
  )

/**
 * A missing id goes out as 0, and `data` is the body.
 */
export const createLiveMatchThunk = ({ clubId = 0, fixtureId = 0, data }: Fixture & { data: CreateLiveMatchPayload }) =>
  sendQuietly(requestUrl('/scoring/livescore/createLiveMatch', { clubId, fixtureId }), data)
