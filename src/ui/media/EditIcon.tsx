/*
 * Draws a pencil on a disc from vector paths, and wraps the same drawing in a button with a spoken
 * label. The paths are laid out on a board of 124 by 124, so at the default size of 31 four board
 * units make one unit on the screen.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { Pressable, thumbRoom } from '../kit/Box'
import { Drawing } from '../kit/Drawing'
import { newDesignColors } from '../theme/palettes'

interface EditProfileIconProps {
  width?: number
  height?: number
}

const disc = 'M62 0a62 62 0 1 0 .1 0z'
const pencil = 'M34 90l5-21L75 33l16 16L55 85z'
/**
 * A line across the pencil, stroked in the disc's colour, so it has to be drawn after the pencil.
 */
const ferrule = 'M66 42l16 16'

/** A pencil on a white disc. */
export const EditProfileIcon = ({ width = 31, height = 31 }: EditProfileIconProps) => (
  <Drawing
    board={[124, 124]}
    width={width}
    height={height}
    paths={[
      { d: disc, fill: '#FEFEFE' },
      { d: pencil, fill: newDesignColors.primaryColor },
      { d: ferrule, stroke: '#FEFEFE', strokeWidth: 4 },
    ]}
  />
)

interface EditIconProps extends EditProfileIconProps {
  /** What is edited, for those who can't see the icon. */
  label: string
  onPress: () => void
  style?: StyleProp<ViewStyle>
}

/**
 * The caller's style comes last and so overrides what thumbRoom sets.
 */
export const EditIcon = ({ label, onPress, style, width = 31, height = 31 }: EditIconProps) => (
  <Pressable accessibilityLabel={label} onPress={onPress} style={[thumbRoom(width), style]}>
    <EditProfileIcon width={width} height={height} />
  </Pressable>
)
