import { store } from '#/app/store'
import { threadSleep } from '#/core/format'
import { setIsErrorModalOpen } from '#/core/state/appSlices'
import { keyValueStore } from '#/core/storage'
import * as crashReports from '#/platform/crashReports'

import {
  addActionsBeforeBallSave,
  getBallsThunk,
  getLiveMatchInfoThunk,
  isAsLeft,
  isEverythingSaved,
  openSession,
  saveEverything,
  saveLiveMatchInfoThunk,
  saveAllMatches,
  setActionsData,
  setBallsData,
  setIsSuperOverClicked,
  takeInHand,
  type BallRecord,
  type ClientId,
} from '..'
import type * as clientIds from '../clientId'
import { LocalStorageController } from '../LocalStorageController'
import { readSavedBalls } from '../savedBalls'
import { emptyScorebook } from '../scorebook'
import { strayBalls } from '../strayBalls'
import { service, type Misbehaviour } from '../testing/fakeService'
import {
  bat,
  batters,
  deliveries,
  device,
  engine,
  lastBall,
  loadMatch,
  match,
  newMatch,
  open,
  pickMatch,
  play,
  restart,
  score,
  session,
  setIsConnected,
} from '../testing/scorer'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const ids = (balls: { clientId: ClientId }[]) => balls.map(({ clientId }) => clientId)
const stored = (matchId = 345) => readSavedBalls({ clubId: 12, matchId })
const uploads = () => service.bodies('saveBalls').map(ids)
const modal = () => store.getState().error

/** Lets time run until the work has ended. */
async function finish<Result>(work: Promise<Result>) {
  await jest.advanceTimersByTimeAsync(1000)
  return work
}
const goOffline = () => {
  setIsConnected(false)
  service.misbehave = () => ({ isLost: true })
}
const goOnline = (misbehave: (path: string, body: unknown) => Misbehaviour = () => ({})) => {
  setIsConnected(true)
  service.misbehave = misbehave
}
const savesEndWith = (treatment: Misbehaviour) => goOnline((path) => (path.endsWith('/saveBalls') ? treatment : {}))

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('a ball that gets no answer is told to be kept, once until the service answers again', async () => {
  await newMatch()
  await open()
  const told = async (runs: string) => {
    store.dispatch(setIsErrorModalOpen(false))
    await finish(play(runs))
    return modal().isErrorModalOpen && modal().error
  }
  savesEndWith({ isLost: true })
  expect(await told('G1')).toMatch('You can continue scoring')
  expect(await told('G0')).toBe(false)
  goOnline()
  expect(await told('G2')).toBe(false)
  savesEndWith({ isLost: true })
  expect(await told('G3')).toMatch('You can continue scoring')
  expect(score()).toBe('6/0 (0.4)')
})

test('balls that the service takes no more wait, and the scorer reads why, but not with each', async () => {
  await newMatch()
  await open()
  savesEndWith({ reply: { responseState: false, errorMessage: 'This match was deleted.' } })
  await play('G1')
  expect(modal()).toMatchObject({ isErrorModalOpen: true, error: 'This match was deleted.' })
  store.dispatch(setIsErrorModalOpen(false))
  await play('G2')
  expect([modal().isErrorModalOpen, score()]).toEqual([false, '3/0 (0.2)'])
})

test('what is wrong in a match that the scorer has left is told with its name', async () => {
  await newMatch()
  await open()
  savesEndWith({ reply: { errorCode: 'IPE500', rootCause: 'Scorer Changed' } })
  takeInHand(openSession({ clubId: 12, matchId: 777 }))
  await play('G1')
  expect(modal()).toMatchObject({ errorTitle: 'Lions vs Tigers', error: expect.stringContaining('Scorer Changed') })
})

