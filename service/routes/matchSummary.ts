import type { Fixture } from '../data/leagues'
import { inningsTotal, turnsOf } from '../figures'
import { changeMatch, matchRecord, startWithSquads, type LiveMatch } from '../liveMatches'
import { findFixture } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { signedIn } from '../session'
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

const matchOf = ({ matchId }: Fixture) => store.matches.find(({ facts }) => facts.matchId === matchId)

/** Makes a match of a fixture that nobody has begun. */
export function saveSummary(request: RouteContext, summary: MatchSummary) {
  const fixture = findFixture(request)
  const match = matchOf(fixture) ?? startWithSquads(fixture, store.nextMatchId++, signedIn(request).userId)
  const { tossWon, battingFirst, overs, isComplete } = summary
  changeMatch(match, { tossWon, battingFirst, isComplete, ...(overs && { overs }) })
  match.summary = summary
  match.comment = summary.comment
  match.streams = summary.live_streaming_link
  match.documents = summary.matchDocLinks
}

/** The innings side by side, as the form has them: the third is the second one of the side that batted first. */
function totals(match: LiveMatch) {
  const [[one, oneAgain], [two, twoAgain]] = turnsOf(match)
  const innings = [one, two, oneAgain, twoAgain]
  return Object.fromEntries(innings.map((number, place) => [`innings${place + 1}Total`, inningsTotal(match, number)]))
}

/** What was entered by hand, else what was scored so far. */
function details(fixture: Fixture) {
  const { teamOne, teamTwo, teamOneName, teamTwoName, seriesType } = fixture
  const match = matchOf(fixture)
  const record = match && matchRecord(match)
  const summary = match?.summary
  return {
    t1Id: teamOne,
    t1Name: teamOneName,
    t2Id: teamTwo,
    t2Name: teamTwoName,
    seriesType,
    tossWon: summary?.tossWon ?? record?.tossWon,
    battingFirst: summary?.battingFirst ?? record?.battingFirst,
    maxOvers: summary?.overs ?? record?.overs ?? fixture.maxOvers,
    liveStreamingLink: match?.streams ?? '',
    ...(match && totals(match)),
    isAbandoned: summary?.isAbandoned ?? 0,
    isCompleted: fixture.isComplete,
    abandonedType: summary?.abandoneType ?? '',
    winner: summary?.winner ?? null,
    comment: match?.comment ?? '',
    docLinks: match?.documents ?? [],
  }
}

export const matchSummaryRoutes: Routes = {
  'GET /core/match/allSports/matchSummaryDetails': (request) => details(findFixture(request)),
}
