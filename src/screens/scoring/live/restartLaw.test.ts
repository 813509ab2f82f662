import { ALL_OVERS, CURRENT_OVER, OFF_THE_BAT, SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { ballsOfOver, deletePastBall, startSuperOver, storeBluetoothActions, type MatchSession } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { engine, match, newMatch, play, session, setIsConnected, startAgain } from '#/scoring/engine/testing/scorer'

import { matchSettings, players, worthOfExtras } from '../actions/actionRows'
import { saveComment } from '../actions/comments/comments'
import { pickers } from '../actions/dialogs/pickers'
import { publishScores } from '../actions/endOfMatch'
import { countAsGoodBalls, ignoreInLastOvers } from '../actions/extrasRule'
import { endOverEarly, isRunupOpen, retireBatter, retireBowler, stopRunup } from '../actions/playersAndOvers'
import { changeTarget } from '../actions/rain/target'
import { saveReview } from '../actions/review/review'
import { flip, scoringSwitches } from '../actions/scoringSwitches'
import { addBall, ballsToEdit, formOf, saveCorrection, teammates, type BallForm } from '../edit/corrections'
import { oversLine, rowScore, secondInningsScore } from './card/teamScores'
import { extras } from './entry/extras'
import { extrasAsGoodBalls } from './entry/extrasAsGoodBalls'
import { offeredPlayers } from './offeredPlayers'
import { leaveMatch, openMatch } from './openMatch'
import { bringInPlayer } from './panel/bringInPlayer'
import { answerFollowOn, mayFollowOn, startNextInnings } from './panel/innings'
import { nextPanel, type Panel } from './panel/nextPanel'
import { firstSeed, formats as commonFormats, matchesToPlay, nextTurns, seeded } from './panel/testing/randomScorer'
import { undo } from './panel/undo'
import type { PlayerRole } from './playerRoles'
import { openFirstInnings } from './startingRuns'
import { chaseText } from './strips/chase'
import { getLastBallDescription } from './strips/lastBall'

/**
 * A match that is left, or whose app is killed, is found again as it was; and a late answer that tells nothing new changes
 * nothing. Random scorers play every format, and this happens to them at any moment. Where it fails, the test tells the
 * fewest moves that it found to lead there. `MATCHES` plays more of them, `SEED` others.
 */
const matches = matchesToPlay(6)
const LONGEST_MATCH = 100

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/navigation/navigate', () => ({
  ...jest.requireActual<object>('#/navigation/navigate'),
  closeScreen: () => {},
  screenInFront: () => () => true,
}))

const allExtras = {
  extrasAsGoodBalls: true,
  wideAsGoodBalls: true,
  noBallAsGoodBalls: true,
  runsForWide: 2,
  runsForNoBall: 3,
}
const widesBeforeTheLastOver = { extrasAsGoodBalls: true, wideAsGoodBalls: true, oversForExtraConfigToBeApplied: 1 }
const formats: Record<string, Parameters<typeof newMatch>[0]> = {
  ...Object.fromEntries(commonFormats),
  "limited overs by a league's rules": { overs: 2, leagueExtrasInfo: allExtras },
  "a target of the service, by a league's rules": {
    overs: 2,
    isDls: true,
    t2RevisedOvers: 1,
    leagueExtrasInfo: widesBeforeTheLastOver,
  },
  '"2X"': { seriesType: '2X', overs: 2, size: 5, leagueExtrasInfo: widesBeforeTheLastOver },
}

// What the scorer has before him, and finds behind the keys

const rolesOf: Partial<Record<Panel, PlayerRole>> = {
  selectBatter: SELECT_BATTER,
  selectRunner: SELECT_RUNNER,
  selectBowler: SELECT_BOWLER,
  overEnd: SELECT_BOWLER,
}
const isRunupDue = () => session().actions.actionsData.enableCaptureBallRunup && session().actions.showBowlerRunup

