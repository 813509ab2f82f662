import { endsPair, isDismissal, isLegalBall, isRunupMark, isSuperOverBall } from '#/scoring/engine/ballTypes'
import { isLater } from '#/scoring/engine/clientId'
import type { BallRecord, InningsNumber, PlayerId } from '#/scoring/engine/stateTypes'

import { ballsData, type LiveMatch } from './liveMatches'
import { battingOf, bowlingOf, fieldingOf, isWicket, scoreOf } from './players'
import { store } from './store'

/** The balls that "12.3" overs stand for. */
export function toBalls(overs: string | number, ballsPerOver: number) {
  const [whole, balls] = String(overs).split('.')
  return Number(whole) * ballsPerOver + Number(balls ?? 0)
}

export const toOvers = (balls: number, ballsPerOver: number) =>
  `${Math.floor(balls / ballsPerOver)}.${balls % ballsPerOver}`

export const ballsPerOver = ({ seriesType }: { seriesType: string }) => (seriesType === '100b' ? 5 : 6)

/**
 * The balls of the overs that these records are of. The scorer may have chosen others for the match than its format has,
 * but for super overs. Only finished overs tell: most have as many.
 */
export function ballsOfOver(match: LiveMatch, records: BallRecord[]) {
  const usual = ballsPerOver(match.facts)
  if (records.some(isSuperOverBall)) return usual
  const finished = [1, 2, 3, 4].flatMap((number) => {
    const overs = recordsOf(match, number)
      .filter(isLegalBall)
      .map(({ over }) => over)
    const last = Math.max(...overs)
    return [...new Set(overs)].filter((over) => over < last).map((over) => overs.filter((one) => one === over).length)
  })
  const counts = [usual, ...finished]
  const times = (count: number) => counts.filter((other) => other === count).length
  return counts.reduce((most, count) => (times(count) > times(most) ? count : most))
}

/** The app makes overs of balls by the format: for it, two overs of four balls are twelve. */
export const ballsForApp = ({ facts }: LiveMatch, balls: number, perOver: number) =>
  toBalls(toOvers(balls, perOver), ballsPerOver(facts))

/** How far an innings or a super over is. The numbers of its overs tell, whatever one of them lacks. */
export function oversUsed(match: LiveMatch, records: BallRecord[]) {
  const perOver = ballsOfOver(match, records)
  const last = Math.max(0, ...records.map(({ over }) => over))
  const legalBalls = records.filter((ball) => ball.over === last && isLegalBall(ball)).length
  const oversBefore = records.some(isSuperOverBall) ? 0 : last
  return toOvers(oversBefore * perOver + Math.min(legalBalls, perOver), perOver)
}

type Turns = [first: InningsNumber, second: InningsNumber]

/** The numbers of each side's innings: after a follow-on, side two bats twice in a row. */
export const turnsOf = ({ facts }: Pick<LiveMatch, 'facts'>): [Turns, Turns] => [
  [1, facts.isFollowon ? 4 : 3],
  [2, facts.isFollowon ? 3 : 4],
]

/** The side that bats in an innings. */
export const battingSide = (match: Pick<LiveMatch, 'facts'>, inningsNumber: number): 0 | 1 =>
  turnsOf(match)[0].some((number) => number === inningsNumber) ? 0 : 1

