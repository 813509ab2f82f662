/*
 * Draws one line of a settings list, with an optional icon in front and an optional arrow at the
 * end.
 */
import type { ViewStyle } from 'react-native'

import type { IconName } from '#/ui/icons/icons'
import { Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

interface SettingsRowProps {
  title: string
  /** Stands before the title. */
  icon?: IconName
  /** Shows that the row leads to something. */
  hasArrow?: boolean
  /** Marks what ends or deletes something. */
  isFinal?: boolean
  /**
   * Without it the row is plain information: the press area is disabled and is not announced as a
   * button.
   */
  onPress?: () => void
}

/**
 * The title stretches over the free width, which puts the arrow at the right edge whatever the
 * length of the text.
 */
export const SettingsRow = ({ title, icon, hasArrow = false, isFinal = false, onPress }: SettingsRowProps) => (
  <Pressable accessibilityRole={onPress ? 'button' : 'none'} disabled={!onPress} onPress={onPress} style={row}>
    {icon && <Icon name={icon} size={20} />}
    <Text variant={isFinal ? 'mediumText14DeleteButtonColor' : 'mediumText14Black'} style={{ flex: 1 }}>
      {title}
    </Text>
    {hasArrow && <Icon name="chevronRight" size={16} />}
  </Pressable>
)

/**
 * A minimum height rather than a fixed one, so a title that wraps can make the row taller.
 */
const row: ViewStyle = {
  ...frame,
  flexDirection: 'row',
  alignItems: 'center',
  gap: 12,
  minHeight: 48,
  paddingHorizontal: 15,
  paddingVertical: 10,
}
