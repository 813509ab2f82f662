import { isSameId } from '#/api/ids'
import { fetchSchedulesThunk } from '#/api/liveMatches'
import { change } from '#/core/answers/change'
import { createGlAsyncThunk, getGlState } from '#/core/state/gl'
import { otherMeta } from '#/core/state/appSlices'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { editionParams, publicUrl, requestUrl } from '#/core/rest/requestUrl'
import { getApi, postApi, type RestResult } from '#/core/rest/restClient'
import { askTwice, tellAgain } from '#/core/rest/send'
import { withoutNulls } from '#/core/rest/withoutNulls'
import { isEdition, SOCIAL_BASE_URL } from '#/core/settings'
import {
  CLUB_LIST_THUNK,
  END_SCORING,
  GET_BALLS,
  GET_STATS,
  SAVE_BALLS,
  SAVE_LIVE_MATCH_INFO,
  UPDATE_REVISED_DL_DETAILS,
} from '#/core/strings'

import { setBallsData, setDuplicateBallsData } from './liveScoringState'
import { allBalls, scorebookSent } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, BallsData, ClientId, LiveMatchDetails, PlayerId, SaveBallsReply } from './stateTypes'
import { deleteAgain, loadedScorebook } from './storedMatch'

/**
 * The requests of live scoring. They end with the service's reply, or with nothing when none came; none fails. What is
 * about a match that is scored runs in its session, and takes the ids from there.
 */

type Id = number | string
interface Match {
  clubId?: Id
  matchId?: Id
}
type Params = Parameters<typeof requestUrl>[1]

const scoringUrl = (path: string, params: Params) => requestUrl(path, params, { token: getGlState().login.user })

const replyOf = async <Data>(exchange: Promise<RestResult<ResponseEnvelope<Data>>>) =>
  withoutNulls((await exchange)?.data)

const get = <Data = unknown>(path: string, params: Params, options?: Parameters<typeof getApi>[1]) =>
  replyOf<Data>(getApi(scoringUrl(path, params), { outlastsLogin: true, ...options }))

const post = <Data = unknown>(path: string, params: Params, body: unknown, options?: Parameters<typeof postApi>[2]) =>
  replyOf<Data>(postApi(scoringUrl(path, params), body, { outlastsLogin: true, ...options }))

/** Offline, a request gives up after a second, so that scoring goes on; online it takes its time. */
export function get1SecondTimeoutFetchSignal({ seconds = 1 } = {}): { signal?: AbortSignal } {
  if (otherMeta.isConnected) return {}
  const controller = new AbortController()
  setTimeout(() => controller.abort(), seconds * 1000)
  return { signal: controller.signal }
}

// The match. What became of a change is read back from it, so that the first failure tells nothing yet.

const quiet = { isQuiet: true }

/** What the service has of a match. `MatchLoader` asks, and takes it in. */
export const getLiveMatchInfoThunk = createGlAsyncThunk(
  SAVE_LIVE_MATCH_INFO,
  (signal: AbortSignal | void, { clubId, matchId }: MatchSession) =>
    get<LiveMatchDetails>(
      '/scoring/livescore/getLiveMatchInfo',
      { clubId, matchId },
      { ...quiet, signal: signal || undefined },
    ),
)

/** Changes what the service knows of any match. */
export const saveLiveMatchInfo = (
  { clubId, matchId, fixtureId, data }: Match & { fixtureId?: Id; data: object },
  signal?: AbortSignal,
) =>
  post(
    '/scoring/livescore/saveLiveMatchInfo',
    { clubId, matchId: matchId || undefined, fixtureId: fixtureId || undefined },
    data,
    { ...quiet, signal },
  )

/** Callers that show the change load the match afterwards. */
export const saveLiveMatchInfoThunk = createGlAsyncThunk(
  SAVE_LIVE_MATCH_INFO,
  (data: Record<string, unknown>, { clubId, matchId, loader }: MatchSession) => {
    // The scorer says himself what the match is at, unless he leaves and scores on.
    const isEnd = 'status' in data || 'isComplete' in data
    if (isEnd) loader.isGoingLive = false
    const match = { clubId, matchId, fixtureId: data.fixtureId as Id | undefined, data }
    return loader.change(saveLiveMatchInfo(match, isEnd ? loader.visit.signal : undefined))
  },
)

export const endScoringThunk = createGlAsyncThunk(END_SCORING, (_: void, { clubId, matchId, loader }: MatchSession) => {
  const { signal } = loader.visit
  return tellAgain(async () =>
    signal.aborted ? undefined : get('/scoring/livescore/endScorerSession', { clubId, matchId }, { ...quiet, signal }),
  )
})

export const saveChangeScorerThunk = createGlAsyncThunk(
  'saveChangeScorerThunk',
  ({ clubId, matchId, scorer }: Match & { scorer: Id }) => {
    const isOwn = (own: { matchId?: Id }[] = []) => own.some((match) => isSameId(match.matchId, matchId))
    return change({
      tell: () => get('/scoring/livescore/saveChangeScorer', { clubId, matchId, scorer }, quiet),
      question: fetchSchedulesThunk,
      about: { clubId, type: 'scoring' },
      isMade: (now, before) => isOwn(before?.myMatches) && !isOwn(now?.myMatches),
    })
  },
)

export const updateManOfTheMatchThunk = createGlAsyncThunk(
  'updateManOfTheMatch',
  (playerId: PlayerId, { clubId, matchId }: MatchSession) =>
    tellAgain(() => get('/scoring/livescore/updateManOfTheMatch', { clubId, matchId, playerId }, quiet)),
)

// Balls

