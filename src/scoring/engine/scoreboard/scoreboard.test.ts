import { store } from '#/app/store'
import { getStoredValueForKey, removeStoredValue, storeValueForKey } from '#/core/storage'
import type * as BluetoothDouble from '#/platform/__mocks__/bluetooth'

import { continueScoringInitialValues } from '../liveScoringState'
import { getSelectedMatchActions } from '../options'
import { forgetSessions, openSession } from '../session'
import type { BallRecord, ContinueScoringState, LiveMatchDetails } from '../stateTypes'
import { scoreboardLines } from './feed'
import { connectAndSendToHC05, sendScoreToScoreboard, setBluetoothData } from './link'

jest.mock('#/platform/bluetooth')
const { phone } = jest.requireMock<typeof BluetoothDouble>('#/platform/bluetooth')

const matchId = 345
const session = () => openSession({ clubId: 12, matchId })
const board = { address: '98:D3', name: 'HC-05', bonded: true, type: 'CLASSIC' }
const newPhone = { ...phone }

beforeEach(() => {
  jest.spyOn(console, 'log').mockImplementation(() => {})
  Object.assign(phone, newPhone, { connected: [], written: [] })
  store.dispatch({ type: 'RESET' })
  removeStoredValue('blutoothAddress')
  removeStoredValue(`${matchId}Actions`)
  forgetSessions()
})

function play(state: Partial<ContinueScoringState>, match: Partial<LiveMatchDetails> = {}) {
  const { continueScoring } = session()
  const liveMatchDetails = { ...continueScoring.liveMatchDetails, overs: 20, seriesType: 'Twenty20', ...match }
  Object.assign(continueScoring, state, { liveMatchDetails })
}
const entry = (fields: Partial<BallRecord>) => ({ ballType: 'Good Ball', comment: '', ...fields }) as BallRecord
const comesIn = (batsman: number, runner: number) =>
  entry({ ballType: 'Auto Comment Ball', comment: '<b>A</b>, comes to the crease.', batsman, runner })
const innings = (score: number, overs: string) => ({ score, overs, wickets: 1 })

test('the feed of a first innings, with the newcomer after a wicket and a comment in third place', () => {
  const over = [
    entry({ over: 3, ball: 2, runs: 0, outMethod: 'b', batsman: 101, runner: 102 }),
    entry({ over: 3, ball: 1, runs: 4 }),
    entry({ over: 3, ball: 3, ballType: 'Wide', runs: 3 }),
    entry({ over: 3, ball: 3, ballType: 'Bowler Run-up Start' }),
  ]
  const balls = [comesIn(101, 0), comesIn(101, 102), over[0]!, entry({ ballType: 'No Count Ball' }), comesIn(103, 102)]
  play(
    {
      striker: { id: 103, name: 'Ali, M', balls: 7, runs: 9, '4s': 0, '6s': 0, sr: 0 },
      nonStriker: { id: 102, name: 'Bo', balls: 5, runs: 3, '4s': 0, '6s': 0, sr: 0 },
      bowler: { id: 201, name: 'Cy', balls: 8, maiden: 1, runs: 12, wickets: 1, economy: '9.00' },
      currentInningsBalls: balls,
      currentRunningOver: over,
      ballsData: { ...continueScoringInitialValues.ballsData, inning1Balls: over.slice(0, 2) },
      allInningsData: { ...continueScoringInitialValues.allInningsData, firstInningsData: innings(31, '3.3') },
    },
    { seriesName: 'Cup', teamOneName: 'Lions', teamTwoName: 'Tigers' },
  )
  expect(scoreboardLines(session())).toEqual([
    '*01,Cup#',
    '*02,Lions,Tigers#',
    '*03,Ali, M,Bo#',
    '*04,3,9,2,3,31,3.2,1#',
    '*05,0,0,0,0,0#',
    '*06,Cy,1.2,1,12,1#',
    '*07,31,0,0,0,16.4#',
    '*08,0,0#',
    '*09,1,20,7,5,A#',
    '*10,4,W,wd2#',
    '*11,0#',
  ])
})

