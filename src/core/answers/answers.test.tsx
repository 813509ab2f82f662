/*
 * Drives the hook `useAnswer`, the held answers and the changes of rows through the app's store,
 * with a service that is played by hand. A request stays open in `sent` until the test settles it
 * by its index, so replies can come late, in the wrong order or not at all. The indices follow the
 * order of sending within one test, so one request more or less shifts those after it. Components
 * put their view into `last`, through which the tests reload and ask for further pages.
 */
import { act, render, screen } from '@testing-library/react-native'
import { useEffect } from 'react'
import { Text } from 'react-native'
import { Provider } from 'react-redux'

import { store } from '#/app/store'

import { endSessionInStore } from '../session/loginSlice'
import { setNetInfo } from '../state/appSlices'
import { sameMoment } from './client'
import { ask, heldAnswer } from './held'
import { heldRow } from './heldRow'
import { question } from './question'
import { changeRow, rowChanged, rowDeleted } from './rowChanges'
import { useAnswer, type AnswerView } from './useAnswer'

/** Requests that wait until the test answers them, by their address. */
const sent: { url: string; answer: (reply?: object) => void }[] = []
/**
 * Keeps the promise's `resolve` beside the address. Called without an argument it resolves to
 * undefined, which stands for a reply that never came.
 */
const send = (url: string) =>
  new Promise<never>((resolve) => sent.push({ url, answer: resolve as (reply?: object) => void }))

interface Ids {
  clubId?: number | string
  seriesId?: number
}
/**
 * The address ends in the offset, so '5/2' is the second page of series 5. With a page size of 2,
 * a reply of one row is the last page.
 */
const getTeams = question<string[], Ids>('getTeams', ({ seriesId, offSet }) => `${seriesId}/${offSet ?? 0}`, {
  send,
  pageSize: 2,
})

/** What the part of the page that was drawn last can do. */
const last = {} as { view: AnswerView<string[]> }
/**
 * `every` is split off so that it doesn't become part of what is asked. Held rows win over a
 * failure, and 'no reply' is left for a failure without a message.
 */
function Teams({ every, ...ids }: Ids & { every?: number }) {
  const view = useAnswer(getTeams, ids, { every })
  // Without a dependency list this runs after each render, so `last.view` doesn't go stale. `void`
  // keeps React from taking the assigned view for a cleanup.
  useEffect(() => void (last.view = view))
  return <Text>{view.isLoading ? 'loading' : (view.data?.join() ?? view.failure?.errorMessage ?? 'no reply')}</Text>
}
/**
 * The index as key keeps a part mounted when a rerender gives it other ids, so the hook itself has
 * to cope with the new question.
 */
const page = (...all: Parameters<typeof Teams>[0][]) => (
  <Provider store={store}>
    {all.map((ids, index) => (
      <Teams key={index} {...ids} />
    ))}
  </Provider>
)
/**
 * Undefined data means that no reply came, while null is still sent as a successful reply. The
 * async `act` lets the promises and the renders that follow settle first.
 */
const answer = (index: number, data?: unknown) =>
  act(async () => sent[index]!.answer(data === undefined ? undefined : { responseState: true, data }))
const shown = () => screen.getAllByText(/.*/).map(({ children }) => children[0])

beforeEach(() => {
  // Emptied in place, because `send` and the tests share this one array.
  sent.length = 0
  store.dispatch({ type: 'RESET' })
})

test('what a later try fails to bring stays as it was', async () => {
  render(page({ seriesId: 5 }))
  expect(shown()).toEqual(['loading'])
  await answer(0, ['Lions'])
  // The reload isn't awaited, since its request is settled only by `answer(1)` below; waiting for
  // it here would never end.
  await act(async () => void last.view.reload())
  await answer(1)
  expect(shown()).toEqual(['Lions'])
})

