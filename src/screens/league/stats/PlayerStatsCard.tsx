/*
 * Draws a pressable card for one leader, with an optional tag above a row of picture, names and
 * value. It holds no state and formats nothing: the caller decides what the value reads and where
 * a press leads.
 */
import { StyleSheet } from 'react-native'

import { Avatar } from '#/ui/controls/cards/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { gradient } from '#/ui/theme/gradient'
import { newDesignColors } from '#/ui/theme/palettes'

interface PlayerStatsCardProps {
  icon?: string
  playerName: string
  teamName?: string
  /** What the player leads in. */
  type?: string
  /**
   * Shown as it comes, so a unit has to be part of the text.
   */
  value: string
  onPress: () => void
}

/** Who leads a series in one thing. */
export const PlayerStatsCard = ({ icon, playerName, teamName, type, value, onPress }: PlayerStatsCardProps) => (
  <Pressable onPress={onPress} style={styles.card}>
    {!!type && (
      <Box style={styles.tag}>
        <Text variant="mediumText10Primary">{type}</Text>
      </Box>
    )}
    <HStack style={styles.player}>
      <Avatar size={42} logoFilePath={icon} title={teamName} />
      <Box style={styles.names}>
        <HtmlEntitiesText text={teamName} variant="mediumText11DotColor" isTruncated />
        <HtmlEntitiesText text={playerName} variant="semiBoldText13Black" isTruncated />
      </Box>
      <Text variant="semiBoldText15Black">{value}</Text>
    </HStack>
  </Pressable>
)

/**
 * `names` takes the width that the picture and the value leave, which pushes the value to the
 * right edge and gives long names a limit to be cut at. `alignSelf` keeps the tag as wide as its
 * text instead of stretching it across the card.
 */
const styles = StyleSheet.create({
  card: { ...frame, padding: 12, gap: 10 },
  tag: {
    alignSelf: 'flex-start',
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 6,
    ...gradient(newDesignColors.secondaryColor2, newDesignColors.selectedPollColor),
  },
  player: { alignItems: 'center', gap: 10 },
  names: { flex: 1, gap: 3 },
})