test('a ball of another match is neither stored nor sent, but kept and reported', async () => {
  const report = jest.spyOn(crashReports, 'reportCrash').mockImplementation(() => {})
  await newMatch()
  await open()
  await play('G1')
  const own = lastBall()
  const stray = { ...own, clientId: Number(String(own.clientId).replace('345', '777')), ballId: 0, isSaved: false }
  const { ballsData } = match()
  session().dispatch(setBallsData({ ...ballsData, inning1Balls: [...ballsData.inning1Balls, stray] }))
  await play('G2')
  await engine.saveBallsInSever([stray])
  expect(ids(stored()!.inning1Balls)).not.toContain(stray.clientId)
  expect(uploads().flat()).not.toContain(stray.clientId)
  expect(strayBalls()).toEqual([{ clubId: 12, matchId: 345, ball: stray }])
  expect(report).toHaveBeenCalledTimes(1)
})

test('on a full device the score goes on, the balls reach the service, and all is kept once there is room', async () => {
  await newMatch()
  await open()
  jest.spyOn(console, 'log').mockImplementation(() => {})
  const write = jest.spyOn(keyValueStore, 'set').mockImplementation(() => {
    throw new Error('No space left')
  })
  await finish(play('G1 G2 G4'))
  expect(modal()).toMatchObject({ isErrorModalOpen: true, error: expect.stringContaining('no storage left') })
  goOffline()
  await finish(engine.deleteBall())
  expect([score(), service.balls.size]).toEqual(['3/0 (0.2)', 6])

  write.mockRestore()
  goOnline()
  await finish(play('G1'))
  await finish(pickMatch())
  expect([score(), service.balls.size]).toEqual(['4/0 (0.3)', 6])
})

test('balls scored without a network go with the next one, and again until the service has each', async () => {
  await newMatch()
  await open()
  goOffline()
  await finish(play('G1'))
  await finish(play('G0'))
  const [c1, c2] = ids(deliveries())
  expect(modal().isErrorModalOpen).toBe(false)
  expect(stored()!.inning1Balls.slice(-2)).toMatchObject([{ isSaved: false }, { isSaved: false }])
  expect(match().actionsBeforeBall).toEqual([])

  savesEndWith({ accepts: (clientId) => clientId !== c2 })
  service.asked = []
  await play('G2')
  const c3 = lastBall().clientId
  expect(uploads()).toEqual([[c1, c2, c3]])
  const saved = [
    { isSaved: true, ballId: 904 },
    { isSaved: false, ballId: 0 },
    { isSaved: true, ballId: 905 },
  ]
  expect(deliveries()).toMatchObject(saved)
  expect(stored()!.inning1Balls.slice(-3)).toMatchObject(saved)

  await play('G4')
  expect(uploads()[1]).toEqual([c2, lastBall().clientId])
})

test('an undo without a network reaches the service with the next ball', async () => {
  await newMatch()
  await open()
  await play('G0 G0 G0 G4')
  const c4 = lastBall().clientId
  goOffline()
  service.asked = []
  await finish(engine.deleteBall())
  expect(score()).toBe('0/0 (0.3)')
  expect(service.bodies('deleteBalls')).toEqual([{ clientIds: [c4], ballInstance: [1], inningsNumber: 1 }])
  expect(device.getDeletedBalls()).toEqual([c4])
  expect(ids(stored()!.inning1Balls)).not.toContain(c4)

  goOnline()
  service.asked = []
  await play('G1')
  expect(lastBall().ball).toBe(4)
  expect(uploads()).toEqual([[lastBall().clientId]])
  expect(service.bodies('deleteBalls')).toEqual([[c4]])
  expect(service.asked.map(({ path }) => path.split('/').at(-1))).toEqual(['saveBalls', 'deleteBalls'])
  expect(match().actionsBeforeBall).not.toEqual([])
  await finish(Promise.resolve())
  expect(device.getDeletedBalls()).toEqual([])
})

test('an undo that gets no answer says nothing: who tried again would take back another ball', async () => {
  await newMatch()
  await open()
  await play('G1 G2')
  goOnline(() => ({ status: 500 }))
  await finish(engine.deleteBall())
  expect([score(), modal().isErrorModalOpen]).toEqual(['1/0 (0.1)', false])
})

