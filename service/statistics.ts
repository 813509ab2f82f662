/*
 * Turns the ball records of matches into leaderboards, series totals and points tables, worked out
 * anew on each call with nothing kept in between. For players, `playerRecords` first collects the
 * figures of each innings, and the leader functions, `rankingRows`, `topStats` and `seriesNumbers`
 * then sum, filter or sort them. For teams, `pointsTable` reads the ranking order from the series
 * settings, and `rank` builds a row per team from results and run rates, again for each criterion.
 * The store is read here for the names of players.
 */
import type { SeriesNumbers } from '#/api/series'
import type {
  BattingLeaderRow,
  BowlingLeaderRow,
  FieldingLeaderRow,
  PlayerRankingRow,
  PointsTableRow,
  TopStatItem,
} from '#/api/statistics'
import type { BallRecord, PlayerId } from '#/scoring/engine/stateTypes'

import type { Team } from './data/leagues'
import { groupBy } from './career'
import { ballsPerOver, inningsTotal, playedFor, pointsOf, recordsOf, resultOf, wicketsToFall } from './figures'
import type { LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, fieldingOf, isBowlersWicket, isWicket, total } from './players'
import { seriesOf, settingsOf } from './seriesSettings'
import { store } from './store'

/** What the matches of a series come to, for its players and for its teams. */

/** A player's innings, one by one. */
interface PlayerRecord {
  player: Pick<BattingLeaderRow, 'playerID' | 'firstName' | 'lastName' | 'teamName' | 'profilepic_file_path'>
  /**
   * Counts matches he is listed for, also those where he neither batted nor bowled, so it can
   * differ from the length of `batting` or `bowling`.
   */
  matches: number
  batting: ReturnType<typeof battingOf>[]
  bowling: ReturnType<typeof bowlingOf>[]
  /**
   * Holds four entries per match, one for each innings number, even where he did nothing; its
   * length says nothing about innings fielded.
   */
  fielding: ReturnType<typeof fieldingOf>[]
}

/**
 * `teamId` narrows the players and `isPowerPlay` the balls; without either, both sides and all
 * overs count.
 */
interface Choice {
  /** Only those of one team. */
  teamId?: number
  /** Only the first six overs. */
  isPowerPlay?: boolean
}

/**
 * Index 0 holds innings 1. The result has four lists for each match, however many innings were
 * played.
 */
const inningsOf = (match: LiveMatch) => [1, 2, 3, 4].map((number) => recordsOf(match, number))

/**
 * Gives one record per player id over all the matches, in the order in which the players first
 * turn up.
 */
export function playerRecords(matches: LiveMatch[], { teamId, isPowerPlay }: Choice = {}) {
  const found = new Map<PlayerId, PlayerRecord>()
  const recordOf = (playerID: PlayerId, teamName: string) => {
    const {
      firstName = '',
      lastName = '',
      profilepic_file_path,
    } = store.players.find((player) => player.playerID === playerID) ?? {}
    // The first match that lists a player fixes his team name. Should he later play for another
    // side, those figures join the same record under the first name.
    const record: PlayerRecord = found.get(playerID) ?? {
      player: { playerID, firstName, lastName, teamName, profilepic_file_path },
      matches: 0,
      batting: [],
      bowling: [],
      fielding: [],
    }
    found.set(playerID, record)
    return record
  }
  for (const match of matches) {
    // Overs 0 to 5 pass. The cut comes before the figures are made, so with `isPowerPlay` a
    // batsman who came in later has no innings here, though the match still counts for him.
    const innings = inningsOf(match).map((balls) => balls.filter(({ over }) => !isPowerPlay || over < 6))
    for (const side of ([0, 1] as const).filter((one) => !teamId || match.sides[one].teamId === teamId)) {
      for (const id of playedFor(match, side)) {
        const record = recordOf(id, match.sides[side].name)
        // Keeps the innings with at least one ball that concerns him. Without it, a listed player
        // who did not bat would gain an innings of 0, and a not out with it.
        const has = (isHis: (ball: BallRecord) => boolean) => innings.filter((balls) => balls.some(isHis))
        record.matches += 1
        // The runner counts too, so somebody who stood at the other end without facing a ball
        // still has an innings.
        record.batting.push(
          ...has(({ batsman, runner }) => batsman === id || runner === id).map((balls) => battingOf(balls, id)),
        )
        record.bowling.push(
          ...has(({ bowler }) => bowler === id).map((balls) => bowlingOf(balls, id, ballsPerOver(match.facts))),
        )
        record.fielding.push(...innings.map((balls) => fieldingOf(balls, id)))
      }
    }
  }
  return [...found.values()]
}

