/*
 * Checks how a held list takes in rows that come at its top, and how further pages join it when
 * others change it meanwhile. In the first tests a request waits in `sent` until the test answers
 * it by its place, so rows can come or change between question and reply. Each test starts with 9,
 * 8, 7 loaded and `sent` emptied, so `sent[0]` is its own first request. The last two groups build
 * their own lists, whose service answers at once.
 */
import type { InfiniteData } from '@tanstack/react-query'

import { store } from '#/app/store'
import { setNetInfo } from '../state/appSlices'

import { answers } from './client'
import { askNewest, rowAdded } from './growing'
import { ask, changeAnswer, heldAnswer } from './held'
import { howToAsk, question } from './question'
import { changeRow } from './rowChanges'
import { rowOf } from './rowOf'

interface Message {
  id: number
  status?: string
  quote?: string
}

/** Requests that wait until the test answers them. */
let sent: ((rows?: (number | Message)[]) => Promise<void>)[] = []
/**
 * Never emptied, so a test reads the last entry. A first page leaves undefined here.
 */
const offSets: (number | undefined)[] = []
const getMessages = question<Message[], object>('getMessages', ({ offSet }) => `${offSets.push(offSet)}`, {
  ids: ['id'],
  pageSize: 3,
  isFeed: true,
  send: () =>
    new Promise((resolve) =>
      sent.push(async (rows) => {
        // Called without rows it resolves to undefined, which counts as no reply and not as an
        // empty page.
        const data = rows?.map((row) => (typeof row === 'number' ? { id: row } : row))
        resolve(data && { responseState: true, data })
        // The promises behind the reply have to run first, or the test would look at the list too
        // early.
        await new Promise(process.nextTick)
        await new Promise(process.nextTick)
      }),
    ),
})
const held = () => heldAnswer(getMessages, {})?.map(({ id }) => id)
/**
 * `fetchMore` adds one page behind those that are held; a plain fetch would load the held ones
 * again.
 */
const askNextPage = () =>
  answers
    .getQueryCache()
    .find({ queryKey: howToAsk(getMessages, {}).queryKey })!
    .fetch(undefined, {
      meta: { fetchMore: { direction: 'forward' } },
    })

beforeEach(async () => {
  store.dispatch({ type: 'RESET' })
  sent = []
  const first = ask(getMessages, {})
  await sent[0]!([9, 8, 7])
  await first
  sent = []
})

test('a new row comes on top, once, also while the next page is on its way', async () => {
  const next = askNextPage()
  rowAdded(getMessages, {}, { id: 10 })
  rowAdded(getMessages, {}, { id: 10 })
  expect(held()).toEqual([10, 9, 8, 7])
  // Row 10 has pushed 7 onto the second page, so both pages hold it and joining drops the double.
  await sent[0]!([7, 6, 5])
  await next
  expect(held()).toEqual([10, 9, 8, 7, 6, 5])
})

test('a row that comes while a page is on its way makes the next one leave nothing out', async () => {
  const next = askNextPage()
  rowAdded(getMessages, {}, { id: 10 })
  await sent[0]!([7, 6, 5])
  await next
  const last = askNextPage()
  // Held are 10, 9, 8, 7 and 7, 6, 5: six different rows. Counting all seven would skip row 4.
  expect(offSets.at(-1)).toBe(6)
  await sent[1]!([])
  await last
})

test.each([
  ['the first answer', () => store.dispatch({ type: 'RESET' })],
  ['a new answer', () => {}],
])('a row that comes while %s is on its way waits for it', async (_, forget) => {
  forget()
  const asked = ask(getMessages, {})
  rowAdded(getMessages, {}, { id: 10 })
  rowAdded(getMessages, {}, { id: 11 })
  await sent[0]!([10, 9, 8])
  await asked
  // The answer has 10 already, so only 11 is put on top of it.
  expect(held()).toEqual([11, 10, 9, 8])
  expect(sent).toHaveLength(1)
})

