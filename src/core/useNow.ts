import { useEffect, useState } from 'react'

import { onAppStateChange } from '#/platform/appState'

/** The present time, to the minute, and right away when the app comes to the front: for what goes stale by itself. */
export function useNow() {
  const [now, setNow] = useState(Date.now)
  useEffect(() => {
    const renew = () => setNow(Date.now())
    const clock = setInterval(renew, 60_000)
    const stop = onAppStateChange((state) => state === 'active' && renew())
    return () => {
      clearInterval(clock)
      stop()
    }
  }, [])
  return now
}
