import { StyleSheet } from 'react-native'

import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface CountBadgeProps {
  count?: number
  onPress?: () => void
}

/** A small red number at the top right of an icon; nothing when there is nothing to count. */
export function CountBadge({ count = 0, onPress }: CountBadgeProps) {
  if (!(count > 0)) return null
  return (
    <Pressable testID="badge" disabled={!onPress} onPress={onPress} style={styles.badge}>
      <Text variant="regularText10White">{count}</Text>
    </Pressable>
  )
}

const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    top: -8,
    right: -8,
    minWidth: 17,
    height: 17,
    paddingHorizontal: 4,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: newDesignColors.red,
  },
})
