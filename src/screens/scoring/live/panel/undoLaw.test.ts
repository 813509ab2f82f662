import { keyValueStore } from '#/core/storage'
import { SELECT_BATTER, SELECT_BOWLER, SELECT_RUNNER } from '#/core/strings'
import { canUndo, startSuperOver, storeBluetoothActions, type BallEntry, type BatterFigures } from '#/scoring/engine'
import { latestRecord } from '#/scoring/engine/recompute/place'
import { service } from '#/scoring/engine/testing/fakeService'
import { bowling, engine, match, newMatch, session } from '#/scoring/engine/testing/scorer'

import { matchSettings } from '../../actions/actionRows'
import { saveComment } from '../../actions/comments/comments'
import { endOverEarly, retireBatter, retireBowler } from '../../actions/playersAndOvers'
import { saveReview } from '../../actions/review/review'
import { addBall } from '../../edit/corrections'
import { inningsScore, oversLine, rowScore, secondInningsScore, type TeamScore } from '../card/teamScores'
import { runs, runSources } from '../entry/deliveries'
import { dismissalEntry, dismissalOptions, likelyDetails, noDetails } from '../entry/dismissals'
import { enterDelivery } from '../entry/enterDelivery'
import { extras } from '../entry/extras'
import { isBusy } from '../isBusy'
import { offeredPlayers } from '../offeredPlayers'
import type { PlayerRole } from '../playerRoles'
import { openFirstInnings } from '../startingRuns'
import { chaseText } from '../strips/chase'
import { getLastBallDescription } from '../strips/lastBall'
import { bringInPlayer } from './bringInPlayer'
import { mayFollowOn } from './innings'
import { nextPanel, type Panel } from './nextPanel'
import { beginNextInnings, firstSeed, formats, matchesToPlay, nextTurns, seeded } from './testing/randomScorer'
import { undo } from './undo'

/**
 * The law of undo: whatever the scorer taps, in any state of any format, one "Undo" brings back the screen that he had.
 * So it does on another phone, which knows nothing but the match and its records, if the tap has left any there.
 * A random scorer plays matches. In every state he tries up to three taps that the screen offers, and takes each back.
 * `MATCHES` plays more of them, `SEED` others.
 */

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/core/format', () => ({ ...jest.requireActual('#/core/format'), threadSleep: () => Promise.resolve() }))
jest.mock('#/navigation/navigate', () => ({
  ...jest.requireActual('#/navigation/navigate'),
  closeScreen: () => {},
  screenInFront: () => () => true,
}))
jest.setTimeout(600_000)

const matches = matchesToPlay(3)
const longestMatch = 120
const triesInEachState = 3

let random = () => 0
const draw = <Option>(options: readonly Option[]) => options[Math.floor(random() * options.length)]!

// The screen

const batter = ({ name, runs, balls, '4s': fours, '6s': sixes }: BatterFigures) =>
  name && `${name} ${runs} (${balls}, ${fours}x4, ${sixes}x6)`

const score = (of?: TeamScore) => (of ? `${of.runs}/${of.wickets} ${oversLine(session(), of)}` : '-')

/** What the scoring screen shows, part by part. */
function view() {
  const state = session()
  const { currentRunningOver, currentInningsNumber, isSuperOverClicked, battingTeamName, liveMatchDetails } = match()
  const { bowler, prevBowler, striker, nonStriker } = match()
  const ids = (role: PlayerRole) => offeredPlayers(state, role).map(({ id }) => id)
  return {
    panel: nextPanel(state) as string,
    striker: batter(striker),
    nonStriker: batter(nonStriker),
    bowler: bowler.name && bowling(bowler),
    previousBowler: prevBowler.name && bowling(prevBowler),
    over: currentRunningOver
      .filter(({ ballType }) => !/Comment|Run-up/.test(ballType))
      .map(({ ballType, ball, runs, outMethod }) => `${ball}: ${ballType} ${runs} ${outMethod}`.trim())
      .join(', '),
    innings: `${currentInningsNumber}${isSuperOverClicked ? ' of a super over' : ''}, ${battingTeamName}`,
    card: ([1, 2] as const)
      .map((row) => `${score(rowScore(state, row))} & ${score(secondInningsScore(state, row))}`)
      .join(),
    totals: [1, 2, 3, 4].map((number) => score(inningsScore(state, number))).join(),
    target: [liveMatchDetails.t2Target, liveMatchDetails.t2RevisedOvers].join(),
    chase: chaseText(state) ?? '',
    lastBall: Object.values(getLastBallDescription(state) ?? {}).join(''),
    offeredBatters: ids(SELECT_BATTER).join(),
    offeredBowlers: ids(SELECT_BOWLER).join(),
  }
}
type View = ReturnType<typeof view>

