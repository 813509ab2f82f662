import type { ReactElement } from 'react'
import { StyleSheet } from 'react-native'

import { FadeIn } from './FadeIn'
import { createSharedState } from './sharedState'

interface Toast {
  render: () => ReactElement
  /** Called when it has gone. */
  onCloseComplete?: () => void
}

const toastMillis = 4000
const shown = createSharedState<Toast | undefined>(undefined)

/** Shows short messages at the top of the app, one at a time: a new one takes the place of the one before. */
export const toastService = {
  show(toast: Toast) {
    shown.set(toast)
    setTimeout(() => {
      if (shown.get() === toast) shown.set(undefined)
      toast.onCloseComplete?.()
    }, toastMillis)
  },
}
export type ToastService = typeof toastService

/** Where toasts appear. The app has one, above everything else. */
export function ToastHost() {
  const toast = shown.useValue()
  return (
    toast && (
      <FadeIn pointerEvents="box-none" accessibilityLiveRegion="assertive" style={styles.area}>
        {toast.render()}
      </FadeIn>
    )
  )
}

const styles = StyleSheet.create({
  area: { position: 'absolute', top: 0, left: 20, right: 20 },
})