/** Reads a match's records and leaves the live-scoring state alone. */
export async function fetchBalls({ clubId, matchId }: Match, options?: Parameters<typeof getApi>[1]) {
  const reply = await get<Partial<BallsData>>('/scoring/livescore/getBalls', { clubId, matchId }, options)
  return reply && { ...reply, data: reply.responseState ? scorebookSent(reply.data) : undefined }
}

/** What the scorer does while the records are on their way stays. Without an answer he goes on with what the device has. */
export const getBallsThunk = createGlAsyncThunk(GET_BALLS, async (_: void, session: MatchSession) => {
  const asked = session.continueScoring.ballsData
  const reply = await fetchBalls(session, { ...quiet, takesItsTime: true })
  if (!reply?.data) return reply

  deleteAgain(session, allBalls(reply.data))
  session.dispatch(setBallsData(loadedScorebook(reply.data, session.continueScoring.ballsData, asked, session)))
  session.dispatch(setDuplicateBallsData(reply.data))
  session.device.storeBallsInLocalStorage()
  return reply
})

/** Sends records of a match and leaves the live-scoring state alone. */
export const postBalls = (
  { clubId, matchId, data, signal }: Match & { data: BallRecord[]; signal?: AbortSignal },
  options?: { isQuiet: boolean },
) =>
  post<SaveBallsReply['data']>('/scoring/livescore/saveBalls', { clubId, matchId }, data, {
    signal,
    ...get1SecondTimeoutFetchSignal(),
    takesItsTime: true,
    ...options,
  })

export const saveBallsThunk = createGlAsyncThunk(
  SAVE_BALLS,
  async (
    {
      data,
      clearActionsBeforeBall = true,
      signal,
    }: { data: BallRecord[]; clearActionsBeforeBall?: boolean; signal?: AbortSignal },
    { clubId, matchId }: MatchSession,
  ): Promise<SaveBallsReply> => ({
    ...(await postBalls({ clubId, matchId, data, signal }, { isQuiet: true })),
    clearActionsBeforeBall,
  }),
)

/** The records of an undo or a correction; plain client ids serve as well. */
export type BallDeletion =
  | ClientId[]
  | { clientIds: ClientId[]; ballInstance: (number | undefined)[]; inningsNumber: number; isDeleted?: boolean }

const DELETION_CONFIRMED = ['1 Ball Deleted', '0 Ball Deleted']

/** Deletes records and leaves the live-scoring state alone. Gives the ids of those that the service has no more. */
export async function postDeletions(clubId: Id | undefined, data: BallDeletion) {
  const reply = await post<Record<string, string> | null>('/scoring/livescore/deleteBalls', { clubId }, data, {
    ...get1SecondTimeoutFetchSignal(),
    takesItsTime: true,
    isQuiet: true,
  })
  const results = reply?.responseState ? Object.entries(reply.data ?? {}) : []
  return results.filter(([, result]) => DELETION_CONFIRMED.includes(result)).map(([clientId]) => clientId)
}

export const saveDrsReviewThunk = createGlAsyncThunk('saveDrsReview', (data: object, { clubId }: MatchSession) =>
  post('/scoring/livescore/saveDrsReview', { clubId }, data, quiet),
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

export const getDLInterruptionsThunk = createGlAsyncThunk(
  'getDLInterruptions',
  (_: void, { clubId, matchId }: MatchSession) =>
    get<DLInterruption[]>('/scoring/livescore/getDLInterruptions', { clubId, matchId }),
)

export const saveDLInterruptionsThunk = createGlAsyncThunk(
  'saveDLInterruption',
  (data: object, { clubId, loader }: MatchSession) =>
    loader.change(post('/scoring/livescore/saveDLInterruption', { clubId }, data, quiet)),
)

/** Sets the target of the chase and the overs for it. */
export const updateRevisedDlDetailsThunk = createGlAsyncThunk(
  UPDATE_REVISED_DL_DETAILS,
  (target: { revisedTarget: number; revisedOvers: number }, { clubId, matchId, loader }: MatchSession) =>
    loader.setTarget(() => get('/scoring/livescore/updateRevisedDlDetails', { clubId, matchId, ...target }, quiet)),
)

export const dlTargetInning1Thunk = createGlAsyncThunk(
  'dlTargetInning1Thunk',
  (t1FinalScore: number, { clubId, matchId }: MatchSession) =>
    get('/scoring/livescore/dlTargetInning1', { clubId, matchId, t1FinalScore }, quiet),
)

// People, clubs and fixtures

/** A player's career, as the comment on a new batter quotes it. */
export interface PlayerStats {
  battingStats?: { matches: Id; runsScored: Id; innings: Id; notOuts: Id; highestScore: Id }[]
}

export const getPlayerStatsThunk = createGlAsyncThunk(
  GET_STATS,
  ({ playerId, seriesType }: { playerId: PlayerId; seriesType?: string }) =>
    get<PlayerStats>('/player/getStats', { playerId, seriesType }, quiet),
)

export const getSearchUsersThunk = createGlAsyncThunk(
  'getSearchUsersThunk',
  ({ clubId, searchStr }: { clubId?: Id; searchStr: string }) =>
    replyOf<{ userID: number; fname?: string; lname?: string }[]>(
      getApi(publicUrl(`${SOCIAL_BASE_URL}/user/getSearchUsers`, { searchStr, clubId })),
    ),
)

export const fetchClubsListThunk = createGlAsyncThunk(CLUB_LIST_THUNK, (args: { isClubsList?: boolean } | void) => {
  const path = isEdition() && args?.isClubsList ? '/league/getClubList' : '/player/mygame/my-clubs'
  return askTwice((options) => get(path, editionParams(), options))
})
