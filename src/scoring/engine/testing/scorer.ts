import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import { glConfig } from '#/core/state/gl'
import { keyValueStore } from '#/core/storage'

import {
  batterAnnouncement,
  bowlerAnnouncement,
  checkIsGoodBallsPresent,
  deletePastBall as takeOutPastBall,
  openSession,
  takeInHand,
  type MatchSession,
  type BallEntry,
  type BallRecord,
  type BallType,
  type BatterFigures,
  type BowlerFigures,
  type LiveMatchDetails,
  type PlayerId,
} from '..'
import { ballsInPlay } from '../liveScoringState'
import { runningOver } from '../runningOver'
import { inningsKey } from '../scorebook'
import { forgetSessions } from '../session'
import { askService, service } from './fakeService'

/** A scorer for tests: does what the scoring screens do, and reads the score off again. */

// A test that starts the app anew comes here without the set-up of all tests.
Object.assign(glConfig.logging, { useGlRLog: false, useStoreLogger: false })

/** The match before the scorer. */
let current: MatchSession
export const session = () => current

/** Always those of the match before the scorer. */
const ofSession = <Part extends 'engine' | 'device'>(part: Part) =>
  new Proxy({} as MatchSession[Part], { get: (_, name) => Reflect.get(current[part], name) })
export const engine = ofSession('engine')
export const device = ofSession('device')
export const match = () => current.continueScoring
export const setIsConnected = (isConnected: boolean) => void store.dispatch(setNetInfo(isConnected))

// The match

const side = (letter: string, first: PlayerId, size: number) =>
  Object.fromEntries(Array.from({ length: size }, (_, i) => [first + i, `${letter}${i + 1}`]))
const battingOrder = (players: Record<string, string>) =>
  Object.entries(players).map(([playerId, name]) => ({ playerId: Number(playerId), name }))

/** Lions (players 101 and on) bat first against Tigers (201 and on). */
function matchDetails({ size = 11, ...details }: Partial<LiveMatchDetails> & { size?: number }) {
  const [players1, players2] = [side('A', 101, size), side('B', 201, size)]
  return {
    matchId: 345,
    seriesType: 'Twenty20',
    overs: 20,
    teamOne: 1,
    teamTwo: 2,
    teamOneName: 'Lions',
    teamTwoName: 'Tigers',
    players1,
    players2,
    players1BattingOrder: battingOrder(players1),
    players2BattingOrder: battingOrder(players2),
    status: 'live',
    ...details,
  } as LiveMatchDetails
}

/** Puts a new match on an empty device, online. */
export async function newMatch(details: Parameters<typeof matchDetails>[0] = {}) {
  keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))
  global.fetch = askService as never
  Object.assign(service, {
    match: matchDetails(details),
    otherMatches: [],
    asked: [],
    nextBallId: 901,
    misbehave: () => ({}),
  })
  service.balls.clear()

  store.dispatch({ type: 'RESET' })
  setIsConnected(true)
  await restart()
}

/** Turns to a match, before anything of it is loaded. */
export function openFixture(matchId: number) {
  current = openSession({ clubId: 12, matchId, date: '05/03/2026' })
  takeInHand(current)
  return current
}

/** The match in an app that has just been started, before anything of it is loaded. */
export function startAgain() {
  forgetSessions()
  return openFixture(service.match.matchId)
}

export async function restart() {
  startAgain()
  await loadMatch()
}

/** Opens a match from the list of fixtures. */
export async function pickMatch(matchId = service.match.matchId) {
  openFixture(matchId)
  await loadMatch()
}

/** What opening a match does. */
export const loadMatch = () => current.loader.open()

// Players

const comment = { ballType: 'Auto Comment Ball', ballRequestFrom: 'PlayerDetailsApp', isSelectPlayer: true } as const
const nameOf = (id: PlayerId) => ({ ...service.match.players1, ...service.match.players2 })[id]!
const hasLegalBall = () =>
  checkIsGoodBallsPresent({ data: match().ballsData[inningsKey(match().currentInningsNumber)] })

const comesIn = (role: 'batsman' | 'runner') => (id: PlayerId) =>
  engine.createBall({ ...comment, [role]: id, ball: hasLegalBall() ? 1 : 0, comment: batterAnnouncement(nameOf(id)) })
export const bat = comesIn('batsman')
export const run = comesIn('runner')