describe('what came while nobody listened', () => {
  beforeEach(async () => {
    const next = askNextPage()
    await sent[0]!([6, 5, 4])
    await next
    sent = []
  })

  // With 9 to 4 held, the lowest shared row decides. In the second case that is 7: row 8 above it
  // goes, and 6, 5, 4 stay. A reply of one row is shorter than a page of 3, so it counts as the
  // whole list.
  test.each<[string, (number | Message)[], number[]]>([
    ['joins the rows above those that were read', [10, 9, 8], [10, 9, 8, 7, 6, 5, 4]],
    ['takes away what others have deleted', [10, 9, 7], [10, 9, 7, 6, 5, 4]],
    ['takes the place of all when something in between would be missing', [20, 19, 18], [20, 19, 18]],
    ['is all that there is when it fills no page', [10], [10]],
  ])('%s', async (_, newest, expected) => {
    const asked = askNewest(getMessages, {})
    await sent[0]!(newest)
    await asked
    expect(held()).toEqual(expected)
  })

  test('is asked for again when no reply comes', async () => {
    // `nextTick` stays real because answering a request waits for it.
    jest.useFakeTimers({ doNotFake: ['nextTick'] })
    store.dispatch(setNetInfo(true))
    const asked = askNewest(getMessages, {})
    await sent[0]!(undefined)
    // The first retry waits 500 * 3 ** 0 = 500 milliseconds, so it has been sent by then.
    await jest.advanceTimersByTimeAsync(1000)
    await sent[1]!([10, 9, 8])
    jest.useRealTimers()
    expect(await asked).toMatchObject({ responseState: true })
    expect(held()).toEqual([10, 9, 8, 7, 6, 5, 4])
  })

  test('leaves alone a change that the service has yet to make', async () => {
    let finish = (_: object) => {}
    const told = changeRow<Message, object>(
      { id: 9 },
      (row) => ({ ...row, status: 'Read' }),
      () => new Promise((resolve) => (finish = resolve)),
    )
    const asked = askNewest(getMessages, {})
    await sent[0]!([10, { id: 9, status: 'Sent' }, 8])
    await asked
    // Until `finish` is called the change is still running, so it is made in the reply as well.
    expect(heldAnswer(getMessages, {})![1]).toEqual({ id: 9, status: 'Read' })
    finish({})
    await told
  })

  test('leaves alone what has changed here meanwhile', async () => {
    const asked = askNewest(getMessages, {})
    rowAdded(getMessages, {}, { id: 11 })
    changeAnswer(getMessages, {}, (rows) =>
      rows.flatMap((row) => (row.id === 8 ? [] : [row.id === 9 ? { ...row, status: 'Read' } : row])),
    )
    await sent[0]!([10, { id: 9, status: 'Sent' }, 8])
    await asked
    // Row 11 came after the question, so it stays although the reply lacks it. Row 8 was held then
    // and is gone now, so the reply doesn't bring it back.
    expect(held()).toEqual([11, 10, 9, 7, 6, 5, 4])
    expect(heldAnswer(getMessages, {})![2]).toEqual({ id: 9, status: 'Read' })
  })
})

test.each<[string, (rows: Message[]) => unknown, expected: number[]]>([
  ['deleted', (rows) => rows.splice(0, 6), [9, 8, 7, 6, 5, 3, 2, 1]],
  ['written', (rows) => rows.unshift(...[14, 13, 12, 11, 10].map((id) => ({ id }))), [9, 8, 7, 6, 5, 4, 3, 2, 1]],
])(
  'what others have %s meanwhile makes the next pages neither leave out a row nor come in vain',
  async (_, change, all) => {
    const rows: Message[] = [9, 8, 7, 6, 5, 4, 3, 2, 1].map((id) => ({ id }))
    let requests = 0
    const getLong = question<Message[], object>(`getLong ${_}`, ({ offSet = 0 }) => `${offSet}`, {
      ids: ['id'],
      pageSize: 3,
      isMoving: true,
      isFeed: true,
      async send(offSet) {
        requests++
        return { responseState: true, data: rows.slice(Number(offSet), Number(offSet) + 3) } as never
      },
    })
    await ask(getLong, {})
    const query = answers.getQueryCache().find({ queryKey: howToAsk(getLong, {}).queryKey })!
    const readOn = () => query.fetch(undefined, { meta: { fetchMore: { direction: 'forward' } } })
    await readOn()
    change(rows)
    // Both cases ask at offset 4. After the deletion that page is empty, so the search goes back
    // to 0 and finds 3, 2, 1. After the new rows, the pages at 4 and 7 hold only known rows, and
    // the one at 10 brings 4, 3, 2.
    await readOn()
    expect(heldAnswer(getLong, {})!.length).toBeGreaterThan(5)
    // More rounds than needed: once a page has fewer than 3 rows, reading on sends nothing.
    for (let page = 0; page < 3; page++) await readOn()
    expect(heldAnswer(getLong, {})?.map(({ id }) => id)).toEqual(all)
    expect(requests).toBeLessThan(10)
  },
)

test.each([[[9, 8, 7]], [[9]]])('a list whose service always sends the same page ends with %j', async (rows) => {
  let requests = 0
  const getSame = question<Message[], object>(`getSame ${rows}`, () => '', {
    ids: ['id'],
    pageSize: 1,
    isMoving: true,
    // From the tenth request on no reply comes, so a search without end fails instead of running
    // on.
    send: async () => (++requests > 9 ? undefined : { responseState: true, data: rows.map((id) => ({ id })) }),
  })
  await ask(getSame, {})
  const query = answers.getQueryCache().find({ queryKey: howToAsk(getSame, {}).queryKey })!
  const pages = (await query.fetch(undefined, {
    meta: { fetchMore: { direction: 'forward' } },
  })) as InfiniteData<object>
  // With row 9 alone the next page begins at 1, the least offset allowed. The pages at 1 and 2 are
  // the same, which ends the list.
  expect(pages.pages.at(-1)).toMatchObject({ data: [], hasMore: false })
  expect(
    await ask(
      rowOf(getSame, () => false),
      {},
    ),
  ).toEqual({ responseState: true })
  expect(requests).toBeLessThan(8)
})