const difference = (one: View, other: View) =>
  (Object.keys(one) as (keyof View)[]).filter((part) => one[part] !== other[part])

/** Waits for the requests that a tap has caused. */
async function settled() {
  do await new Promise(setImmediate)
  while (isBusy(session()))
}

// The taps

interface Tap {
  kind: string
  /** What of that kind. */
  name?: string
  act: () => unknown
}

const delivery = (kind: string, entry: BallEntry, name = `${entry.ballType} ${entry.runs}`): Tap => ({
  kind,
  name,
  act: () => enterDelivery(session(), entry),
})

const dot = () => delivery('ball', runs(0).delivery)
const run = () => delivery('ball', runs(draw([0, 0, 0, 1, 1, 2, 3, 4, 6])).delivery)

const runup = (): Tap => ({ kind: 'run-up', act: () => engine.createBall({ ballType: 'Bowler Run-up Start' }) })

/** The two are taken back together. */
const withRunup = ({ kind, name, act }: Tap): Tap => ({
  kind: `${kind} after a run-up`,
  name,
  act: async () => {
    void runup().act()
    await act()
  },
})

function extra() {
  const { choices } = draw(draw(extras).sections(session(), draw(runSources)))
  return delivery('ball', draw(choices.filter(({ isDisabled }) => !isDisabled).slice(0, 5)).delivery)
}

function wicket() {
  const { outMethod } = draw(dismissalOptions)
  const details = {
    ...noDetails,
    ...likelyDetails(outMethod, match()),
    batter: draw([match().striker.id!, match().nonStriker.id!]),
    runs: draw(['0', '1', '2']),
    isWide: draw([true, false]),
  }
  const entry = dismissalEntry(outMethod, details, match())
  return delivery('wicket', entry, `${outMethod}, ${entry.ballType} ${entry.runs}, ${entry.outPerson} is out`)
}

function choose(role: PlayerRole): Tap[] {
  const players = offeredPlayers(session(), role)
  if (!players.length) return []
  const player = draw(players)
  const answer = draw([true, true, false])
  return [{ kind: role, name: player.value, act: () => bringInPlayer(session(), role, player, async () => answer) }]
}

function beginInnings(): Tap {
  const isFollowOn = draw([true, false])
  const name = mayFollowOn(session()) ? (isFollowOn ? 'following on' : 'no follow-on') : undefined
  return { kind: 'begin innings', name, act: () => beginNextInnings(isFollowOn) }
}

function beginSuperOver(): Tap {
  const team = draw([1, 2])
  return { kind: 'begin super over', name: `team ${team}`, act: () => startSuperOver(session(), team) }
}

/** What each panel offers. */
const panels: Record<Panel, () => Tap[]> = {
  keypad: () => [run(), run(), run(), extra(), wicket(), runup(), withRunup(run())],
  selectBatter: () => choose(SELECT_BATTER),
  selectRunner: () => choose(SELECT_RUNNER),
  selectBowler: () => choose(SELECT_BOWLER),
  overEnd: () => [
    ...choose(SELECT_BOWLER),
    ...choose(SELECT_BOWLER),
    { kind: '+1 Ball', act: () => session().journal.decide((decided) => ({ ...decided, isPlusOneBallClicked: true })) },
  ],
  innings: () => [beginInnings()],
  superOver: () => [beginSuperOver()],
  startSecondInnings: () => [{ kind: 'begin turn', act: nextTurns.startSecondInnings }],
  continueFirstInnings: () => [{ kind: 'begin turn', act: nextTurns.continueFirstInnings }],
  continueSecondInnings: () => [{ kind: 'begin turn', act: nextTurns.continueSecondInnings }],
  endMatch: () => [],
}
const offered = () => panels[nextPanel(session())]()

/** What is within reach whatever the panel shows. */
const review = {
  by: { id: 'Lions', value: 'DRS-Lions' },
  subject: 'Wicket',
  type: { id: 'b', value: 'Bowled' },
  onField: 'Out',
  thirdUmpire: 'Out',
} as const

