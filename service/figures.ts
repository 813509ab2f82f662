import {
  goodBallsBatsmanArr,
  goodBallsBowlerRunsArr,
  isDismissal,
  isLegalBall,
  noBallsArray,
} from '#/scoring/engine/ballTypes'
import type { BallRecord, BallType, PlayerId } from '#/scoring/engine/stateTypes'

import type { LiveMatch } from './liveMatches'
import { store } from './store'

/** The balls that "12.3" overs stand for. */
export function toBalls(overs: string | number, ballsPerOver = 6) {
  const [whole, balls] = String(overs).split('.')
  return Number(whole) * ballsPerOver + Number(balls ?? 0)
}

export const toOvers = (balls: number, ballsPerOver = 6) =>
  `${Math.floor(balls / ballsPerOver)}.${balls % ballsPerOver}`

const sum = (balls: BallRecord[], value: (ball: BallRecord) => number) =>
  balls.reduce((total, ball) => total + value(ball), 0)
const runsOf = (balls: BallRecord[], types: BallType[]) =>
  sum(balls, ({ ballType, runs }) => (types.includes(ballType) ? runs : 0))

export const ballsPerOver = ({ seriesType }: { seriesType: string }) => (seriesType === '100b' ? 5 : 6)

/** The innings in the order of play, as a summary names them. */
const turns = ['t1_1', 't2_1', 't1_2', 't2_2'] as const

/** What an innings came to: by its balls, unless the result was entered by hand. */
export function inningsTotal(match: LiveMatch, inningsNumber: number) {
  const { facts, summary } = match
  const turn = turns[inningsNumber - 1]!
  const records = recordsOf(match, inningsNumber)
  const [runs, wickets, legalBalls] = summary
    ? [summary[`${turn}total`], summary[`${turn}wickets`], summary[`${turn}balls`]]
    : [
        sum(records, ({ ballType, runs }) => (ballType === 'Remove Penalties' ? -runs : runs)),
        records.filter(isDismissal).length,
        records.filter(isLegalBall).length,
      ]
  return { runs, wickets, balls: legalBalls, overs: toOvers(legalBalls, ballsPerOver(facts)) }
}

/** How a match ended: who won, 0 for nobody, and the same in words. Nothing while it is under way. */
export function resultOf(match: LiveMatch): { winner: number; text: string } | undefined {
  const { facts, sides, summary } = match
  if (!facts.isComplete) return undefined
  const nameOf = (teamId: number) => sides.find((side) => side.teamId === teamId)?.name
  if (summary?.isAbandoned) {
    const name = nameOf(summary.winner)
    return name ? { winner: summary.winner, text: `${name} won` } : { winner: 0, text: 'Match abandoned' }
  }

  const order = facts.isFollowon ? ([0, 1, 1, 0] as const) : ([0, 1, 0, 1] as const)
  const played = order
    .map((side, index) => ({ side, ...inningsTotal(match, index + 1) }))
    .filter(({ runs, balls }) => runs || balls)
  const last = played.at(-1)
  if (!last) return { winner: 0, text: '' }

  const inningsOf = (side: 0 | 1) => played.filter((innings) => innings.side === side)
  const [one, two] = ([0, 1] as const).map((side) => inningsOf(side).reduce((total, { runs }) => total + runs, 0))
  const lead = Math.abs(one! - two!)
  const ahead = one! > two! ? 0 : 1
  const wicketsLeft = sides[last.side].players.length - 1 - last.wickets
  if (facts.seriesType === 'Test' && wicketsLeft > 0 && last.side !== ahead) return { winner: 0, text: 'Match drawn' }
  if (!lead) return { winner: 0, text: 'Match tied' }

  const runs = count(lead, 'run')
  const hasBattedLess = inningsOf(ahead).length < inningsOf(ahead ? 0 : 1).length
  const margin = last.side === ahead ? count(wicketsLeft, 'wicket') : hasBattedLess ? `an innings and ${runs}` : runs
  return { winner: sides[ahead].teamId, text: `${sides[ahead].name} won by ${margin}` }
}
const count = (number: number, what: string) => `${number} ${what}${number === 1 ? '' : 's'}`

/** The records of an innings in the order of play, without its super over. */
export const recordsOf = ({ balls }: LiveMatch, inningsNumber: number) =>
  [...balls.values()].filter((ball) => ball.inningsNumber === inningsNumber && !ball.isSuperOver)

/** Items that have a key in common, in the order in which the keys first come. */
export function grouped<Item>(items: Item[], keyOf: (item: Item) => string | number) {
  const groups = new Map<string | number, Item[]>()
  for (const item of items) {
    const key = keyOf(item)
    const group = groups.get(key)
    if (group) group.push(item)
    else groups.set(key, [item])
  }
  return [...groups.values()]
}

