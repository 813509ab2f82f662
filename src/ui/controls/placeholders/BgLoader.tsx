import { BlurView } from 'expo-blur'
import { StyleSheet } from 'react-native'
import { SafeAreaView } from 'react-native-safe-area-context'

import { height, width } from '#/platform/device'

import { BusyMessage } from './LoaderComponent'

/** Blurs the screen while a request runs, and keeps touches away from it. */
export const BgLoader = () => (
  <SafeAreaView style={styles.screen}>
    <BlurView tint="light" intensity={10} style={StyleSheet.absoluteFill} />
    <BusyMessage />
  </SafeAreaView>
)

const styles = StyleSheet.create({
  screen: {
    position: 'absolute',
    zIndex: 999,
    width,
    height,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(0, 0, 0, 0.1)',
  },
})
