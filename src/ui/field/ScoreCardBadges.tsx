/*
 * Draws a wrapping row of pill-shaped checkboxes and holds no state of its own. A press works out
 * the whole next selection with `toggleBadge` and hands it to the owner, so a badge changes its
 * look only once the owner passes that selection back in.
 */
import { StyleSheet } from 'react-native'

import { HStack, Pressable } from '../kit/Box'
import { Text } from '../kit/Text'
import { newDesignColors } from '../theme/palettes'
import { toggleBadge, type BadgeItem } from './badges'

interface ScoreCardBadgesProps {
  data: BadgeItem[]
  /**
   * Compared with `data` by id alone, so copies of the badges count as chosen too.
   */
  selectedBadges: BadgeItem[]
  setSelectedBadges: (badges: BadgeItem[]) => void
}

/** Choices of which any number can be on. */
export const ScoreCardBadges = ({ data, selectedBadges, setSelectedBadges }: ScoreCardBadgesProps) => (
  <HStack style={styles.row}>
    {data.map((badge) => {
      // `labelColor` matters only while the badge is on and filled with `color`; when it is off,
      // the text gets no colour from here.
      const { id, label, color = newDesignColors.primaryColor, labelColor = newDesignColors.white } = badge
      const isSelected = selectedBadges.some((selected) => selected.id === id)
      return (
        <Pressable
          key={id}
          accessibilityRole="checkbox"
          aria-checked={isSelected}
          onPress={() => setSelectedBadges(toggleBadge(data, selectedBadges, badge))}
          style={[styles.badge, { borderColor: color }, isSelected && { backgroundColor: color }]}
        >
          <Text
            variant="mediumText11DotColor"
            color={isSelected ? labelColor : undefined}
            numberOfLines={1}
            style={{ textAlign: 'center' }}
          >
            {label}
          </Text>
        </Pressable>
      )
    })}
  </HStack>
)

const styles = StyleSheet.create({
  row: { flexWrap: 'wrap', justifyContent: 'center', gap: 8, padding: 12 },
  badge: {
    minWidth: 34,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 16,
    backgroundColor: newDesignColors.white,
  },
})
