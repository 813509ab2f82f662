/*
 * Drives `keepAnswers` through a real store whose requests hang until the test settles them, so
 * replies can arrive late, out of order or not at all. Dispatching a thunk puts its resolver into
 * the shared `sent` list, and `answer` settles one by its index. `league` builds a fresh store and
 * empties that list, so it has to run first in each test.
 */
import { configureStore, createAsyncThunk, createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { keepAnswers, withPage, type CacheEntry, type CacheState } from './cachedAnswers'

interface Question {
  clubId?: number | string
  seriesId?: number | string
  offSet?: number
}
/** Requests that wait until the test answers them, in the order in which they were sent. */
const sent: ((reply?: object) => void)[] = []
const ask = () => new Promise<object | undefined>((answer) => sent.push(answer))
const getTeams = createAsyncThunk('getTeams', (_: Question) => ask())
const getMatches = createAsyncThunk('getMatches', (_: Question) => ask())

function league() {
  sent.length = 0
  const slice = createSlice({
    name: 'league',
    initialState: { selected: 1 } as CacheState & {
      selected: number
      [clubId: number]: CacheEntry<{ teams?: string[]; matches?: number[] }>
    },
    reducers: { select: (state, { payload }: PayloadAction<number>) => void (state.selected = payload) },
    extraReducers: (builder) =>
      keepAnswers(
        builder,
        { [getTeams.typePrefix]: 'teams', [getMatches.typePrefix]: { field: 'matches', into: withPage } },
        (state) => state.selected,
      ),
  })
  const store = configureStore({ reducer: slice.reducer })
  return {
    ...store,
    select: (clubId: number) => store.dispatch(slice.actions.select(clubId)),
    teams: (clubId = 1) => store.getState()[clubId]?.data.teams,
    matches: () => store.getState()[1]?.data.matches,
  }
}
/**
 * Leaving out `data` resolves with undefined, as a lost reply does; null still makes a reply.
 * Waiting for `setImmediate` lets the thunk's promise chain reach the reducer before anything is
 * expected.
 */
const answer = async (index: number, data?: unknown, responseState = true) => {
  sent[index]!(data === undefined ? undefined : { responseState, data })
  await new Promise(setImmediate)
}

test('an answer belongs to the league that was shown when it was asked for', async () => {
  const { dispatch, select, teams } = league()
  void dispatch(getTeams({}))
  select(2)
  await answer(0, ['Lions'])
  expect([teams(1), teams(2)]).toEqual([['Lions'], undefined])
})

test.each([
  ['a lost reply', undefined, true],
  ['a refusal', null, false],
])('%s leaves what was there', async (_, data, responseState) => {
  const { dispatch, teams } = league()
  void dispatch(getTeams({}))
  await answer(0, ['Lions'])
  void dispatch(getTeams({}))
  expect(teams()).toEqual(['Lions'])
  await answer(1, data, responseState)
  expect(teams()).toEqual(['Lions'])
})

test('rows never stand under another choice than their own', async () => {
  const { dispatch, teams } = league()
  void dispatch(getTeams({ seriesId: 5 }))
  await answer(0, ['Spring'])
  // Series 6 differs from the question last asked for this place, so the pending action alone
  // removes Spring. Once 7 is asked, Summer no longer matches the remembered question and is
  // dropped.
  void dispatch(getTeams({ seriesId: 6 }))
  expect(teams()).toBeUndefined()
  void dispatch(getTeams({ seriesId: 7 }))
  await answer(2, ['Autumn'])
  await answer(1, ['Summer'])
  expect(teams()).toEqual(['Autumn'])
})

test('of two answers to one question the one asked for later stays, whichever comes first', async () => {
  const { dispatch, teams } = league()
  void dispatch(getTeams({ clubId: 1 }))
  // 1 and '1' make the same question. New removes the earlier request from `waiting`, so Old finds
  // no record of itself and changes nothing.
  void dispatch(getTeams({ clubId: '1' }))
  await answer(1, ['New'])
  await answer(0, ['Old'])
  expect(teams()).toEqual(['New'])
})

test('pages follow each other once, and a reload begins anew', async () => {
  const { dispatch, matches } = league()
  void dispatch(getMatches({}))
  await answer(0, [1, 2])
  void dispatch(getMatches({ offSet: 2 }))
  // The first [3] fits because two rows are held; by the second there are three, which no longer
  // equals offset 2, so the list stays.
  void dispatch(getMatches({ offSet: 2 }))
  await answer(1, [3])
  await answer(2, [3])
  expect(matches()).toEqual([1, 2, 3])
  void dispatch(getMatches({}))
  await answer(3, [9])
  expect(matches()).toEqual([9])
})
