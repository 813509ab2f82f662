import { NavigationContext } from '@react-navigation/native'
import { useContext, useEffect, useEffectEvent } from 'react'
import { BackHandler, Platform } from 'react-native'

/** While the component is shown and no other screen covers it, the device's back key runs this instead of leaving. */
export function useBackKey(onBack: () => void, isActive = true) {
  const screen = useContext(NavigationContext)
  const handle = useEffectEvent(() => {
    if (screen && !screen.isFocused()) return false
    onBack()
    return true
  })
  useEffect(() => {
    if (Platform.OS !== 'android' || !isActive) return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle())
    return () => subscription.remove()
  }, [isActive])
}