export function bowl(id: PlayerId) {
  const { isBowlerRetired, isSuperOverClicked, striker, nonStriker } = match()
  const balls = ballsInPlay(match())
  const last = balls.at(-1)
  const isFirst = !balls.some(({ bowler }) => bowler)
  const staysInOver = isBowlerRetired || isSuperOverClicked
  const over = isFirst && !isSuperOverClicked ? 0 : (last?.over ?? 0) + (staysInOver ? 0 : 1)
  const ball = isSuperOverClicked ? 1 : isBowlerRetired ? last?.ball : 0
  const haveChangedEnds = !isBowlerRetired && checkIsGoodBallsPresent({ data: runningOver(balls) })
  const [onStrike, atOtherEnd] = haveChangedEnds ? [nonStriker, striker] : [striker, nonStriker]
  const ends = { batsman: onStrike.id ?? 0, runner: atOtherEnd.id ?? 0 }
  return current.journal.asTap(() => {
    current.journal.settle(({ begun }) => ({ begun }))
    return engine.createBall({ ...comment, ...ends, bowler: id, over, ball, comment: bowlerAnnouncement(nameOf(id)) })
  })
}

/** Two batters and a bowler take their places; by default the first ones of innings 1. */
export async function open(striker = 101, nonStriker = 102, bowler = 201) {
  await bat(striker)
  await run(nonStriker)
  await bowl(bowler)
}

// Balls

const types: Record<string, BallType> = {
  G: 'Good Ball',
  Wd: 'Wide',
  Gw: 'Good Wide',
  Nb: 'No Ball',
  NbB: 'No Ball of Bat',
  NbBy: 'No Ball Bye',
  By: 'Bye',
  Lb: 'Leg Bye',
  No: 'No Count Ball',
  Plus: 'Add Penalties',
  Minus: 'Remove Penalties',
}
const creditedToBowler = ['b', 'ct', 'ctw', 'lbw', 'st', 'ht']

/** An entry as a scorebook would have it: a type and its runs, and for a dismissal its code and the batter. */
function entryOf([, type, runs, outMethod, outPerson]: RegExpMatchArray): BallEntry {
  return {
    ballType: types[type!]!,
    runs: Number(runs),
    isFour: type === 'G' && runs === '4',
    isSix: type === 'G' && runs === '6',
    ...(outMethod && {
      outMethod,
      outPerson: Number(outPerson),
      wicketTaker1: creditedToBowler.includes(outMethod) ? match().bowler.id! : 0,
    }),
  }
}

/** Enters balls one after another, such as "G1 Wd2 G0(ct 101)". */
export async function play(balls: string) {
  for (const ball of balls.matchAll(/([A-Za-z]+)(\d+)(?:\((\w+) (\d+)\))?/g)) await engine.createBall(entryOf(ball))
}

// Past balls, of the innings that is being played

/** Writes a missed ball down, such as "Wd1". */
export async function addPastBall(entry: string, over: number, ball: number) {
  const { striker, nonStriker, bowler, currentInningsNumber: inningsNumber } = match()
  const players = { batsman: striker.id!, runner: nonStriker.id!, bowler: bowler.id! }
  const place = { inningsNumber, over, ball, isEditBall: true, isNewBall: true }
  await engine.createBall({ ...entryOf(entry.match(/(\D+)(\d)/)!), ...players, ...place })
}

export const deletePastBall = (ball: BallRecord) => takeOutPastBall(current, ball)
export function correctRuns(ball: BallRecord, runs: number) {
  return engine.saveBallsInSever([{ ...ball, runs }])
}

// The score

const innings = (number = match().currentInningsNumber) =>
  Object.values(match().allInningsData)[number - 1] as { score: number; wickets: number; overs: string }

/** Such as "19/0 (1.0)". */
export const score = (inningsNumber?: number) => {
  const { score, wickets, overs } = innings(inningsNumber)
  return `${score}/${wickets} (${overs})`
}

/** Such as "102: 14 (5)". */
export const atCrease = ({ id, runs, balls }: BatterFigures) => (id ? `${id}: ${runs} (${balls})` : 'nobody')
export const batters = () => [match().striker, match().nonStriker].map(atCrease)

/** Such as "201: 6-0-18-0": balls, maidens, runs and wickets. */
export const bowling = ({ id, balls, maiden, runs, wickets }: BowlerFigures = match().bowler) =>
  `${id}: ${balls}-${maiden}-${runs}-${wickets}`

export const lastBall = () => match().ballsData[inningsKey(match().currentInningsNumber)].at(-1)!
export const deliveries = (inningsNumber = match().currentInningsNumber) =>
  match().ballsData[inningsKey(inningsNumber)].filter(({ ballType }) => ballType !== 'Auto Comment Ball')