test('a part that appears with the answer, good or bad, leaves the service alone', async () => {
  store.dispatch(setNetInfo(true))
  render(page({ seriesId: 5 }))
  await answer(0)
  screen.rerender(page({ seriesId: 5 }, { seriesId: 5 }))
  // Neither the second part nor the first has sent anything more, although the only reply was a
  // missing one.
  expect(sent).toHaveLength(1)
})

test("pages are renewed also after the phone's clock was turned back", async () => {
  const { rerender } = render(page({ seriesId: 5 }))
  await answer(0, ['Lions'])
  const hourAgo = Date.now() - 3_600_000
  const clock = jest.spyOn(Date, 'now').mockReturnValue(hourAgo)
  // The held answer now bears a time an hour ahead of the clock. The second part must still send a
  // request, or there would be no `sent[1]` to answer.
  rerender(page({ seriesId: 5 }, { seriesId: 5 }))
  await answer(1, ['Tigers'])
  clock.mockReturnValue(hourAgo - 3_600_000)
  await act(async () => void last.view.reload())
  await answer(2, ['Bears'])
  expect(shown()).toEqual(['Bears', 'Bears'])
  clock.mockRestore()
})

test('without any answer the page says why there is nothing', async () => {
  render(page({ seriesId: 5 }))
  // Settled directly, because `answer` can only report success or a missing reply.
  await act(async () => sent[0]!.answer({ responseState: false, errorMessage: 'Not yours' }))
  expect(shown()).toEqual(['Not yours'])
})

test.each([
  [null, undefined],
  [[{ name: null, runs: [4, null, 6], captain: { id: 5, name: null } }], [{ runs: [4, null, 6], captain: { id: 5 } }]],
])('where the service writes null there is nothing: %j', async (sentData, data) => {
  render(page({ seriesId: 5 }))
  await answer(0, sentData)
  // Strict equality tells a field that is missing from one that is undefined, so `name` must
  // really be gone. Null stays inside `runs`, where dropping it would move the other values.
  // Spreading the view leaves only the three named fields to compare.
  expect(last.view).toStrictEqual({ ...last.view, data, isLoading: false, failure: undefined })
})

test('what the network held back comes when it returns', async () => {
  store.dispatch(setNetInfo(false))
  render(page({ seriesId: 5 }))
  await answer(0)
  // Offline the part stops loading and says that there is no reply, whereas online it goes on
  // loading until a further try.
  expect(shown()).toEqual(['no reply'])
  await act(async () => void store.dispatch(setNetInfo(true)))
  await answer(1, ['Lions'])
  expect(shown()).toEqual(['Lions'])
  await act(async () => void store.dispatch(setNetInfo(false)))
  await act(async () => void store.dispatch(setNetInfo(true)))
  // The second return of the network brings no third request, since an answer is held by then and
  // nothing asks for it to be repeated.
  expect(sent).toHaveLength(2)
})

test('what is asked for again and again is asked for at once when the network returns', async () => {
  const line = (isConnected: boolean) => act(async () => void store.dispatch(setNetInfo(isConnected)))
  const { unmount } = render(page({ seriesId: 5, every: 60_000 }, { seriesId: 6 }))
  await answer(0, ['Lions'])
  await answer(1, ['Tigers'])
  await line(false)
  // Lets real time pass, so that the answers are at least `sameMoment` milliseconds old when the
  // network returns.
  await new Promise((resolve) => setTimeout(resolve, sameMoment))
  await line(true)
  // The first two requests were the initial ones. Only series 5 follows, because series 6 was
  // drawn without `every`.
  expect(sent.slice(2).map(({ url }) => url)).toEqual(['5/0'])
  unmount()
})