function alwaysOffered(): Tap[] {
  const { striker, nonStriker, bowler } = match()
  const batters = (['striker', 'nonStriker'] as const).filter((place) => match()[place].id)
  const otherInnings = matchSettings(session()).filter(
    ({ text, isShown = true, isDisabled }) => /^(Start|Continue) \w+ Innings$/.test(text) && isShown && !isDisabled,
  )
  return [
    ...(batters.length === 2 ? [{ kind: 'swap ends', act: () => engine.swapEnds() }] : []),
    ...(batters.length === 2 && bowler.id ? [{ kind: 'end over', act: () => endOverEarly(session()) }] : []),
    ...batters.map((place) => ({
      kind: 'retire batter',
      name: (place === 'striker' ? striker : nonStriker).name,
      act: () => retireBatter(session(), place),
    })),
    ...(bowler.id ? [{ kind: 'retire bowler', act: () => retireBowler(session()) }] : []),
    { kind: 'comment on the match', act: () => saveComment(session(), 'Rain', true) },
    { kind: 'review', act: () => saveReview(session(), review) },
    { kind: 'comment on the last ball', act: () => saveComment(session(), `Well hit ${random()}`, false) },
    ...(batters.length === 2 && bowler.id && !match().isSuperOverClicked ? [addedBall()] : []),
    ...otherInnings.map(({ text, action }) => ({
      kind: 'ask for innings',
      name: text,
      act: () => typeof action === 'function' && action(session()),
    })),
  ]
}

/** A ball that was missed, written down behind the last one. */
function addedBall(): Tap {
  const { currentInningsNumber: inningsNumber, currentRunningOverNumber, striker, nonStriker, bowler } = match()
  const { completeOvers: over = 0, completedBallsInCurrentOver = 0 } = currentRunningOverNumber
  const players = { batsman: striker.id!, runner: nonStriker.id!, bowler: bowler.id! }
  const noDismissal = { outMethod: '', outPerson: 0, wicketTaker1: 0, wicketTaker2: 0 }
  const form = { ...players, ...noDismissal, runs: draw(['0', '1', '2']), ballType: 'Good Ball' } as const
  const place = { inningsNumber, over, ball: completedBallsInCurrentOver + 1 }
  return { kind: 'add ball', name: `${over}.${place.ball}`, act: () => addBall(session(), place, form) }
}

const nameOf = ({ kind, name }: Tap) => (name ? `${kind} (${name})` : kind)

/** Where nobody expects the law to hold. */
function isExcepted({ kind }: Tap, last?: Step) {
  // A run-up goes with its ball.
  if (last?.tap.kind === 'run-up' && /ball|wicket/.test(kind)) return true
  const { currentInningsNumber, isSuperOverClicked, liveMatchDetails, currentInningsBalls } = match()
  const openers = currentInningsBalls.filter(({ ballType }) => ballType === 'Auto Comment Ball')
  const isOpening = currentInningsNumber === 1 && !isSuperOverClicked && openers.length < 3
  // The players who open the match stay: the toss, and the pencils beside their names, correct them.
  return isOpening && liveMatchDetails.seriesType !== 'PairCricket' && kind.startsWith('Select')
}

// Trying taps

/** Puts the match back as it is now, so that one state serves many tries. */
function keepMatch() {
  const parts: object[] = [session().continueScoring, session().actions, session().Comment, session().journal]
  const copies = parts.map((part) => ({ ...part }))
  const stored = keyValueStore.getAllKeys().map((key) => [key, keyValueStore.getString(key)!] as const)
  const atService = { match: service.match, balls: new Map(service.balls) }
  return () => {
    parts.forEach((part, i) => Object.assign(part, copies[i]))
    keyValueStore.getAllKeys().forEach((key) => keyValueStore.delete(key))
    stored.forEach(([key, text]) => keyValueStore.set(key, text))
    Object.assign(service, { match: atService.match, balls: new Map(atService.balls) })
  }
}

/** A tap, with the screen before and after it, and with the one before it on another phone. */
interface Step {
  tap: Tap
  before: View
  after: View
  elsewhere?: View
}

/** What another phone makes of the match that opens it now. */
async function onAnotherPhone<Result>(look: () => Result) {
  const putBack = keepMatch()
  session().journal.clear()
  engine.calculateCurrentInningsData()
  const result = await look()
  putBack()
  return result
}