test('a deletion is listed once, and goes when it is confirmed, whether its id is a number or a text', async () => {
  await newMatch()
  device.storeDeletedBall([9, 4])
  device.storeDeletedBall([8, 9])
  expect(device.getDeletedBalls()).toEqual([9, 4, 8])
  device.storeDeletedBall(['3451700000000001'])
  device.removeDeletedBalls(['9', '4', '8', '3451700000000001'])
  expect(device.getDeletedBalls()).toEqual([])
})

describe('a match that is opened with balls that only the device has', () => {
  let unsaved: BallRecord[]
  const openAgain = async () => {
    await restart()
    unsaved = await device.getUnSavedBalls()
  }

  beforeEach(async () => {
    await newMatch()
    await open()
    await play('G6')
    goOffline()
    await finish(play('G1'))
    await finish(play('G2'))
    await finish(play('G3'))
    goOnline()
    await openAgain()
  })

  test('has them in the score, so that the next one follows them, and saves them when the scorer says so', async () => {
    expect([score(), unsaved.length]).toEqual(['12/0 (0.4)', 3])
    await engine.saveWaitingBalls(unsaved)
    expect([score(), (await device.getUnSavedBalls()).length]).toEqual(['12/0 (0.4)', 0])
    expect(ids(service.scorebook().inning1Balls)).toEqual(ids(match().ballsData.inning1Balls))
  })

  test('keeps them when that fails, and sends them with the next ball', async () => {
    savesEndWith({ status: 500 })
    await engine.saveWaitingBalls(unsaved)
    expect(await device.getUnSavedBalls()).toEqual(unsaved)
    goOnline()
    await play('G1')
    expect(uploads().at(-1)).toEqual([...ids(unsaved), lastBall().clientId])
    expect(score()).toBe('13/0 (0.5)')
  })

  test('loses nothing when the service refuses them', async () => {
    savesEndWith({ reply: { errorCode: 'IPE500' } })
    await engine.saveWaitingBalls(unsaved)
    expect(await device.getUnSavedBalls()).toEqual(unsaved)
    expect([score(), service.balls.size]).toEqual(['12/0 (0.4)', 4])
  })

  const scoreElsewhere = () =>
    void service.balls.set('9', { ...lastBall(), clientId: Number(lastBall().clientId) + 1, isSaved: true })

  test.each<[string, boolean, () => unknown]>([
    ['nobody else has scored', true, () => {}],
    ['the match has gone on elsewhere, where they may have been entered again', false, scoreElsewhere],
    ['nobody has been asked about them since then', false, () => [scoreElsewhere(), loadMatch()][1]],
    ['the match has not been ended elsewhere', false, () => (service.match.isComplete = 1)],
  ])('sends them unasked only if %s', async (_, isAsLeft, happen) => {
    await happen()
    service.asked.length = 0
    await saveAllMatches()
    expect([uploads(), await isEverythingSaved(session())]).toEqual(isAsLeft ? [[ids(unsaved)], true] : [[], false])
  })

  test('sends them unasked when a later one of its own has got there before them', async () => {
    await engine.saveBallsInSever([{ ...lastBall(), comment: 'Dropped', isSaved: false }])
    expect([await saveEverything(session()), service.balls.size]).toEqual([true, 7])
  })

  test('keeps nobody waiting while a line holds the question whether others have scored, and sends them after it', async () => {
    goOnline((path) => ({ answersAfter: path.endsWith('/getBalls') ? threadSleep(20_000) : undefined }))
    service.asked.length = 0
    let isReady: boolean | undefined = false
    void saveEverything(session()).then((answer) => (isReady = answer))
    await jest.advanceTimersByTimeAsync(10_000)
    expect([isReady, uploads()]).toEqual([undefined, []])
    await jest.advanceTimersByTimeAsync(11_000)
    expect([await isEverythingSaved(session()), uploads()]).toEqual([true, [ids(unsaved)]])
  })

  test.each<[string, () => void, number]>([
    ['take them along where they have not', () => {}, 4],
    ['wait as well where they have', scoreElsewhere, 0],
  ])('new balls wait until it is known whether others have gone on, and %s', async (_, happen, count) => {
    happen()
    goOnline((path) => ({ answersAfter: path.endsWith('/getBalls') ? threadSleep(8000) : undefined }))
    service.asked.length = 0
    void isAsLeft(session())
    void play('G1')
    await jest.advanceTimersByTimeAsync(7000)
    expect([score(), uploads()]).toEqual(['13/0 (0.5)', []])
    await jest.advanceTimersByTimeAsync(2000)
    expect(uploads().flat()).toHaveLength(count)
  })

  test('goes on without them when he gives them up', async () => {
    await device.deleteUnSavedBalls(ids(unsaved))
    engine.calculateCurrentInningsData()
    expect([score(), (await device.getUnSavedBalls()).length]).toEqual(['6/0 (0.1)', 0])
  })

  test('has them no more once its local copy is deleted, though the service gives no balls', async () => {
    new LocalStorageController().deleteMatch(session().ids)
    goOffline()
    await finish(pickMatch())
    expect([score(), stored()]).toEqual(['6/0 (0.1)', undefined])
  })

  test('starts from the device without a network', async () => {
    goOffline()
    await finish(openAgain())
    expect(score()).toBe('12/0 (0.4)')
  })
})

