import { useEffect, useEffectEvent } from 'react'
import { BackHandler, Platform } from 'react-native'

/** While the component is shown, the device's back key runs this instead of leaving the screen. */
export function useBackKey(onBack: () => void) {
  const handle = useEffectEvent(() => {
    onBack()
    return true
  })
  useEffect(() => {
    if (Platform.OS !== 'android') return
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle())
    return () => subscription.remove()
  }, [])
}
