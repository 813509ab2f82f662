/*
 * Tests useSchedules against the real store and a fake service that answers by path. They cover
 * which league the hub opens with, late answers, failures and pulls, and the fixtures remembered
 * on the device. Each test lays down its replies and its last league before it mounts the hook,
 * since opening the hub asks straight away.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import { glDispatch } from '#/core/state/gl'
import { removeStoredValue } from '#/core/storage'
import { storeClubDetails, type LiveMatchDetails } from '#/scoring/engine'
import { rememberMatch } from '#/scoring/engine/knownMatches'

import { fakeService, success } from '../testing/fakeService'
import { chooseLeague, lastLeague, selectedLeague, type ScoringLeague } from '#/screens/shared/scoringLeague'
import { useSchedules } from './useSchedules'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))
// Focus is replaced by a plain effect, so the hook runs without a navigator. It still runs again
// when its callback changes, as it does when the connection comes or goes.
jest.mock('@react-navigation/native', () => {
  const { useEffect } = jest.requireActual('react')
  return {
    ...jest.requireActual('@react-navigation/native'),
    useFocusEffect: (effect: () => void) => useEffect(effect, [effect]),
  }
})

const league = (clubId: number, role: ScoringLeague['role'] = 'Playing'): ScoringLeague => ({
  clubId,
  clubName: `League ${clubId}`,
  role,
})
const [valley, coast] = [league(1), league(2)]
/**
 * The fixture's id repeats the id of the league asked for, so a test can tell from it whose answer
 * is shown: league 2 gives fixture 2.
 */
const fixtures = (clubId: string | null) => success({ myMatches: [{ fixtureId: Number(clubId), clubId }] })
const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
/**
 * Gives back the result holder and not its current value, so that later reads see the latest
 * render.
 */
const openHub = async () => {
  const hub = renderHook(() => useSchedules('scoring'), { wrapper })
  await waitFor(() => expect(hub.result.current.isLoading).toBe(false))
  return hub.result
}

// Undoes the league chosen by an earlier test, and puts the network on, without which the hub
// would not ask for leagues.
beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setNetInfo(true))
  glDispatch(storeClubDetails(undefined))
  removeStoredValue('clubId')
})

test('opens with the league of the last time, unless the user no longer plays in it', async () => {
  fakeService({
    '/my-clubs': success([valley, coast, league(3, 'Following')]),
    '/schedules': (params) => fixtures(params.get('clubId')),
    '/getSeriesList': success({ seriesList: [{ seriesName: 'Cup' }] }),
  })
  // Coast comes second in the list, so getting fixture 2 shows that the last league was taken and
  // not simply the first.
  chooseLeague(coast)
  const hub = await openHub()
  expect(hub.current.schedules?.myMatches?.[0]?.fixtureId).toBe(2)
  await waitFor(() => expect(hub.current.seriesNames).toEqual(['Cup']))

  // A followed league is not among those played in, so the hub falls back to valley, the first.
  // That fallback changes the selected league but leaves the last one at 3.
  chooseLeague(league(3, 'Following'))
  await openHub()
  expect(selectedLeague()).toEqual(valley)
  expect(lastLeague()?.clubId).toBe(3)
})

test('shows no fixtures of a league that was left while they loaded', async () => {
  let answerLate = () => {}
  fakeService({
    '/my-clubs': success([valley, coast]),
    '/schedules': async (params) => {
      if (params.get('clubId') === '1') await new Promise<void>((resolve) => (answerLate = resolve))
      return fixtures(params.get('clubId'))
    },
    '/getSeriesList': success(),
  })
  chooseLeague(coast)
  const hub = await openHub()
  await act(async () => hub.current.changeLeague(valley))
  await act(async () => hub.current.changeLeague(coast))
  // Valley's answer comes in when coast is already back in view. Were it taken, the fixture's id
  // would be 1.
  await act(async () => answerLate())
  expect(hub.current.schedules?.myMatches?.[0]?.fixtureId).toBe(2)
})

// An answer with no leagues gives an empty object, and no answer gives undefined; the screen shows
// a different notice for each. The first case also checks that no schedules are asked for without
// a league.
test.each([
  ['without a league to play in, there are no fixtures', { '/my-clubs': success([]) }, {}],
  ['without an answer, nothing is known of fixtures', {}, undefined],
])('%s', async (_, replies, expected) => {
  const asked = fakeService(replies)
  const hub = await openHub()
  expect(hub.current.schedules).toEqual(expected)
  if (expected) expect(asked).toEqual(['/my-clubs?clubId=38131'])
})

test('leagues that failed to come are asked for again with a pull, and what has come stays', async () => {
  fakeService({})
  const hub = await openHub()
  fakeService({
    '/my-clubs': success([valley]),
    '/schedules': (params) => fixtures(params.get('clubId')),
    '/getSeriesList': success(),
  })
  // With no league yet, this pull asks for the leagues again. The second pull has a league and
  // reloads just its fixtures; that fails, and fixture 1 stays.
  await act(() => hub.current.refresh())
  expect(hub.current.schedules?.myMatches?.[0]?.fixtureId).toBe(1)

  fakeService({})
  await act(() => hub.current.refresh())
  expect(hub.current.schedules?.myMatches?.[0]?.fixtureId).toBe(1)
})

test('offers what was begun on this device while the service can’t be asked', async () => {
  const details = { matchId: 9, isComplete: 0 } as LiveMatchDetails
  // Of the three matches, fixture 5 alone is offered: 4 is complete and 3 belongs to league 2. It
  // holds both for a service that fails and for no network.
  rememberMatch({ clubId: 1, matchId: 9, fixtureId: 5 }, details)
  rememberMatch({ clubId: 1, matchId: 8, fixtureId: 4 }, { ...details, matchId: 8, isComplete: 1 })
  rememberMatch({ clubId: 2, matchId: 7, fixtureId: 3 }, { ...details, matchId: 7 })
  chooseLeague(valley)
  const offered = async () => (await openHub()).current.schedules?.myMatches?.map(({ fixtureId }) => fixtureId)
  fakeService({})
  expect(await offered()).toEqual([5])
  await act(async () => void store.dispatch(setNetInfo(false)))
  expect(await offered()).toEqual([5])
})

test('a line that holds requests keeps the scorer from them for five seconds', () => {
  rememberMatch({ clubId: 1, matchId: 9, fixtureId: 5 }, { matchId: 9, isComplete: 0 } as LiveMatchDetails)
  chooseLeague(valley)
  fakeService({ '/my-clubs': () => new Promise(() => {}) })
  // The fake clock must be in place before the hook mounts, because the hook starts its timer
  // then. The leagues never arrive, so the wait alone ends the loading.
  jest.useFakeTimers()
  const { result } = renderHook(() => useSchedules('scoring'), { wrapper })
  expect(result.current.isLoading).toBe(true)
  act(() => void jest.advanceTimersByTime(5000))
  jest.useRealTimers()
  expect(result.current).toMatchObject({ isLoading: false, schedules: { myMatches: [{ fixtureId: 5 }] } })
})
