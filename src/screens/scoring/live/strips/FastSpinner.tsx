import { useEffect, useState } from 'react'
import { Animated, Easing, Platform } from 'react-native'

import { Icon } from '#/ui/kit/Icon'

/** Turns while a ball is on its way to the service. */
export function FastSpinner() {
  const [turn] = useState(() => new Animated.Value(0))
  useEffect(() => {
    const turning = Animated.loop(
      Animated.timing(turn, {
        toValue: 1,
        duration: 500,
        easing: Easing.linear,
        useNativeDriver: Platform.OS !== 'web',
      }),
    )
    turning.start()
    return () => turning.stop()
  }, [turn])
  const rotate = turn.interpolate({ inputRange: [0, 1], outputRange: ['0deg', '360deg'] })
  return (
    <Animated.View style={{ transform: [{ rotate }] }}>
      <Icon name="refresh" size={12} />
    </Animated.View>
  )
}
