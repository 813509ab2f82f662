/*
 * Looks back from one fixture at finished matches to give recent form, earlier meetings, leading
 * players and results at the ground. The handlers find the fixture first, then narrow the store's
 * matches through finished, which leaves out the fixture's own match and puts the latest first.
 * Form and leaders look at the same series only, while meetings and ground results reach across
 * all series.
 */
import type { Fixture } from '../data/leagues'
import { inningsTotal, resultOf } from '../figures'
import type { LiveMatch } from '../liveMatches'
import { findFixture } from '../lookups'
import type { RouteContext, Routes } from '../routing'
import { battingLeader, bowlingLeader, playerRecords } from '../statistics'
import { store } from '../store'

/**
 * A missing, zero or unreadable limit becomes undefined, and slice(0, undefined) keeps the whole
 * list.
 */
const limitOf = ({ query }: RouteContext) => Number(query.limit) || undefined
const hasTeam = (teamId: number) => (match: LiveMatch) => match.sides.some((side) => side.teamId === teamId)

/** The matches that have been finished besides the one that is asked about, the latest first. */
const finished = (fixture: Fixture, isWanted: (match: LiveMatch) => boolean) =>
  store.matches
    .filter((match) => match.facts.isComplete && match.fixture !== fixture && isWanted(match))
    .sort((a, b) => Date.parse(b.fixture.date ?? '') - Date.parse(a.fixture.date ?? ''))

const inSeries = (fixture: Fixture) => finished(fixture, (match) => match.fixture.seriesId === fixture.seriesId)

function formOf(fixture: Fixture, teamId: number) {
  // The order of finished carries over, so the first letter belongs to the latest match. 'O'
  // stands for a match without a winner.
  return inSeries(fixture)
    .filter(hasTeam(teamId))
    .map((match) => {
      const winner = resultOf(match)?.winner
      return winner ? (winner === teamId ? 'W' : 'L') : 'O'
    })
}

/** The best of a team in the series, at the bat and with the ball. */
function bestOf(fixture: Fixture, teamId: number, limit?: number) {
  // One set of records feeds both lists. Batters are ranked by runs. Bowlers need at least one
  // ball bowled and are ranked by wickets, then by fewer runs: 3 for 20 comes before 3 for 35.
  const records = playerRecords(inSeries(fixture), { teamId })
  return {
    batting: records
      .map(battingLeader)
      .sort((a, b) => b.runsScored - a.runsScored)
      .slice(0, limit),
    bowling: records
      .map((record) => ({ ...bowlingLeader(record), matches: record.matches }))
      .filter(({ balls }) => balls)
      .sort((a, b) => b.wickets - a.wickets || a.runs - b.runs)
      .slice(0, limit),
  }
}

/**
 * Scores of 150 and 161 give 155.5, rounded to 156. The check for an empty list avoids dividing by
 * zero.
 */
const average = (scores: number[]) =>
  scores.length ? Math.round(scores.reduce((sum, score) => sum + score, 0) / scores.length) : 0

/** What went before a match. */
export const matchHistoryRoutes: Routes = {
  'GET /core/scoreCard/recentForms': (request) => {
    const fixture = findFixture(request)
    const { teamOne, teamTwo, teamOneName, teamTwoName } = fixture
    const form = (teamId: number) => formOf(fixture, teamId).slice(0, limitOf(request))
    return { [teamOneName!]: form(teamOne), [teamTwoName!]: form(teamTwo) }
  },
  'GET /core/scoreCard/previousEncounters': (request) => {
    const fixture = findFixture(request)
    // Both teams must have played in the match, in either order. When there is no such match the
    // answer is null, not an empty list.
    const meetings = finished(fixture, (match) => [fixture.teamOne, fixture.teamTwo].every((id) => hasTeam(id)(match)))
    return meetings.length ? meetings.map(({ facts }) => ({ matchId: facts.matchId })) : null
  },
  'GET /core/scoreCard/getPlayersToWatch': (request) => {
    const fixture = findFixture(request)
    // Team one of a match is the side that bats first.
    const match = store.matches.find((other) => other.fixture === fixture)
    // Once a match exists, the order of its sides decides who is team one; before that the
    // fixture's order stands in.
    const [one, two] = match?.sides.map(({ teamId }) => teamId) ?? [fixture.teamOne, fixture.teamTwo]
    const [first, second] = [one!, two!].map((teamId) => bestOf(fixture, teamId, limitOf(request)))
    return {
      teamOneBattingStats: first!.batting,
      teamTwoBattingStats: second!.batting,
      teamOneBowlingStats: first!.bowling,
      teamTwoBowlingStats: second!.bowling,
    }
  },
  'GET /core/scoreCard/getMatchResultsAtGround': (request) => {
    const fixture = findFixture(request)
    const matches = finished(fixture, (match) => match.fixture.ground === fixture.ground)
    if (!matches.length) return null
    // A match without a winner counts for neither side, so of five matches the two counts may be 3
    // and 1.
    const won = (side: 0 | 1) => matches.filter((match) => resultOf(match)?.winner === match.sides[side].teamId).length
    const scores = (innings: 1 | 2) => matches.map((match) => inningsTotal(match, innings).runs)
    return {
      location: fixture.ground,
      address: 'Merrowfield',
      matchesWonBattingFirst: won(0),
      matchesWonBattingSecond: won(1),
      avgScoreBattingFirst: average(scores(1)),
      avgScoreBattingSecond: average(scores(2)),
    }
  },
}