/** The last one of so many overs. */
const lastOver = (overs: string, ballsPerOver = 6) =>
  Array.from({ length: ballsPerOver }, (_, i) => entry({ over: parseInt(overs, 10) - 1, ball: i + 1 }))

const test4 = [innings(200, '50.0'), innings(150, '40.0'), innings(100, '30.0'), innings(50, '10.0')]
test.each([
  ['a chase', 2, [innings(120, '20.0'), innings(41, '5.0')], {}, '20,121,80,8.20,5.33', '120,0,41,0,15.0'],
  [
    'a chase cut short by rain',
    2,
    [innings(120, '20.0'), innings(41, '5.0')],
    { isDls: true, t2RevisedOvers: 10, t2Target: 71 },
    '10,71,30,8.20,6.00',
    '0,0,0,0,0',
  ],
  ['a third innings', 3, test4, { seriesType: 'Test', overs: 90 }, '0,0,0,0,0', '200,100,150,0,60.0'],
  ['a last innings', 4, test4, { seriesType: 'Test', overs: 90 }, '90,301,101,5.00,1.26', '200,100,150,50,80.0'],
  [
    'a last innings after a follow-on',
    4,
    test4,
    { seriesType: 'Test', overs: 90, isFollowon: '1' },
    '90,251,1,5.00,0.01',
    '200,50,150,100,80.0',
  ],
])('%s', (_, currentInningsNumber, scores, match, chase, totals) => {
  const [firstInningsData = {}, secondInningsData = {}, thirdInningsData = {}, fourthInningsData = {}] = scores
  const allInningsData = { firstInningsData, secondInningsData, thirdInningsData, fourthInningsData }
  const inPlay = lastOver(scores[currentInningsNumber - 1]!.overs)
  const ballsData = { ...continueScoringInitialValues.ballsData, [`inning${currentInningsNumber}Balls`]: inPlay }
  play({ currentInningsNumber, allInningsData, ballsData }, match)
  expect(scoreboardLines(session())).toEqual(expect.arrayContaining([`*05,${chase}#`, `*07,${totals}#`]))
})

test('a chase of "100b" with two balls left, after a no-ball', () => {
  const { ballsData, allInningsData } = continueScoringInitialValues
  const balls = [...lastOver('20.0', 5).slice(0, 3), entry({ over: 19, ball: 4, ballType: 'No Ball', runs: 1 })]
  play(
    {
      currentInningsNumber: 2,
      ballsPerOver: 5,
      ballsData: { ...ballsData, inning2Balls: balls },
      allInningsData: {
        ...allInningsData,
        firstInningsData: innings(119, '20.0'),
        secondInningsData: innings(114, '19.4'),
      },
    },
    { seriesType: '100b' },
  )
  expect(scoreboardLines(session())).toEqual(
    expect.arrayContaining(['*05,20,120,6,5.82,15.00#', '*07,119,0,114,0,0.2#']),
  )
})

test('a super over after a match cut short by rain is a chase of one over', () => {
  const ball = (over: number, slot: number) => entry({ over, ball: slot, isSuperOver: 1 })
  const { ballsData, allInningsData } = continueScoringInitialValues
  play(
    {
      isSuperOverClicked: true,
      currentInningsNumber: 2,
      // The second one of the match
      currentRunningOverNumber: { completeOvers: 1, completedBallsInCurrentOver: 2 },
      ballsData: { ...ballsData, inning1Balls: [ball(0, 1), ball(1, 1)], inning2Balls: [ball(1, 1), ball(1, 2)] },
      allInningsData: { ...allInningsData, firstInningsData: innings(9, '2.0'), secondInningsData: innings(4, '1.2') },
    },
    { isDls: true, t2RevisedOvers: 10, t2Target: 71 },
  )
  expect(scoreboardLines(session())).toEqual(expect.arrayContaining(['*05,1,10,6,12.00,9.00#', '*07,9,0,4,0,0.4#']))
})

