/*
 * Turns the recorded balls of a match into the answers for charts, insights and the summary.
 * `playOf` first picks the balls of an innings that count outside a super over, and small helpers
 * reduce them to overs, extras, partnerships and best players. `chartDataSets` compares the first
 * two innings, `insight` gives one breakdown by its name, and `scoreCardSummary` tells how the
 * match stands, with super overs read apart by `superOverOf`. No result is kept here, so each call
 * counts again from the balls it is given.
 */
import type { ChartDataSets, PartnershipEntry } from '#/api/matchInsights'
import type { ScoreCardSummary, TopBatter, TopBowler } from '#/api/scorecards'
import {
  endsPair,
  isDelivery,
  isDismissal,
  isLegalBall,
  isRemark,
  isRunupMark,
  isSuperOverBall,
  runsOffBat,
} from '#/scoring/engine/ballTypes'
import type { BallRecord, BallType, InningsNumber, PlayerId } from '#/scoring/engine/stateTypes'

import { ballsOfOver, count, inningsTotal, inPlay, playedFor, resultOf, toBalls, toOvers, turnsOf } from './figures'
import { ballsData, type LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, facedBy, isWicket, scoreOf } from './players'
import { store } from './store'

/** What the service tells of a match beside its scorecard, always counted from the balls. */

/** The deliveries and penalties of an innings, and whoever leaves without one. */
const playOf = (match: LiveMatch, innings: InningsNumber) =>
  ballsData(match)[`inning${innings}Balls`].filter(
    (ball) => !ball.isSuperOver && (isDismissal(ball) || !isRemark(ball)) && !isRunupMark(ball),
  )

const sum = (values: number[]) => values.reduce((total, value) => total + value, 0)
const rounded = (value: number) => Math.round(value * 100) / 100
/**
 * A percentage with two decimals: 1 of 3 is 33.33. A whole of 0 gives 0 instead of NaN.
 */
const share = (part: number, whole: number) => (whole ? rounded((part * 100) / whole) : 0)

/**
 * Counts balls, not runs: two hits for 4 give 2.
 */
const runsOff = (balls: BallRecord[], runs: number) => balls.filter((ball) => runsOffBat(ball) === runs).length
/**
 * Goes by the flags and not by the runs, so four runs without a flag count in `fours` but not as a
 * boundary.
 */
const isBoundary = ({ isFour, isSix }: BallRecord) => isFour || isSix

/** Runs that nobody hit. With a no-ball, what was run beside it counts for itself. */
export function extrasOf(balls: BallRecord[]) {
  const worth = (types: BallType[], runs: (ball: BallRecord) => number = (ball) => ball.runs) =>
    sum(balls.filter(({ ballType }) => types.includes(ballType)).map(runs))
  // The first run is the no-ball itself: of 3 runs on a 'No Ball Bye', 2 are byes and 1 goes to
  // `noballs`, so the sum stays 3.
  const besideNoBall = ({ runs }: BallRecord) => runs - 1
  // Only what the bat didn't make is extra here: a no-ball worth 5 with 4 off the bat adds 1 to
  // `noballs`.
  const offBat: BallType[] = ['No Ball of Bat', 'Good No Ball of Bat']
  const byes: BallType[] = ['No Ball Bye', 'Good No Ball Bye']
  const legByes: BallType[] = ['No Ball Leg Bye', 'Good No Ball Leg Bye']
  return {
    byes: worth(['Bye']) + worth(byes, besideNoBall),
    lbyes: worth(['Leg Bye']) + worth(legByes, besideNoBall),
    wides: worth(['Wide', 'Good Wide']),
    noballs:
      worth(['No Ball', 'Good No Ball']) +
      worth(offBat, (ball) => ball.runs - runsOffBat(ball)) +
      worth([...byes, ...legByes], () => 1),
  }
}

function oversOf(balls: BallRecord[], ballsPerOver: number) {
  // Only overs that have a ball are listed, so a gap in the numbers stays a gap. They are recorded
  // from 0 and told from 1.
  const numbers = [...new Set(balls.map(({ over }) => over))].sort((a, b) => a - b)
  return numbers.map((number) => {
    const over = balls.filter((ball) => ball.over === number)
    const soFar = balls.filter((ball) => ball.over <= number)
    // The rate is for the innings so far, over legal balls: 20 runs after 15 of them, six to the
    // over, is 8. The floor of 1 avoids dividing by zero when there were only wides yet.
    return {
      over: number + 1,
      runs: scoreOf(over),
      totalRuns: scoreOf(soFar),
      wickets: over.filter(isWicket).length,
      runRate: rounded((scoreOf(soFar) * ballsPerOver) / Math.max(1, soFar.filter(isLegalBall).length)),
    }
  })
}

