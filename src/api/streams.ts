import { question } from '#/core/answers/question'
import { editionParams, requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'
import type { FixtureDetails } from '#/scoring/engine'

import type { Paging } from './ids'
import type { SelectedMatch } from './matches'

/** A match that is or was shown as video. */
export interface LiveStreamMatch extends SelectedMatch {
  clubName?: string
  city?: string
  state?: string
  country?: string
  /** 1 when the match is over. */
  iscomplete?: number
}

const pageSize = 20

export const getAllLiveStreamingMatchesThunk = question<LiveStreamMatch[], Paging>(
  'getAllLiveStreamingMatchesThunk',
  ({ limit = pageSize, offSet }) =>
    requestUrl('/scoring/livestream/getAllLiveStreamingMatches/', { limit, ...editionParams(), offSet }),
  { pageSize, ids: ['clubId', 'matchId'], isFeed: true },
)

// Streaming a match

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
