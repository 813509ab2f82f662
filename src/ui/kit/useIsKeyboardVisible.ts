/*
 * Tells a component whether the keyboard is up: it starts as false, follows the show and hide
 * events, and stops listening on unmount.
 */
import { useEffect, useState } from 'react'
import { Keyboard, Platform } from 'react-native'

/** Only iOS tells of the keyboard before it moves. */
const [shows, hides] =
  Platform.OS === 'ios'
    ? (['keyboardWillShow', 'keyboardWillHide'] as const)
    : (['keyboardDidShow', 'keyboardDidHide'] as const)

export function useIsKeyboardVisible() {
  const [isVisible, setIsVisible] = useState(false)
  useEffect(() => {
    const listeners = [
      Keyboard.addListener(shows, () => setIsVisible(true)),
      Keyboard.addListener(hides, () => setIsVisible(false)),
    ]
    return () => listeners.forEach((listener) => listener.remove())
  }, [])
  return isVisible
}
