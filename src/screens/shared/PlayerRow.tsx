/*
 * Draws a player as a row of fixed height with picture, name, jersey number and an identifying
 * line, used both for plain lists and for picking. The player's part is one pressable area, while
 * children sit next to it in the same row, so their presses don't reach onPress. Whether isPicked
 * is given at all decides if the row acts as a checkbox.
 */
import type { ReactNode } from 'react'
import { StyleSheet } from 'react-native'

import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

/** Some lists of the service name a role in its own words. */
const roleIcons: Record<string, IconName> = {
  batter: 'bat',
  Batsman: 'bat',
  bowler: 'ball',
  Bowler: 'ball',
  keeper: 'stumps',
  'Wicket Keeper': 'stumps',
  'All Rounder': 'matches',
}

export interface PlayerRowProps {
  name: string
  role?: string
  jerseyNumber?: string | number
  /** A path of the service. */
  picture?: string
  /** Says which player it is. */
  idText: string
  /** For rows to pick from. */
  isPicked?: boolean
  /**
   * Dims the whole row but blocks only the player's own press area; children stay pressable unless
   * they are disabled themselves.
   */
  isDisabled?: boolean
  onPress: () => void
  /** Stands beside the player and takes its own presses. */
  children?: ReactNode
}

/** A player of a list. */
export function PlayerRow({
  name,
  role = '',
  jerseyNumber,
  picture,
  idText,
  isPicked,
  isDisabled = false,
  onPress,
  children,
}: PlayerRowProps) {
  // The lookup is exact, including case: 'batter' and 'Batsman' both give the bat, while an
  // unlisted role or the default '' gives undefined and no icon is drawn.
  const roleIcon = roleIcons[role]
  // isPicked has three states. Undefined leaves the checkbox role off, false announces an
  // unchecked box, and true announces a checked one and adds the highlight. A test for truthiness
  // would lose the role on unpicked rows.
  return (
    <HStack style={[styles.card, isPicked && styles.picked, isDisabled && { opacity: 0.6 }]}>
      <Pressable
        {...(isPicked !== undefined && { accessibilityRole: 'checkbox', 'aria-checked': isPicked })}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={onPress}
        style={styles.player}
      >
        <Avatar size={46} fontSize={14} title={name} logoFilePath={picture} />
        <Box style={styles.texts}>
          <HtmlEntitiesText text={name} variant="semiBoldText13Black" isTruncated />
          <Text variant="mediumText11DotColor" isTruncated>{`Jersey No - ${jerseyNumber || 'N/A'}`}</Text>
          <Text variant="mediumText11DotColor" isTruncated>
            {idText}
          </Text>
        </Box>
        {roleIcon && (
          <Box style={styles.role}>
            <Icon name={roleIcon} size={16} />
          </Box>
        )}
      </Pressable>
      {children}
    </HStack>
  )
}

/**
 * The role icon is positioned absolutely, so it lies over the corner of the avatar and takes no
 * width from the texts.
 */
const styles = StyleSheet.create({
  card: {
    height: 65,
    overflow: 'hidden',
    ...frame,
  },
  picked: { borderColor: newDesignColors.orange, backgroundColor: newDesignColors.ligntOrange },
  player: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 10, paddingHorizontal: 12 },
  texts: { flex: 1, gap: 2 },
  role: { position: 'absolute', top: 4, left: 5 },
})