/** In pair cricket two batters stay together whatever happens, until both leave. */
function partnershipsOf({ facts }: LiveMatch, balls: BallRecord[]): PartnershipEntry[] {
  const endsPartnership = facts.seriesType === 'PairCricket' ? endsPair : isDismissal
  // The ball that ends a partnership is pushed before the next pair opens, so it counts for the
  // old one. If it is the last ball, an empty pair is left over.
  const pairs: BallRecord[][] = [[]]
  for (const ball of balls) {
    pairs.at(-1)!.push(ball)
    if (endsPartnership(ball)) pairs.push([])
  }
  // Leaves out that empty pair, and one that holds nothing but dismissals without a delivery. Each
  // pair that stays has a first ball, which the fallback below relies on.
  return pairs
    .filter((pair) => pair.some((ball) => !isDismissal(ball) || isDelivery(ball)))
    .map((pair) => {
      const { batsman, runner } = pair.find((ball) => ball.batsman && ball.runner) ?? pair[0]!
      const [one, two] = [battingOf(pair, batsman), battingOf(pair, runner)]
      return {
        ...{ player1Name: one.name, player1Runs: one.runs, player1Balls: one.balls },
        ...{ player2Name: two.name, player2Runs: two.runs, player2Balls: two.balls },
        total: scoreOf(pair),
      }
    })
}

export function chartDataSets(match: LiveMatch): ChartDataSets {
  // Innings 1 is told as `sides[0]` and innings 2 as `sides[1]`; a third or fourth has no place in
  // the charts.
  const [one, two] = [playOf(match, 1), playOf(match, 2)]
  const [team1Name, team2Name] = match.sides.map(({ name }) => name)
  const [total1, total2] = [inningsTotal(match, 1), inningsTotal(match, 2)]
  const overs = (balls: BallRecord[]) => oversOf(balls, ballsOfOver(match, balls))
  const [overs1, overs2] = [overs(one), overs(two)]
  // A no-ball that was hit counts in two places, its hit among the runs and the rest in `extras`.
  const typesOf = (balls: BallRecord[]) => ({
    ...{ singles: runsOff(balls, 1), doubles: runsOff(balls, 2), threes: runsOff(balls, 3) },
    ...{ fours: runsOff(balls, 4), fives: runsOff(balls, 5), sixers: runsOff(balls, 6) },
    extras: sum(Object.values(extrasOf(balls))),
  })
  return {
    team1Name,
    team2Name,
    ...{ team1TotalRuns: total1.runs, team1TotalWickets: total1.wickets },
    ...{ team2TotalRuns: total2.runs, team2TotalWickets: total2.wickets },
    overs: Math.max(overs1.length, overs2.length),
    typeOfRuns: { team1: typesOf(one), team2: typesOf(two) },
    team1RRChartData: overs1.map(({ runRate }) => runRate),
    team2RRChartData: overs2.map(({ runRate }) => runRate),
    overAndWorm: { team1: overs1, team2: overs2 },
    extras: { team1: extrasOf(one), team2: extrasOf(two) },
    partnershipResponse: {
      team1Name,
      team2Name,
      team1Partnership: partnershipsOf(match, one),
      team2Partnership: partnershipsOf(match, two),
    },
  }
}

// Insights

const places = [1, 2, 3, 4, 5, 6]

/** How the balls of a kind spread over the balls of an over, in percent of `all` of them. */
const perBall = (balls: BallRecord[], all = balls.length) =>
  places.map((place) => share(balls.filter(({ ball }) => ball === place).length, all))

