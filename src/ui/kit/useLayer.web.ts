import { useEffect, useEffectEvent, useRef } from 'react'
import type { View } from 'react-native'

import { layers } from './layers'

/** A layer takes the focus when it opens, keeps it, and gives it back. Escape closes the one on top, and so does Back. */
export function useLayer(onClose: () => void, isOpen = true) {
  const ref = useRef<View>(null)
  // Calls the newest `onClose` without being a dependency; otherwise each new function would take
  // the layer off and put it on top again.
  const close = useEffectEvent(onClose)
  useEffect(() => {
    if (!isOpen) return
    const element = ref.current as HTMLElement | null
    const layer = { close: () => close(), element }
    const before = document.activeElement as HTMLElement | null
    layers.push(layer)
    if (!element?.contains(before)) element?.focus({ preventScroll: true })
    return () => {
      // This comes before the focus is given back, or the `focusin` listener would pull it into
      // the closing layer. Layers may close in any order, hence the search.
      layers.splice(layers.indexOf(layer), 1)
      const { activeElement } = document
      // Focus that has already moved elsewhere is left there.
      if (activeElement === document.body || element?.contains(activeElement)) before?.focus({ preventScroll: true })
    }
  }, [isOpen])
  return { ref, 'aria-modal': isOpen, inert: !isOpen, tabIndex: -1 } as const
}

document.addEventListener('keydown', ({ key, isComposing }) => {
  if (key === 'Escape' && !isComposing) layers.at(-1)?.close()
})
document.addEventListener('focusin', ({ target }) => {
  const top = layers.at(-1)?.element
  if (top && !top.contains(target as Node)) top.focus({ preventScroll: true })
})
