import { useEffect, useState } from 'react'

import { getCountry } from '#/core/deviceActions'
import { setAppEnteringBackgroundMillis, setAppEnteringForegroundMillis } from '#/core/session/loginSlice'
import { CRASH_REPORT_URL, RESOURCE_URL } from '#/core/settings'
import { setNetInfo } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { changeLanguage } from '#/i18n'
import { onAppStateChange } from '#/platform/appState'
import { startCrashReports } from '#/platform/crashReports'
import { loadFonts } from '#/platform/fonts'
import { onReachabilityChange } from '#/platform/reachability'
import { getSimCards } from '#/platform/simCards'
import { hideSplash } from '#/platform/splash'

import { registerForPush } from './pushRegistration'
import { checkAndFetchData } from './session'

const followNetwork = () =>
  onReachabilityChange(RESOURCE_URL, async (state) => {
    dispatch(setNetInfo(state.isInternetReachable))
    // The log belongs to the scoring engine, which the first screen doesn't wait for.
    const { addActionsBeforeBallSave } = await import('#/scoring/engine/actionLog')
    addActionsBeforeBallSave(`Network Info - ${JSON.stringify(state)}`)
  })

/** English until the user picks a language, whatever the device speaks. */
async function applyStoredLanguage() {
  try {
    const language = getStoredValueForKey<{ id?: string }>('user-language')
    await changeLanguage((language && language.id) || 'en')
  } catch (error) {
    console.log('Failed to load language:', error)
  }
}

/** What can wait until the first screen stands. */
function startDeferredWork() {
  startCrashReports(CRASH_REPORT_URL)
  void getSimCards()
  void registerForPush()
}

/** Remembers when the app leaves and comes back, for the countdown of one-time codes. */
const followAppState = () =>
  onAppStateChange((state) => {
    if (state === 'active') dispatch(setAppEnteringForegroundMillis(Date.now()))
    if (state === 'background') dispatch(setAppEnteringBackgroundMillis(Date.now()))
  })

async function rememberCountry() {
  try {
    storeValueForKey('country', await getCountry())
  } catch {
    // The country that was known stays.
  }
}

/** Runs the start of the app once. True until it is known whether there is a login. */
export function useStartup() {
  const [isStarting, setIsStarting] = useState(true)

  useEffect(() => {
    const stopNetwork = followNetwork()
    void applyStoredLanguage()
    void Promise.allSettled([checkAndFetchData(), loadFonts()]).then(() => setIsStarting(false))
    const deferred = setTimeout(startDeferredWork, 500)
    const stopAppState = followAppState()
    void hideSplash()
    void rememberCountry()
    return () => {
      stopNetwork()
      stopAppState()
      clearTimeout(deferred)
    }
  }, [])

  return isStarting
}
