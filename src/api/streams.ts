import { question } from '#/core/answers/question'
import { editionParams, requestUrl } from '#/core/rest/requestUrl'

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
