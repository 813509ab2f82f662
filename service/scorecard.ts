import { getWicketTypes } from '#/core/cricketTables'
import type { BallByBallData, BattingRow, BowlingRow, ScoreCardData, ScorecardInnings } from '#/api/scorecards'
import { rateText } from '#/scoring/engine/arithmetic/quotients'
import { isDelivery } from '#/scoring/engine/ballTypes'
import type { BallRecord, InningsNumber, PlayerId } from '#/scoring/engine/stateTypes'

import { extrasOf } from './charts'
import {
  ballsForApp,
  ballsOfOver,
  battingSide,
  gainedFromWickets,
  inningsTotal,
  inPlay,
  oversUsed,
  toBalls,
  toOvers,
} from './figures'
import { ballsData, nameOf, type LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, isWicket, scoreOf } from './players'
import { store } from './store'

/** The rows of a scorecard, counted from the balls of an innings. */

const playerOf = (id: PlayerId) => {
  const player = store.players.find(({ playerID }) => playerID === id)
  return {
    playerID: Number(id),
    firstName: player?.firstName,
    lastName: player?.lastName,
    profilepic_file_path: player?.profilepic_file_path,
  }
}

export function howOut({ outMethod, bowler, wicketTaker1, wicketTaker2 }: BallRecord) {
  const by = nameOf(bowler)
  const fielder = nameOf(Number(wicketTaker2) || Number(wicketTaker1))
  if (outMethod === 'ct' || outMethod === 'ctw') return fielder === by ? `c & b ${by}` : `c ${fielder} b ${by}`
  if (outMethod === 'st') return `st ${fielder} b ${by}`
  if (outMethod === 'ro') return `run out ${fielder}`
  return (
    { b: `b ${by}`, lbw: `lbw b ${by}`, ht: `hit wicket b ${by}` }[outMethod] ??
    getWicketTypes(outMethod).trim().toLowerCase()
  )
}

/** Without a ball in the innings, the player hasn't batted. */
function battingRow(balls: BallRecord[], id: PlayerId): BattingRow {
  const { runs, balls: ballsFaced, fours, sixers } = battingOf(balls, id)
  const end = balls.find((ball) => isWicket(ball) && ball.outPerson === id)
  const hasBatted = balls.some(({ batsman, runner }) => batsman === id || runner === id)
  const out = end ? howOut(end) : hasBatted ? 'not out' : 'DNB'
  return {
    ...playerOf(id),
    runsScored: runs,
    ballsFaced,
    fours,
    sixers,
    outStringNoLink: out,
    outStringNickNamesNoLink: out,
  }
}

function bowlingRow(balls: BallRecord[], id: PlayerId, ballsPerOver: number): BowlingRow {
  const { balls: legalBalls, maidens, runs, wickets, wides, noBalls } = bowlingOf(balls, id, ballsPerOver)
  return { ...playerOf(id), balls: legalBalls, maidens, runs, wickets, wides, noBalls }
}

/** Whether somebody came in, or made room, as impact player. */
const impactOf = ({ sides }: LiveMatch, id: PlayerId) => ({
  impactPlayerIn: sides.some(({ impactPlayerIn }) => impactPlayerIn === id),
  impactPlayerOut: sides.some(({ impactPlayerOut }) => impactPlayerOut === id),
})

/** Who stands at the wickets and who bowls: the bowler of the running over first, then the one before. */
export function latestPlayers(match: LiveMatch): Pick<BallByBallData, 'latestBatting' | 'latestBowling'> {
  const play = inPlay(match)
  if (!play) return {}
  const { balls, batsman, runner, bowler } = play
  const perOver = ballsOfOver(match, balls)
  const batter = (id: PlayerId) => (id ? { ...battingRow(balls, id), ...impactOf(match, id) } : undefined)
  const bowlerOf = (id?: PlayerId) => {
    if (!id) return undefined
    const { balls: legalBalls = 0, ...row } = bowlingRow(balls, id, perOver)
    return { ...row, ...impactOf(match, id), overs: toOvers(legalBalls, perOver) }
  }
  const before = balls.findLast((ball) => isDelivery(ball) && ball.bowler !== bowler)
  return {
    latestBatting: { batsman1: batter(batsman), batsman2: batter(runner) },
    latestBowling: { bowler1: bowlerOf(bowler), bowler2: bowlerOf(before?.bowler) },
  }
}

function inningsOf(match: LiveMatch, number: InningsNumber): ScorecardInnings | null {
  const records = ballsData(match)[`inning${number}Balls`].filter((ball) => !ball.isSuperOver)
  if (!records.length) return null
  const { players, name } = match.sides[battingSide(match, number)]
  const perOver = ballsOfOver(match, records)
  const { runs, wickets, overs } = inningsTotal(match, number)
  const deliveries = records.filter(isDelivery)
  // Some are in, or out again, without a ball, and have a place in the card all the same.
  const batters = new Set(records.flatMap(({ batsman, runner }) => [batsman, runner]).filter(Boolean))
  const bowlers = new Set(deliveries.map(({ bowler }) => bowler))
  const { byes, lbyes, wides, noballs } = extrasOf(deliveries)
  const penalties = scoreOf(records) - scoreOf(deliveries) + gainedFromWickets(match, number)
  return {
    teamName: name,
    total: runs,
    wickets,
    overs,
    runRate: rateText(runs * perOver, toBalls(overs, perOver)),
    extras: { b: byes, lb: lbyes, w: wides, nb: noballs, p: penalties },
    batting: [...new Set([...batters, ...players])].map((id) => ({
      ...battingRow(records, id),
      ...impactOf(match, id),
    })),
    bowling: [...bowlers].map((id) => {
      const { balls = 0, ...row } = bowlingRow(deliveries, id, perOver)
      return { ...row, ...impactOf(match, id), balls: ballsForApp(match, balls, perOver) }
    }),
    fallOfWickets: records.filter(isWicket).map((ball, index) => {
      const soFar = records.slice(0, records.indexOf(ball) + 1)
      const score = `${scoreOf(soFar)}/${index + 1}`
      return { playerName: nameOf(Number(ball.outPerson)), total: `${score} (${oversUsed(match, soFar)})` }
    }),
  }
}

export const scoreCard = (match: LiveMatch): ScoreCardData => ({
  innings1: inningsOf(match, 1),
  innings2: inningsOf(match, 2),
  innings3: inningsOf(match, 3),
  innings4: inningsOf(match, 4),
})
