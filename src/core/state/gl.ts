import { createNextState, type UnknownAction } from '@reduxjs/toolkit'
import { createContext, useContext } from 'react'
import { useSelector } from 'react-redux'

import type { MatchSession } from '#/scoring/engine/session'

import { getStoredValueForKey } from '../storage'
import { AUTH } from '../strings'
import { glConfig, glRLog, shouldUseStoreForScoring } from './glConfig'
import type { GlState, MatchState } from './glTypes'
import { dispatch, getState } from './storeRef'

export { glConfig, glRLog, isRenderCounterLoggingEnabled, shouldUseStoreForScoring } from './glConfig'

/**
 * The layer under the live-scoring state. Its slices change in place and at once: a scorer's tap must not wait for
 * subscriptions. Nothing draws again by itself; see `forceUpdate.ts` for that.
 */

interface GlAction<Name = string> {
  /** The slice that it changes. The steps of an operation reach every slice. */
  slice?: Name
  type: string
  payload: unknown
  /** What the operation was called with. */
  meta?: { arg: unknown }
}
// What a case is given is its own affair, so a table of cases can only name it loosely.
// eslint-disable-next-line @typescript-eslint/no-explicit-any
type GlCase<State> = (state: State, action: { payload: any; meta?: { arg?: any } }) => void

type Creator<Case, Name> = Case extends (state: never, action: { payload: infer Payload }) => void
  ? undefined extends Payload
    ? (payload?: Payload) => GlAction<Name>
    : (payload: Payload) => GlAction<Name>
  : never

interface GlSlice<Name, State> {
  name: Name
  initialState: () => State
  cases: Record<string, GlCase<State>>
}

interface CaseBuilder<State> {
  addCase(lifecycle: { type: string }, run: GlCase<State>): CaseBuilder<State>
}

interface GlSliceOptions<Name, State, Cases> {
  name: Name
  initialState: () => State
  reducers: Cases
  extraReducers?: (builder: CaseBuilder<State>) => void
}

/** Describes a part of the state and what changes it. A `GlStore` holds it. */
export function createGlSlice<Name extends string, State, Cases extends Record<string, GlCase<State>>>({
  name,
  initialState,
  reducers,
  extraReducers,
}: GlSliceOptions<Name, State, Cases>) {
  const cases: Record<string, GlCase<State>> = { ...reducers }
  const builder: CaseBuilder<State> = {
    addCase(lifecycle, run) {
      cases[lifecycle.type] = run
      return builder
    },
  }
  extraReducers?.(builder)

  const creators = Object.keys(reducers).map((type) => [type, (payload: unknown) => ({ slice: name, type, payload })])
  const actions = Object.fromEntries(creators) as { [Key in keyof Cases]: Creator<Cases[Key], Name> }
  return { name, initialState, cases, actions }
}

interface GlOperation<Result, Store> {
  typePrefix: string
  args: unknown
  run: (store: Store) => Promise<Result>
  /** Hands the cases the whole reply instead of its `data` alone. */
  sendFullResponseInFulfilledAction: boolean
}

/** An operation tells the slices of the store that it runs in how it goes. `Store` is what it needs of that. */
export function createGlAsyncThunk<Result, Args = void, Store = unknown>(
  typePrefix: string,
  run: (args: Args, store: Store) => Promise<Result>,
) {
  const create = (args: Args, { sendFullResponseInFulfilledAction = false } = {}): GlOperation<Result, Store> => ({
    typePrefix,
    args,
    run: (store) => run(args, store),
    sendFullResponseInFulfilledAction,
  })
  return Object.assign(create, {
    pending: { type: `${typePrefix}.pending` },
    fulfilled: { type: `${typePrefix}.fulfilled` },
    rejected: { type: `${typePrefix}.rejected` },
  })
}

/**
 * Holds slices of the live-scoring state. With `glConfig.useStore` the application store does so in its place, and calls
 * them by the name of this store and their own.
 */