function screen(): Record<string, unknown> {
  const state = session()
  const { continueScoring: now, actions } = state
  const panel = nextPanel(state)
  // The keypad does so as soon as it is drawn.
  if (panel === 'keypad') storeBluetoothActions(state, extrasAsGoodBalls(state))

  const scoreOf = (score: ReturnType<typeof rowScore>) =>
    score && `${score.runs}/${score.wickets} ${oversLine(state, score)}`
  const { ignoreExtrasGoodBallType = 'No', ignoreWidesLastOvers, ignoreNoBallsLastOvers } = actions.actionsData
  const rows = [...matchSettings(state), ...players(state), ...worthOfExtras(state)]
  return {
    panel,
    innings: [now.currentInningsNumber, now.battingTeamName, now.isSuperOverClicked],
    batters: [now.striker, now.nonStriker],
    bowler: now.bowler,
    'bowler before': now.prevBowler,
    offered: rolesOf[panel] && offeredPlayers(state, rolesOf[panel]).map(({ id }) => id),
    scores: ([1, 2] as const).map((row) => [rowScore(state, row), secondInningsScore(state, row)].map(scoreOf)),
    over: now.currentRunningOver.map(
      ({ ball, ballType, runs, outMethod }) => `${ball} ${ballType} ${runs} ${outMethod}`,
    ),
    chase: chaseText(state),
    'last ball': getLastBallDescription(state),
    keypad:
      panel === 'keypad' &&
      (isRunupDue()
        ? 'run-up'
        : extras.flatMap(({ worth, sections }) => [
            worth?.runs(state),
            ...sections(state, OFF_THE_BAT).map(({ title, choices }) => `${title} ${choices[0]!.delivery.runs}`),
          ])),
    'balls per over': [ballsOfOver(now), actions.actionsData.maxBallsPerOver],
    'extras as good balls': [ignoreExtrasGoodBallType, ignoreWidesLastOvers, ignoreNoBallsLastOvers],
    actions: rows
      .filter(({ isShown }) => isShown !== false)
      .map(({ text, isDisabled }) => (isDisabled ? '-' : '') + text),
    switches: scoringSwitches(state)
      .filter(({ option }) => actions.actionsData[option])
      .map(({ label }) => label),
  }
}

// The service, and the way there

let isOnline = true
/** Lets the answers through that a slow line holds. */
let answer: (() => void) | undefined

type Line = 'good' | 'none' | 'slow'
function switchTo(line: Line) {
  isOnline = line !== 'none'
  setIsConnected(isOnline)
  const answersAfter = line === 'slow' ? new Promise<void>((resolve) => (answer = resolve)) : undefined
  service.misbehave = (path, body) => {
    if (!isOnline) return { isLost: true }
    if (path.endsWith('/dlTargetInning1')) service.match.t2Target ||= 15
    if (path.endsWith('/saveLiveMatchInfo')) Object.assign(service.match, body)
    return /(getBalls|getLiveMatchInfo)$/.test(path) ? { answersAfter } : {}
  }
}

/** Goes on when the app has done something, or given up what it can't do without a network. */
async function untilDone(work: unknown) {
  let isDone = false
  void Promise.resolve(work).finally(() => (isDone = true))
  for (let waited = 0; waited < 20_000 && !isDone; waited += 100) await jest.advanceTimersByTimeAsync(100)
  if (!isOnline) await jest.advanceTimersByTimeAsync(200_000)
}

// The scorer

/** What he does, by names that stay the same when moves before it are left out. */
type Moves = Record<string, () => unknown>

const onlyIf = (condition: unknown, moves: Moves): Moves => (condition ? moves : {})

/** What may be pressed on the keypad, and for what stands beside it. */
function ballsAndWickets(state: MatchSession) {
  const { striker, nonStriker } = match()
  const enter = (ball: string) => () => play(ball)
  const entries = ['G0', 'G1', 'G2', 'G4', 'Wd1', 'Wd2', 'Nb1', 'NbB5', 'By1', 'Lb1', 'Plus5']
  if (state.actions.actionsData.wideAsGoodBall) entries.push('Gw2')
  const balls: Moves = Object.fromEntries(entries.map((ball) => [ball, enter(ball)]))
  const wickets: Moves = {
    bowled: enter(`G0(b ${striker.id})`),
    'run out at the other end': enter(`G1(ro ${nonStriker.id})`),
    'stumped off a wide': enter(`Wd1(st ${striker.id})`),
    'non-striker out before the ball': enter(`No0(mk ${nonStriker.id})`),
  }
  const runup: Moves = {
    'run-up': () => engine.createBall({ ballType: 'Bowler Run-up Start' }),
  }
  return isRunupDue() ? [runup] : [balls, balls, balls, wickets]
}

