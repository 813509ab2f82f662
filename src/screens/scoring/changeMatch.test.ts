import { waitFor } from '@testing-library/react-native'

import { store } from '#/app/store'
import type { LiveMatchDetails } from '#/scoring/engine'
import { service } from '#/scoring/engine/testing/fakeService'
import { match, newMatch, open, play, session } from '#/scoring/engine/testing/scorer'

import { beginBreak, changeMaxOvers } from './actions/liveMatch'
import { substitute } from './actions/players/impactPlayer'
import { replaceKeepers } from './actions/players/keepers'
import { noPicks } from './actions/players/picks'
import { savePicks } from './actions/players/savePicks'
import { changeTarget } from './actions/rain/target'
import { saveToss } from './toss/saveToss'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
jest.mock('#/ui/controls/dialogs/ShowToast', () => ({ ShowToast: jest.fn() }))

const tom = { firstName: 'Tom', lastName: 'Hall', newPlayerId: 1700000000000 } as never
const withTom = { ...noPicks, 1: { ...noPicks[1], newPlayers: [tom], Add: [1700000000000] } }
const isChange = (path: string) => /saveLiveMatchInfo|updateRevisedDlDetails/.test(path)

/** The service makes the next changes, and what it says of them gets lost. */
function loseReplies(outcome: Partial<LiveMatchDetails>) {
  service.misbehave = (path) => {
    if (!isChange(path)) return {}
    Object.assign(service.match, outcome)
    return { isAnswerLost: true }
  }
}

beforeEach(async () => {
  await newMatch({ nonPlayingPlayers1: { 112: 'A12' } })
  await open()
  await play('G1')
})

test.each<[string, Partial<LiveMatchDetails>, () => Promise<unknown>]>([
  ['the overs', { overs: 5 }, () => changeMaxOvers(session(), 5)],
  ['a break', { status: 'Lunch' }, () => beginBreak(session(), 'Lunch')],
  ['a target', { t2Target: 30, t2RevisedOvers: 9.3 }, () => changeTarget(session(), { runs: 30, overs: 9.3 })],
  ['the toss', { tossWon: 2, battingFirst: 1 }, () => saveToss(session(), { winner: 2, batsFirst: 1 })],
  ['a keeper', { team1WicketKeeper: 103 }, () => replaceKeepers(session(), { team1WicketKeeper: '103' })],
  [
    'an impact player',
    { impactPlayerTeam1Out: 105 },
    () => substitute(session(), { team: 1, comesIn: '112', leaves: '105' }),
  ],
  ['a new player', { players1: { 101: 'A1', 102: 'A2', 900: 'Tom Hall' } }, () => savePicks(session(), 'Add', withTom)],
])('%s: a change whose reply is lost is found in the match', async (_, outcome, change) => {
  loseReplies(outcome)
  await change()
  expect(match().liveMatchDetails).toMatchObject(outcome)
  expect(store.getState().error.isErrorModalOpen).toBe(false)
})

test('a change that nobody can tell of shows with the next ball', async () => {
  service.misbehave = (path) => ({ isLost: path.endsWith('LiveMatchInfo') })
  await changeMaxOvers(session(), 5)
  expect(store.getState().error.isErrorModalOpen).toBe(true)
  service.misbehave = () => ({})
  service.match.overs = 5
  await play('G1')
  await waitFor(() => expect(match().liveMatchDetails.overs).toBe(5))
})

test('a new player who is sent again after a lost reply joins once', async () => {
  service.misbehave = (path) => ({ isLost: path.endsWith('LiveMatchInfo') })
  expect(await savePicks(session(), 'Add', withTom)).toBe(false)
  service.misbehave = () => ({})
  service.match.players1 = { ...service.match.players1, 900: 'Tom Hall' }
  expect(await savePicks(session(), 'Add', withTom)).toBe(true)
  expect(service.bodies('saveLiveMatchInfo').at(-1)).not.toHaveProperty('newPlayers1')
})
