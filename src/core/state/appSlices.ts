import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import {
  ERROR,
  LOADER,
  NET_INFO,
  NO_INTERNET,
  SAVE_BALLS,
  SCORER_CHANGED,
  SCORER_CHANGED_FOR_THIS_GAME,
} from '../strings'

/** The global error modal. */
export const errorSlice = createSlice({
  name: ERROR,
  initialState: { error: '', errorTitle: ERROR as string, isErrorModalOpen: false },
  reducers: {
    setError: (state, { payload }: PayloadAction<string>) => void (state.error = payload),
    setErrorTitle: (state, { payload }: PayloadAction<string>) => void (state.errorTitle = payload),
    setIsErrorModalOpen: (state, { payload }: PayloadAction<boolean>) => void (state.isErrorModalOpen = payload),
  },
  // Reached only when the live-scoring state lives in the store; otherwise the ball upload raises the modal itself.
  extraReducers: (builder) =>
    builder.addMatcher(
      (action): action is PayloadAction<{ errorCode?: string; rootCause?: string } | undefined> =>
        action.type === `${SAVE_BALLS}/fulfilled`,
      (state, { payload }) => {
        if (payload?.errorCode !== 'IPE500') return
        state.isErrorModalOpen = true
        if (payload.rootCause === SCORER_CHANGED) {
          state.error = SCORER_CHANGED_FOR_THIS_GAME
          state.errorTitle = SCORER_CHANGED
        } else {
          state.error = 'Invalid Input'
        }
      },
    ),
})
export const { setError, setErrorTitle, setIsErrorModalOpen } = errorSlice.actions

interface NoInternetInfo {
  show: boolean
  title: string
  message: string
}
export const noInternetInitialValues: NoInternetInfo = {
  show: false,
  title: 'No Internet',
  message: 'Please try again',
}
export const noInternetSlice = createSlice({
  name: NO_INTERNET,
  initialState: noInternetInitialValues,
  reducers: {
    setNoInternetInfo: (_, { payload: { show, title, message } }: PayloadAction<NoInternetInfo>) => ({
      show,
      title,
      message,
    }),
  },
})
export const { setNoInternetInfo } = noInternetSlice.actions

/** The last link that was received and not yet followed. */
export const deeplinkingSlice = createSlice({
  name: 'deeplinking',
  initialState: { deeplinkPath: undefined as string | undefined },
  reducers: {
    setDeeplinkPath: (state, { payload }: PayloadAction<string | undefined>) => void (state.deeplinkPath = payload),
  },
})
export const { setDeeplinkPath } = deeplinkingSlice.actions

/** Match cards that animate hide their score row while `beginAnimation` is true. */
export const fixtureCardAnimationSlice = createSlice({
  name: ERROR,
  initialState: { beginAnimation: false },
  reducers: {
    setBeginAnimation: (state, { payload }: PayloadAction<boolean>) => void (state.beginAnimation = payload),
  },
})
export const { setBeginAnimation } = fixtureCardAnimationSlice.actions

/** The busy overlay over the whole app. */
export const loaderSlice = createSlice({
  name: LOADER,
  initialState: { loading: false },
  reducers: { setLoader: (state, { payload }: PayloadAction<boolean>) => void (state.loading = payload) },
})
export const { setLoader } = loaderSlice.actions

export const multiSportSupportSlice = createSlice({
  name: 'multiSportSupport',
  initialState: { isMultiSportSupportModalOpen: false },
  reducers: {
    setIsMultiSportSupportModalOpen: (state, { payload }: PayloadAction<boolean>) =>
      void (state.isMultiSportSupportModalOpen = payload),
  },
})
export const { setIsMultiSportSupportModalOpen } = multiSportSupportSlice.actions

/** The last reachability report; nothing stands for not known, which counts as offline. */
type Reachable = boolean | null | undefined

/** The same report for code that runs outside the store. Replaced, never changed. */
export let otherMeta: { isConnected: Reachable } = { isConnected: false }

export const netInfoSlice = createSlice({
  name: NET_INFO,
  initialState: { isConnected: false as Reachable },
  reducers: {
    setNetInfo: (state, { payload }: PayloadAction<Reachable>) => {
      state.isConnected = payload
      otherMeta = { isConnected: payload }
    },
  },
})
export const { setNetInfo } = netInfoSlice.actions
