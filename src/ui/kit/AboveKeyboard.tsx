import { useRef, useState } from 'react'
import { KeyboardAvoidingView, View, type ViewProps } from 'react-native'

/** Fills its place as far as the keyboard leaves it free, below whatever header. */
export function AboveKeyboard({ style, ...props }: ViewProps) {
  const place = useRef<View>(null)
  const [top, setTop] = useState(0)
  const measure = () => place.current?.measure((_x, _y, _width, _height, _pageX, pageY) => setTop(pageY))
  return (
    <View ref={place} onLayout={measure} pointerEvents="box-none" style={fill}>
      <KeyboardAvoidingView behavior="padding" keyboardVerticalOffset={top} {...props} style={[fill, style]} />
    </View>
  )
}

const fill = { flex: 1 }