/**
 * The bands do not overlap: a score of 120 is one hundred and no fifty. The 0 in `Math.max` keeps
 * a player without innings from getting -Infinity.
 */
export const battingLeader = ({ player, matches, batting }: PlayerRecord): BattingLeaderRow => ({
  ...player,
  matches,
  innings: batting.length,
  notOuts: batting.filter(({ isOut }) => !isOut).length,
  runsScored: total(batting, ({ runs }) => runs),
  ballsFaced: total(batting, ({ balls }) => balls),
  fours: total(batting, ({ fours }) => fours),
  sixers: total(batting, ({ sixers }) => sixers),
  fifties: batting.filter(({ runs }) => runs >= 50 && runs < 100).length,
  hundreds: batting.filter(({ runs }) => runs >= 100).length,
  highestScore: Math.max(0, ...batting.map(({ runs }) => runs)),
})

/**
 * Hauls are judged per innings: 2 and 2 wickets in two innings make no four-wicket haul, and 5 in
 * one count under `fiveWickets` alone.
 */
export const bowlingLeader = ({ player, matches, bowling }: PlayerRecord): BowlingLeaderRow => ({
  ...player,
  matches,
  innings: bowling.length,
  balls: total(bowling, ({ balls }) => balls),
  runs: total(bowling, ({ runs }) => runs),
  wickets: total(bowling, ({ wickets }) => wickets),
  dotBalls: total(bowling, ({ dotBalls }) => dotBalls),
  fourWickets: bowling.filter(({ wickets }) => wickets === 4).length,
  fiveWickets: bowling.filter(({ wickets }) => wickets >= 5).length,
})

export function fieldingLeader({ player, matches, fielding }: PlayerRecord): FieldingLeaderRow {
  const sum = (name: keyof (typeof fielding)[number]) => total(fielding, (figures) => figures[name])
  const [direct, indirect] = [sum('direct'), sum('indirect')]
  return {
    ...player,
    totalMatches: matches,
    catches: sum('catches'),
    wkcatches: sum('wkcatches'),
    stumpings: sum('stumpings'),
    direct,
    indirect,
    runOuts: direct,
    indirectRunOuts: indirect,
  }
}

/** The best players of all, as `mvpRanking` counts. Who has done nothing yet has no rank. */
export const rankingRows = (records: PlayerRecord[]): PlayerRankingRow[] =>
  records
    .map((record) => {
      const battingPoints = pointsOf({ runs: battingLeader(record).runsScored })
      const bowlingPoints = pointsOf({ wickets: bowlingLeader(record).wickets })
      const fieldingPoints = pointsOf({ catches: fieldingLeader(record).catches })
      // Hides the imported `total` inside this callback, so the summing helper cannot be called
      // here.
      const total = battingPoints + bowlingPoints + fieldingPoints
      return { ...record.player, battingPoints, bowlingPoints, fieldingPoints, otherPoints: 0, total }
    })
    .filter(({ total }) => total > 0)
    .sort((a, b) => b.total - a.total)

type Ranked = BattingLeaderRow | BowlingLeaderRow | FieldingLeaderRow | PlayerRankingRow

