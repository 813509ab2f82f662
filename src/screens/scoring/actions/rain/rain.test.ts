import { waitFor } from '@testing-library/react-native'

import { getState } from '#/core/state/storeRef'
import type { DLInterruption } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { engine, match, newMatch, open, play, score, session, setIsConnected } from '#/scoring/engine/testing/scorer'

import { deleteInterruption, saveInterruption } from './interruptions'
import { changeTarget } from './target'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/navigation/navigate', () => ({ closeScreen: jest.fn(), screenInFront: () => () => true }))

const refuse = (name: string) => {
  service.misbehave = (path) =>
    path.endsWith(name) ? { reply: { responseState: false, errorMessage: 'Not now.' } } : {}
}
const sent = () => service.bodies<Record<string, unknown>>('saveDLInterruption').at(-1)!
const lines = () => [...service.balls.values()].map(({ comment }) => comment).filter((text) => text.includes('reduced'))

/** The interruption as the service lists it. */
function listed(): DLInterruption {
  const { ballClientId, interruptionAt } = sent() as unknown as DLInterruption
  return { dlId: 7, ballClientId, interruptionAt, reducedOvers: '2.0' }
}

async function startChase() {
  await newMatch()
  await open()
  await play('G4 G1')
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
}

test('an interruption keeps its place and its line in the commentary when it is corrected an innings later', async () => {
  await newMatch()
  await open()
  await play('G4 G1')
  expect(await saveInterruption(session(), { overs: 2, balls: 0 })).toBe(true)
  const { ballClientId } = sent()
  const place = { ballClientId, inningNum: 1, interruptionAt: '5/0 (0.2)', matchID: 345 }
  expect(sent()).toEqual({ ...place, oversLost: '2.0' })
  expect(lines()).toEqual(['<b>Interruption occurred - 2.0 overs reduced</b>'])
  expect(String(match().currentInningsBalls.at(-1)!.clientId)).toBe(ballClientId)

  const interruption = listed()
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await saveInterruption(session(), { overs: 3, balls: 1 }, interruption)
  expect(sent()).toEqual({ ...place, oversLost: '3.1', id: 7, action: 'edit' })
  expect(lines()).toEqual(['<b>Interruption occurred - 3.0 overs reduced</b>'])
  expect(match().currentInningsNumber).toBe(2)
})

test('an interruption that the service refuses leaves no trace, not even in an innings without a ball', async () => {
  await startChase()
  refuse('/saveDLInterruption')
  expect(await saveInterruption(session(), { overs: 2, balls: 3 })).toBe(false)
  expect(getState().error).toMatchObject({ isErrorModalOpen: true, error: 'Not now.' })
  const { currentInningsBalls, currentRunningOver, currentInningsNumber } = match()
  expect([lines(), currentInningsBalls, currentRunningOver, currentInningsNumber]).toEqual([[], [], [], 2])
  expect(engine.getUnsavedBalls()).toEqual([])
})

test.each(['reach the service first', 'stay on the device'])(
  'balls that only the device has %s when an interruption is deleted',
  async (fate) => {
    await newMatch()
    await open()
    await saveInterruption(session(), { overs: 2, balls: 0 })
    service.misbehave = () => ({ isLost: true })
    setIsConnected(false)
    await play('G4 G6')
    setIsConnected(true)
    const isRefused = fate === 'stay on the device'
    service.misbehave = (path) => (isRefused && path.endsWith('/saveBalls') ? { status: 500 } : {})

    await deleteInterruption(session(), listed())
    expect([lines(), score()]).toEqual([[], '10/0 (0.2)'])
    expect(engine.getUnsavedBalls()).toHaveLength(isRefused ? 2 : 0)
    service.misbehave = () => ({})
    await play('G1')
    expect(service.scorebook().inning1Balls.map(({ runs }) => runs)).toEqual([0, 0, 0, 4, 6, 1])
  },
)

test('a new target is told on the last ball of the chase, and only once the service has it', async () => {
  await startChase()
  await open(201, 202, 101)
  await play('G1')
  refuse('/updateRevisedDlDetails')
  await changeTarget(session(), { runs: 120, overs: 15 })
  expect(lines()).toEqual([])
  service.misbehave = () => ({})
  await changeTarget(session(), { runs: 120, overs: 15 })
  expect(lines()).toEqual(['"<b>Interruption occurred - 15 overs reduced and revised target is 120</b>"'])

  // The scorer sees no such line: it is no tap of its own.
  await engine.deleteBall()
  expect(score()).toBe('0/0 (0.0)')
})

test('a chase that begins without a network gets its target once, when the service takes the next ball', async () => {
  await newMatch({ isDls: true, t2RevisedOvers: 1 })
  await open()
  await play('G4 G1')
  service.misbehave = () => ({ isLost: true })
  setIsConnected(false)
  await engine.onClickStartNextInnings({ inningsNumber: 2 })
  await open(201, 202, 101)
  await play('G1')
  const asked = () => service.asked.filter(({ path }) => path.endsWith('/dlTargetInning1')).length
  const before = asked()

  service.misbehave = (path) => {
    if (path.endsWith('/dlTargetInning1')) service.match.t2Target = 3
    return {}
  }
  setIsConnected(true)
  await play('G0')
  await waitFor(() => expect(match().liveMatchDetails.t2Target).toBe(3))
  await play('G0')
  expect(asked()).toBe(before + 1)
})