describe('a refused upload', () => {
  const refuse = (rootCause?: string) => savesEndWith({ reply: { errorCode: 'IPE500', rootCause } })

  test('takes the new ball back and says why', async () => {
    await newMatch()
    await open()
    await play('G1')
    refuse('Scorer Changed')
    await play('G4')
    expect(score()).toBe('1/0 (0.1)')
    expect(modal()).toMatchObject({
      isErrorModalOpen: true,
      errorTitle: 'Scorer Changed',
      error: 'Scorer Changed for this game, Please check and continue scoring.',
    })
  })

  test('of a correction takes no ball away', async () => {
    await newMatch()
    await open()
    await play('G1 G2')
    refuse()
    await engine.saveBallsInSever([{ ...lastBall(), runs: 4 }])
    expect(score()).toBe('3/0 (0.2)')
    expect(match().ballsData).toEqual(service.scorebook())
    expect(service.bodies('deleteBalls')).toEqual([])

    goOnline()
    await play('G1')
    expect(uploads().at(-1)).toEqual([lastBall().clientId])
  })
})

describe('an upload with a ball that the service refuses', () => {
  /** Refuses every upload that holds such a record. */
  const refuse = (isAtFault: (ball: BallRecord) => boolean, rootCause?: string) =>
    goOnline((path, body) =>
      path.endsWith('/saveBalls') && (body as BallRecord[]).some(isAtFault)
        ? { reply: { errorCode: 'IPE500', rootCause } }
        : {},
    )
  const runs = () => deliveries().map((ball) => ball.runs)
  const expectAgreement = async () => {
    await finish(Promise.resolve())
    expect(service.scorebook()).toEqual(match().ballsData)
    expect(await device.getUnSavedBalls()).toEqual([])
    expect(device.getDeletedBalls() ?? []).toEqual([])
  }

  beforeEach(async () => {
    await newMatch()
    await open()
    await play('G1 G2')
  })

  test('gives up a past one, and play goes on', async () => {
    refuse((ball) => ball.runs === 3)
    await engine.createBall({ ballType: 'Wide', runs: 3, over: 0, ball: 1, isEditBall: true, isNewBall: true })
    expect(runs()).toEqual([1, 2])
    await play('G4')
    expect(runs()).toEqual([1, 2, 4])
    await expectAgreement()
  })

  test('gives it up after the next ones were entered, and these stand', async () => {
    let answer = () => {}
    const answersAfter = new Promise<void>((resolve) => (answer = resolve))
    goOnline((path, body) =>
      path.endsWith('/saveBalls') && (body as BallRecord[]).some((ball) => ball.runs === 3)
        ? { answersAfter, reply: { errorCode: 'IPE500' } }
        : {},
    )
    const balls = [play('G3'), play('G4'), play('G6')]
    expect(score()).toBe('16/0 (0.5)')
    answer()
    await finish(Promise.all(balls))
    expect(runs()).toEqual([1, 2, 4, 6])
    await expectAgreement()
  })

  test('finds it among those scored without a network', async () => {
    goOffline()
    for (const ball of ['G0', 'G3', 'G0', 'Wd1', 'G0']) await finish(play(ball))
    refuse((ball) => ball.runs === 3)
    await play('G6')
    expect(runs()).toEqual([1, 2, 0, 0, 1, 0, 6])
    await expectAgreement()
  })

  test('gives a correction up that was made without a network', async () => {
    goOffline()
    await finish(engine.saveBallsInSever([{ ...deliveries()[0]!, runs: 3 }]))
    refuse((ball) => ball.runs === 3)
    await play('G6')
    expect(runs()).toEqual([1, 2, 6])
    await expectAgreement()
  })

  test.each([undefined, 'Scorer Changed'])('loses nothing else when all are refused: %s', async (rootCause) => {
    goOffline()
    await finish(play('G0'))
    await finish(play('G4'))
    refuse(() => true, rootCause)
    await play('G6')
    expect(runs()).toEqual([1, 2, 0, 4])
    goOnline()
    await play('G1')
    expect(runs()).toEqual([1, 2, 0, 4, 1])
    await expectAgreement()
  })

  test('gives up the last delivery that an over may have with the fillers behind it', async () => {
    setActionsData(session(), { maxBallsPerOver: 7 })
    await play('Wd1 Wd1 Wd1 Wd1')
    refuse((ball) => ball.runs === 3)
    await play('G3')
    expect(score()).toBe('7/0 (0.3)')
    await expectAgreement()
    await play('G0')
    expect([score(), deliveries().length]).toEqual(['7/0 (1.0)', 10])
  })

  test('gives up a wicket in pair cricket with what it cost', async () => {
    await newMatch({ seriesType: 'PairCricket', runsLostPerWicket: '5', oversPerPair: '2' })
    await open()
    goOffline()
    await finish(play('G0(b 101)'))
    await finish(play('G1'))
    refuse(({ outMethod }) => Boolean(outMethod))
    await play('G2')
    expect(score()).toBe('3/0 (0.3)')
    await expectAgreement()
  })
})

