import fc from 'fast-check'

import { inningsKeys } from '#/core/settings'

import { getAvailableBattingTeamPlayers, type BallsData } from '#/scoring/engine'
import * as fakeService from '#/scoring/engine/testing/fakeService'
import type * as scorerModule from '#/scoring/engine/testing/scorer'

import type * as openMatchModule from './openMatch'
import type * as unsavedBallsModule from '../offline/unsavedBalls'

/**
 * Random scorers on a bad network, each with two matches that he turns between as he likes. Only he changes their records:
 * whatever happens between two entries, the device, the live state and the service end with what was entered in each.
 * `npm run soak` plays hundreds of matches.
 */

const { service, askService } = fakeService
const matches = process.env.SOAK ? 500 : 25

// The app, from its start until it is killed

/** The device's storage, which outlives the app. */
const storage = new Map<string, string>()

/** How many more times the app writes before it is killed. */
let writesLeft = Infinity
const write = (change: () => unknown) => void (writesLeft-- > 0 && change())

const keyValueStore = {
  set: (key: string, value: string) => write(() => storage.set(key, value)),
  getString: (key: string) => storage.get(key),
  delete: (key: string) => write(() => storage.delete(key)),
  getAllKeys: () => [...storage.keys()],
}

function startApp() {
  let isRunning = true
  jest.resetModules()
  jest.doMock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
  // What a killed app still waited for must not write in the name of the next one.
  const ownStore: typeof keyValueStore = {
    ...keyValueStore,
    set: (key, value) => (isRunning ? keyValueStore.set(key, value) : undefined),
    delete: (key) => (isRunning ? keyValueStore.delete(key) : undefined),
  }
  jest.doMock('#/platform/keyValueStore', () => ({ keyValueStore: ownStore }))
  jest.doMock('#/scoring/engine/testing/fakeService', () => fakeService)
  const request = async (...args: Parameters<typeof askService>) => {
    if (writesLeft < 0) await new Promise(() => {})
    try {
      return await askService(...args)
    } finally {
      // Nobody is there any more to hear the answer.
      if (!isRunning) await new Promise(() => {})
    }
  }
  return {
    ...jest.requireActual<typeof scorerModule>('#/scoring/engine/testing/scorer'),
    ...jest.requireActual<typeof openMatchModule>('./openMatch'),
    ...jest.requireActual<typeof unsavedBallsModule>('../offline/unsavedBalls'),
    useNetwork: () => Object.assign(global, { fetch: request }),
    kill: () => void (isRunning = false),
  }
}

// The network

const LONGEST = 150_000
const later = (milliseconds = 700) => new Promise((resolve) => setTimeout(resolve, milliseconds))
const networks = {
  good: () => ({}),
  off: () => ({ isLost: true }),
  broken: () => ({ isLost: true }),
  'without answers': () => ({ isAnswerLost: true }),
  'with late answers': () => ({ answersAfter: later() }),
  slow: () => ({ arrivesAfter: later() }),
  'holding requests': () => ({ arrivesAfter: later(8000) }),
  'holding them for minutes': () => ({ arrivesAfter: later(LONGEST) }),
  'doubling requests': () => ({ comesTwice: true }),
  'losing balls': () => ({ accepts: (clientId: unknown) => Number(String(clientId).at(-1)) % 2 === 0 }),
}
type Network = keyof typeof networks

// The scorer

const pastChanges = ['add Wd1', 'add G0', 'correct', 'delete'] as const

const killedIn = ['G1', 'undo', 'replace', 'add Wd1', 'delete'] as const

const steps = fc.array(
  fc.oneof(
    { weight: 12, arbitrary: fc.record({ ball: fc.constantFrom('G0', 'G1', 'G4', 'Wd1', 'Wd2', 'NbB2', 'By1') }) },
    { weight: 2, arbitrary: fc.record({ wicket: fc.constantFrom('b', 'ro') }) },
    { weight: 4, arbitrary: fc.constant('undo' as const) },
    { weight: 2, arbitrary: fc.record({ replace: fc.constantFrom('Batter', 'Runner', 'Bowler') }) },
    { weight: 3, arbitrary: fc.record({ past: fc.constantFrom(...pastChanges), at: fc.nat(50) }) },
    { weight: 1, arbitrary: fc.constant('note' as const) },
    { weight: 2, arbitrary: fc.constant('swap ends' as const) },
    { weight: 1, arbitrary: fc.constant('end over' as const) },
    { weight: 1, arbitrary: fc.constant('next innings' as const) },
    { weight: 6, arbitrary: fc.record({ network: fc.constantFrom(...(Object.keys(networks) as Network[])) }) },
    { weight: 6, arbitrary: fc.record({ wait: fc.constantFrom(1, 300, 1500, 6000, 70_000) }) },
    { weight: 1, arbitrary: fc.constant('reload' as const) },
    { weight: 1, arbitrary: fc.constant('restart' as const) },
    { weight: 3, arbitrary: fc.record({ goesTo: fc.constantFrom('the same', 'the other'), saves: fc.boolean() }) },
    { weight: 1, arbitrary: fc.record({ killed: fc.constantFrom(...killedIn), writes: fc.nat(4) }) },
    { weight: 2, arbitrary: fc.record({ killed: fc.constantFrom(...killedIn), after: fc.constantFrom(1, 300, 900) }) },
    { weight: 1, arbitrary: fc.constant('clock is put back' as const) },
  ),
  { maxLength: 60, size: 'max' },
)

