import { useEffect, useState } from 'react'

import { getCountry } from '#/core/deviceActions'
import { threadSleep } from '#/core/format'
import { CRASH_REPORT_URL, isEdition, RESOURCE_URL } from '#/core/settings'
import { setNetInfo } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { changeLanguage } from '#/i18n'
import { startAds } from '#/platform/ads'
import { startAnalytics } from '#/platform/analytics'
import { startCrashReports } from '#/platform/crashReports'
import { loadFonts } from '#/platform/fonts'
import { onReachabilityChange } from '#/platform/reachability'
import { loadLater } from '#/platform/sharedBundle'
import { hideSplash } from '#/platform/splash'

import { registerForPush } from './pushRegistration'
import { checkAndFetchData } from './session'

/** What can wait until the first screen stands does so. */
const FIRST_SCREEN_MILLIS = 500

/** Begins in a moment, since it would hold the first drawing up. */
function followNetwork() {
  let stop: (() => void) | undefined
  const start = setTimeout(() => (stop = reportNetwork()), 100)
  return () => {
    clearTimeout(start)
    stop?.()
  }
}

function reportNetwork() {
  const firstScreenStands = threadSleep(FIRST_SCREEN_MILLIS)
  return onReachabilityChange(RESOURCE_URL, async (state) => {
    dispatch(setNetInfo(state.isInternetReachable))
    // One that was picked without a network comes with it.
    if (state.isInternetReachable) void applyStoredLanguage()
    await firstScreenStands
    const { logNetwork } = await loadLater(() => import('#/scoring/engine/session'))
    logNetwork(`Network Info - ${JSON.stringify(state)}`)
  })
}

/** English until the user picks a language, whatever the device speaks. The texts of others take a moment to load. */
function applyStoredLanguage() {
  const language = getStoredValueForKey<{ id?: string }>('user-language')
  const id = (language && language.id) || 'en'
  const change = changeLanguage(id).catch((error) => console.log('Failed to load language:', error))
  return id === 'en' ? undefined : change
}

async function rememberCountry() {
  try {
    storeValueForKey('country', await getCountry())
  } catch {
    // The country that was known stays.
  }
}

function startDeferredWork() {
  startCrashReports(CRASH_REPORT_URL)
  void startAnalytics()
  void registerForPush()
  if (!isEdition()) void startAds()
  void rememberCountry()
}

/** What the first screen needs: whether there is a login, its fonts and texts. Gives nothing if none takes time. */
function getReady() {
  const waits = [checkAndFetchData(), loadFonts(), applyStoredLanguage()].filter(Boolean)
  return waits.length ? Promise.allSettled(waits) : undefined
}

/** Runs the start of the app once. True until it is known whether there is a login. */
export function useStartup() {
  // Before the first drawing, so that nobody sees a loader without a reason.
  const [readiness] = useState(getReady)
  const [isStarting, setIsStarting] = useState(Boolean(readiness))

  useEffect(() => {
    void readiness?.then(() => setIsStarting(false))
  }, [readiness])

  useEffect(() => {
    const stopNetwork = followNetwork()
    const deferred = setTimeout(startDeferredWork, FIRST_SCREEN_MILLIS)
    void hideSplash()
    return () => {
      stopNetwork()
      clearTimeout(deferred)
    }
  }, [])

  return isStarting
}
