import type { Reducer } from '@reduxjs/toolkit'

import type { AppStore } from '#/app/store'

/**
 * Switches of the live-scoring state (see `gl.ts`). They stand in a module of their own because the layer, the store
 * and the slices all read them while they load.
 */
export const glConfig = {
  /** True keeps the live-scoring slices in the application store instead of the object of their own. */
  useStore: false,
  logging: {
    useGlRLog: true,
    /** Names every action of the application store in the console. */
    useStoreLogger: true,
    useRenderCounterEnabled: false,
    renderCounterEnabledComponents: { PlayerSelectionTeamOneScreen: true } as Record<string, boolean>,
  },
  /** The application store, set by itself once it is built: `core` reaches it only through this. */
  storeRef: undefined as AppStore | undefined,
  /** Adds a live-scoring slice to the store, for the mode that keeps them there. */
  joinStore: undefined as ((name: string, reducer: Reducer) => void) | undefined,
}

export const shouldUseStoreForScoring = () => glConfig.useStore

const SECRET_FIELD = /token|password|otp|^user$|^checkSum|^auth$/i

/** A copy of a record for the console, with tokens and passwords covered. */
export function maskSecrets(value: unknown, depth = 0): unknown {
  if (!value || typeof value !== 'object' || Array.isArray(value) || depth > 2) return value
  return Object.fromEntries(
    Object.entries(value).map(([key, entry]) => [
      key,
      SECRET_FIELD.test(key) && typeof entry === 'string' && entry ? '***' : maskSecrets(entry, depth + 1),
    ]),
  )
}

/** Writes one line of the live-scoring layer to the console; builds for people write none. */
export function glRLog(first: unknown, ...rest: unknown[]) {
  if (!__DEV__ || !glConfig.logging.useGlRLog) return
  console.log('[scoring]', first, ...rest.map((value) => maskSecrets(value)))
}

export const isRenderCounterLoggingEnabled = (name: string) =>
  glConfig.logging.useRenderCounterEnabled && glConfig.logging.renderCounterEnabledComponents[name] === true