const inningsOf = (scorebook: BallsData) => inningsKeys.map((key) => scorebook[key])
const idsOf = (scorebook: BallsData) => inningsOf(scorebook).map((balls) => balls.map(({ clientId }) => `${clientId}`))

const pass = (milliseconds: number) => jest.advanceTimersByTimeAsync(milliseconds)
/** Lets time run until the work has ended, and no longer: what is late comes into whatever follows. */
async function hurry<Result>(work: Promise<Result>) {
  let isDone = false
  void work.finally(() => (isDone = true))
  for (let step = 100; !isDone; step *= 1.1) await pass(step)
  return work
}

const OTHER_MATCH = 777

class Scorer {
  /** The records of both matches as he knows them. */
  private readonly records = new Map<number, string[][]>()
  private network: Network = 'good'
  private wasKilled = false

  constructor(
    public app: ReturnType<typeof startApp>,
    private readonly seriesType: string,
  ) {}

  async startMatch() {
    await hurry(this.app.newMatch({ seriesType: this.seriesType, overs: 3, size: 5 }))
    this.entered = idsOf(this.match.ballsData)
    this.records.set(OTHER_MATCH, this.entered)
    await hurry(this.app.pickMatch(OTHER_MATCH))
    await hurry(this.app.pickMatch())
    this.app.useNetwork()
  }

  private get matchId() {
    return this.app.session().matchId
  }
  private get entered() {
    return this.records.get(this.matchId)!
  }
  private set entered(records) {
    this.records.set(this.matchId, records)
  }

  private get match() {
    return this.app.match()
  }

  changeNetwork(network: Network) {
    this.network = network
    this.app.setIsConnected(network !== 'off')
    service.misbehave = networks[network]
  }

  expectNothingLost() {
    expect(idsOf(this.match.ballsData)).toEqual(this.entered)
  }

  /** The keys wait for five seconds at the most, whatever is under way. */
  async wait(milliseconds: number) {
    await pass(milliseconds)
    if (milliseconds > 5000) expect(this.match.isWaiting).toBe(false)
  }

  /** Does something without waiting for the service. */
  private enter(entry: () => Promise<unknown>) {
    this.expectNothingLost()
    void entry()
    this.entered = idsOf(this.match.ballsData)
  }

  private nextBatter() {
    const { playersBattingOrder, outPlayersList, striker, nonStriker } = this.match
    const atCrease = { strikerId: striker.id, nonStrikerId: nonStriker.id }
    const [next] = getAvailableBattingTeamPlayers({ playersBattingOrder, outPlayersList, ...atCrease })
    return next && Number(next.id)
  }

  private nextBowler() {
    const bowlers = Object.keys(this.match.bowlingTeamPlayers).map(Number)
    return bowlers.find((id) => id !== this.match.bowler.id)!
  }

  /** Fills the places and starts the next over; not if the side is all out. */
  private getReady() {
    const { bat, run, bowl, engine } = this.app
    for (const [place, comeIn] of [['striker', bat] as const, ['nonStriker', run] as const]) {
      const batter = this.match[place].id ? undefined : this.nextBatter()
      if (batter) this.enter(() => comeIn(batter))
      if (!this.match[place].id) return false
    }
    const { currentRunningOver, ballsPerOver, bowler } = this.match
    const legalBalls = currentRunningOver.filter(({ ballType }) => engine.goodBallsArr.includes(ballType))
    if (!bowler.id || legalBalls.length >= ballsPerOver) this.enter(() => bowl(this.nextBowler()))
    return true
  }

  play(ball: string) {
    if (this.getReady()) this.enter(() => this.app.play(ball.replace('striker', String(this.match.striker.id))))
  }

  undo() {
    if (this.match.ballsData.inning1Balls.length > 3) this.enter(() => this.app.engine.deleteBall())
  }

