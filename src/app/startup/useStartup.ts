import { useEffect, useState } from 'react'

import { getCountry } from '#/core/deviceActions'
import { threadSleep } from '#/core/format'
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
import { loadLater } from '#/platform/sharedBundle'
import { getSimCards } from '#/platform/simCards'
import { hideSplash } from '#/platform/splash'

import { registerForPush } from './pushRegistration'
import { checkAndFetchData } from './session'

/** What can wait until the first screen stands does so. */
const FIRST_SCREEN_MILLIS = 500

function followNetwork() {
  const firstScreenStands = threadSleep(FIRST_SCREEN_MILLIS)
  return onReachabilityChange(RESOURCE_URL, async (state) => {
    dispatch(setNetInfo(state.isInternetReachable))
    await firstScreenStands
    const { addActionsBeforeBallSave } = await loadLater(() => import('#/scoring/engine/actionLog'))
    addActionsBeforeBallSave(`Network Info - ${JSON.stringify(state)}`)
  })
}

/** English until the user picks a language, whatever the device speaks. */
async function applyStoredLanguage() {
  try {
    const language = getStoredValueForKey<{ id?: string }>('user-language')
    await changeLanguage((language && language.id) || 'en')
  } catch (error) {
    console.log('Failed to load language:', error)
  }
}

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
    const deferred = setTimeout(startDeferredWork, FIRST_SCREEN_MILLIS)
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
