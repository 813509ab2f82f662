import { act, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'

import { store } from '#/app/store'

import { endSessionInStore } from '../session/loginSlice'
import { setNetInfo } from '../state/appSlices'
import { rowDeleted } from './answersSlice'
import { question } from './question'
import { ask, heldAnswer, useAnswer, type AnswerView } from './useAnswer'

/** Requests that wait until the test answers them, by their address. */
const sent: { url: string; answer: (reply?: object) => void }[] = []
const send = (url: string) =>
  new Promise<never>((resolve) => sent.push({ url, answer: resolve as (reply?: object) => void }))

interface Ids {
  clubId?: number | string
  seriesId?: number
}
const getTeams = question<string[], Ids>('getTeams', ({ seriesId, offSet }) => `${seriesId}/${offSet ?? 0}`, {
  send,
  pageSize: 2,
})

/** What the part of the page that was drawn last can do. */
const last = {} as { view: AnswerView<string[]> }
function Teams(ids: Ids) {
  const view = useAnswer(getTeams, ids)
  useEffect(() => void (last.view = view))
  return <Text>{view.isLoading ? 'loading' : (view.data?.join() ?? view.failure?.errorMessage ?? 'no reply')}</Text>
}
const page = (...all: Ids[]) => (
  <Provider store={store}>
    {all.map((ids, index) => (
      <Teams key={index} {...ids} />
    ))}
  </Provider>
)
const answer = (index: number, data?: unknown) =>
  act(async () => sent[index]!.answer(data === undefined ? undefined : { responseState: true, data }))
const shown = () => screen.getAllByText(/.*/).map(({ children }) => children[0])

beforeEach(() => {
  sent.length = 0
  store.dispatch({ type: 'RESET' })
})

test('what a later try fails to bring stays as it was', async () => {
  render(page({ seriesId: 5 }))
  expect(shown()).toEqual(['loading'])
  await answer(0, ['Lions'])
  await act(async () => void last.view.reload())
  await answer(1)
  expect(shown()).toEqual(['Lions'])
})

test('a part that appears with the answer, good or bad, leaves the service alone', async () => {
  store.dispatch(setNetInfo(true))
  render(page({ seriesId: 5 }))
  await answer(0)
  screen.rerender(page({ seriesId: 5 }, { seriesId: 5 }))
  expect(sent).toHaveLength(1)
})

test('without any answer the page says why there is nothing', async () => {
  render(page({ seriesId: 5 }))
  await act(async () => sent[0]!.answer({ responseState: false, errorMessage: 'Not yours' }))
  expect(shown()).toEqual(['Not yours'])
})

test.each([
  [null, undefined],
  [[{ name: null, runs: [4, null, 6], captain: { id: 5, name: null } }], [{ runs: [4, null, 6], captain: { id: 5 } }]],
])('where the service writes null there is nothing: %j', async (sentData, data) => {
  render(page({ seriesId: 5 }))
  await answer(0, sentData)
  expect(last.view).toStrictEqual({ ...last.view, data, isLoading: false, failure: undefined })
})

test('what the network held back comes when it returns', async () => {
  store.dispatch(setNetInfo(false))
  render(page({ seriesId: 5 }))
  await answer(0)
  expect(shown()).toEqual(['no reply'])
  act(() => void store.dispatch(setNetInfo(true)))
  await answer(1, ['Lions'])
  expect(shown()).toEqual(['Lions'])
  act(() => void store.dispatch(setNetInfo(false)))
  act(() => void store.dispatch(setNetInfo(true)))
  expect(sent).toHaveLength(2)
})

test('rows never stand under another choice than their own, however late they come', async () => {
  render(page({ seriesId: 5 }))
  screen.rerender(page({ seriesId: 6 }))
  await answer(0, ['Spring'])
  expect(shown()).toEqual(['loading'])
  await answer(1, ['Summer'])
  screen.rerender(page({ seriesId: 5 }))
  expect(shown()).toEqual(['Spring'])
})

test('of two answers to one question the one asked for later stays', async () => {
  render(page({ seriesId: 5 }))
  await act(async () => void last.view.reload())
  await answer(1, ['New'])
  await answer(0, ['Old'])
  expect(shown()).toEqual(['New'])
})

test('two parts of a page share a request, whether the id is a number or a text', async () => {
  render(page({ clubId: 1 }, { clubId: '1' }))
  await answer(0, ['Lions'])
  expect(sent).toHaveLength(1)
  expect(shown()).toEqual(['Lions', 'Lions'])
})

test('pages follow each other once, until the last', async () => {
  render(page({ seriesId: 5 }))
  await answer(0, ['a', 'b'])
  await act(async () => {
    last.view.loadMore()
    last.view.loadMore()
  })
  await answer(1, ['c'])
  await act(async () => last.view.loadMore())
  expect(shown()).toEqual(['a,b,c'])
  expect(sent.map(({ url }) => url)).toEqual(['5/0', '5/2'])
})

test('a list that was read far stays long when its page comes back into sight', async () => {
  const getMatches = question<{ id: number; runs: number }[], object>('getMatches', () => 'matches', {
    send,
    pageSize: 2,
    ids: ['id'],
  })
  const held = () => heldAnswer(getMatches, {})!.map(({ id, runs }) => `${id}: ${runs}`)
  const bring = async (request: object, ...ids: number[]) => {
    const reply = ask(getMatches, request)
    const runs = sent.length
    await answer(
      runs - 1,
      ids.map((id) => ({ id, runs })),
    )
    await reply
  }
  await bring({}, 4, 3)
  // One more has been played, which moves the others down.
  await bring({ offSet: 2 }, 3, 2)
  await bring({ offSet: 3 }, 2, 1)
  expect(held()).toEqual(['4: 1', '3: 1', '2: 2', '1: 3'])
  // One that was held has gone.
  await bring({ isUpdate: true }, 5, 3)
  expect(held()).toEqual(['5: 4', '3: 4', '2: 2', '1: 3'])
  store.dispatch(rowDeleted({ id: 2 }))
  expect(held()).toEqual(['5: 4', '3: 4', '1: 3'])
  // Nothing tells what lies between these and the others.
  await bring({ isUpdate: true }, 9, 8)
  expect(held()).toEqual(['9: 5', '8: 5'])
})

test('the next user sees nothing of the last one', async () => {
  render(page({ seriesId: 5 }))
  await answer(0, ['Lions'])
  await act(async () => void store.dispatch(endSessionInStore()))
  expect(last.view.data).toBeUndefined()
})
