import {
  Platform,
  Pressable as NativePressable,
  View,
  type PressableProps as NativePressableProps,
  type StyleProp,
  type ViewProps,
  type ViewStyle,
} from 'react-native'

import { splitStyleProps, type StyleProps } from './styleProps'
import { useOwnPress } from './useOwnPress'

export type BoxProps = ViewProps & StyleProps

export function Box(props: BoxProps) {
  const { style, rest } = splitStyleProps<ViewStyle, BoxProps>(props)
  return <View {...rest} style={style} />
}

/** A row. */
export const HStack = ({ style, ...props }: BoxProps) => <Box {...props} style={[row, style]} />
const row: ViewStyle = { flexDirection: 'row' }

export type PressableProps = Omit<NativePressableProps, 'style'> &
  StyleProps & {
    style?: StyleProp<ViewStyle>
    /** Where a second press by mistake would do harm. */
    ignoresBounces?: boolean
    /** Whether what it switches or chooses is on. */
    isOn?: boolean
  }

/** Answers a press at once by paling, whatever takes longer. */
export function Pressable({ ignoresBounces, isOn, ...props }: PressableProps) {
  const { style, rest } = splitStyleProps<ViewStyle, PressableProps>(props)
  const onPress = useOwnPress(rest.onPress, ignoresBounces)
  return (
    <NativePressable
      accessibilityRole="button"
      {...(isOn !== undefined && state(isOn))}
      {...rest}
      onPress={onPress}
      style={onPress ? ({ pressed }) => [style, pressed && pale] : style}
    />
  )
}
/** Phones call a button selected that browsers call pressed. */
const state = (isOn: boolean) => ({ [Platform.OS === 'web' ? 'aria-pressed' : 'aria-selected']: isOn })
const pale: ViewStyle = { opacity: 0.6 }

/** What a thumb hits surely, in points. */
const thumb = 44

/** Lets something small be pressed as if it were as large as a thumb. It takes no more place in the layout. */
export function thumbRoom(size: number): ViewStyle {
  const room = Math.max(0, (thumb - size) / 2)
  return { padding: room, margin: -room }
}
