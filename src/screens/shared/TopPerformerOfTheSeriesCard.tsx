/*
 * Draws a pressable row with a player's place, name, team, main figure and picture. Both text
 * lines are built by one helper that drops falsy parts before putting dots between the rest, so an
 * unknown team or number of innings leaves no stray dot.
 */
import { StyleSheet } from 'react-native'

import { decodeEntities } from '#/core/decodeEntities'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { Box, Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

interface TopPerformerOfTheSeriesCardProps {
  /** The place, from 1. */
  index: number
  icon?: string
  playerName: string
  teamName?: string
  /**
   * Turned into a string before joining: the number 0 would be filtered out as falsy, but '0'
   * stays.
   */
  value: string | number
  /**
   * Only undefined hides it. With value 120 and innings 3 the line reads '120 • 3 inn', and
   * innings 0 still gives '0 inn'.
   */
  innings?: string | number
  onPress: () => void
}

/** What is known of these, with a dot between. */
const joined = (...parts: (string | number | false | undefined)[]) => parts.filter(Boolean).join(' • ')

/** One of the best players of a series, with his place among them. */
export const TopPerformerOfTheSeriesCard = ({
  index,
  icon,
  playerName,
  teamName,
  value,
  innings,
  onPress,
}: TopPerformerOfTheSeriesCardProps) => (
  <Pressable onPress={onPress} style={styles.card}>
    <Text variant="semiBoldText15Black" style={styles.place}>
      {index}
    </Text>
    <Box style={styles.texts}>
      <Text variant="semiBoldText13Black" numberOfLines={2}>
        {joined(decodeEntities(playerName), decodeEntities(teamName))}
      </Text>
      <Text variant="mediumText12DotColor">{joined(String(value), innings !== undefined && `${innings} inn`)}</Text>
    </Box>
    <Avatar size={55} logoFilePath={icon} title={playerName} fontSize={18} />
  </Pressable>
)

const styles = StyleSheet.create({
  card: { ...frame, flexDirection: 'row', alignItems: 'center', gap: 12, paddingHorizontal: 12, paddingVertical: 8 },
  place: { minWidth: 30, fontSize: 42, textAlign: 'center' },
  texts: { flex: 1, gap: 3 },
})