  replace(role: string) {
    const newPlayerId = this.getReady() && (role === 'Bowler' ? this.nextBowler() : this.nextBatter())
    if (!newPlayerId) return
    const { editBowlerAndPrevBowler, editStrikerAndNonStriker } = this.app.engine
    const edit = role === 'Bowler' ? editBowlerAndPrevBowler : editStrikerAndNonStriker
    this.enter(() => edit({ newPlayerId, playerRole: `Select ${role}`, selectedOver: 'All Overs' }))
  }

  /** Puts one of the balls of the innings right, or writes another one down with its number. */
  changePast(change: (typeof pastChanges)[number], at: number) {
    const balls = this.app.deliveries().filter(({ ballType }) => ballType !== 'No Count Ball')
    const ball = balls[at % balls.length]
    if (!ball || !this.getReady()) return
    const { addPastBall, correctRuns, deletePastBall } = this.app
    const changes = {
      'add Wd1': () => addPastBall('Wd1', ball.over, ball.ball),
      'add G0': () => addPastBall('G0', ball.over, ball.ball),
      correct: () => correctRuns(ball, ball.runs + 2),
      delete: () => deletePastBall(ball),
    }
    this.enter(changes[change])
  }

  endOver() {
    if (this.getReady()) this.enter(() => this.app.engine.endOver())
  }

  writeNote() {
    this.enter(() => this.app.engine.createBall({ ballType: 'No Count Ball', comment: 'Drinks' }))
  }

  swapEnds() {
    if (this.match.striker.id && this.match.nonStriker.id) this.app.engine.swapEnds()
  }

  startNextInnings() {
    const inningsNumber = this.match.currentInningsNumber + 1
    const lastInnings = this.seriesType === 'Test' ? 4 : 2
    if (inningsNumber > lastInnings || !this.app.deliveries().length) return
    this.enter(async () => this.app.engine.onClickStartNextInnings({ inningsNumber }))
    if (inningsNumber > 2) this.app.engine.setTeamsData(inningsNumber === 3 ? 1 : 2)
  }

  /** As after a correction, once all answers have come. */
  async reload() {
    await pass(10_000)
    await hurry(this.app.loadMatch())
    this.expectNothingLost()
  }

  /** He leaves the match, whatever is under way, and opens it or the other one. */
  async goTo(which: 'the same' | 'the other', saves: boolean) {
    const { matchId } = this
    const other = matchId === OTHER_MATCH ? service.match.matchId : OTHER_MATCH
    await this.open(which === 'the same' ? matchId : other, saves)
  }

  /** Opens a match as the scoring screen does. What only the device has is saved or given up. */
  private async open(matchId: number, saves = true, mayHaveEntered?: string[][][]) {
    const { openFixture, openMatch, findUnsavedBalls, discardUnsavedBalls, engine } = this.app
    const session = openFixture(matchId)
    const isLoaded = (await hurry(openMatch(session))) !== undefined
    expect(mayHaveEntered ?? [this.entered]).toContainEqual(idsOf(this.match.ballsData))
    this.entered = idsOf(this.match.ballsData)
    const unsaved = isLoaded ? await hurry(findUnsavedBalls(session)) : []
    if (saves) void engine.saveWaitingBalls(unsaved)
    else {
      await discardUnsavedBalls(session, unsaved)
      const givenUp = unsaved.filter(({ ballId }) => !ballId).map(({ clientId }) => String(clientId))
      this.entered = this.entered.map((ids) => ids.filter((id) => !givenUp.includes(id)))
    }
    this.expectNothingLost()
  }

  /** The app is killed and opened again. */
  async restart(mayHaveEntered?: string[][][]) {
    const { matchId } = this
    this.app.kill()
    this.wasKilled = true
    writesLeft = Infinity
    this.app = startApp()
    this.app.useNetwork()
    this.changeNetwork(this.network)
    await this.open(matchId, true, mayHaveEntered)
  }

  private enterOneOf(entry: (typeof killedIn)[number]) {
    if (entry === 'G1') this.play('G1')
    else if (entry === 'undo') this.undo()
    else if (entry === 'replace') this.replace('Batter')
    else this.changePast(entry, 0)
  }

  /** The app is killed while it writes an entry down: that is there or it isn't, and nothing else is lost. */
  async beKilledIn(entry: (typeof killedIn)[number], writes: number) {
    if (!this.getReady()) return
    const before = this.entered
    writesLeft = writes
    this.enterOneOf(entry)
    await this.restart([before, this.entered])
  }

  /** The app is killed so soon after a tap that nobody hears what became of its request. */
  async beKilledAfter(entry: (typeof killedIn)[number], milliseconds: number) {
    this.enterOneOf(entry)
    await pass(milliseconds)
    await this.restart()
  }