describe('while an upload is under way', () => {
  /** The service has the balls at once, but its answer waits. */
  function holdAnswers() {
    let release = () => {}
    const answersAfter = new Promise<void>((resolve) => (release = resolve))
    savesEndWith({ answersAfter })
    return () => {
      goOnline()
      release()
    }
  }

  test('the next innings may start: it begins empty', async () => {
    await newMatch()
    await open()
    await play('G0 G0')
    const release = holdAnswers()
    const lastOfInnings = play('G1')
    await engine.onClickStartNextInnings()
    release()
    await lastOfInnings
    expect(match()).toMatchObject({ currentInningsBalls: [], currentRunningOver: [], currentInningsNumber: 2 })
    expect(match().currentRunningOverNumber).toEqual({ completeOvers: 0, completedBallsInCurrentOver: 0 })
    expect(deliveries(1).every(({ isSaved }) => isSaved)).toBe(true)
  })

  test('the scorer may correct who is on strike, also in a super over', async () => {
    await newMatch()
    session().dispatch(setIsSuperOverClicked(true))
    await open()
    const release = holdAnswers()
    const ball = play('G0')
    engine.swapEnds()
    release()
    await ball
    expect(batters()).toEqual(['102: 0 (0)', '101: 0 (1)'])
  })

  test('a ball that is corrected is sent again', async () => {
    await newMatch()
    await open()
    const release = holdAnswers()
    const ball = play('G1')
    const correction = engine.editBowlerAndPrevBowler({ newPlayerId: 202, playerRole: 'Select Bowler' })
    release()
    await Promise.all([ball, correction])
    await play('G0')
    expect(deliveries()).toMatchObject([
      { bowler: 202, isSaved: true },
      { bowler: 202, isSaved: true },
    ])
    expect(service.scorebook()).toEqual(match().ballsData)
  })

  test('what the scorer does is kept for the next record', async () => {
    await newMatch()
    await open()
    addActionsBeforeBallSave(session(), '1 clicked')
    const release = holdAnswers()
    const ball = play('G1')
    addActionsBeforeBallSave(session(), 'clicked on Settings')
    release()
    await ball
    expect(service.bodies('saveBalls').at(-1)![0]!.actionsBeforeBall).toEqual([
      expect.stringMatching(/^clubId - 12 , .* - 1 clicked - clientId : 345\d{13}$/),
    ])
    expect(match().actionsBeforeBall).toEqual([expect.stringContaining('clicked on Settings')])
  })

  test('the local copy may be deleted: a ball that arrives later comes back neither here nor at the service', async () => {
    await newMatch()
    await open()
    await play('G4')
    let arrive = () => {}
    savesEndWith({ arrivesAfter: new Promise<void>((resolve) => (arrive = resolve)) })
    const late = play('G1')
    new LocalStorageController().deleteMatch(session().ids)
    goOnline()
    await finish(pickMatch())
    await finish(play('G2'))
    arrive()
    await finish(late)
    await finish(pickMatch())
    expect([score(), service.scorebook()]).toEqual(['6/0 (0.2)', match().ballsData])
    expect(device.getDeletedBalls()).toEqual([])
  })

  test('another match may be opened, and gets nothing of this one', async () => {
    await newMatch()
    setActionsData(session(), { maxBallsPerOver: 8 })
    await open()
    const release = holdAnswers()
    const ball = play('G1')
    goOffline()
    await finish(pickMatch(777))
    expect(match().ballsData).toEqual(emptyScorebook())
    expect(session().actions.actionsData.maxBallsPerOver).toBeUndefined()
    release()
    await ball
    expect(match().ballsData).toEqual(emptyScorebook())
    expect(stored(777)).toBeUndefined()
    expect(stored()!.inning1Balls.at(-1)).toMatchObject({ runs: 1, isSaved: true })
  })
})

