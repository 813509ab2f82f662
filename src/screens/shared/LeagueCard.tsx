/*
 * Draws a row for one league with its logo, name and place, and a coloured ribbon along the left
 * edge when it has a role. The role picks the colours from a fixed table and is also the ribbon's
 * text, turned to read upwards. A press hands the whole league back to the caller.
 */
import { StyleSheet } from 'react-native'

import type { LeagueListItem } from '#/api/leagues'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

interface LeagueCardProps {
  league: LeagueListItem
  onPress: (league: LeagueListItem) => void
}

/** The colours of a role's ribbon and of its text. */
const ribbons: Record<string, [ribbon: string, text: string]> = {
  Recent: [newDesignColors.primaryColor, newDesignColors.white],
  Playing: [newDesignColors.lightGreen, newDesignColors.black],
  Following: [newDesignColors.orange, newDesignColors.white],
}

/** A league of a list, with a ribbon that says what the user has to do with it. */
export function LeagueCard({ league, onPress }: LeagueCardProps) {
  const { clubName, location, logo_file_path, role } = league
  // Keys must match the role exactly. A role outside the table falls back to an empty pair, so
  // both colours are undefined: it still gets its ribbon and text, just without colours of their
  // own.
  const [ribbon, color] = ribbons[role ?? ''] ?? []
  return (
    <Pressable onPress={() => onPress(league)} style={styles.card}>
      {!!role && (
        <Box bg={ribbon} style={styles.ribbon}>
          <Box style={styles.role}>
            <Text variant="mediumText10DotColor" isTruncated style={{ color }}>
              {role}
            </Text>
          </Box>
        </Box>
      )}
      <HStack style={styles.body}>
        <Avatar size={45} title={clubName} logoFilePath={logo_file_path} />
        <Box style={styles.texts}>
          <HtmlEntitiesText text={clubName} variant="semiBoldText13Black" />
          {!!location && (
            <HStack style={styles.place}>
              <Icon name="place" size={14} color={newDesignColors.dotColor} />
              <HtmlEntitiesText text={location} variant="mediumText11DotColor" isTruncated style={{ flex: 1 }} />
            </HStack>
          )}
        </Box>
        <Icon name="chevronRight" size={18} />
      </HStack>
    </Pressable>
  )
}

/**
 * Used for both the card's least height and the width of the role's box. The box is laid out 76
 * wide and then turned by 90 degrees, so its text has the card's 76 to run along and not the
 * ribbon's 21.
 */
const height = 76

const styles = StyleSheet.create({
  card: {
    ...frame,
    flexDirection: 'row',
    minHeight: height,
    marginHorizontal: 13,
    marginBottom: 10,
    overflow: 'hidden',
  },
  ribbon: { width: 21, alignItems: 'center', justifyContent: 'center' },
  role: { width: height, alignItems: 'center', transform: [{ rotate: '-90deg' }] },
  body: { flex: 1, alignItems: 'center', gap: 12, padding: 12 },
  texts: { flex: 1, gap: 4 },
  place: { alignItems: 'center', gap: 4 },
})
