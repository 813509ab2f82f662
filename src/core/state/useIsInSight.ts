import { NavigationContext } from '@react-navigation/native'
import { useCallback, useContext, useSyncExternalStore } from 'react'

/** Whether the screen is on top. What stands outside the screens, as modals do, always is. */
export function useIsInSight() {
  const navigation = useContext(NavigationContext)
  const follow = useCallback(
    (changed: () => void) => {
      const stops = [navigation?.addListener('focus', changed), navigation?.addListener('blur', changed)]
      return () => stops.forEach((stop) => stop?.())
    },
    [navigation],
  )
  return useSyncExternalStore(follow, () => navigation?.isFocused() ?? true)
}