describe('what comes after a ball', () => {
  const pairs = { oversPerPair: '1', startingScore: '20', runsLostPerWicket: '5', runsGainPerWicket: '3' }

  test('is on the device before the service answers, and reaches no other match: the end of a pair', async () => {
    await newMatch({ seriesType: 'PairCricket', overs: 4, size: 8, ...pairs })
    await open()
    await play('G1 G0 G0 G0 G0')
    savesEndWith({ answersAfter: new Promise((resolve) => setTimeout(resolve, 500)) })
    const ball = play('G0')
    expect(stored()!.inning1Balls.slice(-3)).toMatchObject([{ ball: 6 }, { outMethod: 'rto' }, { outMethod: 'rto' }])
    await Promise.all([pickMatch(777), finish(ball)])
    expect(stored(777)).toMatchObject(emptyScorebook())

    // Refused, the ball goes with what it brought about.
    await pickMatch()
    await engine.deleteBall()
    savesEndWith({ reply: { errorCode: 'IPE500', rootCause: 'Scorer Changed' } })
    await finish(play('G4'))
    expect([score(), deliveries().length]).toEqual(['1/0 (0.5)', 5])
  })

  test('reaches no other match: the career of a new batter', async () => {
    await newMatch()
    await open()
    await play('G1')
    const answersAfter = new Promise((resolve) => setTimeout(resolve, 500))
    const battingStats = [{ matches: 9, runsScored: 80, innings: 8, notOuts: 0, highestScore: 31 }]
    const career = { answersAfter, reply: { responseState: true, data: { battingStats } } }
    goOnline((path) => (path.endsWith('/getStats') ? career : {}))
    const edit = engine.editStrikerAndNonStriker({ newPlayerId: 105, playerRole: 'Select Batter' })
    await Promise.all([pickMatch(777), finish(edit)])
    expect(stored(777)).toMatchObject(emptyScorebook())
  })
})

