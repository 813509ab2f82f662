import { requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'
import type { FixtureDetails } from '#/scoring/engine'
import type { CreateLiveMatchPayload } from '#/screens/scoring/setup/createLiveMatchPayload'
import type { MatchCreationDetails } from '#/screens/scoring/setup/matchCreationDetails'

import type { Id } from './ids'

interface Fixture {
  clubId?: Id
  fixtureId?: Id
}

export const fetchMatchCreationDetailsThunk = ({ clubId, fixtureId }: Fixture) =>
  send<MatchCreationDetails>(requestUrl('/scoring/livescore/get/details/forLiveMatchCreation', { clubId, fixtureId }))

export const createLiveMatchThunk = ({ clubId = 0, fixtureId = 0, data }: Fixture & { data: CreateLiveMatchPayload }) =>
  send(requestUrl('/scoring/livescore/createLiveMatch', { clubId, fixtureId }), data)

/** A stream as the service opens it. */
interface LiveStreamDetails {
  streamKey: string
  feedUrl?: string
  /** Stands in for a missing `feedUrl`. */
  server?: string
  youtubePublicUrl: string
  fixtureId: number
  clubId: number
}

interface StreamOpening {
  fixture: FixtureDetails
  /** Goes on with the fixture's stream in place of a new one. */
  isContinued: boolean
  /** The device that streams; without one this phone does. */
  deviceId?: string
}

export const openStreamThunk = ({
  fixture: { fixtureId, clubId, channel, streamKey },
  isContinued,
  deviceId,
}: StreamOpening) =>
  send<LiveStreamDetails | null>(
    requestUrl(`/scoring/livestream/${isContinued ? 'continue' : 'create'}-youtube-stream/`, {
      fixtureId,
      clubId,
      channel: channel || undefined,
      streamKey: (isContinued && streamKey) || undefined,
      deviceId: deviceId || undefined,
      clearBackGround: deviceId && !isContinued ? 1 : undefined,
    }),
  )

export const deleteStreamThunk = ({ fixture: { clubId, fixtureId, matchId } }: { fixture: FixtureDetails }) =>
  send(
    requestUrl('/match/deleteLiveMatchLink/', {
      clubId,
      fixtureId: fixtureId || undefined,
      matchId: matchId || undefined,
    }),
  )
