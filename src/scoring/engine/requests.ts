import { createGlAsyncThunk, getGlState } from '#/core/state/gl'
import { otherMeta } from '#/core/state/appSlices'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { editionParams, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi, type RestResult } from '#/core/rest/restClient'
import { isEdition, SOCIAL_BASE_URL } from '#/core/settings'
import {
  CLUB_LIST_THUNK,
  DELETE_BALLS,
  END_SCORING,
  GET_BALLS,
  GET_STATS,
  SAVE_BALLS,
  SAVE_LIVE_MATCH_INFO,
  SCHEDULES_THUNK,
  UPDATE_REVISED_DL_DETAILS,
} from '#/core/strings'

import { aboutBalls, ACTION_LOGS, addActionsBeforeBallSave } from './actionLog'
import { rememberMatch } from './knownMatches'
import { openMatch } from './openMatch'
import type { BallRecord, BallsData, ClientId, LiveMatchDetails, PlayerId, SaveBallsReply } from './stateTypes'

/** The requests of live scoring. They end with the service's reply, or with nothing when none came; none fails. */

type Id = number | string
interface Match {
  clubId?: Id
  matchId?: Id
}
type Params = Parameters<typeof requestUrl>[1]

const scoringUrl = (path: string, params: Params) => requestUrl(path, params, { token: getGlState().login.user })

const replyOf = async <Data>(exchange: Promise<RestResult<ResponseEnvelope<Data>>>) => (await exchange)?.data

const get = <Data = unknown>(path: string, params: Params) => replyOf<Data>(getApi(scoringUrl(path, params)))

const post = <Data = unknown>(path: string, params: Params, body: unknown, options?: Parameters<typeof postApi>[2]) =>
  replyOf<Data>(postApi(scoringUrl(path, params), body, options))

/** Offline, a request gives up after a second, so that scoring goes on; online it takes its time. */
export function get1SecondTimeoutFetchSignal({ seconds = 1 } = {}): { signal?: AbortSignal } {
  if (otherMeta.isConnected) return {}
  const controller = new AbortController()
  setTimeout(() => controller.abort(), seconds * 1000)
  return { signal: controller.signal }
}

// The match

/** Comes before a load. One for a match that the scorer has left meanwhile doesn't open it again. */
function openPickedMatch(matchId?: Id) {
  const picked = getGlState().liveScoring.selectedFixtureDetails.matchId
  if (!picked || String(picked) === String(matchId)) openMatch(matchId)
}

export const getLiveMatchInfoThunk = createGlAsyncThunk(SAVE_LIVE_MATCH_INFO, async ({ clubId, matchId }: Match) => {
  openPickedMatch(matchId)
  const reply = await get<LiveMatchDetails>('/scoring/livescore/getLiveMatchInfo', { clubId, matchId })
  if (reply?.data?.matchId) rememberMatch(getGlState().liveScoring.selectedFixtureDetails, reply.data)
  return reply
})

/** Its reply runs what the fetch of the match runs. Callers that show the change fetch the match afterwards. */
export const saveLiveMatchInfoThunk = createGlAsyncThunk(
  SAVE_LIVE_MATCH_INFO,
  ({ clubId, matchId, fixtureId, data }: Match & { fixtureId?: Id; data: object }) =>
    post(
      '/scoring/livescore/saveLiveMatchInfo',
      { clubId, matchId: matchId || undefined, fixtureId: fixtureId || undefined },
      data,
    ),
)

export const endScoringThunk = createGlAsyncThunk(END_SCORING, ({ clubId, matchId }: Match) =>
  get('/scoring/livescore/endScorerSession', { clubId, matchId }),
)

export const saveChangeScorerThunk = createGlAsyncThunk(
  'saveChangeScorerThunk',
  ({ clubId, matchId, scorer }: Match & { scorer: Id }) =>
    get('/scoring/livescore/saveChangeScorer', { clubId, matchId, scorer }),
)

export const updateManOfTheMatchThunk = createGlAsyncThunk(
  'updateManOfTheMatch',
  ({ clubId, matchId, playerId }: Match & { playerId: PlayerId }) =>
    get('/scoring/livescore/updateManOfTheMatch', { clubId, matchId, playerId }),
)

// Balls

/** Reads a match's records and leaves the live-scoring state alone. */
export const fetchBalls = ({ clubId, matchId }: Match) =>
  get<BallsData>('/scoring/livescore/getBalls', { clubId, matchId })

export const getBallsThunk = createGlAsyncThunk(GET_BALLS, (match: Match) => {
  openPickedMatch(match.matchId)
  return fetchBalls(match)
})

/** Sends records of a match and leaves the live-scoring state alone. */
export const postBalls = ({ clubId, matchId, data }: Match & { data: BallRecord[] }, options?: { isQuiet: boolean }) =>
  post<SaveBallsReply['data']>('/scoring/livescore/saveBalls', { clubId, matchId }, data, {
    ...get1SecondTimeoutFetchSignal(),
    ...options,
  })

export const saveBallsThunk = createGlAsyncThunk(
  SAVE_BALLS,
  async ({
    clearActionsBeforeBall = true,
    ...balls
  }: Parameters<typeof postBalls>[0] & { clearActionsBeforeBall?: boolean }): Promise<SaveBallsReply> => ({
    ...(await postBalls(balls, { isQuiet: true })),
    clearActionsBeforeBall,
  }),
)

