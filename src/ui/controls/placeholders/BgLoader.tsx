import { BlurView } from 'expo-blur'
import { StyleSheet, useWindowDimensions } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { BusyMessage } from './LoaderComponent'

/** Blurs the screen while a request runs, and keeps touches away from it; or only from what stands in the same place. */
export function BgLoader({ isInPlace = false }) {
  const { width, height } = useWindowDimensions()
  return (
    <SafeAreaView style={[styles.screen, isInPlace ? StyleSheet.absoluteFill : { width, height }]}>
      <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />
      <BusyMessage />
    </SafeAreaView>
  )
}

const styles = StyleSheet.create({
  screen: {
    position: 'absolute',
    zIndex: 999,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
})
