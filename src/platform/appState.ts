import { AppState, type AppStateStatus } from 'react-native'

/** Tells when the app comes to the foreground or leaves it, until the result is called. */
export function onAppStateChange(listener: (state: AppStateStatus) => void) {
  const subscription = AppState.addEventListener('change', listener)
  return () => subscription.remove()
}

/** Whether the user sees the app. */
export const isInFront = () => AppState.currentState === 'active'
