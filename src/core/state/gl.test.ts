/*
 * Runs the same expectations on `GlStore` twice, with its slices in its own object and then in the
 * application store. Two slices listen to one operation that returns or throws its argument, so
 * what a test passes in decides how the operation ends. The switch has to be set before a store is
 * built, because `add` places each slice by it. The bare import counts too: `storeRef` throws
 * while no application store is set.
 */
import '#/app/store'

import { createGlAsyncThunk, createGlSlice, glConfig, glStateObject, GlStore, setGlUser } from './gl'

interface Holder {
  seen: unknown[]
  value: number
}
type State = Record<'first' | 'second', Holder>

const save = createGlAsyncThunk('saveThing', async (reply: unknown) => {
  if (reply instanceof Error) throw reply
  return reply as { data?: unknown } | undefined
})

const slice = <Name extends keyof State>(name: Name) =>
  createGlSlice({
    name,
    // A function, so that every store gets a `seen` list of its own; the cases push into it in
    // place.
    initialState: (): Holder => ({ seen: [], value: 0 }),
    reducers: { setValue: (state, { payload }: { payload: number }) => void (state.value = payload) },
    extraReducers: (builder) =>
      builder
        .addCase(save.fulfilled, ({ seen }, { payload }) => void seen.push(payload))
        .addCase(save.rejected, ({ seen }, { payload }) => void seen.push(payload)),
  })
const [first, second] = [slice('first'), slice('second')]

let stores = 0
function newStore() {
  // The running number keeps the keys in the application store apart, such as "store 0 first" and
  // "store 1 first".
  const store = new GlStore({} as State, `store ${stores++} `)
  store.add(first)
  store.add(second)
  return store
}

afterEach(() => void (glConfig.useStore = false))

describe.each([
  ['in place', false],
  ['on the application store', true],
])('%s', (_, useStore) => {
  beforeEach(() => void (glConfig.useStore = useStore))

  test('an action changes its own slice of its own store before it returns', () => {
    const [store, other] = [newStore(), newStore()]
    store.dispatch(first.actions.setValue(4))
    expect(store.getState()).toMatchObject({ first: { value: 4 }, second: { value: 0 } })
    expect(other.getState().first.value).toBe(0)
  })

  test('a reply reaches every slice of the store that asked, as data or whole', async () => {
    const [store, other] = [newStore(), newStore()]
    const reply = { responseState: true, data: [1], errorCode: 'RPE400' }
    expect(await store.dispatch(save(reply))).toBe(reply)
    expect(await store.dispatch(save(reply, { sendFullResponseInFulfilledAction: true }))).toBe(reply)
    expect(await store.dispatch(save(undefined))).toBeUndefined()
    // In order of the calls: `data` unwrapped from the reply, the reply itself, and the wrapper
    // that even an absent reply gets.
    const seen = [{ data: [1] }, reply, { data: undefined }]
    expect(store.getState()).toMatchObject({ first: { seen }, second: { seen } })
    expect(other.getState().first.seen).toEqual([])
  })

  test('an operation that throws tells the slices and its caller', async () => {
    // `perform` prints the error before it tells the slices.
    jest.spyOn(console, 'error').mockImplementation(() => {})
    const store = newStore()
    const error = new Error('no')
    await expect(store.dispatch(save(error))).rejects.toBe(error)
    expect(store.getState().second.seen).toEqual([{ error }])
  })
})

test('the live-scoring state holds the token it is given', () => {
  setGlUser('abc')
  expect(glStateObject.login.user).toBe('abc')
})