/** Who leads each leaderboard; nobody leads one where all have nothing. */
export function topStats(records: PlayerRecord[]): TopStatItem[] {
  const item = (type: TopStatItem['type'], category: string, player: Ranked, value: number): TopStatItem => ({
    type,
    category,
    playerId: player.playerID,
    playerName: `${player.firstName} ${player.lastName}`,
    teamName: player.teamName,
    profilepic_file_path: player.profilepic_file_path,
    value,
  })
  const leader = <Row extends Ranked>(
    type: TopStatItem['type'],
    category: string,
    rows: Row[],
    valueOf: (row: Row) => number,
  ) => {
    // Sorts a copy, because the same rows serve several boards. The sort is stable: of 40, 55 and
    // 55, the first 55 leads. With no rows `best` is undefined.
    const best = [...rows].sort((a, b) => valueOf(b) - valueOf(a))[0]
    // An empty list, once spread by the caller, leaves the board out altogether.
    return best && valueOf(best) > 0 ? [item(type, category, best, valueOf(best))] : []
  }
  const [batting, bowling, fielding] = [
    records.map(battingLeader),
    records.map(bowlingLeader),
    records.map(fieldingLeader),
  ]
  // Boards appear in this order. Catches exclude those made as keeper: 7 with 3 `wkcatches` leave
  // 4. In the rankings, `value` is the place from 1 to 5, not the points.
  return [
    ...leader('Batting', 'Most Runs', batting, ({ runsScored }) => runsScored),
    ...leader('Batting', 'Most Fours', batting, ({ fours }) => fours),
    ...leader('Batting', 'Most Sixes', batting, ({ sixers }) => sixers),
    ...leader('Batting', 'Most Fifties', batting, ({ fifties }) => fifties),
    ...leader('Batting', 'Most Hundreds', batting, ({ hundreds }) => hundreds),
    ...leader('Batting', 'Highest Score', batting, ({ highestScore }) => highestScore),
    ...leader('Bowling', 'Most Wickets', bowling, ({ wickets }) => wickets),
    ...leader('Bowling', 'Most Dot Balls', bowling, ({ dotBalls }) => dotBalls),
    ...leader('Bowling', 'Most Four Wickets', bowling, ({ fourWickets }) => fourWickets),
    ...leader('Bowling', 'Most Five Wickets', bowling, ({ fiveWickets }) => fiveWickets),
    ...leader('Feilding', 'Most Catches', fielding, ({ catches, wkcatches }) => catches - wkcatches),
    ...leader('Feilding', 'Best Wicket keeper', fielding, ({ wkcatches, stumpings }) => wkcatches + stumpings),
    ...leader('Feilding', 'Most Run Outs', fielding, ({ direct }) => direct),
    ...rankingRows(records)
      .slice(0, 5)
      .map((row, index) => item('Rankings', 'Rankings', row, index + 1)),
  ]
}

/** What the scorer may say of an abandoned match in place of its winner. */
const noPoints = -1
/**
 * Takes the match out of the table entirely, whereas `noPoints` still counts it as a match and
 * merely gives 0.
 */
const isPlayedAgain = -2

/** The runs and overs of a side. Who is all out is taken to have batted all of them, and abandoned play is none. */
function paceOf(match: LiveMatch, side: 0 | 1) {
  const { summary, facts } = match
  // A match abandoned in the super over keeps the figures of its two main innings.
  if (summary?.isAbandoned && summary.abandoneType !== 'superover') return { runs: 0, overs: 0 }
  const { runs, wickets, balls } = inningsTotal(match, side + 1)
  const isAllOut = wickets >= wicketsToFall(match, side)
  // With 20 overs a side, 120 all out after 15 gives a rate of 6, not 8. Otherwise balls become a
  // fraction: 63 balls at 6 an over are 10.5 overs.
  return { runs, overs: isAllOut ? Number(facts.overs) : balls / ballsPerOver(facts) }
}

/**
 * Sums before dividing, so long innings weigh more: 200 in 20 overs and 50 in 10 give 8.33, not
 * the mean of 7.5. No overs give 0 instead of NaN.
 */