test('rows never stand under another choice than their own, however late they come', async () => {
  render(page({ seriesId: 5 }))
  screen.rerender(page({ seriesId: 6 }))
  // The reply to series 5 comes while series 6 is on the page. It is kept under its own question,
  // which is why 'Spring' stands there at once after the switch back.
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
  // The older request is answered last, and its rows must not replace those of the newer one.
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
  // Both calls come before the page is answered, yet only '5/2' may be sent. The later call sends
  // nothing either, because one row is less than a full page.
  await act(async () => {
    last.view.loadMore()
    last.view.loadMore()
  })
  await answer(1, ['c'])
  await act(async () => last.view.loadMore())
  expect(shown()).toEqual(['a,b,c'])
  expect(sent.map(({ url }) => url)).toEqual(['5/0', '5/2'])
})

test('the next page comes also when the end of the list is reached during a refresh', async () => {
  render(page({ seriesId: 5 }))
  await answer(0, ['a', 'b'])
  // The refresh becomes request 1 and the next page request 2. The wish for more must not be lost
  // because a refresh is under way.
  await act(async () => {
    void last.view.reload()
    last.view.loadMore()
  })
  await answer(1, ['a', 'b'])
  await answer(2, ['c'])
  expect(shown()).toEqual(['a,b,c'])
})

interface Match {
  id: number
  runs: number
}
/**
 * `ids` lets rows be told apart, which joining pages and changing single rows rely on. The series
 * isn't in the address, so requests for different series are told apart only by their index.
 */
const getMatches = question<Match[], { seriesId?: number }>('getMatches', ({ offSet = 0 }) => `matches/${offSet}`, {
  send,
  pageSize: 2,
  ids: ['id'],
})
const held = (argument = {}) => heldAnswer(getMatches, argument)?.map(({ id, runs }) => `${id}: ${runs}`)
/**
 * `runs` marks the reply a row came from: `rows(2, 3, 2)` gives matches 3 and 2, each with 2 runs.
 */
const rows = (runs: number, ...ids: number[]) => ids.map((id) => ({ id, runs }))

function Matches() {
  const view = useAnswer(getMatches, {})
  useEffect(() => void (last.view = view as never))
  return null
}

test('a list that was read far stays long, and holds no row twice, when it is asked for again', async () => {
  render(<Matches />)
  await answer(0, rows(1, 4, 3))
  await act(async () => void last.view.loadMore())
  // One more has been played, which moves the others down.
  await answer(1, rows(2, 3, 2))
  // Match 3 came on both pages. The held one stays with its 1 run, and only match 2 is added.
  expect(held()).toEqual(['4: 1', '3: 1', '2: 2'])
  await act(async () => void last.view.reload())
  await answer(2, rows(3, 5, 4))
  // The reload asks for the second page too, as two pages had been read. Afterwards no row with
  // older runs is left.
  await answer(3, rows(3, 3, 2))
  expect(held()).toEqual(['5: 3', '4: 3', '3: 3', '2: 3'])
})

const getFeedOfMatches = question<Match[], object>('getFeed', ({ offSet = 0 }) => `feed/${offSet}`, {
  send,
  pageSize: 1,
  ids: ['id'],
  isFeed: true,
})
test('a feed begins again', async () => {
  function Feed() {
    const view = useAnswer(getFeedOfMatches, {})
    useEffect(() => void (last.view = view as never))
    return null
  }
  render(<Feed />)
  await answer(0, rows(1, 5, 4, 3))
  await act(async () => void last.view.loadMore())
  await answer(1, rows(1, 2, 1))
  await act(async () => void last.view.reload())
  await answer(2, rows(2, 6, 5, 4))
  // Unlike the list above, the feed drops what was read further down: 3, 2 and 1 are gone. The
  // next page therefore starts behind the three rows that are left, at 'feed/3'.
  expect(heldAnswer(getFeedOfMatches, {})!.map(({ id }) => id)).toEqual([6, 5, 4])
  await act(async () => void last.view.loadMore())
  expect(sent.at(-1)!.url).toBe('feed/3')
})

