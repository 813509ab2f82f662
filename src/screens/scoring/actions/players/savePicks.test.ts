import { getState } from '#/core/state/storeRef'
import { clearLiveMatchDetails, type LiveMatchDetails } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { match, newMatch, session } from '#/scoring/engine/testing/scorer'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'

import { noPicks, type TeamPicks } from './picks'
import { savePicks } from './savePicks'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/ui/controls/dialogs/ShowToast', () => ({ ShowToast: jest.fn() }))

const tom = {
  firstName: 'Tom',
  lastName: 'Hall',
  jerseyNumber: '',
  email: '',
  phoneNumber: '',
  customPlayerId: '',
  newPlayerId: 1700000000000,
}
/** The picks of team one and team two. */
const picks = (one: Partial<TeamPicks>, two: Partial<TeamPicks> = {}) => ({
  1: { ...noPicks[1], ...one },
  2: { ...noPicks[2], ...two },
})
const saved = () => service.bodies<Partial<LiveMatchDetails>>('saveLiveMatchInfo')

beforeEach(async () => {
  jest.clearAllMocks()
  await newMatch({ size: 3 })
})

test('new players are sent apart from those whom the service knows', async () => {
  const joining = picks({ newPlayers: [tom], Add: [112, tom.newPlayerId] })
  expect(await savePicks(session(), 'Add', joining)).toBe(true)
  expect(saved()).toEqual([
    { matchID: 345, players1: ['101', '102', '103', '112'], players2: ['201', '202', '203'], newPlayers1: [tom] },
  ])
  expect(session().continueScoring.actionsBeforeBall.at(-1)).toContain('Add Players Team1 : 112,1700000000000')
})

test.each([
  [[101], [201, 202], '1 players removed successfully in Lions and 2 players removed successfully in Tigers.'],
  [[101], [], '1 players removed successfully in Lions.'],
  [[], [201, 202], '2 players removed successfully in Tigers'],
])('without %p and %p the others stay in the match', async (one, two, title) => {
  await savePicks(session(), 'Remove', picks({ Remove: one }, { Remove: two }))
  const others = (ids: string[], left: number[]) => ids.filter((id) => !left.includes(Number(id)))
  expect(saved()).toEqual([
    { matchID: 345, players1: others(['101', '102', '103'], one), players2: others(['201', '202', '203'], two) },
  ])
  expect(ShowToast).toHaveBeenCalledWith({ title })
})

test('the scorer reads why the service refuses his picks', async () => {
  service.misbehave = (path) =>
    path.endsWith('/saveLiveMatchInfo') ? { reply: { responseState: false, errorMessage: 'The squad is full.' } } : {}
  const joining = picks({ newPlayers: [tom], Add: [tom.newPlayerId] })
  expect(await savePicks(session(), 'Add', joining)).toBe(false)
  expect(getState().error).toMatchObject({ isErrorModalOpen: true, error: 'The squad is full.' })
  expect(ShowToast).not.toHaveBeenCalled()
})

test('nobody is sent while it is not known who plays: that would empty both sides', async () => {
  session().dispatch(clearLiveMatchDetails())
  expect(await savePicks(session(), 'Remove', noPicks)).toBe(false)
  expect(saved()).toEqual([])
  expect(match().liveMatchDetails.players1).toBeUndefined()
})
