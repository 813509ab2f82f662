import { isDelivery, isDismissal } from '#/scoring/engine/ballTypes'
import type { BallRecord, InningsNumber, PlayerId } from '#/scoring/engine/stateTypes'
import type { BallByBallData, BattingRow, BowlingRow } from '#/screens/scorecard/scoreCardTypes'

import { ballsPerOver, toOvers } from './figures'
import { nameOf, ballsData, type LiveMatch } from './liveMatches'
import { battingOf, bowlingOf } from './players'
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

function howOut({ outMethod, bowler, wicketTaker1, wicketTaker2 }: BallRecord) {
  const by = nameOf(bowler)
  const fielder = nameOf(Number(wicketTaker2) || Number(wicketTaker1))
  if (outMethod === 'ct' || outMethod === 'ctw') return `c ${fielder} b ${by}`
  if (outMethod === 'st') return `st ${fielder} b ${by}`
  if (outMethod === 'ro') return `run out ${fielder}`
  return { b: `b ${by}`, lbw: `lbw b ${by}`, ht: `hit wicket b ${by}`, rt: 'retired' }[outMethod] ?? 'out'
}

/** Without a ball in the innings, the player hasn't batted. */
export function battingRow(balls: BallRecord[], id: PlayerId): BattingRow {
  const { runs, balls: ballsFaced, fours, sixers } = battingOf(balls, id)
  const end = balls.find((ball) => isDismissal(ball) && ball.outPerson === id)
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

export function bowlingRow(balls: BallRecord[], id: PlayerId, ballsPerOver: number): BowlingRow {
  const { balls: legalBalls, maidens, runs, wickets, wides, noBalls } = bowlingOf(balls, id, ballsPerOver)
  return { ...playerOf(id), balls: legalBalls, maidens, runs, wickets, wides, noBalls }
}

/** Who stands at the wickets and who bowls: the bowler of the running over first, then the one before. */
export function latestPlayers(match: LiveMatch): Pick<BallByBallData, 'latestBatting' | 'latestBowling'> {
  const data = ballsData(match)
  const innings = ([4, 3, 2, 1] as InningsNumber[])
    .map((number) => data[`inning${number}Balls`].filter(isDelivery))
    .find((balls) => balls.length)
  const last = innings?.at(-1)
  if (!innings || !last) return {}
  const batter = (id: PlayerId) => battingRow(innings, id)
  const before = innings.findLast(({ bowler }) => bowler !== last.bowler)
  const perOver = ballsPerOver(match.facts)
  const bowler = (id: PlayerId) => {
    const { balls = 0, ...row } = bowlingRow(innings, id, perOver)
    return { ...row, overs: toOvers(balls, perOver) }
  }
  return {
    latestBatting: { batsman1: batter(last.batsman), batsman2: batter(last.runner) },
    latestBowling: { bowler1: bowler(last.bowler), ...(before && { bowler2: bowler(before.bowler) }) },
  }
}