/** What is being played, an innings or a super over: its records, and who bats and bowls. Nobody is 0. */
export function inPlay(match: LiveMatch) {
  const last = [...match.balls.values()]
    .filter(({ isNewBall }) => !isNewBall)
    .reduce<BallRecord | undefined>((latest, ball) => (!latest || isLater(ball, latest) ? ball : latest), undefined)
  if (!last) return undefined

  const inningsNumber = last.inningsNumber as InningsNumber
  const isOfSuperOver = isSuperOverBall(last)
  const balls = ballsData(match)[`inning${inningsNumber}Balls`].filter(
    (ball) => isSuperOverBall(ball) === isOfSuperOver && (!isOfSuperOver || ball.over === last.over),
  )
  // In pair cricket whoever is out bats on.
  const batsOn = match.facts.seriesType === 'PairCricket' && isDismissal(last)
  const isOut = (id: PlayerId) => endsPair(last) || (Boolean(last.outMethod) && last.outPerson === id && !batsOn)
  const [batsman, runner] = [last.batsman, last.runner].map((id) => (isOut(id) ? 0 : id)) as [PlayerId, PlayerId]
  // The end of a run-up names the bowler who has made way for another one.
  const bowler = balls.findLast((ball) => !isRunupMark(ball))?.bowler ?? 0
  return { inningsNumber, balls, batsman, runner, bowler }
}

/** In pair cricket the side that batted first gains runs from the other's wickets. The other has its own in its balls. */
export function gainedFromWickets(match: LiveMatch, inningsNumber: number) {
  const { seriesType, runsGainPerWicket } = match.facts
  if (seriesType !== 'PairCricket' || inningsNumber !== 1) return 0
  return (
    recordsOf(match, 2).filter(({ ballType }) => ballType === 'Remove Penalties').length * Number(runsGainPerWicket)
  )
}

/** What an innings came to: by its balls, unless the result was entered by hand. */
export function inningsTotal(match: LiveMatch, inningsNumber: number) {
  const { facts, summary } = match
  const turn = `t${battingSide(match, inningsNumber) ? 2 : 1}_${inningsNumber > 2 ? 2 : 1}` as const
  if (summary) {
    const balls = summary[`${turn}balls`]
    const overs = toOvers(balls, ballsPerOver(facts))
    return { runs: summary[`${turn}total`], wickets: summary[`${turn}wickets`], balls, overs }
  }
  const records = recordsOf(match, inningsNumber)
  const overs = oversUsed(match, records)
  return {
    runs: scoreOf(records) + gainedFromWickets(match, inningsNumber),
    wickets: records.filter(isWicket).length,
    balls: toBalls(overs, ballsPerOver(facts)),
    overs,
  }
}

/** The wickets that end an innings. A result may be entered for a team whose players nobody has named. */
export const wicketsToFall = ({ fixture, sides, summary }: LiveMatch, side: 0 | 1) =>
  Math.max(sides[side].players.length, summary ? fixture.maximumPlayers : 0) - 1

/** How a match ended: who won, 0 for nobody, and the same in words. Nothing while it is under way. */
export function resultOf(match: LiveMatch): { winner: number; text: string } | undefined {
  const { facts, sides, summary } = match
  if (!facts.isComplete) return undefined
  const nameOf = (teamId: number) => sides.find((side) => side.teamId === teamId)?.name
  if (summary?.isAbandoned) {
    const name = nameOf(summary.winner)
    return name ? { winner: summary.winner, text: `${name} won` } : { winner: 0, text: 'Match abandoned' }
  }

  const played = [1, 2, 3, 4]
    .map((number) => ({ side: battingSide(match, number), ...inningsTotal(match, number) }))
    .filter(({ runs, balls }) => runs || balls)
  const last = played.at(-1)
  if (!last) return { winner: 0, text: '' }

  const inningsOf = (side: 0 | 1) => played.filter((innings) => innings.side === side)
  const [one, two] = ([0, 1] as const).map((side) => inningsOf(side).reduce((total, { runs }) => total + runs, 0))
  const level = facts.t2Target && facts.t2RevisedOvers ? facts.t2Target - 1 : one!
  const lead = Math.abs(level - two!)
  const ahead = level > two! ? 0 : 1
  const wicketsLeft = wicketsToFall(match, last.side) - last.wickets
  if (facts.seriesType === 'Test' && wicketsLeft > 0 && last.side !== ahead) return { winner: 0, text: 'Match drawn' }
  if (!lead) {
    const { winner = 0, abandoneType } = match.decision ?? {}
    const name = nameOf(winner)
    return name
      ? { winner, text: `${name} won${abandoneType === 'superover' ? ' the super over' : ''}` }
      : { winner: 0, text: 'Match tied' }
  }

  const runs = count(lead, 'run')
  const hasBattedLess = inningsOf(ahead).length < inningsOf(ahead ? 0 : 1).length
  // Only a chase is. In pair cricket it goes on when it has been won, and wickets end nothing.
  const isChase = played.length > 1 && facts.seriesType !== 'PairCricket'
  const isWonByWickets = isChase && last.side === ahead && wicketsLeft > 0
  const margin = isWonByWickets ? count(wicketsLeft, 'wicket') : hasBattedLess ? `an innings and ${runs}` : runs
  return { winner: sides[ahead].teamId, text: `${sides[ahead].name} won by ${margin}` }
}
export const count = (number: number, what: string) => `${number} ${what}${number === 1 ? '' : 's'}`