const offTheBat = ({ ballType, runs, noBallCustomRuns = 1 }: BallRecord) => {
  if (ballType === 'Good Ball') return runs
  return ballType === 'No Ball of Bat' || ballType === 'Good No Ball of Bat' ? runs - noBallCustomRuns : 0
}

/** What a player has done with the bat in these records. */
export function battingFigures(records: BallRecord[], playerId: PlayerId) {
  const faced = records.filter(
    ({ batsman, ballType }) => batsman === playerId && goodBallsBatsmanArr.includes(ballType),
  )
  return {
    runs: sum(faced, offTheBat),
    balls: faced.length,
    fours: faced.filter(({ isFour }) => isFour).length,
    sixers: faced.filter(({ isSix }) => isSix).length,
    /** The record of the dismissal; none for who is not out. */
    dismissal: records.find((ball) => isDismissal(ball) && ball.outPerson === playerId),
  }
}

/** The same with the ball. */
export function bowlingFigures(records: BallRecord[], playerId: PlayerId) {
  const bowled = records.filter(({ bowler }) => bowler === playerId)
  const legal = bowled.filter(isLegalBall)
  const conceded = (balls: BallRecord[]) => runsOf(balls, goodBallsBowlerRunsArr)
  const overs = grouped(bowled, ({ over }) => over)
  return {
    balls: legal.length,
    runs: conceded(bowled),
    wickets: bowled.filter(({ outMethod }) => ['b', 'ct', 'ctw', 'lbw', 'st', 'ht'].includes(outMethod)).length,
    maidens: overs.filter((over) => over.filter(isLegalBall).length >= 5 && !conceded(over)).length,
    dotBalls: legal.filter(({ runs }) => !runs).length,
    wides: bowled.filter(({ ballType }) => ballType === 'Wide').length,
    noBalls: bowled.filter(({ ballType }) => noBallsArray.includes(ballType)).length,
  }
}

/** The same in the field. A run out is direct when one fielder did it alone. */
export function fieldingFigures(records: BallRecord[], playerId: PlayerId) {
  const count = (isHis: (ball: BallRecord) => boolean) => records.filter(isHis).length
  const wkcatches = count((ball) => ball.outMethod === 'ctw' && ball.wicketTaker2 === playerId)
  return {
    catches: wkcatches + count((ball) => ball.outMethod === 'ct' && ball.wicketTaker2 === playerId),
    wkcatches,
    stumpings: count((ball) => ball.outMethod === 'st' && ball.wicketTaker2 === playerId),
    direct: count((ball) => ball.outMethod === 'ro' && ball.wicketTaker1 === playerId && !ball.wicketTaker2),
    indirect: count(
      (ball) =>
        ball.outMethod === 'ro' && !!ball.wicketTaker2 && [ball.wicketTaker1, ball.wicketTaker2].includes(playerId),
    ),
  }
}

/** What a player's figures are worth: a wicket 20 runs, a catch 10. */
export const pointsOf = ({ runs = 0, wickets = 0, catches = 0 }) => runs + 20 * wickets + 10 * catches

/** The players of a match with their figures, the best first. */
export function mvpRanking({ sides, balls }: LiveMatch) {
  const records = [...balls.values()]
  const figures = (playerId: PlayerId) => {
    const player = store.players.find(({ playerID }) => playerID === playerId)
    const batting = battingFigures(records, playerId)
    const bowling = bowlingFigures(records, playerId)
    const { catches } = fieldingFigures(records, playerId)
    return {
      playerId,
      fName: player?.firstName,
      lName: player?.lastName,
      profilePicURL: player?.profilepic_file_path,
      totalPoints: pointsOf({ runs: batting.runs, wickets: bowling.wickets, catches }),
      runsScored: batting.runs,
      ballsFaced: batting.balls,
      wickets: bowling.wickets,
      runsGiven: bowling.runs,
      ballsBowled: bowling.balls,
      catches,
    }
  }
  return sides
    .flatMap(({ players }) => players)
    .map(figures)
    .sort((a, b) => b.totalPoints - a.totalPoints)
}

/** What the chasing side should have after each over, for 0 to 9 wickets lost. The rain rule in outline only. */
export function parScores(match: LiveMatch) {
  const overs = Number(match.facts.t2RevisedOvers || match.facts.overs)
  const target = match.facts.t2Target || inningsTotal(match, 1).runs + 1
  return {
    balls: Array.from({ length: Math.floor(overs) + 1 }, (_, oversBowled) => {
      const used = oversBowled / overs
      const par = (wickets: number) => Math.round((target - 1) * (used + (1 - used) * (wickets / 10) ** 1.5))
      return {
        oversBowled,
        oversRemaining: overs - oversBowled,
        data: Array.from({ length: 10 }, (_, lost) => par(lost)),
      }
    }),
  }
}