export class GlStore<State extends object> {
  private readonly slices: GlSlice<string, never>[] = []

  constructor(
    private readonly own: State,
    private readonly storeName = '',
  ) {}

  add<Name extends keyof State & string>(slice: GlSlice<Name, State[Name]>) {
    this.slices.push(slice as never)
    if (!shouldUseStoreForScoring()) this.own[slice.name] = slice.initialState()
    else {
      const reducer = (state = slice.initialState(), action: UnknownAction) =>
        action.store === this ? createNextState(state, (draft) => take(slice, draft as never, action as never)) : state
      glConfig.joinStore?.(this.storeName + slice.name, reducer)
    }
  }

  getState(): State {
    if (!shouldUseStoreForScoring()) return this.own
    const state = getState() as unknown as Record<string, unknown>
    return {
      ...state,
      ...Object.fromEntries(this.slices.map(({ name }) => [name, state[this.storeName + name]])),
    } as State
  }

  /** Changes the state before it returns, or runs an operation. */
  dispatch<Result>(operation: GlOperation<Result, this>): Promise<Result>
  dispatch(action: GlAction<keyof State>): void
  dispatch(action: GlAction<keyof State> | GlOperation<unknown, this>) {
    if ('run' in action) return this.perform(action)
    this.change(action)
  }

  private change(action: GlAction<keyof State>) {
    if (shouldUseStoreForScoring()) dispatch({ ...action, store: this })
    else for (const slice of this.slices) take(slice, this.own[slice.name as keyof State] as never, action)
  }

  private async perform<Result>({
    typePrefix,
    args,
    run,
    sendFullResponseInFulfilledAction,
  }: GlOperation<Result, this>) {
    const tell = (step: string, payload: unknown) =>
      this.change({ type: `${typePrefix}.${step}`, payload, meta: { arg: args } })
    tell('pending', args)
    try {
      const result = await run(this)
      const data = (result as { data?: unknown } | undefined)?.data
      tell('fulfilled', sendFullResponseInFulfilledAction ? result : { data })
      glRLog('operation ended', typePrefix)
      return result
    } catch (error) {
      console.error('createGlAsyncThunk', typePrefix, 'Thrown error: ', error)
      tell('rejected', { error })
      throw error
    }
  }
}

/** An action without a slice, which is a step of an operation, is for all of them. */
function take<State>({ name, cases }: GlSlice<string, State>, state: State, action: GlAction<unknown>) {
  if (!action.slice || action.slice === name) cases[action.type]?.(state, action)
}

// What all matches share

export const glStateObject: GlState = { login: {}, liveScoring: { meta: {} } }
export const glStore = new GlStore(glStateObject)
export const getGlState = () => glStore.getState()
export const glDispatch = glStore.dispatch.bind(glStore) as (typeof glStore)['dispatch']

/** Gives scoring requests their copy of the auth token; without one it takes the stored token. */
export function setGlUser(token?: string) {
  if (!shouldUseStoreForScoring()) glStateObject.login = { user: token ?? getStoredValueForKey(AUTH) }
}

/** The next user has leagues of his own to score in. */
export function forgetGlLeagues() {
  if (!shouldUseStoreForScoring()) Object.assign(glStateObject.liveScoring, { clubsList: [], selectedClub: undefined })
}

setGlUser()

// The match of a screen

export const MatchContext = createContext<MatchSession | undefined>(undefined)

/** The match that a screen belongs to. What is drawn in a portal doesn't know it. */
export function useMatchSession() {
  const session = useContext(MatchContext)
  if (!session) throw new Error('This is no screen of a match that is scored')
  return session
}

/** Reads the screen's match while a component draws. It does not subscribe: a version counter redraws the component. */
export function useGlSelector<Value>(selector: (state: MatchState) => Value): Value {
  const session = useMatchSession()
  const fromStore = useSelector(() => (shouldUseStoreForScoring() ? selector(session.getState()) : undefined))
  return shouldUseStoreForScoring() ? (fromStore as Value) : selector(session.getState())
}
