import { createAsyncThunk, createSlice, unwrapResult, type Reducer } from '@reduxjs/toolkit'
import { useSelector } from 'react-redux'

import { getStoredValueForKey } from '../storage'
import { AUTH } from '../strings'
import { glConfig, glRLog, shouldUseStoreForScoring } from './glConfig'
import type { GlState } from './glTypes'
import { dispatch, getState } from './storeRef'

export { glConfig, glRLog, isRenderCounterLoggingEnabled, shouldUseStoreForScoring } from './glConfig'

/**
 * The layer under the live-scoring state. Its slices live in one object outside the store and change in place and at
 * once: a scorer's tap must not wait for subscriptions. Nothing draws again by itself; see `forceUpdate.ts` for that.
 * With `glConfig.useStore` every function here is the store's own instead.
 */

interface GlAction<Payload, Args = unknown> {
  type: string
  payload: Payload
  /** What the operation was called with; a setter's action has none. */
  meta?: { arg: Args }
}
// What a case is given is its own affair, so a table of cases can only name it loosely.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type GlCase<State> = (state: State, action: GlAction<any, any>) => void
type BoundCase = (payload?: unknown, meta?: GlAction<unknown>['meta']) => void

type CaseAction<Case> = Case extends (state: never, action: GlAction<infer Payload>) => void
  ? unknown extends Payload
    ? (payload?: Payload) => void
    : undefined extends Payload
      ? (payload?: Payload) => void
      : (payload: Payload) => void
  : never

interface Lifecycle {
  type: string
}
interface CaseBuilder<State> {
  addCase(lifecycle: Lifecycle, run: GlCase<State>): CaseBuilder<State>
}

interface GlSliceOptions<Name extends keyof GlState, Cases> {
  name: Name
  initialState: GlState[Name]
  reducers: Cases
  extraReducers?: (builder: CaseBuilder<GlState[Name]>) => void
}

/** The live-scoring state. Change it only through the setters of its slices. */
export const glStateObject = {
  actions: {},
  continueScoring: {},
  liveScoring: {},
  login: {},
} as GlState

/** Every registered case: type, then slice name. Within a type they stand in the order of their slices' creation. */
const allReducerActions = new Map<string, Map<string, BoundCase>>()

const casesOf = (type: string) => [...(allReducerActions.get(type)?.values() ?? [])]

export function createGlSlice<Name extends keyof GlState, Cases extends Record<string, GlCase<GlState[Name]>>>({
  name,
  initialState,
  reducers,
  extraReducers,
}: GlSliceOptions<Name, Cases>) {
  type Actions = { [Key in keyof Cases]: CaseAction<Cases[Key]> }

  if (shouldUseStoreForScoring()) {
    const slice = createSlice({
      name,
      initialState,
      reducers: reducers as never,
      extraReducers: extraReducers as never,
    })
    glConfig.joinStore?.(name, slice.reducer as Reducer)
    return { actions: slice.actions as unknown as Actions }
  }

  glStateObject[name] = initialState
  const cases: Record<string, GlCase<GlState[Name]>> = { ...reducers }
  const builder: CaseBuilder<GlState[Name]> = {
    addCase(lifecycle, run) {
      cases[lifecycle.type] = run
      return builder
    },
  }
  extraReducers?.(builder)

  const actions: Record<string, BoundCase> = {}
  for (const [type, run] of Object.entries(cases)) {
    const bound: BoundCase = (payload, meta) => run(glStateObject[name], { type, payload, meta })
    actions[type] = bound
    if (!allReducerActions.has(type)) allReducerActions.set(type, new Map())
    allReducerActions.get(type)!.set(name, bound)
  }
  return { actions: actions as Actions }
}

interface GlOperation<Result> {
  typePrefix: string
  executor(): Promise<Result>
}
interface OperationOptions {
  /** Hands the cases the whole reply instead of its `data` alone. */
  sendFullResponseInFulfilledAction?: boolean
}
interface OperationCreator<Args, Result> {
  (args: Args, options?: OperationOptions): GlOperation<Result>
  pending: Lifecycle
  fulfilled: Lifecycle
  rejected: Lifecycle
}

export function createGlAsyncThunk<Result, Args = void>(
  type: string,
  run: (args: Args, api: { getState: () => GlState }) => Promise<Result>,
): OperationCreator<Args, Result> {
  if (shouldUseStoreForScoring()) {
    return createAsyncThunk(type, (args: Args) => run(args, { getState: getGlState })) as unknown as OperationCreator<
      Args,
      Result
    >
  }

  const create = (args: Args, { sendFullResponseInFulfilledAction = false }: OperationOptions = {}) => ({
    typePrefix: type,
    async executor() {
      const meta = { arg: args }
      casesOf(`${type}.pending`).forEach((handle) => handle(args, meta))
      try {
        const result = await run(args, { getState: getGlState })
        const data = (result as { data?: unknown } | undefined)?.data
        const payload = sendFullResponseInFulfilledAction ? result : { data }
        casesOf(`${type}.fulfilled`).forEach((handle) => handle(payload, meta))
        glRLog('operation ended', type)
        return result
      } catch (error) {
        console.error('createGlAsyncThunk', type, 'Thrown error: ', error)
        casesOf(`${type}.rejected`).forEach((handle) => handle({ error }, meta))
        throw error
      }
    },
  })
  return Object.assign(create, {
    pending: { type: `${type}.pending` },
    fulfilled: { type: `${type}.fulfilled` },
    rejected: { type: `${type}.rejected` },
  })
}

/** Runs an operation; anything else has already taken effect when it was called. */
export function glDispatch<Result>(operation: GlOperation<Result>): Promise<Result>
export function glDispatch(action: unknown): void
export function glDispatch(action: unknown) {
  if (shouldUseStoreForScoring()) return dispatch(action as never)
  if (action && typeof action === 'object' && 'typePrefix' in action) return (action as GlOperation<unknown>).executor()
}

/** Reads the live-scoring state while a component draws. It does not subscribe: a version counter redraws the component. */
export function useGlSelector<Value>(selector: (state: GlState) => Value): Value {
  const fromStore = useSelector(shouldUseStoreForScoring() ? (state) => selector(state as GlState) : () => undefined)
  return shouldUseStoreForScoring() ? (fromStore as Value) : selector(glStateObject)
}

export const getGlState = (): GlState =>
  shouldUseStoreForScoring() ? (getState() as unknown as GlState) : glStateObject

export function glUnwrapResult<Result>(result: Result): Result {
  return shouldUseStoreForScoring() ? (unwrapResult(result as never) as Result) : result
}

/** Gives the live-scoring state its copy of the auth token; without one it takes the stored token. */
export function setGlUser(token?: string) {
  if (shouldUseStoreForScoring()) return
  glStateObject.login = { user: token ?? getStoredValueForKey(AUTH) }
}

/** The next user has leagues of his own to score in. */
export function forgetGlLeagues() {
  if (!shouldUseStoreForScoring()) Object.assign(glStateObject.liveScoring, { clubsList: [], selectedClub: undefined })
}

setGlUser()
