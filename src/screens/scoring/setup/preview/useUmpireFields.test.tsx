/*
 * Runs the hook against the real store and a fake service: how an appointed umpire gets his name,
 * what is offered during typing, and which late answers count. openFields stores the details first
 * and then waits for the end of loading, so a test that uses it starts with both fields in place.
 * Where the order of answers matters, the tests hold them back with promises that they resolve
 * themselves.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native'
import type { ReactNode } from 'react'
import { Provider } from 'react-redux'

import type { UmpireSource } from '#/api/fixtures'
import { store } from '#/app/store'
import { setNetInfo } from '#/core/state/appSlices'
import type { FixtureDetails } from '#/scoring/engine'

import { setMatchDetails, umpireOf } from '../createMatchSlice'
import type { MatchCreationDetails } from '../matchCreationDetails'
import { fakeService, success } from '../testing/fakeService'
import { useUmpireFields } from './useUmpireFields'

jest.mock('#/core/ciphers', () => ({ getContentToken: () => 'token' }))

const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>
/**
 * The cast lets the fixture carry just the two ids that the hook reads.
 */
const fixture = { clubId: 7, seriesId: 70 } as FixtureDetails
const umpire = () => umpireOf(store.getState().createMatch, 1)

async function openFields(details: MatchCreationDetails) {
  store.dispatch(setMatchDetails(details))
  const hook = renderHook(({ source }: { source: UmpireSource }) => useUmpireFields(fixture, source), {
    wrapper,
    initialProps: { source: 'Umpire' },
  })
  await waitFor(() => expect(hook.result.current.isLoading).toBe(false))
  /** The first umpire's search field. */
  const field = () => {
    // The fields are built anew at each render, so they are fetched at each call; an older one
    // would show outdated options.
    const [first] = hook.result.current.fields
    if (!first || !('type' in first) || first.type !== 'autoCompleteDropdown') throw new Error('There is no field')
    return first
  }
  return { ...hook, field }
}

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  store.dispatch(setNetInfo(true))
})

/**
 * The details name the team, but give the person only by id.
 */
const team = { umpire1TeamId: 44, umpire1TeamName: 'Otters', umpireTP1Id: 901 }
test.each([
  [
    'is known by name when the team lists him',
    success({ teamPlayers: [{ playerID: 901, firstName: 'Una', lastName: 'Grant' }] }),
    { id: '901', value: 'Una Grant' },
  ],
  ['is gone when the team no longer lists him', success({ teamPlayers: [] }), undefined],
  ['stays when the list does not come', undefined, { id: 901 }],
])("a team's appointed umpire %s", async (_, players, expected) => {
  fakeService({ '/getUmpiresForSeries': success({ 44: 'Otters' }), '/getTeamPlayers': players })
  await openFields(team)
  // A list with him turns the number 901 into the text '901' with a name, an empty list removes
  // him, and without a list the bare number stays.
  expect(umpire()).toEqual({ team: { id: 44, value: 'Otters' }, person: expected })
})

test('what comes late for one match leaves the umpire of the next alone', async () => {
  let answerLate = () => {}
  fakeService({
    '/getUmpiresForSeries': success({}),
    '/getTeamPlayers': async () => {
      await new Promise<void>((resolve) => (answerLate = resolve))
      return success({ teamPlayers: [] })
    },
  })
  store.dispatch(setMatchDetails(team))
  // openFields can't be used here: it waits for loading to end, which the held answer prevents.
  const { unmount } = renderHook(() => useUmpireFields(fixture, 'Umpire'), { wrapper })
  // Lets the lookup get as far as the team's request, so that answerLate holds the real resolver.
  await act(async () => {})
  unmount()
  // If the late, empty list still counted, it would find no player 7 and clear him.
  store.dispatch(setMatchDetails({ umpire1TeamId: 55, umpireTP1Id: 7 }))
  await act(async () => answerLate())
  expect(umpire().person).toEqual({ id: 7 })
})

test('offers players where no umpire has the name, and a failed search changes nothing', async () => {
  const asked = fakeService({
    '/getUmpiresForSeries': (params) =>
      params.get('searchType') === 'Player' ? success({ 12: 'Zoe', 7: 'Ann' }) : { responseState: false },
  })
  const { field } = await openFields({ umpire1Id: 7, umpire1Name: 'Ann & Co' })
  // The ampersand has to be encoded, or it would end the name and begin another parameter.
  expect(asked).toContain('/getUmpiresForSeries?clubId=7&searchType=Player&seriesId=70&searchString=Ann+%26+Co')
  await act(async () => field().onChange?.('Zo'))
  // The service refuses the search for 'Zo' among umpires, so the earlier offer remains. Id 7
  // precedes 12 because integer keys are walked in rising order.
  expect(field().options?.map(({ id }) => id)).toEqual(['7', '12'])
})

test('a person who was found stays a person, though teams are looked for by now', async () => {
  fakeService({ '/getUmpiresForSeries': success({ 7: 'Ann' }) })
  const { field, rerender } = await openFields({})
  rerender({ source: 'Team' })
  // Ann was found while umpires were looked for, and that decides how she is stored, not the
  // source selected now.
  await act(async () => field().onSelect?.('7'))
  expect(umpire()).toEqual({ person: { id: '7', value: 'Ann' } })
})

test('lists what was typed last, whichever answer comes last', async () => {
  const answers: (() => void)[] = []
  fakeService({
    '/getUmpiresForSeries': async (params) => {
      const text = params.get('searchString') ?? ''
      // The empty searches made on opening are answered at once; only typed texts are held back.
      if (text) await new Promise<void>((resolve) => answers.push(resolve))
      return success({ 1: `Found for ${text}` })
    },
  })
  const { field } = await openFields({})
  await act(async () => field().onChange?.('a'))
  await act(async () => field().onChange?.('an'))
  // Reversed, the answer for 'a' arrives last and must not replace the list for 'an'.
  for (const answer of answers.reverse()) await act(async () => answer())
  expect(field().options).toEqual([{ id: '1', value: 'Found for an' }])
})
