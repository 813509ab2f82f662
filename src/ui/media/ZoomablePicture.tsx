import { useState } from 'react'
import { Gesture, GestureDetector } from 'react-native-gesture-handler'
import Animated from 'react-native-reanimated'

import { Box } from '../kit/Box'
import { Image } from '../kit/Image'

interface ZoomablePictureProps {
  source: string
  width: number
  height: number
  /** Told whether it is larger than its place. Whatever scrolls around it then has to rest. */
  onZoom: (isZoomed: boolean) => void
}

const whole = { scale: 1, x: 0, y: 0 }
const largest = 5
const doubleTapped = 3

const within = (value: number, most: number) => Math.min(Math.max(value, -most), most)

/** A picture that two fingers or a double tap make larger, and one finger then moves. */
export function ZoomablePicture({ source, width, height, onZoom }: ZoomablePictureProps) {
  const [look, setLook] = useState(whole)
  /** How it looked when fingers began to change it. */
  const [begun, setBegun] = useState<typeof whole>()

  function show({ scale, x, y }: typeof whole) {
    const next = Math.min(Math.max(scale, 1), largest)
    const room = (next - 1) / 2
    setLook({ scale: next, x: within(x, room * width), y: within(y, room * height) })
    onZoom(next > 1)
  }
  const begin = () => setBegun(look)
  const end = () => setBegun(undefined)

  const pinch = Gesture.Pinch()
    .runOnJS(true)
    .onStart(begin)
    .onUpdate(({ scale }) => begun && show({ ...begun, scale: begun.scale * scale }))
    .onFinalize(end)
  const move = Gesture.Pan()
    .runOnJS(true)
    .enabled(look.scale > 1)
    .maxPointers(1)
    .onStart(begin)
    .onUpdate(({ translationX: x, translationY: y }) => begun && show({ ...begun, x: begun.x + x, y: begun.y + y }))
    .onFinalize(end)
  const doubleTap = Gesture.Tap()
    .runOnJS(true)
    .numberOfTaps(2)
    .onEnd(() => show(look.scale > 1 ? whole : { ...whole, scale: doubleTapped }))

  return (
    <Box w={width} h={height} style={{ overflow: 'hidden' }}>
      <GestureDetector
        gesture={Gesture.Race(pinch, move, doubleTap)}
        // A browser would leave no swipe to the pager otherwise.
        touchAction={look.scale > 1 ? 'none' : ('pan-x pan-y' as 'pan-x')}
      >
        <Animated.View
          style={[
            { width, height, transform: [{ translateX: look.x }, { translateY: look.y }, { scale: look.scale }] },
            !begun && { transitionProperty: 'transform', transitionDuration: 200 },
          ]}
        >
          <Image source={source} contentFit="contain" style={{ flex: 1 }} />
        </Animated.View>
      </GestureDetector>
    </Box>
  )
}