function runRate(innings: ReturnType<typeof paceOf>[]) {
  const overs = total(innings, (one) => one.overs)
  return overs ? total(innings, ({ runs }) => runs) / overs : 0
}

/** How a team stands after these matches. */
function pointsTableRow({ teamID, teamName, logo_file_path }: Team, matches: LiveMatch[]): PointsTableRow {
  const results = matches.flatMap((match) => {
    const result = resultOf(match)
    const said = match.summary?.isAbandoned && match.summary.winner
    const isIn = match.sides.some(({ teamId }) => teamId === teamID)
    // An empty list drops the match: the team is not in it, it has no result yet, or it is to be
    // played again.
    if (!isIn || !result || said === isPlayedAgain) return []
    const { winner, text } = result
    // A tie is known only by this exact text from `resultOf`; other wording there would turn ties
    // into abandoned matches. The four names also serve as keys of `points`.
    const end = winner > 0 ? (winner === teamID ? 'win' : 'lost') : text === 'Match tied' ? 'tie' : 'abandoned'
    const [first, second] = [paceOf(match, 0), paceOf(match, 1)]
    const [own, other] = match.sides[0].teamId === teamID ? [first, second] : [second, first]
    const { points } = settingsOf(seriesOf(match.fixture.seriesId))
    // The winner must be more than a quarter faster: against a rate of 6, 7.5 earns no bonus and
    // 7.6 does.
    const bonus = end === 'win' && runRate([own]) > 1.25 * runRate([other]) ? points.bonus : 0
    // `as const` keeps `end` a union of its four names, which `count` relies on for its parameter.
    return [{ end, own, other, points: said === noPoints ? 0 : points[end] + bonus }] as const
  })
  const count = (one: (typeof results)[number]['end']) => results.filter(({ end }) => end === one).length
  return {
    teamID,
    teamName,
    logo_file_path,
    matches: results.length,
    won: count('win'),
    lost: count('lost'),
    tie: count('tie'),
    noResult: count('abandoned'),
    points: total(results, ({ points }) => points),
    netRunRate: runRate(results.map(({ own }) => own)) - runRate(results.map(({ other }) => other)),
  }
}

/** What ranks teams, by the names in the settings of a series. Head to head only the matches among them count. */
const criteria: Record<string, (row: PointsTableRow) => number> = {
  points: ({ points }) => points,
  nrr: ({ netRunRate }) => netRunRate,
  wins: ({ won }) => won,
  // A fraction from 0 to 1; a team without matches gets 0 rather than NaN.
  winpercent: ({ won, matches }) => won / (matches || 1),
  // Reads the same figure as `wins`; the difference lies in `rank`, which passes it fewer matches.
  H2H: ({ won }) => won,
}

/** Each criterion parts those teams that the ones before it leave level. */
function rank(teams: Team[], matches: LiveMatch[], [criterion = '', ...others]: string[]): PointsTableRow[] {
  const valueOf = criteria[criterion]
  // Ends the recursion when one team is left, the criteria run out or a name is not a key of
  // `criteria`, which also cuts off the names after it. Teams still level keep their given order,
  // and rows cover all matches, even after head to head.
  if (!valueOf || teams.length < 2) return teams.map((team) => pointsTableRow(team, matches))
  const isAmongThem = ({ sides }: LiveMatch) =>
    sides.every(({ teamId }) => teams.some(({ teamID }) => teamID === teamId))
  const counted = criterion === 'H2H' ? matches.filter(isAmongThem) : matches
  // With points 6, 6 and 4, the first two teams form one level and go on to the next criterion,
  // while the third is settled. The full `matches` are passed on, so head to head narrows only its
  // own step.
  return groupBy(teams, (team) => valueOf(pointsTableRow(team, counted)))
    .sort(([one], [other]) => other - one)
    .flatMap(([, level]) => rank(level, matches, others))
}

