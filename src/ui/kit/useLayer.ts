import { useBackKey } from './useBackKey'

/** Props for a dialog, a sheet or a menu: while it is open nothing else is reached, and the back key closes it alone. */
export function useLayer(onClose: () => void, isOpen = true) {
  useBackKey(onClose, isOpen)
  return { 'aria-modal': isOpen, 'aria-hidden': !isOpen }
}
