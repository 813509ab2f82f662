/*
 * Draws one player as a card: picture, name, honours and team on top, a row of figures below, and
 * a ribbon with his points in the corner. It keeps no state, so whoever shows it decides what is
 * selected and what a press does. The optional parts leave no gap when their value is missing,
 * empty or 0. The same card serves as plain display, as a button and as one choice among several.
 */
import { StyleSheet } from 'react-native'

import { Avatar } from '#/ui/controls/cards/Avatar'
import { Stats, type StatItem } from '#/ui/controls/cards/Stats'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Drawing } from '#/ui/kit/Drawing'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

interface PlayerStatsProps {
  name: string
  /** A path of the service. */
  picture?: string
  teamName?: string | null
  /**
   * 0 hides the badge just as a missing value does, and the room kept for it beside the name goes
   * too.
   */
  points?: number
  /**
   * Shown as one label, so several honours come joined in a single string; an empty one draws no
   * label.
   */
  honours?: string
  /**
   * The titles serve as React keys, so no two may be the same on one card.
   */
  stats: StatItem[]
  /** For one of several to choose from. */
  isSelected?: boolean
  isBatter?: boolean
  isBowler?: boolean
  /**
   * Without it the card can't be pressed and has no role. With it the card is a button, or a radio
   * as soon as `isSelected` is given: false still means a radio, only undefined means a button.
   */
  onPress?: () => void
}

/** A player with what he did in the match. */
export const PlayerStats = ({
  name,
  picture,
  teamName,
  points,
  honours,
  stats,
  isSelected,
  isBatter = false,
  isBowler = false,
  onPress,
}: PlayerStatsProps) => (
  <Pressable
    accessibilityRole={!onPress ? 'none' : isSelected === undefined ? 'button' : 'radio'}
    aria-checked={isSelected}
    disabled={!onPress}
    onPress={onPress}
    style={[styles.card, isSelected && styles.selected]}
  >
    <HStack style={[styles.player, !!points && styles.besideBadge]}>
      <Avatar size={42} title={name} logoFilePath={picture} />
      <Box style={styles.texts}>
        <HStack style={styles.title}>
          <HtmlEntitiesText text={name} variant="semiBoldText13Black" isTruncated style={styles.name} />
          {!!honours && (
            <Box style={styles.honours}>
              <Text variant="mediumText10White">{honours}</Text>
            </Box>
          )}
        </HStack>
        {!!teamName && <HtmlEntitiesText text={teamName} variant="mediumText11DotColor" isTruncated />}
      </Box>
      {isBatter && <Icon name="bat" size={20} />}
      {isBowler && <Icon name="ball" size={20} />}
    </HStack>
    {!!points && <PointsBadge points={points} />}
    <HStack style={[styles.stats, isSelected && { borderColor: newDesignColors.white }]}>
      {stats.map((item) => (
        <Stats key={item.title} {...item} />
      ))}
    </HStack>
  </Pressable>
)

/**
 * The outline runs 25 across the top and 34 down the right side, then back to a notch in the
 * middle at 12.5, 28 (34 less 6), on to the lower left corner at 0, 34 and up again. The board and
 * size given to the drawing are the same 25 by 34, so nothing is scaled.
 */
const ribbon = [{ d: 'M0 0h25v34l-12.500-6L0 34z', fill: newDesignColors.primaryColor }]

/**
 * Lies over the card and takes no room in its layout. The player's row therefore keeps 32 free on
 * the right when there are points: 25 for the ribbon and 7 between it and the text.
 */
const PointsBadge = ({ points }: { points: number }) => (
  <Box style={styles.badge}>
    <Drawing paths={ribbon} board={[25, 34]} width={25} height={34} />
    <Box style={styles.points}>
      <Text variant="boldText10White">{points}</Text>
      <Text variant="regularText8White">Pts</Text>
    </Box>
  </Box>
)

/**
 * `selected` comes after `card` in the style list, so its border colour wins over that of the
 * shared frame. In `honours` the gradient is spread last for the same reason: what it sets
 * replaces the plain values above it.
 */
const styles = StyleSheet.create({
  card: { ...frame, paddingHorizontal: 12 },
  selected: { borderColor: newDesignColors.orange, backgroundColor: newDesignColors.ligntOrange },
  player: { alignItems: 'center', gap: 10, paddingVertical: 10 },
  besideBadge: { paddingRight: 32 },
  texts: { flex: 1, gap: 3 },
  /** What doesn't fit beside the name stands below it. */
  title: { flexWrap: 'wrap', alignItems: 'center', columnGap: 8, rowGap: 3 },
  name: { maxWidth: '100%' },
  honours: {
    maxWidth: '100%',
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderRadius: 10,
    backgroundColor: newDesignColors.blue,
    ...gradient(newDesignColors.primaryColor, newDesignColors.blue),
  },
  badge: { position: 'absolute', top: 0, right: 12 },
  points: { position: 'absolute', top: 3, width: '100%', alignItems: 'center' },
  stats: {
    justifyContent: 'space-between',
    paddingVertical: 10,
    borderTopWidth: 1,
    borderColor: newDesignColors.borderColor,
  },
})