  /** Once online and quiet, after one more entry that takes along what was left. */
  async expectAllInStep() {
    this.changeNetwork('good')
    await pass(LONGEST + 10_000)
    // What a killed app has sent may have got there since the match was opened.
    if (this.wasKilled) await hurry(this.app.loadMatch())
    this.writeNote()
    await pass(10_000)

    this.expectNothingLost()
    expect(new Set(this.entered.flat()).size).toBe(this.entered.flat().length)
    const records = inningsOf(this.match.ballsData)
    expect(inningsOf(service.scorebook(this.matchId))).toEqual(records)
    expect(inningsOf(this.app.device.getSavedBalls()!)).toEqual(records)
    expect(this.app.device.getDeletedBalls() ?? []).toEqual([])

    const shown = { ...this.match }
    this.app.engine.calculateCurrentInningsData()
    expect(this.match).toEqual(shown)
  }
}

beforeEach(() => {
  jest.useFakeTimers()
  jest.spyOn(console, 'log').mockImplementation(() => {})
})
afterEach(() => jest.useRealTimers())

/** Serves the next matches as well, unless one has failed in it. */
let runningApp: ReturnType<typeof startApp> | undefined
/** What a failed match has left under way is over before the next one begins. */
let failedApp: ReturnType<typeof startApp> | undefined

const limit = matches * 20_000
test(
  'no ball is lost and none counts twice',
  () =>
    fc.assert(
      fc.asyncProperty(fc.constantFrom('Twenty20', 'Test'), steps, async (seriesType, entries) => {
        failedApp?.kill()
        if (failedApp) await pass(LONGEST + 20_000)
        const scorer = new Scorer(runningApp ?? startApp(), seriesType)
        failedApp = scorer.app
        runningApp = undefined
        await scorer.startMatch()
        for (const step of entries) {
          if (step === 'undo') scorer.undo()
          else if (step === 'next innings') scorer.startNextInnings()
          else if (step === 'reload') await scorer.reload()
          else if (step === 'restart') await scorer.restart()
          else if (step === 'clock is put back') jest.setSystemTime(Date.now() - 600_000)
          else if (step === 'end over') scorer.endOver()
          else if (step === 'note') scorer.writeNote()
          else if (step === 'swap ends') scorer.swapEnds()
          else if ('goesTo' in step) await scorer.goTo(step.goesTo, step.saves)
          else if ('writes' in step) await scorer.beKilledIn(step.killed, step.writes)
          else if ('killed' in step) await scorer.beKilledAfter(step.killed, step.after)
          else if ('past' in step) scorer.changePast(step.past, step.at)
          else if ('ball' in step) scorer.play(step.ball)
          else if ('wicket' in step) scorer.play(`G0(${step.wicket} striker)`)
          else if ('replace' in step) scorer.replace(step.replace)
          else if ('network' in step) scorer.changeNetwork(step.network)
          else await scorer.wait(step.wait)
        }
        await scorer.expectAllInStep()
        await scorer.goTo('the other', true)
        await scorer.expectAllInStep()
        runningApp = scorer.app
        failedApp = undefined
      }),
      {
        numRuns: matches,
        // The same matches each time, but for the long run that looks for further faults.
        seed: process.env.SOAK ? undefined : 1,
        examples: [
          ['Twenty20', [{ ball: 'G0' }, { past: 'add Wd1', at: 0 }, 'restart']],
          ['Twenty20', [{ ball: 'Wd1' }, 'note', { past: 'add Wd1', at: 0 }, 'end over', { past: 'add G0', at: 0 }]],
          [
            'Twenty20',
            [{ wicket: 'b' }, { past: 'add Wd1', at: 0 }, { network: 'broken' }, { goesTo: 'the same', saves: false }],
          ],
          [
            'Twenty20',
            [
              { wicket: 'b' },
              { past: 'correct', at: 0 },
              { network: 'without answers' },
              { goesTo: 'the same', saves: false },
            ],
          ],
          [
            'Twenty20',
            [
              { wicket: 'b' },
              { network: 'slow' },
              { wait: 1 },
              'undo',
              { network: 'with late answers' },
              { goesTo: 'the same', saves: false },
            ],
          ],
          ['Twenty20', ['clock is put back', { ball: 'G0' }, 'restart']],
          [
            'Twenty20',
            [
              { network: 'holding them for minutes' },
              { ball: 'G0' },
              { ball: 'G0' },
              { network: 'good' },
              { killed: 'add Wd1', after: 1 },
              { past: 'add Wd1', at: 11 },
            ],
          ],
        ],
      },
    ),
  limit,
)
