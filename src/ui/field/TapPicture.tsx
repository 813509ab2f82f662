import { useState, type ReactNode } from 'react'
import { StyleSheet, View } from 'react-native'

import { Box } from '../kit/Box'

interface TapPictureProps {
  /** In points. Where there is less room, the picture is drawn smaller. */
  width: number
  height: number
  /** What it shows, for those who can't see it. */
  label: string
  /** Gets the place of the tap in the full-size picture. */
  onTap: (tap: { x: number; y: number }) => void
  children: (scale: number) => ReactNode
}

/** A picture that is tapped. The taps go to a clear pane above it, since the shapes below measure in ways of their own. */
export function TapPicture({ width, height, label, onTap, children }: TapPictureProps) {
  const [room, setRoom] = useState(0)
  const scale = Math.min(1, room / height)
  return (
    <Box
      onLayout={({ nativeEvent }) => setRoom(nativeEvent.layout.height)}
      style={{ flex: 1, alignItems: 'center', overflow: 'hidden' }}
    >
      {scale > 0 && (
        <Box w={width * scale} h={height * scale}>
          {children(scale)}
          <View
            role="img"
            aria-label={label}
            onStartShouldSetResponder={() => true}
            onResponderGrant={({ nativeEvent: { locationX, locationY } }) =>
              onTap({ x: locationX / scale, y: locationY / scale })
            }
            style={StyleSheet.absoluteFill}
          />
        </Box>
      )}
    </Box>
  )
}