/** The records of an innings in the order of play, without its super over. */
export const recordsOf = ({ balls }: LiveMatch, inningsNumber: number) =>
  [...balls.values()].filter((ball) => ball.inningsNumber === inningsNumber && !ball.isSuperOver)

/** What a player's figures are worth: a wicket 20 runs, a catch 10. */
export const pointsOf = ({ runs = 0, wickets = 0, catches = 0 }) => runs + 20 * wickets + 10 * catches

/** Who has played for a side: its players, and whoever has made room for others since. */
export function playedFor(match: LiveMatch, side: 0 | 1) {
  const seen = [1, 2, 3, 4].flatMap((number) =>
    recordsOf(match, number).flatMap(({ batsman, runner, bowler, wicketTaker1, wicketTaker2 }) =>
      battingSide(match, number) === side ? [batsman, runner] : [bowler, wicketTaker1, wicketTaker2],
    ),
  )
  const { players, impactPlayerOut } = match.sides[side]
  return [...new Set([...players, impactPlayerOut, ...seen])].filter(Boolean)
}
export const whoPlayed = (match: LiveMatch) => [...playedFor(match, 0), ...playedFor(match, 1)]

/** The players of a match with their figures, the best first. A super over counts for nobody. */
export function mvpRanking(match: LiveMatch) {
  const { facts } = match
  const records = [1, 2, 3, 4].flatMap((number) => recordsOf(match, number))
  const figures = (playerId: PlayerId) => {
    const player = store.players.find(({ playerID }) => playerID === playerId)
    const batting = battingOf(records, playerId)
    const bowling = bowlingOf(records, playerId, ballsPerOver(facts))
    const { catches } = fieldingOf(records, playerId)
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
  return whoPlayed(match)
    .map(figures)
    .sort((a, b) => b.totalPoints - a.totalPoints)
}

/** What the chasing side should have after each over, for 0 to 9 wickets lost. The rain rule in outline only. */
function parOf(match: LiveMatch) {
  const overs = Number(match.facts.t2RevisedOvers || match.facts.overs)
  const target = match.facts.t2Target || inningsTotal(match, 1).runs + 1
  const par = (oversBowled: number, wickets: number) => {
    const used = oversBowled / overs
    return Math.round((target - 1) * (used + (1 - used) * (wickets / 10) ** 1.5))
  }
  return { overs, par }
}

/** What it should have by now. */
export function parScore(match: LiveMatch) {
  const { balls, wickets } = inningsTotal(match, 2)
  return parOf(match).par(balls / ballsPerOver(match.facts), wickets)
}

export function parScores(match: LiveMatch) {
  const { overs, par } = parOf(match)
  return {
    balls: Array.from({ length: Math.floor(overs) + 1 }, (_, oversBowled) => ({
      oversBowled,
      oversRemaining: overs - oversBowled,
      data: Array.from({ length: 10 }, (_, lost) => par(oversBowled, lost)),
    })),
  }
}