describe('a change of a row', () => {
  const hit = (match: Match) => ({ ...match, runs: 6 })
  async function holdBoth() {
    render(<Matches />)
    await answer(0, rows(1, 4, 3))
    // Awaited only after its reply has been given, since the request can't finish before. Match 4
    // is then held in both lists and match 3 in one.
    const other = ask(getMatches, { seriesId: 5 })
    await answer(1, rows(1, 4))
    await other
  }

  test.each([
    [true, ['4: 6', '3: 1'], ['4: 6']],
    [false, ['4: 1', '3: 1'], ['4: 1']],
  ])('stands everywhere at once; done: %s', async (responseState, all, ofSeries) => {
    await holdBoth()
    let reply = (_: object) => {}
    let told: unknown
    act(() => void (told = changeRow({ id: 4 }, hit, () => new Promise<object>((resolve) => (reply = resolve)))))
    // Checked while the reply is still open: both lists show the change before the service has
    // said anything. A refusal then brings back 1 run.
    expect([held(), held({ seriesId: 5 })]).toEqual([['4: 6', '3: 1'], ['4: 6']])
    await act(async () => {
      reply({ responseState })
      await told
    })
    expect([held(), held({ seriesId: 5 })]).toEqual([all, ofSeries])
  })

  test('outlasts an answer that was asked for before it, and gives way to a newer one', async () => {
    await holdBoth()
    await act(async () => void last.view.reload())
    await act(async () => void (await changeRow({ id: 4 }, hit, async () => ({ responseState: true }))))
    // This request left before the change was made, so its 1 run for match 4 is out of date and
    // the 6 stays. Request 3 left afterwards, so its 2 runs count.
    await answer(2, rows(1, 4, 3))
    expect(held()).toEqual(['4: 6', '3: 1'])
    await act(async () => void last.view.reload())
    await answer(3, rows(2, 4, 3))
    expect(held()).toEqual(['4: 2', '3: 2'])
  })

  test('is nothing for the next user', async () => {
    await holdBoth()
    let finish = (_: object) => {}
    const told = changeRow({ id: 4 }, hit, () => new Promise<object>((resolve) => (finish = resolve)))
    // The session ends while the change is still on its way. Its late reply must not put 6 runs
    // into what the next user is sent.
    await act(async () => void store.dispatch(endSessionInStore()))
    finish({})
    await told
    await answer(2, rows(1, 4, 3))
    expect(held()).toEqual(['4: 1', '3: 1'])
  })

  test('takes a deleted row out of every list, which goes on behind it', async () => {
    await holdBoth()
    act(() => rowDeleted({ id: 4 }))
    expect([held(), held({ seriesId: 5 })]).toEqual([['3: 1'], []])
    await act(async () => void last.view.loadMore())
    // The offset counts the rows still held. With one of two deleted it is 1, so the row that
    // moved up into the gap isn't skipped.
    expect(sent.at(-1)!.url).toBe('matches/1')
  })
})