/** Makes a tap. Without a step nothing has come of it that the scorer could see. */
async function make(tap: Tap): Promise<Step | undefined> {
  const before = view()
  const elsewhere = await onAnotherPhone(view)
  const records = match().ballsData
  // The records tell neither of a comment that one got later, nor of what was done during a run-up, nor in what innings
  // it was done before that had a record.
  const isTold =
    tap.kind !== 'comment on the last ball' &&
    session().actions.showBowlerRunup &&
    latestRecord(session())?.inningsNumber === match().currentInningsNumber
  await tap.act()
  await settled()
  const after = view()
  // One that isn't the last is a correction, which an undo leaves alone.
  if (tap.kind === 'add ball' && !match().currentInningsBalls.at(-1)!.isNewBall) return undefined
  const hasWritten = match().ballsData !== records
  const step = { tap, before, after, elsewhere: hasWritten && isTold ? elsewhere : undefined }
  return hasWritten || difference(before, after).length ? step : undefined
}

/** What is wrong about the undo of the last step, if anything is: in short, and part by part. */
async function fault(steps: Step[]) {
  const { before, after, elsewhere } = steps.at(-1)!
  if (elsewhere) {
    const found = await onAnotherPhone(() => faultOf(steps, elsewhere, view()))
    if (found) return { ...found, effect: `${found.effect} on another phone` }
  }
  return faultOf(steps, before, after)
}

async function faultOf(steps: Step[], before: View, after: View) {
  if (!canUndo(session()))
    return { effect: 'is not offered', details: `panel: "${before.panel}", then "${after.panel}"` }
  await undo(session())
  await settled()
  const now = view()
  const parts = difference(before, now)
  if (!parts.length) return undefined

  const isTooMuch = steps.slice(0, -1).some((step) => !difference(step.before, now).length)
  const effect = !difference(after, now).length
    ? 'does nothing'
    : isTooMuch
      ? 'takes back more'
      : 'leaves another screen'
  const details = parts.map((part) => `${part}: "${before[part]}", then "${after[part]}", after Undo "${now[part]}"`)
  return { effect, details: details.join('\n    ') }
}

interface Fault {
  count: number
  seed: number
  steps: Step[]
  details: string
}

/** The most frequent kinds with an example each, and the titles of the others. */
function report(faults: Map<string, Fault>) {
  const kinds = [...faults].sort(([, one], [, other]) => other.count - one.count)
  const texts = kinds.map(([title, { count, seed, steps, details }], i) => {
    const heading = `${title} (${count} times)`
    const taps = steps.map(({ tap }) => nameOf(tap))
    const example = `seed ${seed}, tap ${taps.length}: ${taps.slice(-6).join(' > ')} > UNDO`
    return i < 12 ? `\n${heading}\n    ${example}\n    ${details}` : heading
  })
  return texts.join('\n')
}

test.each(formats)('one undo takes back one tap: %s', async (name, format) => {
  const faults = new Map<string, Fault>()
  for (let seed = firstSeed; seed < firstSeed + matches; seed++) {
    random = seeded(seed)
    await newMatch({ size: draw([4, 6]), ...format })
    storeBluetoothActions(session(), {
      enableOnStrikePopup: draw([false, true]),
      maxBallsPerOver: draw([undefined, undefined, 7]),
    })
    await openFirstInnings(session())
    await settled()
    const played: Step[] = []

    const tryTaps = async () => {
      const steps: Step[] = []
      for (let count = draw([1, 1, 2, 3]); count > 0; count--) {
        const tap = draw([...offered(), ...alwaysOffered()])
        const step = isExcepted(tap, [...played, ...steps].at(-1)) ? undefined : await make(tap)
        if (!step) return
        steps.push(step)
      }
      for (; steps.length; steps.pop()) {
        const found = await fault([...played, ...steps])
        if (!found) continue
        const title = `In "${steps.at(-1)!.before.panel}", the undo of "${steps.at(-1)!.tap.kind}" ${found.effect}`
        const { count = 0, ...known } = faults.get(title) ?? {}
        const example = { seed, steps: [...played, ...steps], details: found.details }
        const isShorter = !('steps' in known) || known.steps!.length > example.steps.length
        faults.set(title, { count: count + 1, ...((isShorter ? example : known) as typeof example) })
        return
      }
    }

    while (played.length < longestMatch) {
      const putBack = keepMatch()
      const here = view()
      for (let i = 0; i < triesInEachState; i++) {
        await tryTaps()
        putBack()
        expect(view()).toEqual(here)
      }
      // Where nobody scores, the match goes on to super overs.
      const next = seed % 3 === 0 && here.panel === 'keypad' ? [dot()] : offered()
      if (!next.length) break
      const step = await make(draw(random() < 0.9 ? next : alwaysOffered()))
      if (step) played.push(step)
      else putBack()
    }
  }
  if (faults.size) throw new Error(`${name}: ${faults.size} kinds of faults\n\n${report(faults)}`)
})