/** What a match, or one player of it, did with the bat or with the ball. */
export function insight(match: LiveMatch, kind: 'batting' | 'bowling', name: string, playerId?: PlayerId) {
  const [one, two] = [playOf(match, 1), playOf(match, 2)]
  // Without a player the answer covers both teams in the first two innings, and `kind` plays no
  // part. A name other than 'outTypesBreakdown' gets the boundaries.
  if (!playerId) {
    if (name === 'outTypesBreakdown') {
      // The codes come from both innings, so each has two numbers even if one team has none: `[3,
      // 0]`.
      const codes = new Set([...one, ...two].filter(isWicket).map(({ outMethod }) => outMethod))
      const count = (balls: BallRecord[], code: string) =>
        balls.filter((ball) => isWicket(ball) && ball.outMethod === code).length
      return Object.fromEntries([...codes].map((code) => [code, [count(one, code), count(two, code)]]))
    }
    // Both teams are measured against their boundaries together, so their figures can be compared:
    // with 8 in all, 2 on the first ball of one team's overs are 25 percent.
    const all = [...one, ...two].filter(isBoundary).length
    return all ? { team1: perBall(one.filter(isBoundary), all), team2: perBall(two.filter(isBoundary), all) } : {}
  }
  const all = ([1, 2, 3, 4] as const).flatMap((innings) => playOf(match, innings))
  const balls = kind === 'batting' ? facedBy(all, playerId) : all.filter(({ bowler }) => bowler === playerId)
  // Nothing to show is an empty list, not six zeros.
  const listOf = (chosen: BallRecord[]) => (chosen.length ? perBall(chosen) : [])
  switch (name) {
    case 'ballByBall':
      // A batter gets plain numbers, what he hit; a bowler gets objects with all the runs of the
      // ball, extras included.
      return kind === 'batting' ? balls.map(runsOffBat) : balls.map(({ runs }) => ({ values1: runs }))
    case 'runsbreakdown':
      // Runs that never came get no key: balls of 0, 1, 1 and 4 give `{ 0: 1, 1: 2, 4: 1 }`.
      return Object.fromEntries(
        [0, 1, 2, 3, 4, 5, 6].flatMap((runs) => (runsOff(balls, runs) ? [[runs, runsOff(balls, runs)]] : [])),
      )
    case 'dotballPercentagePerBall':
      // The percentages are of the dot balls, not of all balls: 3 of 10 dots on the first ball
      // give 30. A bye isn't a dot, since it has runs.
      return listOf(balls.filter(({ runs }) => !runs))
    default:
      return listOf(balls.filter(isBoundary))
  }
}

// The summary

function topBatters(match: LiveMatch, innings: InningsNumber, side: 0 | 1): TopBatter[] {
  const balls = playOf(match, innings)
  // Taken from `outPerson` and not from `batsman`, since the one who is out may be the runner.
  const out = balls.filter(isWicket).map(({ outPerson }) => outPerson)
  // Whoever faced no ball is left out. With equal runs the order of the side's list stays, as the
  // sort is stable.
  return match.sides[side].players
    .map((id) => ({ id, ...battingOf(balls, id) }))
    .filter(({ balls: faced }) => faced)
    .sort((a, b) => b.runs - a.runs)
    .slice(0, 3)
    .map(({ id, name, runs, balls }) => ({
      batsmanName: name,
      runsScored: runs,
      ballsFaced: balls,
      isOut: out.includes(id) ? '1' : '0',
    }))
}

function bowlerRow(match: LiveMatch, balls: BallRecord[], id: PlayerId) {
  // Both the maidens and the overs hang on the length of an over, so both are given the same one.
  const perOver = ballsOfOver(match, balls)
  const { name, wickets, runs, balls: bowled, maidens } = bowlingOf(balls, id, perOver)
  return { bowlerName: name, wickets, runsGiven: runs, overs: toOvers(bowled, perOver), maidens } satisfies TopBowler
}

const topBowlers = (match: LiveMatch, innings: InningsNumber) => {
  const balls = playOf(match, innings)
  // Most wickets first, then fewest runs: 3 for 20 comes before 3 for 35, and 2 for 5 after both.
  return [...new Set(balls.map(({ bowler }) => bowler))]
    .map((id) => bowlerRow(match, balls, id))
    .sort((a, b) => b.wickets - a.wickets || a.runsGiven - b.runsGiven)
    .slice(0, 3)
}

/** A side in a summary: its figures, and its best players. */
function summaryOfSide(match: LiveMatch, side: 0 | 1) {
  const turns = turnsOf(match)
  const team = `team${side + 1}`
  const { name, teamId } = match.sides[side]
  // `turn` ends the keys: a Test has `team1Score1` and `team1Score2`, other matches just
  // `team1Score`.
  const figures = (innings: InningsNumber, turn: '' | 1 | 2) => {
    const { runs, wickets, overs } = inningsTotal(match, innings)
    return { [`${team}Score${turn}`]: runs, [`${team}Wickets${turn}`]: wickets, [`${team}Overs${turn}`]: overs }
  }
  const [first, second] = turns[side]
  // A side bowls while the other one bats, so its bowlers are found in the other side's innings.
  const [othersFirst, othersSecond] = turns[side ? 0 : 1]
  return {
    [`${team}Name`]: name,
    [`${team}LogoPath`]: store.teams.find(({ teamID }) => teamID === teamId)?.logo_file_path,
    ...(match.facts.seriesType === 'Test' ? { ...figures(first, 1), ...figures(second, 2) } : figures(first, '')),
    [`${team}TopBatsman`]: topBatters(match, first, side),
    [`${team}TopBatsman2`]: topBatters(match, second, side),
    [`${team}TopBowlers`]: topBowlers(match, othersFirst),
    [`${team}TopBowlers2`]: topBowlers(match, othersSecond),
  }
}