/** The teams of a group, the best first. */
export const pointsTable = (teams: Team[], matches: LiveMatch[]) =>
  rank(teams, matches, settingsOf(seriesOf(teams[0]?.seriesId)).rankingOrder.split(','))

export function seriesNumbers(matches: LiveMatch[]): SeriesNumbers {
  const records = playerRecords(matches)
  const [batting, bowling] = [records.flatMap((one) => one.batting), records.flatMap((one) => one.bowling)]
  // Keeps the balls match by match and innings by innings, the order `hatTricks` needs.
  const balls = matches.flatMap(inningsOf).flat()
  // Innings without a ball drop out, or an unplayed one would make the lowest total 0.
  const totalsOf = (some: LiveMatch[]) =>
    some
      .flatMap((match) => [1, 2, 3, 4].map((number) => inningsTotal(match, number)))
      .filter((innings) => innings.balls)
      .map(({ runs }) => runs)
  const totals = totalsOf(matches)
  // The lowest total waits for complete matches, since an innings in progress would look low; the
  // highest takes all of them.
  const finalTotals = totalsOf(matches.filter(({ facts, summary }) => facts.isComplete && !summary?.isAbandoned))
  // Most wickets first, then fewest runs: 5/20 beats 5/31, and both beat 4/8.
  const best = [...bowling].sort((a, b) => b.wickets - a.wickets || a.runs - b.runs)[0]
  // `to` is exclusive, so 49 falls in the band from 25 and 50 in the next.
  const scores = (from: number, to = Infinity) => batting.filter(({ runs }) => runs >= from && runs < to).length
  const outs = (outMethods: string[]) => balls.filter(({ outMethod }) => outMethods.includes(outMethod)).length
  // Figures from `batting` and `bowling` cover the players listed for the matches; wickets,
  // catches, run outs and hat-tricks are counted on the balls themselves.
  return {
    matches: matches.length,
    players: records.length,
    runs: total(totals, (runs) => runs),
    wickets: balls.filter(isWicket).length,
    balls: total(bowling, (one) => one.balls),
    fours: total(batting, ({ fours }) => fours),
    sixers: total(batting, ({ sixers }) => sixers),
    twentyFives: scores(25, 50),
    halfCenturies: scores(50, 100),
    centuries: scores(100),
    ducks: batting.filter(({ runs, isOut }) => !runs && isOut).length,
    maidens: total(bowling, ({ maidens }) => maidens),
    fourWickets: bowling.filter(({ wickets }) => wickets === 4).length,
    fiveWickets: bowling.filter(({ wickets }) => wickets >= 5).length,
    hattrick: hatTricks(balls),
    wides: total(bowling, ({ wides }) => wides),
    catches: outs(['ct', 'ctw']),
    runOuts: outs(['ro']),
    noBalls: total(bowling, ({ noBalls }) => noBalls),
    highestRunsScoredPlayerRuns: Math.max(0, ...batting.map(({ runs }) => runs)),
    bestBowlingFigure: best ? `${best.wickets}/${best.runs}` : '-',
    lowestTotal: finalTotals.length ? Math.min(...finalTotals) : 0,
    highestTotal: Math.max(0, ...totals),
  }
}

/** Three wickets of a bowler with three balls in a row, whatever others bowl in between. */
function hatTricks(balls: BallRecord[]) {
  const inARow = new Map<string, number>()
  let tricks = 0
  for (const ball of balls) {
    const { clientId, inningsNumber, bowler } = ball
    // The innings number is part of the key, so wickets at the end of one innings do not run on
    // into the next.
    const spell = [String(clientId).slice(0, -13), inningsNumber, bowler].join(' ')
    // A ball of his that is no wicket of his sets the count back to 0; balls of others have
    // another key and leave it alone.
    const wickets = isBowlersWicket(ball) ? (inARow.get(spell) ?? 0) + 1 : 0
    inARow.set(spell, wickets)
    // Exactly 3, so a fourth wicket in a row adds no second hat-trick.
    if (wickets === 3) tricks += 1
  }
  return tricks
}