test('a network that holds the requests holds up neither the next ball nor an undo', async () => {
  await newMatch()
  await open()
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  goOnline(() => ({ answersAfter }))

  const first = play('G1')
  await jest.advanceTimersByTimeAsync(4000)
  expect(match().isWaiting).toBe(true)
  await finish(first)
  expect(match().isWaiting).toBe(false)
  // Known as weak by now, it gets a second
  await finish(play('G4'))
  await finish(engine.deleteBall())
  await finish(play('G2'))
  expect(match().isWaiting).toBe(false)
  expect(score()).toBe('3/0 (0.2)')

  answer()
  await finish(Promise.resolve())
  expect(deliveries()).toMatchObject([
    { runs: 1, isSaved: true },
    { runs: 2, isSaved: true },
  ])
  expect(service.scorebook().inning1Balls.filter(({ runs }) => runs)).toHaveLength(2)
})

test('no request that follows another one by itself locks the keys', async () => {
  await newMatch()
  await open()
  await play('G1')
  goOffline()
  await finish(engine.deleteBall())
  goOnline((path) => (path.endsWith('/deleteBalls') ? { answersAfter: new Promise(() => {}) } : {}))
  await finish(play('G4'))
  expect([match().isWaiting, match().isUndoClicked]).toEqual([false, false])
})

describe('a ball that was undone while its upload was held for minutes', () => {
  let arrive: () => void
  let undone: BallRecord
  const playOnWithoutIt = async () => {
    await newMatch()
    await open()
    savesEndWith({ arrivesAfter: new Promise<void>((resolve) => (arrive = resolve)) })
    void play('G4')
    undone = lastBall()
    await jest.advanceTimersByTimeAsync(6000)
    goOnline()
    await finish(engine.deleteBall())
    await jest.advanceTimersByTimeAsync(60_000)
    await finish(play('G1'))
    expect([device.getDeletedBalls(), service.balls.size]).toEqual([[], 4])
  }
  const expectAgreement = async () => {
    await finish(play('G2'))
    expect([score(), service.scorebook()]).toEqual(['3/0 (0.2)', match().ballsData])
  }

  test('is deleted again when it has arrived', async () => {
    await playOnWithoutIt()
    arrive()
    await finish(Promise.resolve())
    expect(service.balls.size).toBe(4)
    await expectAgreement()
  })

  test('stays out also when only a load tells of it', async () => {
    await playOnWithoutIt()
    service.balls.set(String(undone.clientId), undone)
    await finish(restart())
    expect(score()).toBe('1/0 (0.1)')
    await expectAgreement()
  })
})

test('the id of a ball has its match before thirteen digits, also on a phone whose date is wrong', () => {
  jest.setSystemTime(new Date('2000-01-01'))
  jest.isolateModules(() => {
    const { newClientId } = jest.requireActual<typeof clientIds>('../clientId')
    expect(String(newClientId(345))).toMatch(/^345\d{13}$/)
  })
})

test('a reply without a match or without balls changes neither', async () => {
  await newMatch()
  await open()
  await play('G4')
  const { liveMatchDetails, ballsData } = match()
  goOnline(() => ({ status: 500 }))
  await session().dispatch(getLiveMatchInfoThunk())
  await session().dispatch(getBallsThunk())
  goOnline(() => ({ reply: { responseState: true, data: true } }))
  await session().dispatch(saveLiveMatchInfoThunk({ overs: 10 }))
  expect(match().liveMatchDetails).toBe(liveMatchDetails)
  expect(match().ballsData).toBe(ballsData)
})

test('a reload keeps what the service has not got yet', async () => {
  await newMatch()
  await open()
  await play('G4')
  goOffline()
  await finish(play('G1'))
  goOnline()
  await loadMatch()
  expect(score()).toBe('5/0 (0.2)')
  await bat(103)
})

test('an answer that is late undoes nothing that the scorer did while it was on its way', async () => {
  await newMatch()
  await open()
  await play('G4 G6')
  let answer = () => {}
  const answersAfter = new Promise<void>((resolve) => (answer = resolve))
  goOnline((path) => (path.endsWith('/getBalls') ? { answersAfter } : {}))
  const reload = session().dispatch(getBallsThunk())
  await finish(engine.deleteBall())
  await finish(play('G1'))
  answer()
  await finish(reload)
  engine.calculateCurrentInningsData()
  expect(score()).toBe('5/0 (0.2)')
})