/** Sides that bat in turns ("2X") come back to the first one, unless that is all out. */
function isTargetSet(match: LiveMatch) {
  const { seriesType, overs } = match.facts
  const { balls, wickets } = inningsTotal(match, 1)
  // All out means one batter is left without a partner: eleven players are done at 10 wickets.
  const isFirstDone = balls >= toBalls(overs, 6) || wickets >= match.sides[0].players.length - 1
  return seriesType !== 'Test' && playOf(match, 2).length > 0 && (seriesType !== '2X' || isFirstDone)
}

/** How a match stands while it runs, or how its super over does. */
function statusOf(match: LiveMatch) {
  const { isComplete, isDls, t2Target, t2RevisedOvers } = match.facts
  if (isComplete || !playOf(match, 1).length) return ''
  const superOver = superOverOf(match)
  // Innings 1 and 2 are given their `side` so that they have the same shape as those of a super
  // over, where either side may bat first.
  const [first, second] = superOver ?? [1, 2].map((number) => ({ ...inningsTotal(match, number), side: number - 1 }))
  const nameOf = ({ side }: { side: number }) => match.sides[side]!.name
  if (superOver ? !second : !isTargetSet(match)) return `${nameOf(first!)} bat first`
  const isRevised = !superOver && isDls && t2Target && t2RevisedOvers
  // A side that needs to pass 150 and has 120 needs 31. A revised target is taken as it stands,
  // without the extra run, and a target already reached gives 0.
  const needed = Math.max(0, (isRevised ? t2Target : first!.runs + 1) - second!.runs)
  return `${nameOf(second!)} need ${count(needed, 'run')} to win`
}

/** The innings of the last super over, by the sides that bat in them. */
function superOverOf(match: LiveMatch) {
  const { inning1Balls, inning2Balls } = ballsData(match)
  // The last super over of innings 1 sets the number for both innings, so earlier super overs are
  // left out.
  const over = inning1Balls.findLast(isSuperOverBall)?.over
  const innings = [inning1Balls, inning2Balls].flatMap((balls) => {
    const own = balls.filter((ball) => isSuperOverBall(ball) && ball.over === over)
    // The side is told by who bats, not by the innings. An innings without a batter yet is
    // dropped, and `statusOf` takes the missing second one to mean that the first side is still
    // batting.
    const batter = own.findLast(({ batsman }) => batsman)?.batsman
    return batter ? [{ runs: scoreOf(own), side: playedFor(match, 0).includes(batter) ? 0 : 1 }] : []
  })
  // `undefined` and not an empty list, so that `??` in `statusOf` falls back to the ordinary
  // innings.
  return innings.length ? innings : undefined
}

export function scoreCardSummary(match: LiveMatch): ScoreCardSummary {
  const { facts, fixture, sides } = match
  const league = store.leagues.find(({ clubId }) => clubId === fixture.clubId)
  // With no innings in play the defaults give innings 1, no balls and nobody at the crease.
  const { inningsNumber = 1, balls = [], batsman, runner, bowler } = inPlay(match) ?? {}
  const atCrease = (id?: PlayerId) => {
    if (!id) return undefined
    const { name, runs, balls: faced } = battingOf(balls, id)
    return { batsmanName: name, runsScored: runs, ballsFaced: faced }
  }
  // Stays undefined while no side matches the toss, and `tossResult` with it.
  const tossWinner = sides.find(({ teamId }) => teamId === facts.tossWon)?.name
  return {
    leagueName: league?.clubName,
    leagueLogoPath: league?.logoFilePath,
    seriesName: facts.seriesName,
    seriesType: facts.seriesType,
    matchDate: facts.matchDate,
    isCompleted: facts.isComplete,
    currentInnings: inningsNumber,
    isFollowon: Number(facts.isFollowon),
    tossResult:
      tossWinner &&
      `${tossWinner} won the toss and elected to ${facts.battingFirst === facts.tossWon ? 'bat' : 'bowl'}`,
    matchStatus: statusOf(match),
    matchResult: resultOf(match)?.text ?? '',
    ...summaryOfSide(match, 0),
    ...summaryOfSide(match, 1),
    currentBatsman: atCrease(batsman),
    currentRunner: atCrease(runner),
    currentBowler: bowler ? bowlerRow(match, balls, bowler) : undefined,
  }
}
