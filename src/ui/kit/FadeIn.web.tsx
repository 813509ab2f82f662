import { View, type ViewProps, type ViewStyle } from 'react-native'

/** The browser animates by itself, without the library that phones need for it. */
const fade = {
  animationKeyframes: { from: { opacity: 0 }, to: { opacity: 1 } },
  animationDuration: '180ms',
} as ViewStyle

export const FadeIn = ({ style, ...box }: ViewProps) => <View {...box} style={[style, fade]} />
