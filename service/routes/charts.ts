/*
 * Connects the score card and chart requests of a match to the functions that compute them, with
 * findMatch settling first which match is meant.
 */
import { chartDataSets, insight, scoreCardSummary } from '../charts'
import { ballFeed } from '../feed'
import { findMatch } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { scoreCard } from '../scorecard'

/**
 * Batting and bowling differ only in kind, so both handlers come from here. A missing insight is
 * passed as empty text, a missing player as 0.
 */
const insights = (kind: 'batting' | 'bowling') => (request: RouteContext) =>
  insight(findMatch(request), kind, request.query.insight ?? '', Number(request.query.playerId ?? 0))

export const chartRoutes: Routes = {
  'GET /core/scoreCard/getBallByBall': (request) => ballFeed(findMatch(request)),
  'GET /core/scoreCard/getScoreCard': (request) => scoreCard(findMatch(request)),
  'GET /core/scoreCard/getChartDataSets': (request) => chartDataSets(findMatch(request)),
  'GET /core/scoreCard/getScoreCardSummary': (request) => scoreCardSummary(findMatch(request)),
  'GET /core/insights/match/batting': insights('batting'),
  'GET /core/insights/match/bowling': insights('bowling'),
}
