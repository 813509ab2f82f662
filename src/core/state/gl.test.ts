import '#/app/store'

import {
  createGlAsyncThunk,
  createGlSlice,
  getGlState,
  glConfig,
  glDispatch,
  glStateObject,
  glUnwrapResult,
  setGlUser,
} from './gl'

const seen: unknown[] = []
const save = createGlAsyncThunk('saveThing', async (reply: unknown) => {
  if (reply instanceof Error) throw reply
  return reply as { data?: unknown } | undefined
})
const slice = (name: 'actions' | 'liveScoring') =>
  createGlSlice({
    name,
    initialState: { value: 0 } as never,
    reducers: {
      setValue: (state: object, { payload }: { payload: number }) => void Object.assign(state, { value: payload }),
    },
    extraReducers: (builder) =>
      builder
        .addCase(save.fulfilled, (_, { payload }) => void seen.push([name, payload]))
        .addCase(save.rejected, (_, { payload }) => void seen.push([name, payload])),
  })
const first = slice('actions')
slice('liveScoring')

beforeEach(() => void (seen.length = 0))

test('a setter changes the state before it returns', () => {
  first.actions.setValue(4)
  expect(getGlState().actions).toEqual({ value: 4 })
})

test('a reply reaches every slice in the order of their creation, as data or whole', async () => {
  const reply = { responseState: true, data: [1], errorCode: 'RPE400' }
  expect(await glDispatch(save(reply))).toBe(reply)
  expect(await glDispatch(save(reply, { sendFullResponseInFulfilledAction: true }))).toBe(reply)
  expect(await glDispatch(save(undefined))).toBeUndefined()
  expect(seen).toEqual([
    ['actions', { data: [1] }],
    ['liveScoring', { data: [1] }],
    ['actions', reply],
    ['liveScoring', reply],
    ['actions', { data: undefined }],
    ['liveScoring', { data: undefined }],
  ])
})

test('an operation that throws tells the slices and its caller', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => {})
  const error = new Error('no')
  await expect(glDispatch(save(error))).rejects.toBe(error)
  expect(seen).toContainEqual(['actions', { error }])
})

test('the live-scoring state holds the token it is given', () => {
  setGlUser('abc')
  expect(glStateObject.login.user).toBe('abc')
})

test('the same calls work on the store when it holds the slices', async () => {
  glConfig.useStore = true
  const load = createGlAsyncThunk('loadThing', async (data: number) => ({ data }))
  const { actions } = createGlSlice({
    name: 'actions',
    initialState: { value: 0 } as never,
    reducers: {
      setValue: (state: object, { payload }: { payload: number }) => void Object.assign(state, { set: payload }),
    },
    extraReducers: (builder) =>
      builder.addCase(load.fulfilled, (state, { payload }) => void Object.assign(state, { value: payload.data })),
  })
  glDispatch(actions.setValue(4))
  expect(glUnwrapResult(await glDispatch(load(5)))).toEqual({ data: 5 })
  expect(getGlState().actions).toEqual({ set: 4, value: 5 })
  glConfig.useStore = false
})
