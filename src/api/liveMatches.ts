import { requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'
import type { CreateLiveMatchPayload } from '#/screens/scoring/setup/createLiveMatchPayload'
import type { MatchCreationDetails } from '#/screens/scoring/setup/matchCreationDetails'

import type { FixtureIds } from './ids'

type Fixture = Partial<FixtureIds>

export const fetchMatchCreationDetailsThunk = ({ clubId, fixtureId }: Fixture) =>
  send<MatchCreationDetails>(requestUrl('/scoring/livescore/get/details/forLiveMatchCreation', { clubId, fixtureId }))

export const createLiveMatchThunk = ({ clubId = 0, fixtureId = 0, data }: Fixture & { data: CreateLiveMatchPayload }) =>
  send(requestUrl('/scoring/livescore/createLiveMatch', { clubId, fixtureId }), data)