/** The records of an undo or a correction; plain client ids serve as well. */
interface BallDeletion {
  clientIds: ClientId[]
  ballInstance: (number | undefined)[]
  inningsNumber: number
  isDeleted?: boolean
}

const DELETION_CONFIRMED = ['1 Ball Deleted', '0 Ball Deleted']

export const deleteBallThunk = createGlAsyncThunk(
  DELETE_BALLS,
  async ({
    clubId,
    data,
    offlineController,
    deletionAfterNetworkRestore = false,
  }: {
    clubId?: Id
    data: ClientId[] | BallDeletion
    /** Keeps the deletions that the service has not confirmed. */
    offlineController?: { removeDeletedBalls(clientIds: ClientId[]): void }
    deletionAfterNetworkRestore?: boolean
  }) => {
    const reply = await post<Record<string, string> | null>('/scoring/livescore/deleteBalls', { clubId }, data, {
      ...get1SecondTimeoutFetchSignal(),
      isQuiet: true,
    })
    const results = reply?.responseState ? Object.entries(reply.data ?? {}) : []
    const confirmed = results.filter(([, result]) => DELETION_CONFIRMED.includes(result)).map(([clientId]) => clientId)
    const action = deletionAfterNetworkRestore
      ? 'DELETE_BALLS_IN_SERVER_AFTER_NETWORK_RESTORE'
      : 'DELETE_BALLS_IN_SERVER'
    confirmed.forEach((clientId) => addActionsBeforeBallSave(aboutBalls(ACTION_LOGS[action], clubId, clientId)))
    offlineController?.removeDeletedBalls(confirmed)
    return { ...reply, id: data }
  },
)

export const saveDrsReviewThunk = createGlAsyncThunk(
  'saveDrsReview',
  ({ clubId, data }: { clubId?: Id; data: object }) => post('/scoring/livescore/saveDrsReview', { clubId }, data),
)

// Rain

/** An interruption as the service lists it. */
export interface DLInterruption {
  dlId: number
  ballClientId: ClientId
  interruptionAt: Id
  reducedOvers: Id
  /** The innings that it fell into. */
  inningNum?: number
}

export const getDLInterruptionsThunk = createGlAsyncThunk('getDLInterruptions', ({ clubId, matchId }: Match) =>
  get<DLInterruption[]>('/scoring/livescore/getDLInterruptions', { clubId, matchId }),
)

export const saveDLInterruptionsThunk = createGlAsyncThunk(
  'saveDLInterruption',
  ({ clubId, data }: { clubId?: Id; data: object }) => post('/scoring/livescore/saveDLInterruption', { clubId }, data),
)

/** Sets the target of the chase and the overs for it. */
export const updateRevisedDlDetailsThunk = createGlAsyncThunk(
  UPDATE_REVISED_DL_DETAILS,
  ({ clubId, matchId, revisedTarget, revisedOvers }: Match & { revisedTarget: number; revisedOvers: number }) =>
    get('/scoring/livescore/updateRevisedDlDetails', { clubId, matchId, revisedTarget, revisedOvers }),
)

export const dlTargetInning1Thunk = createGlAsyncThunk(
  'dlTargetInning1Thunk',
  ({ clubId, matchId, t1FinalScore }: Match & { t1FinalScore: number }) =>
    get('/scoring/livescore/dlTargetInning1', { clubId, matchId, t1FinalScore }),
)

// People, clubs and fixtures

/** A player's career, as the comment on a new batter quotes it. */
export interface PlayerStats {
  battingStats?: { matches: Id; runsScored: Id; innings: Id; notOuts: Id; highestScore: Id }[]
}

export const getPlayerStatsThunk = createGlAsyncThunk(
  GET_STATS,
  ({ playerId, seriesType }: { playerId: PlayerId; seriesType?: string }) =>
    get<PlayerStats>('/player/getStats', { playerId, seriesType }),
)

export const getSearchUsersThunk = createGlAsyncThunk(
  'getSearchUsersThunk',
  ({ clubId, searchStr }: { clubId?: Id; searchStr: string }) =>
    replyOf<{ userID: number; fname?: string; lname?: string }[]>(
      getApi(publicUrl(`${SOCIAL_BASE_URL}/user/getSearchUsers`, { searchStr, clubId })),
    ),
)

export const fetchClubsListThunk = createGlAsyncThunk(CLUB_LIST_THUNK, (args: { isClubsList?: boolean } | void) =>
  get(isEdition() && args?.isClubsList ? '/league/getClubList' : '/player/mygame/my-clubs', editionParams()),
)

export const fetchSchedulesThunk = createGlAsyncThunk(
  SCHEDULES_THUNK,
  ({ clubId, type = 'scoring' }: { clubId?: Id; type?: string }) =>
    get(`/scoring/${type === 'scoring' ? 'livescore' : 'livestream'}/schedules`, { clubId }),
)

export const fetchSeriesList = createGlAsyncThunk('seriesList', ({ clubId }: { clubId?: Id }) =>
  get('/series/getSeriesList', { clubId, limit: 100 }),
)
