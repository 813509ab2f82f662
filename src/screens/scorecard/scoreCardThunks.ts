/*
 * Defines the requests about a match, its fixture, its players and its gallery. Those that read
 * are mostly questions: a name, the type of the answer and a function that turns the arguments
 * into a URL, with small helpers for arguments that recur. Saving and deleting are plain thunks,
 * which send when dispatched and return the service's reply. The types of the answers are claims
 * about the service; nothing here checks them at run time.
 */
import { createAsyncThunk } from '@reduxjs/toolkit'

import { rowDeleted } from '#/core/answers/answersSlice'
import { getAnswer, postAnswer, question } from '#/core/answers/question'
import { isDone } from '#/core/rest/judge'
import { requestUrl } from '#/core/rest/requestUrl'
import { showError } from '#/core/state/showError'
import { t } from '#/i18n'
import type { MvpPlayer } from '#/scoring/engine/stateTypes'
import type { MatchHeaders } from '#/screens/shared/matchTypes'

import type { ChartDataSets } from './analytics/chartSeries'
import type {
  BallByBallData,
  GalleryImage,
  GalleryImagePayload,
  Id,
  MatchInfo,
  MatchResultsAtGround,
  PlayersToWatch,
  RecentForms,
  ScoreCardData,
  ScoreCardSummary,
} from './scoreCardTypes'

export interface MatchIds {
  clubId: Id
  matchId: Id
}
/**
 * What went before a match is asked by its fixture, whose id is another one than the match's. Both
 * ids have the same type, so only the name of the field keeps them apart.
 */
export interface FixtureIds {
  clubId: Id
  fixtureId: Id
}

/**
 * `more` adds fixed parameters to the ids: with `{ insight: 'outTypesBreakdown' }` the request
 * carries `clubId`, `matchId` and `insight`. Left out, it adds nothing. It is spread last, so a
 * field named like an id would replace that id.
 */
const ofMatch = <Data>(name: string, path: string, more?: { insight: string }) =>
  question<Data, MatchIds>(name, ({ clubId, matchId }) => requestUrl(path, { clubId, matchId, ...more }))

/**
 * The same for a fixture, where the fixed parameter is a limit.
 */
const ofFixture = <Data>(name: string, path: string, more?: { limit: number }) =>
  question<Data, FixtureIds>(name, ({ clubId, fixtureId }) => requestUrl(path, { clubId, fixtureId, ...more }))

// A match

export const getMatchHeadersInfoThunk = ofMatch<MatchHeaders>('getMatchHeadersInfoThunk', '/match/getMatchInfoHeaders')
export const getMatchInfoThunk = ofMatch<MatchInfo>('getMatchInfoThunk', '/match/getMatchInfo')
export const getBallByBallThunk = ofMatch<BallByBallData>('getBallByBallThunk', '/scoreCard/getBallByBall')
/**
 * Written out in full because `ofMatch` takes no options, and this question needs its own `send`.
 */
export const getScoreCardThunk = question<ScoreCardData, MatchIds>(
  'getScoreCardThunk',
  ({ clubId, matchId }) => requestUrl('/scoreCard/getScoreCard', { clubId, matchId }),
  {
    async send(url, options) {
      const reply = await getAnswer<ScoreCardData>(url, options)
      // Here the service says what is wrong with the match itself.
      if (reply?.errorCode === 'RPE400') showError(reply.errorMessage ?? '', t('ERROR'))
      // Returned in either case: the message is shown in addition, and whoever asked still gets
      // the reply with its error code.
      return reply
    },
  },
)
export const getScoreCardSummaryThunk = ofMatch<ScoreCardSummary>(
  'getScoreCardSummaryThunk',
  '/scoreCard/getScoreCardSummary',
)
/** Its players with their figures, the best first. */
export const getManOfTheMatchThunk = ofMatch<MvpPlayer[]>(
  'getManOfTheMatchThunk',
  '/scoring/livescore/getManOfTheMatchInfo',
)
/** What the chasing side should have by now, should rain end the match. */
export const dlParScoreBallByBallThunk = ofMatch<number>(
  'dlParScoreBallByBallThunk',
  '/scoring/livescore/dlParScoreBallByBall',
)

// What went before it, by its fixture

export const getRecentFormsThunk = ofFixture<RecentForms>('getRecentFormsThunk', '/scoreCard/recentForms', { limit: 5 })
export const getPreviousEncountersThunk = ofFixture<unknown>(
  'getPreviousEncountersThunk',
  '/scoreCard/previousEncounters',
)
export const getPlayersToWatchOutThunk = ofFixture<PlayersToWatch>(
  'getPlayersToWatchOutThunk',
  '/scoreCard/getPlayersToWatch',
  { limit: 2 },
)
export const getMatchResultsAtGroundThunk = ofFixture<MatchResultsAtGround>(
  'getMatchResultsAtGroundThunk',
  '/scoreCard/getMatchResultsAtGround',
)