function bringIn(state: MatchSession, role: PlayerRole): Moves {
  const chosen = offeredPlayers(state, role).slice(0, 3)
  const choose = (isOnStrike: boolean) =>
    chosen.map((player, i) => [
      `${role} ${i + 1}${isOnStrike ? '' : ', not on strike'}`,
      () => bringInPlayer(state, role, player, async () => isOnStrike),
    ])
  const isAsked = state.actions.actionsData.enableOnStrikePopup
  return Object.fromEntries([...choose(true), ...(isAsked ? choose(false) : [])])
}

/** Everything behind "Scoring actions". */
function actionMoves(state: MatchSession): Moves[] {
  const { actionsData } = state.actions
  const { currentInningsNumber: innings, isSuperOverClicked, allInningsData, liveMatchDetails } = match()
  const isTest = liveMatchDetails.seriesType === 'Test'
  const pick = (picker: keyof typeof pickers, choice: number): Moves => ({
    [`${picker} ${choice}`]: () => pickers[picker].pick(state, choice as never),
  })
  const next = matchSettings(state).find(({ text }) => /^Start .* Innings$/.test(text))
  const isNextOffered = next && next.isShown !== false && !next.isDisabled && !isSuperOverClicked
  const options = [
    pick('runsForWide', 3),
    pick('runsForNoBall', 2),
    onlyIf(isOnline, pick('maxBallsPerOver', 8)),
    onlyIf(Number(allInningsData.firstInningsData.overs) <= 1, pick('ballsPerOver', 4)),
    { 'all extras are good balls': () => countAsGoodBalls(state, 'Both') },
    { 'no extras are good balls': () => countAsGoodBalls(state, 'No') },
    { 'no wides in the last over': () => ignoreInLastOvers(state, 'Wide', 1) },
    ...scoringSwitches(state).map(({ label, option }) =>
      onlyIf(option !== 'enableConnectToScoreboard', {
        [`switch: ${label}`]: () => flip(state, { label, option }, !actionsData[option]),
      }),
    ),
  ]
  // While the match is on its way, its answer brings the change.
  const change = onlyIf(isOnline && !answer && !isTest && !isSuperOverClicked, {
    ...onlyIf(innings === 1, pick('maxOvers', 4)),
    ...onlyIf(innings === 2, {
      'another target': () => {
        Object.assign(service.match, { t2Target: 12, t2RevisedOvers: 1 })
        return changeTarget(state, { runs: 12, overs: 1 })
      },
    }),
  })
  const review = { by: { id: 'Lions', value: '' }, type: { id: 'b', value: '' }, onField: 'Out', thirdUmpire: 'Out' }
  return [
    ...[1, 2].map(() => Object.assign({}, ...options) as Moves),
    change,
    onlyIf(isNextOffered, { 'ask for the next innings': () => (next!.action as (of: MatchSession) => void)(state) }),
    onlyIf(isOnline, { 'ask for the end': () => publishScores(state) }),
    onlyIf(isOnline, { 'end over': () => endOverEarly(state) }),
    onlyIf(isOnline, { review: () => saveReview(state, { ...review, subject: 'Wicket' }) }),
    onlyIf(isRunupOpen(state), { 'stop the run-up': () => stopRunup(state) }),
  ]
}

/** Players put right in the strips, and balls on their own screen. */
function corrections(state: MatchSession): Moves[] {
  const replace = (role: PlayerRole, selectedOver: string): Moves => {
    const newPlayerId = Number(offeredPlayers(state, role).at(-1)?.id)
    const edit = role === SELECT_BOWLER ? engine.editBowlerAndPrevBowler : engine.editStrikerAndNonStriker
    return onlyIf(newPlayerId, {
      [`replace: ${role}, ${selectedOver}`]: () => edit({ newPlayerId, playerRole: role, selectedOver }),
    })
  }
  const ball = ballsToEdit(match(), match().currentInningsNumber).at(-2)
  const correct = (change: Partial<BallForm>) => () =>
    saveCorrection(state, ball!, { ...formOf(ball!), ...change }, { isAllBalls: true, bowler: ALL_OVERS })
  return [
    replace(SELECT_BATTER, ALL_OVERS),
    replace(SELECT_RUNNER, ALL_OVERS),
    replace(SELECT_BOWLER, ALL_OVERS),
    replace(SELECT_BOWLER, CURRENT_OVER),
    onlyIf(ball && !match().isSuperOverClicked, {
      'last ball but one: 1 run': correct({ runs: '1' }),
      'last ball but one: another bowler': correct({ bowler: Number(teammates(match(), ball?.bowler ?? 0)[0]?.id) }),
      'last ball but one: deleted': () => deletePastBall(state, ball!),
      'last ball but one: written down again': () => {
        const { inningsNumber, over, ball: slot } = ball!
        return addBall(state, { inningsNumber, over, ball: slot }, formOf(ball!))
      },
    }),
  ]
}