describe('sending', () => {
  beforeEach(() => {
    phone.connected = [board.address]
    setBluetoothData(session(), { storedAddress: board.address, device: board })
  })

  test('the lines of quick feeds do not mix, and each shows the score of its moment', async () => {
    play({}, { seriesName: 'First' })
    void sendScoreToScoreboard(session())
    play({}, { seriesName: 'Second' })
    await sendScoreToScoreboard(session())
    const numbers = ['01', '02', '03', '04', '05', '06', '07', '08', '09', '10', '11']
    expect(phone.written.map((line) => line.slice(1, 3))).toEqual([...numbers, ...numbers])
    expect([phone.written[0], phone.written[11]]).toEqual(['*01,First#', '*01,Second#'])
  })

  test('a scoreboard that is gone is given up, and the feeds that wait are dropped without another word', async () => {
    phone.connected = []
    const [feed, nextFeed] = [sendScoreToScoreboard(session()), sendScoreToScoreboard(session())]
    await feed
    expect(store.getState().blutoothError.error).toBe('Failed to send score to scoreboard. Try reconnecting.')
    expect(getSelectedMatchActions(matchId)).toMatchObject({ enableConnectToScoreboard: false, blutoothAddress: '' })
    expect(getStoredValueForKey('blutoothAddress')).toBe(board.address)

    store.dispatch({ type: 'RESET' })
    await nextFeed
    expect(store.getState().blutoothError.show).toBe(false)
  })
})

describe('linking', () => {
  const link = async (around: Partial<typeof phone>, isSilent = false) => {
    Object.assign(phone, around)
    storeValueForKey('blutoothAddress', board.address)
    await connectAndSendToHC05(session(), { showDevicesModal: !isSilent })
    return store.getState().blutoothError.error
  }
  const isLinked = () => session().actions.actionsData.isDeviceConnected

  test.each([false, true])('connects to the paired scoreboard (silently: %s)', async (isSilent) => {
    expect(await link({ bonded: [board], reachable: [board.address] }, isSilent)).toBe('')
    expect(phone.connected).toEqual([board.address])
    expect(getSelectedMatchActions(matchId)).toEqual({
      enableConnectToScoreboard: true,
      isDeviceConnected: true,
      blutoothAddress: board.address,
      blutoothDeviceName: 'HC-05',
    })
  })

  test('offers the devices nearby when the scoreboard is not paired, but not silently', async () => {
    expect(await link({ nearby: [board] }, true)).toBe('')
    expect(store.getState().bluetooth).toEqual({ devices: [], showDevicesModal: false })
    expect(await link({ nearby: [board] })).toBe('')
    const { bonded, ...device } = board
    expect(store.getState().bluetooth).toEqual({ devices: [device], showDevicesModal: true })
  })

  test.each([
    [{ isEnabled: false }, 'Bluetooth needs to be enabled to connect to the scoreboard.'],
    [{ isEnabled: false, allowsBluetooth: false }, 'Bluetooth permission is required to connect to the scoreboard.'],
    [{ allowsLocation: false }, 'Location permission is required for discovering nearby devices.'],
    [{ bonded: [board] }, 'Error connecting to device. Try reconnecting.'],
    [{ bonded: null as never }, 'Bluetooth error occurred. Try reconnecting to scoreboard.'],
  ])('%j tells the scorer what is wrong and leaves the match without a link', async (around, reason) => {
    setBluetoothData(session(), { storedAddress: board.address, device: board })
    expect(await link(around)).toBe(reason)
    expect(isLinked()).toBe(false)

    store.dispatch({ type: 'RESET' })
    expect(await link(around, true)).toBe('')
  })

  test('a search that the phone has forgotten ends as one that failed', async () => {
    jest.useFakeTimers()
    const reason = link({ nearby: new Promise(() => {}) as never })
    await jest.advanceTimersByTimeAsync(20_000)
    jest.useRealTimers()
    expect(await reason).toBe('Bluetooth error occurred. Try reconnecting to scoreboard.')
  })
})
