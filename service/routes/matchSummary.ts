import type { Fixture } from '../data/leagues'
import { inningsTotal, toOvers } from '../figures'
import { matchRecord } from '../liveMatches'
import { findFixture } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { store } from '../store'

type Turn = `t${1 | 2}_${1 | 2}`

/** A result as it is entered by hand: "t1" batted first, and "balls" counts balls. */
export type MatchSummary = Record<`${Turn}${'total' | 'wickets' | 'balls'}`, number> & {
  isMatchSummary: true
  abandoneType: string
  battingFirst: number
  comment: string
  isAbandoned: number
  isComplete: number
  live_streaming_link: string
  matchDocLinks: string[]
  overs: number
  tossWon: number
  winner: number
}

export function saveSummary(request: RouteContext, summary: MatchSummary) {
  const fixture = findFixture(request)
  fixture.isComplete = summary.isComplete
  store.summaries.set(fixture.fixtureId, summary)
}

const turns: Turn[] = ['t1_1', 't2_1', 't1_2', 't2_2']

/** What was entered by hand, else what was scored so far. */
function details(fixture: Fixture) {
  const { fixtureId, matchId, teamOne, teamTwo, teamOneName, teamTwoName, seriesType } = fixture
  const summary = store.summaries.get(fixtureId)
  const match = store.matches.find(({ facts }) => facts.matchId === matchId)
  const record = match && matchRecord(match)
  const total = (turn: Turn, index: number) =>
    summary
      ? { runs: summary[`${turn}total`], wickets: summary[`${turn}wickets`], overs: toOvers(summary[`${turn}balls`]) }
      : match && inningsTotal(match, index + 1)
  return {
    t1Id: teamOne,
    t1Name: teamOneName,
    t2Id: teamTwo,
    t2Name: teamTwoName,
    seriesType,
    tossWon: summary?.tossWon ?? record?.tossWon,
    battingFirst: summary?.battingFirst ?? record?.battingFirst,
    maxOvers: summary?.overs ?? record?.overs ?? fixture.maxOvers,
    liveStreamingLink: summary?.live_streaming_link ?? '',
    ...Object.fromEntries(turns.map((turn, index) => [`innings${index + 1}Total`, total(turn, index)])),
    isAbandoned: summary?.isAbandoned ?? 0,
    isCompleted: fixture.isComplete,
    abandonedType: summary?.abandoneType ?? '',
    winner: summary?.winner ?? null,
    comment: summary?.comment ?? '',
    docLinks: summary?.matchDocLinks ?? [],
  }
}

export const matchSummaryRoutes: Routes = {
  'GET /core/match/allSports/matchSummaryDetails': (request) => details(findFixture(request)),
}
