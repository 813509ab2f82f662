import { useRoute } from '@react-navigation/native'

import { closeRoute } from '#/navigation/navigate'

/** Closes the screen, once, and no other one: by the time of an answer the user may have opened something over it. */
export function useClose() {
  const { key } = useRoute()
  return () => closeRoute(key)
}
