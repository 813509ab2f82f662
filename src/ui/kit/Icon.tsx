/*
 * Draws a named path as a stroked picture, filled on request, and wraps it in a pressable for use
 * as a button.
 */
import { icons, type IconName } from '../icons/icons'
import { newDesignColors } from '../theme/palettes'
import { Pressable, thumbRoom, type PressableProps } from './Box'
import { Drawing } from './Drawing'

interface IconProps {
  name: IconName
  size?: number
  color?: string
  filled?: boolean
}

/**
 * The stroke is measured on the 24 by 24 board and scales with the icon: at size 48 a line is 3.6
 * wide.
 */
export const Icon = ({ name, size = 24, color = newDesignColors.primaryColor, filled }: IconProps) => (
  <Drawing
    paths={[{ d: icons[name], stroke: color, strokeWidth: 1.8, fill: filled ? color : 'none' }]}
    board={[24, 24]}
    width={size}
    height={size}
  />
)

interface IconButtonProps extends IconProps, Omit<PressableProps, 'children'> {
  /** What the button does, for those who can't see the icon. */
  label: string
}

/**
 * Without a `color` the icon falls back to its own default, since undefined is passed on.
 */
export const IconButton = ({ name, size = 24, color, filled, label, style, ...pressable }: IconButtonProps) => (
  <Pressable accessibilityLabel={label} {...pressable} style={[thumbRoom(size), style]}>
    <Icon name={name} size={size} color={color} filled={filled} />
  </Pressable>
)