function nextInnings(state: MatchSession): Moves {
  if (!mayFollowOn(state) || match().isSuperOverClicked) return { 'next innings': () => startNextInnings(state) }
  const followOn =
    (isFollowOn: boolean, isMatchLost = false) =>
    async () => {
      const { misbehave } = service
      const isLost = (path: string) => isMatchLost && path.endsWith('/getLiveMatchInfo')
      service.misbehave = (path, body) => (isLost(path) ? { isLost: true } : misbehave(path, body))
      answerFollowOn(state, isFollowOn)
      await jest.advanceTimersByTimeAsync(10)
      service.misbehave = misbehave
    }
  return {
    'follow-on': followOn(true),
    'no follow-on': followOn(false),
    'follow-on, but the match does not load': followOn(true, true),
  }
}

/** Kinds of moves that he may make now. What stands here twice comes twice as often. */
function movesNow(): Moves[] {
  const state = session()
  const areBothIn = Boolean(match().striker.id && match().nonStriker.id)
  const undoLast: Moves = { undo: () => undo(state) }
  const retireBatters = onlyIf(isOnline, {
    'retire striker': () => retireBatter(state, 'striker'),
    'retire non-striker': () => retireBatter(state, 'nonStriker'),
  })
  const seldom: Moves[] = [
    undoLast,
    undoLast,
    { 'comment on the match': () => saveComment(state, 'Hello', true) },
    { 'comment on the last ball': () => saveComment(state, 'Hello', false) },
    onlyIf(areBothIn, { 'swap ends': () => engine.swapEnds() }),
    onlyIf(isOnline, { 'retire bowler': () => retireBowler(state) }),
  ]
  const times = (count: number, moves: Moves[]) => Array<Moves[]>(count).fill(moves).flat()
  const mostly = (...moves: Moves[]) => [...times(40 / moves.length, moves), ...seldom]
  const plusOne: Moves = {
    '+1 ball': () => state.journal.decide((decided) => ({ ...decided, isPlusOneBallClicked: true })),
  }
  const moves: Record<Panel, () => Moves[]> = {
    selectBatter: () => mostly(bringIn(state, SELECT_BATTER)),
    selectRunner: () => mostly(bringIn(state, SELECT_RUNNER)),
    selectBowler: () => mostly(bringIn(state, SELECT_BOWLER)),
    overEnd: () => [...mostly(bringIn(state, SELECT_BOWLER)), ...times(5, [plusOne]), retireBatters],
    keypad: () => [...mostly(...ballsAndWickets(state)), retireBatters, ...actionMoves(state), ...corrections(state)],
    innings: () => mostly(nextInnings(state)),
    superOver: () => [1, 2].map((team) => ({ [`super over, team ${team}`]: () => startSuperOver(state, team) })),
    startSecondInnings: () => [{ 'second innings': nextTurns.startSecondInnings }],
    continueFirstInnings: () => [{ 'back to the first innings': nextTurns.continueFirstInnings }],
    continueSecondInnings: () => [{ 'back to the second innings': nextTurns.continueSecondInnings }],
    endMatch: () => [onlyIf(state.actions.isEndMatchClicked, undoLast)],
  }
  return moves[nextPanel(state)]().filter((kind) => Object.keys(kind).length)
}

// What has to change nothing

const kill = (line: Line) => () => {
  switchTo(line)
  return openMatch(startAgain())
}
const comeBack = (line: Line) => () => {
  leaveMatch(session())
  switchTo(line)
  return openMatch(session())
}
const events = {
  'killed, good line': kill('good'),
  'killed, no network': kill('none'),
  'killed, slow line': kill('slow'),
  'left, good line': comeBack('good'),
  'left, no network': comeBack('none'),
  'left, slow line': comeBack('slow'),
  'late answers': () => {
    switchTo('good')
    answer?.()
    answer = undefined
  },
  'the network is back': () => {
    switchTo('good')
    return session().loader.load()
  },
}
type Event = keyof typeof events
const eventNames = Object.keys(events) as Event[]