describe('what is held in several lists', () => {
  interface Post {
    id: number
    pollId?: number
    likes: number
    isLiked: boolean
    shares: number
  }
  // `holds` names a second field by which rows can be found, so that one poll reaches each post
  // that carries it.
  const posts = { send, ids: ['id'], holds: 'pollId' }
  const getFeed = question<Post[], object>('getFeed', () => 'feed', posts)
  const getPost = question<Post, { id: number }>('getPost', ({ id }) => `post/${id}`, posts)
  const post = (id: number, pollId?: number): Post => ({ id, pollId, likes: 3, isLiked: false, shares: 0 })
  const like = (isLiked: boolean) => (current: Post) => ({ ...current, isLiked, likes: isLiked ? 4 : 3 })
  const share = (current: Post) => ({ ...current, shares: 1 })

  async function hold() {
    const asked = [ask(getFeed, {}), ask(getPost, { id: 2 })]
    await answer(0, [post(1, 51), post(2, 51), post(3)])
    await answer(1, post(2, 51))
    await Promise.all(asked)
  }
  const inFeed = (id: number) => heldAnswer(getFeed, {})!.find((one) => one.id === id)

  test('a record by itself changes with the lists, and goes with them', async () => {
    await hold()
    rowChanged({ id: 2 }, share)
    expect([inFeed(2)!.shares, heldAnswer(getPost, { id: 2 })!.shares]).toEqual([1, 1])
    rowDeleted({ id: 2 })
    expect([inFeed(2), heldAnswer(getPost, { id: 2 })]).toEqual([undefined, undefined])
  })

  test('an answer with two lists changes in each, and is as it was where that is refused', async () => {
    const getInbox = question<Record<'social' | 'match', Post[]>, object>('getInbox', () => 'inbox', {
      ...posts,
      rows: ['social', 'match'],
    })
    const asked = ask(getInbox, {})
    const inbox = { social: [post(1)], match: [post(2), post(3)] }
    await answer(0, inbox)
    await asked
    await changeRow({ id: 2 }, like(true), async () => ({ responseState: false }))
    // The refusal must restore the answer's whole shape, with both lists in their fields.
    expect(heldAnswer(getInbox, {})).toEqual(inbox)
    rowChanged({ id: 2 }, share)
    rowDeleted({ id: 1 })
    expect(heldAnswer(getInbox, {})).toEqual({ social: [], match: [{ ...post(2), shares: 1 }, post(3)] })
  })

  test('a poll changes in all posts that hold it', async () => {
    await hold()
    // The id is given as text while the posts hold the number 51, and both must match. Post 3 has
    // no poll and stays at 0 shares.
    rowChanged({ pollId: '51' }, share)
    expect(heldAnswer(getFeed, {})!.map(({ shares }) => shares)).toEqual([1, 1, 0])
    expect(heldRow<Post>({ pollId: 51 })!.shares).toBe(1)
  })

  test.each([
    ['the same fields', like(true), like(false)],
    ['others', like(true), (current: Post) => ({ ...current, pollId: 9 })],
  ])('two changes, of %s, are refused and go; what was done between them stays', async (_, first, second) => {
    await hold()
    const replies: ((isDone: boolean) => void)[] = []
    const tell = () => new Promise<object>((resolve) => replies.push((responseState) => resolve({ responseState })))
    const told = [changeRow({ id: 1 }, first, tell), changeRow({ id: 1 }, second, tell)]
    // This happens after both changes were made and before either is refused. Undoing them may
    // therefore not simply put back an earlier copy of the row, which would lose the share.
    rowChanged({ id: 1 }, share)
    replies.forEach((reply) => reply(false))
    await Promise.all(told)
    expect(inFeed(1)).toEqual({ ...post(1, 51), shares: 1 })
  })
})

test('a reply that is missing is asked for again, a refusal is not', async () => {
  jest.useFakeTimers()
  store.dispatch(setNetInfo(true))
  render(page({ seriesId: 5 }))
  await answer(0)
  // Still loading, not failed, because another try follows within the second that is let pass
  // next.
  expect(shown()).toEqual(['loading'])
  await act(() => jest.advanceTimersByTimeAsync(1000))
  await act(async () => sent[1]!.answer({ responseState: false, errorMessage: 'Not yours' }))
  // A whole minute brings no third request: the refusal counts as an answer.
  await act(() => jest.advanceTimersByTimeAsync(60_000))
  jest.useRealTimers()
  expect(shown()).toEqual(['Not yours'])
  expect(sent).toHaveLength(2)
})

test('the next user sees nothing of the last one', async () => {
  render(page({ seriesId: 5 }))
  await answer(0, ['Lions'])
  await act(async () => void store.dispatch(endSessionInStore()))
  // The part stays mounted across the end of the session, so the hook itself must let go of the
  // rows.
  expect(last.view.data).toBeUndefined()
})
