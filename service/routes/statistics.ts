/*
 * Answers the requests for player and series statistics by passing them to the functions that
 * calculate them. Those about one player mostly take the player id from the query, while leader
 * lists and rankings start from the records of all matches that the request selects. Nothing is
 * stored here.
 */
import { battingCareer, bowlingCareer, careerSummary } from '../career'
import { matchesOf } from '../lists'
import { activeYears, battingInsight, bowlingInsight, matchWiseStats, wagonWheel, wicketHauls } from '../playerInsights'
import type { RouteContext, Routes } from '../routing'
import {
  battingLeader,
  bowlingLeader,
  fieldingLeader,
  playerRecords,
  rankingRows,
  seriesNumbers,
  topStats,
} from '../statistics'

/** The players of the matches that a request asks for. */
function records(request: RouteContext) {
  // Power play figures need exactly '1'; 'true' or a missing value gives the full ones. Without a
  // team the id is NaN, which equals no number, not even itself.
  const { teamId, powerPlay } = request.query
  return playerRecords(matchesOf(request), { teamId: Number(teamId), isPowerPlay: powerPlay === '1' })
}

const playerOf = ({ query }: RouteContext) => Number(query.playerId)

/**
 * Batting and bowling leaders without an innings are left out, while fielders all stay. Batting is
 * sorted here, most runs first; the other lists keep the order they are given in.
 */
export const statisticsRoutes: Routes = {
  'GET /core/player/getStats': (request) => careerSummary(playerOf(request), request.query.seriesType),
  'GET /core/player/getPlayerBattingStats': (request) => battingCareer(playerOf(request)),
  'GET /core/player/getPlayerBowlingStats': (request) => bowlingCareer(playerOf(request)),

  'GET /core/player/getPlayerActiveYears': activeYears,
  'GET /core/player/playerBattingWagonWheel': (request) => wagonWheel(request, 'batsman'),
  'GET /core/player/playerBowlingWagonWheel': (request) => wagonWheel(request, 'bowler'),
  'GET /core/player/getAllMatchWiseStats': matchWiseStats,
  'GET /core/player/playerWicketHauls': wicketHauls,
  'GET /core/insights/player/batting': battingInsight,
  'GET /core/insights/player/bowling': bowlingInsight,

  'GET /core/series/getNumbers': (request) => seriesNumbers(matchesOf(request)),
  'GET /core/stats/getAllTopStats': (request) => topStats(records(request)),
  'GET /core/stats/getBattingStats': (request) =>
    records(request)
      .map(battingLeader)
      .filter(({ innings }) => innings)
      .sort((one, other) => other.runsScored - one.runsScored),
  'GET /core/stats/getBowlingStats': (request) =>
    records(request)
      .map(bowlingLeader)
      .filter(({ innings }) => innings),
  'GET /core/stats/getFeildingStats': (request) => records(request).map(fieldingLeader),
  'GET /core/league/getPlayerRankings': (request) => rankingRows(records(request)),
}