function mayHappen(event: Event) {
  if (answer || event === 'late answers') return Boolean(answer) && event === 'late answers'
  return !(isOnline && event === 'the network is back')
}

// The exceptions: where nobody expects to find all as it was.

const isException = (event: Event) => isTargetAwaited() || (isEndAsked() && /^(killed|left)/.test(event))

/** Who leaves the screen takes back an end of the innings or of the match that he has only asked for. */
function isEndAsked() {
  const { isEndMatchClicked, isSecondInningsClicked, isThirdInningsClicked, isFourthInningsClicked } = session().actions
  return isEndMatchClicked || isSecondInningsClicked || isThirdInningsClicked || isFourthInningsClicked
}

/** Only the service can work out a target for rain: the answer that brings the first one tells something new. */
function isTargetAwaited() {
  const { currentInningsNumber, liveMatchDetails } = match()
  return liveMatchDetails.isDls && !liveMatchDetails.t2Target && currentInningsNumber === 2
}

// A match

interface Violation {
  /** What happened, and which parts of the screen it changed. */
  law: string
  trail: string[]
  differences: string
}

/** Plays until `next` has no move or event more, and tells what broke the law. */
async function playMatch(format: string, next: (moves: Moves[]) => string | undefined) {
  const violations: Violation[] = []
  const trail: string[] = []
  answer = undefined
  switchTo('good')
  await newMatch({ size: 5, ...formats[format] })
  switchTo('good')
  await untilDone(openMatch(session()))
  await untilDone(openFirstInnings(session()))

  for (let name = next(movesNow()); name; name = next(movesNow())) {
    const event = eventNames.find((each) => each === name)
    if (!event) {
      const move = movesNow().find((kind) => name! in kind)?.[name]
      if (move) trail.push(name)
      await untilDone(move?.())
      continue
    }
    if (!mayHappen(event)) continue
    const before = isException(event) ? undefined : screen()
    trail.push(event)
    await untilDone(events[event]())
    await jest.advanceTimersByTimeAsync(100)
    if (!before) continue
    const after = screen()
    const texts = (of: typeof after, part: string) => JSON.stringify(of[part]) ?? 'nothing'
    const changed = Object.keys(before).filter((part) => texts(before, part) !== texts(after, part))
    if (!changed.length) continue
    const differences = changed
      .map((part) => `\n    ${part}: ${texts(before, part)}\n      -> ${texts(after, part)}`)
      .join('')
    violations.push({ law: `${event.split(',')[0]}: ${changed.join(', ')}`, trail: [...trail], differences })
  }
  return violations
}

function randomMatch(format: string, seed: number) {
  const draw = seeded(seed)
  const oneOf = <Option>(options: Option[]) => options[Math.floor(draw() * options.length)]!
  let left = LONGEST_MATCH
  return playMatch(format, (moves) => {
    if (!left--) return undefined
    if (answer && draw() < 0.3) return 'late answers'
    if (!isOnline && draw() < 0.2) return 'the network is back'
    return moves.length && draw() < 0.75 ? oneOf(Object.keys(oneOf(moves))) : oneOf(eventNames)
  })
}

const replay = (format: string, trail: string[]) => {
  const rest = [...trail]
  return playMatch(format, () => rest.shift())
}

/** Leaves out what the violation happens without. */
async function shorten(format: string, violation: Violation) {
  let shortest = violation
  for (let size = violation.trail.length >> 1; size >= 1; size >>= 1) {
    for (let end = shortest.trail.length - 1; end > 0; end -= size) {
      const fewer = shortest.trail.filter((_, i) => i < end - size || i >= end)
      shortest = (await replay(format, fewer)).find(({ law }) => law === violation.law) ?? shortest
    }
  }
  return shortest
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test.each(Object.keys(formats))(
  '%s',
  async (format) => {
    const found = new Map<string, Violation>()
    for (let seed = firstSeed; seed < firstSeed + matches; seed++) {
      for (const violation of await randomMatch(format, seed)) {
        if (!found.has(violation.law)) found.set(violation.law, await shorten(format, violation))
      }
    }
    const report = [...found.values()].map(
      ({ law, trail, differences }) => `${format}. ${law}\n  ${trail.join(', ')}${differences}`,
    )
    expect(report.join('\n\n')).toBe('')
  },
  1_000_000,
)
