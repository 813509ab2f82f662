import { combineSlices, configureStore, type Middleware, type UnknownAction } from '@reduxjs/toolkit'
import { onlineManager } from '@tanstack/react-query'

import { forgetAnswers } from '#/core/answers/client'
import { forgetChanges } from '#/core/answers/rowChanges'
import { endSessionInStore, loginSlice } from '#/core/session/loginSlice'
import {
  deeplinkingSlice,
  errorSlice,
  fixtureCardAnimationSlice,
  loaderSlice,
  multiSportSupportSlice,
  netInfoSlice,
  setNetInfo,
  noInternetSlice,
} from '#/core/state/appSlices'
import { selectiveForceUpdateSlice } from '#/core/state/forceUpdate'
import { glConfig, maskSecrets } from '#/core/state/glConfig'
import { localStorageSlice } from '#/scoring/engine/localStorageSlice'
import { parScoreSlice } from '#/scoring/engine/parScoreSlice'
import { bluetoothSlice, blutoothErrorSlice } from '#/scoring/engine/scoreboard/slices'
import { liveScoringSelectedTabSlice } from '#/scoring/engine/sideSlices'
import { chatSlice } from '#/screens/chat/chatSlice'
import { createMatchSlice } from '#/screens/scoring/setup/createMatchSlice'
import { leagueSlice } from '#/screens/shared/leagueSlice'

const sliceReducers = combineSlices({
  login: loginSlice.reducer,
  error: errorSlice.reducer,
  loader: loaderSlice.reducer,
  netInfo: netInfoSlice.reducer,
  parScore: parScoreSlice.reducer,
  createMatch: createMatchSlice.reducer,
  forceUpdate: selectiveForceUpdateSlice.reducer,
  liveScoringSelectedTab: liveScoringSelectedTabSlice.reducer,
  noInternetSlice: noInternetSlice.reducer,
  fixtureCardAnimation: fixtureCardAnimationSlice.reducer,
  league: leagueSlice.reducer,
  chat: chatSlice.reducer,
  multiSportSupport: multiSportSupportSlice.reducer,
  localStorage: localStorageSlice.reducer,
  blutoothError: blutoothErrorSlice.reducer,
  bluetooth: bluetoothSlice.reducer,
  deeplink: deeplinkingSlice.reducer,
})

type State = ReturnType<typeof sliceReducers>

/** What doesn't depend on who is signed in, and outlasts the session. All other slices begin anew with the next one. */
const lasting = new Set(['login', 'error', 'netInfo', 'noInternetSlice', 'deeplink', 'bluetooth', 'blutoothError'])
const withoutUser = (state: State | undefined) =>
  Object.fromEntries(Object.entries(state ?? {}).filter(([name]) => lasting.has(name)))

/** "RESET" puts every slice back to its beginning. */
function rootReducer(state: State | undefined, action: UnknownAction) {
  if (action.type === 'RESET') return sliceReducers(undefined, action)
  return sliceReducers(endSessionInStore.match(action) ? withoutUser(state) : state, action)
}

/** Actions that hand over an auth token as such, and not as a field whose name would tell. */
const carriesToken = /setUserInStore|submitRegistrationOTP|updateEmail|updateMobile/

/** Names every action in the console while developing, with tokens and passwords covered. */
const logger: Middleware = () => (next) => (action) => {
  if (__DEV__ && glConfig.logging.useStoreLogger) {
    const { type } = action as UnknownAction
    console.groupCollapsed(`${type} ${new Date().toLocaleTimeString()}`)
    if (!carriesToken.test(type)) console.log(maskSecrets(action))
    console.groupEnd()
  }
  return next(action)
}

/** What the service said goes with the session, too; and whoever waits for the network is told when it is back. */
const answersFollow: Middleware = (api) => (next) => (action) => {
  const { turn } = (api.getState() as State).login
  const result = next(action)
  if (turn !== (api.getState() as State).login.turn || (action as UnknownAction).type === 'RESET') {
    forgetChanges()
    forgetAnswers()
  }
  if (setNetInfo.match(action)) onlineManager.setOnline(Boolean(action.payload))
  return result
}

export const store = configureStore({
  reducer: rootReducer,
  middleware: (defaults) => defaults({ immutableCheck: false, serializableCheck: false }).concat(answersFollow, logger),
})
glConfig.storeRef = store
glConfig.joinStore = (name, reducer) => {
  sliceReducers.inject({ reducerPath: name, reducer })
  store.dispatch({ type: `${name}/joined` })
}

export type RootState = State
export type AppStore = typeof store
