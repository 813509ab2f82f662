import { useWindowDimensions } from 'react-native'
import { useSafeAreaInsets } from 'react-native-safe-area-context'

/** On a short screen the figures move closer together, so that the keys stay large. What the system shows takes room too. */
export function useIsSmallPhone() {
  const { top, bottom } = useSafeAreaInsets()
  return useWindowDimensions().height - top - bottom < 700
}
