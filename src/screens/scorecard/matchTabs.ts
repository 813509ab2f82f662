import type { ComponentType } from 'react'

import { getGalleryImagesThunk } from '#/api/gallery'
import type { FixtureIds, MatchIds } from '#/api/ids'
import {
  getManOfTheMatchThunk,
  getMatchHeadersInfoThunk,
  getMatchInfoThunk,
  getMatchResultsAtGroundThunk,
  getPlayersToWatchOutThunk,
  getPreviousEncountersThunk,
  getRecentFormsThunk,
  type MatchHeaders,
  type MatchInfo,
  type SelectedMatch,
} from '#/api/matches'
import { getBoundryPercentagePerBallThunk, getChartDataSetsThunk, getOutTypesBreakdownThunk } from '#/api/matchInsights'
import { getBallByBallThunk, getScoreCardSummaryThunk, getScoreCardThunk } from '#/api/scorecards'
import { ask, heldAnswer } from '#/core/answers/held'
import type { Question } from '#/core/answers/question'
import type { TextKey } from '#/i18n'

import { AnalyticsScreen } from './analytics/AnalyticsScreen'
import { ScoreCardFullScreen } from './fullScorecard/ScoreCardFullScreen'
import { GalleryScreen } from './gallery/GalleryScreen'
import { ScoreCardInfoScreen } from './info/ScoreCardInfoScreen'
import { ScoreCardLiveScreen } from './live/ScoreCardLiveScreen'
import { MvpScreen } from './mvp/MvpScreen'
import { ScoreCardSummaryScreen } from './summary/ScoreCardSummaryScreen'

/** What the page of a match knows and hands to each of its tabs. */
export interface MatchTabProps {
  clubId: number
  matchId: number
  /** The match as its opener knows it, which may be nothing but its ids. */
  match: SelectedMatch
  info?: MatchInfo
  headers?: MatchHeaders
  /** When they came. */
  headersAt?: number
  isMatchComplete: boolean
  /** Since when its balls can't change any more. */
  finalSince?: number
}

interface MatchTab {
  title: TextKey
  /** It stands in the list that scrolls the page: long lists in it are a `TabList`. */
  Page: ComponentType<MatchTabProps>
  /** What a reload asks again, besides the headers. */
  ofMatch?: Question<unknown, MatchIds>[]
  ofFixture?: Question<unknown, FixtureIds>[]
}

/** The tabs of a match, in the order that push messages count them. */
export const matchTabs: MatchTab[] = [
  {
    title: 'INFO',
    Page: ScoreCardInfoScreen,
    ofMatch: [getMatchInfoThunk],
    ofFixture: [
      getRecentFormsThunk,
      getPreviousEncountersThunk,
      getPlayersToWatchOutThunk,
      getMatchResultsAtGroundThunk,
    ],
  },
  { title: 'SUMMARY', Page: ScoreCardSummaryScreen, ofMatch: [getScoreCardSummaryThunk] },
  { title: 'LIVE', Page: ScoreCardLiveScreen, ofMatch: [getBallByBallThunk] },
  // Who was the best player stands in the match information.
  { title: 'SCORE_CARD', Page: ScoreCardFullScreen, ofMatch: [getScoreCardThunk, getMatchInfoThunk] },
  {
    title: 'ANALYTICS',
    Page: AnalyticsScreen,
    ofMatch: [
      getMatchInfoThunk,
      getBallByBallThunk,
      getChartDataSetsThunk,
      getOutTypesBreakdownThunk,
      getBoundryPercentagePerBallThunk,
    ],
  },
  { title: 'MVP', Page: MvpScreen, ofMatch: [getManOfTheMatchThunk] },
  { title: 'GALLERY', Page: GalleryScreen, ofMatch: [getGalleryImagesThunk] },
]
export const LIVE_TAB = 2
export const FULL_SCORECARD_TAB = 3
/** Those with an ad below them. */
export const tabsWithAd = [0, 1, FULL_SCORECARD_TAB]

/** Loads again what an open tab shows. */
export async function reloadTab(index: number, ids: MatchIds, fixtureId?: number) {
  const { ofMatch = [], ofFixture = [] } = matchTabs[index] ?? {}
  const wanted = new Set(ofMatch)
  if (!heldAnswer(getMatchInfoThunk, ids)) wanted.add(getMatchInfoThunk)
  await ask(getMatchHeadersInfoThunk, ids)
  await Promise.all([
    ...[...wanted].map((question) => ask(question, ids)),
    ...(fixtureId ? ofFixture.map((question) => ask(question, { clubId: ids.clubId, fixtureId })) : []),
  ])
}
