import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import { backToHub, closeSetup, openScreen } from '#/navigation/navigate'
import { analytics } from '#/platform/analytics'
import type { FixtureDetails } from '#/scoring/engine'
import { openedSession } from '#/scoring/engine/session'

import { createLiveMatchPayload } from './createLiveMatchPayload'
import { createMatch } from './createMatch'
import {
  enterNewPlayer,
  selectPlayer,
  setBattingPosition,
  setCaptain,
  setMatchDetails,
  setUmpire,
} from './createMatchSlice'
import type { MatchCreationDetails, Umpire } from './matchCreationDetails'
import { fakeService, success } from './testing/fakeService'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
let mockIsInFront = true
jest.mock('#/navigation/navigate', () => ({
  openScreen: jest.fn(),
  backToHub: jest.fn(),
  closeSetup: jest.fn(),
  screenInFront: () => () => mockIsInFront,
}))

const { dispatch, getState } = store
const details: MatchCreationDetails = {
  teamOne: 11,
  teamTwo: 12,
  teamOnePlayers: { 101: 'Ann', 102: 'Ben' },
  teamTwoPlayers: { 201: 'Eli' },
  teamOneCaptain: 101,
  playersLatestMatchBattingPosition: { 101: 3, 999: 1 },
  maxOvers: 35,
}
const payload = () => createLiveMatchPayload(getState().createMatch)
const logEvent = jest.spyOn(analytics, 'logEvent')
const fixture = { clubId: 7, fixtureId: 501, matchId: 0, date: '' } as FixtureDetails
const created = { ...fixture, matchId: 345 }
const inMyMatches = success({ myMatches: [{ ...created, fixtureId: '501' }] })

beforeEach(() => {
  jest.clearAllMocks()
  dispatch({ type: 'RESET' })
  dispatch(setNetInfo(true))
  dispatch(setMatchDetails(details))
  mockIsInFront = true
})

test('sends new players apart from the others, and what is known of the players alone', () => {
  const zoe = { newPlayerId: 1700000000000, firstName: 'Zoe', lastName: 'Yates' }
  dispatch(enterNewPlayer({ team: 1, player: zoe }))
  dispatch(selectPlayer({ team: 1, id: 101 }))
  dispatch(setCaptain({ team: 1, player: { id: zoe.newPlayerId, value: 'Zoe Yates' } }))
  dispatch(setBattingPosition({ playerId: zoe.newPlayerId, position: 1 }))
  expect(payload()).toMatchObject({
    isTeam1CaptainNew: true,
    team1Captain: zoe.newPlayerId,
    team1Players: [101],
    team1NewPlayers: [zoe],
    team2Captain: 0,
    isTeam2CaptainNew: false,
    playersBattingPosition: { 101: 3, [zoe.newPlayerId]: 1 },
    overs: 35,
  })
  expect(Object.keys(payload().playersBattingPosition)).toHaveLength(2)
})

test('an eleven that is final stands for a side that nobody has picked', () => {
  expect(payload().team1Players).toBeUndefined()
  dispatch(setMatchDetails({ ...details, teamOnePlayingXI: [101, 102] }))
  expect(payload().team1Players).toEqual([101, 102])
})

const noTeam = { umpire1TeamId: null, umpireTP1Id: 0 }
test.each<[string, MatchCreationDetails, Umpire | undefined, object]>([
  ['nobody', { umpire1TeamId: 0, umpire1TeamName: '' }, undefined, { umpire1Id: 0, ...noTeam }],
  ['an appointed person', { umpire1Id: 900, umpire1TeamId: 0 }, undefined, { umpire1Id: 900, ...noTeam }],
  [
    'an appointed team and its player',
    { umpire1TeamId: 44, umpireTP1Id: 901 },
    undefined,
    { umpire1Id: null, umpire1TeamId: 44, umpireTP1Id: 901 },
  ],
  [
    'a team that was chosen, without a player',
    { umpire1Id: 900 },
    { team: { id: '44', value: 'Otters' } },
    { umpire1Id: null, umpire1TeamId: '44', umpireTP1Id: 0 },
  ],
])('sends as umpire %s', (_, appointed, chosen, expected) => {
  dispatch(setMatchDetails(appointed))
  if (chosen) dispatch(setUmpire({ number: 1, ...chosen }))
  expect(payload()).toMatchObject(expected)
})

describe('creating the match', () => {
  const eventNames = () => logEvent.mock.calls.map(([name]) => name)

  test('opens it for scoring', async () => {
    fakeService({
      '/createLiveMatch': success(),
      // The service may write the id as a text.
      '/schedules': inMyMatches,
    })
    await createMatch(fixture)
    expect(openScreen).toHaveBeenCalledWith('ScoringScreen', { clubId: 7, matchId: 345 })
    expect(openedSession(created)!.fixture).toMatchObject({ fixtureId: '501' })
    expect(eventNames()).toEqual(['match_create_successful'])
    expect(getState().createMatch.matchDetails).toBeUndefined()
  })

  test.each([{ '/schedules': success({ myMatches: [] }) }, {}])(
    'keeps to the lists when they lack it',
    async (schedules) => {
      fakeService({ '/createLiveMatch': success(), ...schedules })
      await createMatch(fixture)
      expect(openScreen).not.toHaveBeenCalled()
    },
  )

  test('leaves a scorer alone who has gone on to something else, and what he prepares there', async () => {
    fakeService({ '/createLiveMatch': success(), '/schedules': inMyMatches })
    const creation = createMatch(fixture)
    mockIsInFront = false
    dispatch(setMatchDetails({ ...details, maxOvers: 10 }))
    await creation
    expect(backToHub).not.toHaveBeenCalled()
    expect(openScreen).not.toHaveBeenCalled()
    expect(closeSetup).not.toHaveBeenCalled()
    expect(getState().createMatch.matchDetails?.maxOvers).toBe(10)
  })

  test('leaves no empty set-up behind that could create it again', async () => {
    fakeService({ '/createLiveMatch': success(), '/schedules': inMyMatches })
    mockIsInFront = false
    await createMatch(fixture)
    expect(closeSetup).toHaveBeenCalled()
  })

  test('a refusal shows its reason and loses nothing', async () => {
    dispatch(selectPlayer({ team: 1, id: 101 }))
    fakeService({ '/createLiveMatch': { responseState: false, errorMessage: 'Locked' } })
    await createMatch(fixture)
    expect(getState().error).toMatchObject({ error: 'Locked', isErrorModalOpen: true })
    expect(getState().createMatch).toMatchObject({ isCreating: false, teamSheets: { 1: { playingEleven: [101] } } })
    expect(eventNames()).toEqual([])
  })

  test('without an answer the scorer reads one reason, and never an empty one', async () => {
    fakeService({})
    await createMatch(fixture)
    expect(getState().error.error).toMatch('Something went wrong')
    expect(getState().noInternetSlice.show).toBe(false)

    dispatch({ type: 'RESET' })
    await createMatch(fixture)
    expect(getState().error.isErrorModalOpen).toBe(false)
    expect(getState().noInternetSlice.show).toBe(true)
  })
})
