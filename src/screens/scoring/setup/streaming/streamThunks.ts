import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import type { FixtureDetails } from '#/scoring/engine'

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

const get = async <Data>(path: string, params: Parameters<typeof requestUrl>[1]) =>
  (await getApi<ResponseEnvelope<Data>>(requestUrl(path, params)))?.data

interface StreamOpening {
  fixture: FixtureDetails
  /** Goes on with the fixture's stream in place of a new one. */
  isContinued: boolean
  /** The device that streams; without one this phone does. */
  deviceId?: string
}

export const openStreamThunk = createAsyncThunk(
  'openStream',
  ({ fixture: { fixtureId, clubId, channel, streamKey }, isContinued, deviceId }: StreamOpening) =>
    get<LiveStreamDetails | null>(`/scoring/livestream/${isContinued ? 'continue' : 'create'}-youtube-stream/`, {
      fixtureId,
      clubId,
      channel: channel || undefined,
      streamKey: (isContinued && streamKey) || undefined,
      deviceId: deviceId || undefined,
      clearBackGround: deviceId && !isContinued ? 1 : undefined,
    }),
)

export const deleteStreamThunk = createAsyncThunk(
  'deleteStream',
  ({ fixture: { clubId, fixtureId, matchId } }: { fixture: FixtureDetails }) =>
    get('/match/deleteLiveMatchLink/', {
      clubId,
      fixtureId: fixtureId || undefined,
      matchId: matchId || undefined,
    }),
)
