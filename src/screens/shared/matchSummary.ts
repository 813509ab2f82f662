import type { InningsTotal, MatchHeaders, MatchListItem } from '#/api/matches'
import { safeToNumber } from '#/core/format'
import { calculateOverNumber, getTotalBalls } from '#/scoring/engine/arithmetic'

interface Side {
  name?: string
  logo?: string
  /** In the order in which the side bats. */
  innings: InningsTotal[]
}

/** What a match card shows of a match. */
export interface MatchSummary {
  seriesName?: string
  seriesType?: string
  matchType?: string
  isComplete?: number
  /** How a live match stands. A number says only that it is live. */
  status?: string | number
  /** MM/DD/YYYY */
  date?: string
  time?: string
  ground?: string
  /** Those of an innings. */
  overs?: number
  /** The balls of a chase that was shortened. */
  t2RevisedOvers?: number
  /** The side that bats first comes first. */
  sides: [Side, Side]
  result?: string
  lastUpdated?: string
  /** Addresses of its videos, with commas between them. */
  streams?: string
}

/** A match of a list, ready for its card. */
export function summaryOfListItem(item: MatchListItem): MatchSummary {
  const { seriesType } = item
  const total = (innings: 't1' | 't2' | 't1_1' | 't1_2' | 't2_1' | 't2_2'): InningsTotal => {
    const balls = item[`${innings}balls`]
    return {
      runs: item[`${innings}total`],
      wickets: item[`${innings}wickets`],
      overs: balls === undefined || balls === null ? undefined : calculateOverNumber(balls, seriesType),
    }
  }
  const inningsOf = (side: 't1' | 't2') =>
    seriesType === 'Test' ? [total(`${side}_1`), total(`${side}_2`)] : [total(side)]
  return {
    seriesName: item.seriesName,
    seriesType,
    matchType: item.matchType,
    isComplete: item.isComplete,
    status: item.status,
    date: item.matchDate,
    time: item.time,
    ground: item.location,
    overs: item.overs,
    sides: [
      { name: item.teamOneName, logo: item.t1_logo_file_path, innings: inningsOf('t1') },
      { name: item.teamTwoName, logo: item.t2_logo_file_path, innings: inningsOf('t2') },
    ],
    result: item.result,
    lastUpdated: item.timeSinceLastUpdate,
    streams: item.live_streaming_link,
  }
}

/** A match of the match centre, ready for its card. The names of the series stand in its match info. */
export function summaryOfHeaders(
  headers: MatchHeaders,
  series?: { seriesName?: string; seriesType?: string },
): MatchSummary {
  const { innings1Total, innings2Total, innings3Total, innings4Total, isFollowOn } = headers
  const [oneAgain, twoAgain] = isFollowOn === 1 ? [innings4Total, innings3Total] : [innings3Total, innings4Total]
  const isTest = series?.seriesType === 'Test'
  const innings = (first?: InningsTotal, second?: InningsTotal) =>
    isTest ? [first ?? {}, second ?? {}] : [first ?? {}]
  return {
    seriesName: series?.seriesName,
    seriesType: series?.seriesType,
    matchType: headers.matchType,
    isComplete: headers.isComplete,
    status: headers.status,
    date: headers.matchDate,
    ground: headers.location,
    overs: headers.matchOvers,
    t2RevisedOvers: safeToNumber(headers.t2RevisedOvers),
    sides: [
      { name: headers.teamOneName, logo: headers.t1_logo_file_path, innings: innings(innings1Total, oneAgain) },
      { name: headers.teamTwoName, logo: headers.t2_logo_file_path, innings: innings(innings2Total, twoAgain) },
    ],
    result: headers.result,
  }
}

interface ScoreText {
  score: string
  overs?: string
}

/**
 * The scores of a side as its row shows them: none before it bats, and two in a "Test" once it bats again. Cards of
 * results give all overs alike; the others count "100b" in balls and know of a shortened chase.
 */
export function scoresOf(match: MatchSummary, row: 0 | 1, isResult = false): ScoreText[] {
  const isTest = match.seriesType === 'Test'
  const [first = {}, second = {}] = match.sides[row].innings
  const score = ({ runs, wickets }: InningsTotal) => `${runs ?? 0}/${wickets ?? 0}`
  if (!first.overs && !first.runs) return []
  if (isTest) return (second.runs ? [first, second] : [first]).map((innings) => ({ score: score(innings) }))

  const { overs: limit, seriesType } = match
  const revised = row === 1 && !isResult ? match.t2RevisedOvers : undefined
  if (seriesType === '100b' && !isResult) {
    const ballLimit = revised || (limit && getTotalBalls(limit, seriesType))
    return [
      { score: score(first), overs: `(${getTotalBalls(first.overs, seriesType)}${ballLimit ? `/${ballLimit}` : ''}b)` },
    ]
  }
  const most = revised ? calculateOverNumber(revised, seriesType) : limit
  return [{ score: score(first), overs: first.overs && `(${first.overs}${most ? `/${most}` : ''} OV)` }]
}