// Its insights

export const getChartDataSetsThunk = ofMatch<ChartDataSets>('getChartDataSetsThunk', '/scoreCard/getChartDataSets')

/** How the wickets of both sides fell, by the code of the dismissal. */
export const getOutTypesBreakdownThunk = ofMatch<Record<string, number[]>>(
  'getOutTypesBreakdownThunk',
  '/insights/match/bowling',
  { insight: 'outTypesBreakdown' },
)
/** How often each ball of an over goes to the boundary, a list for each side. */
export const getBoundryPercentagePerBallThunk = ofMatch<Record<string, number[]>>(
  'getBoundryPercentagePerBallThunk',
  '/insights/match/batting',
  { insight: 'boundryPercentagePerBall' },
)

// A player in it

export type PlayerType = 'batter' | 'bowler'
/**
 * The type of player is part of the question, since it decides both the path and the name of the
 * insight.
 */
interface PlayerInMatch extends MatchIds {
  playerId: Id
  playerType: PlayerType
}

/**
 * A batter's figures come from the batting path and a bowler's from the bowling one. Asking for
 * the dot balls of a bowler gives `/insights/match/bowling` with the insight
 * `dotballPercentagePerBall`. The record makes each question name its insight for both types, even
 * where the two are alike.
 */
const ofPlayer = <Data>(name: string, insights: Record<PlayerType, string>) =>
  question<Data, PlayerInMatch>(name, ({ clubId, matchId, playerId, playerType }) =>
    requestUrl(`/insights/match/${playerType === 'batter' ? 'batting' : 'bowling'}`, {
      clubId,
      matchId,
      playerId,
      insight: insights[playerType],
    }),
  )

/** The runs off each ball: as numbers of a batter, as `values1` of a bowler. */
export const getBallByBallProgressionThunk = ofPlayer<(number | { values1?: number } | null)[]>(
  'getBallByBallProgressionThunk',
  { batter: 'ballByBall', bowler: 'ballByBall' },
)
export const getDotBallPercentageThunk = ofPlayer<number[]>('getDotBallPercentageThunk', {
  batter: 'dotballPercentagePerBall',
  bowler: 'dotballPercentagePerBall',
})
/**
 * The two names are spelled differently and go to the service just as they stand; making them
 * alike would change one of the requests.
 */
export const getBoundaryBallPercentageThunk = ofPlayer<number[]>('getBoundaryBallPercentageThunk', {
  batter: 'boundryPercentagePerBall',
  bowler: 'boundaryPercentagePerBall',
})
/** How many balls brought a batter so many runs, by the runs. */
export const getRunsBreakdownThunk = question<Record<string, number>, MatchIds & { playerId: Id }>(
  'getRunsBreakdownThunk',
  ({ clubId, matchId, playerId }) =>
    requestUrl('/insights/match/batting', { clubId, matchId, playerId, insight: 'runsbreakdown' }),
)

// Its gallery

export const getGalleryImagesThunk = ofMatch<GalleryImage[]>('getGalleryImagesThunk', '/media/getImages')

/**
 * The ids go into the URL and the photo is handed over beside it. A refusal that comes as a reply
 * still fulfils the thunk, so the caller has to look at the reply itself.
 */
export const saveGalleryImageThunk = createAsyncThunk(
  'saveGalleryImageThunk',
  ({ clubId, matchId, payload }: MatchIds & { payload: GalleryImagePayload }) =>
    postAnswer(requestUrl('/media/saveGalleryImage', { clubId, matchId }), payload),
)

/**
 * The image's id is enough here, without club or match. Nothing else is dispatched, so a list of
 * images that the caller shows is his to bring up to date.
 */
export const deleteGalleryImageThunk = createAsyncThunk('deleteGalleryImageThunk', ({ imageId }: { imageId: Id }) =>
  getAnswer(requestUrl('/media/deleteGalleryImage', { imageId })),
)

export const deleteScoreCardThunk = createAsyncThunk(
  'deleteScoreCardThunk',
  async ({ clubId, matchId }: MatchIds, { dispatch }) => {
    const reply = await getAnswer(requestUrl('/admin/deleteScoreCard', { clubId, matchId }))
    // Announced only after the service has confirmed it; sooner, a refused deletion would be
    // reported as done. Both ids go along to say which match it was.
    if (isDone(reply)) dispatch(rowDeleted({ clubId, matchId }))
    // A refusal is returned as well, so that the caller can tell the user.
    return reply
  },
)
