import { memo } from 'react'
import { StyleSheet } from 'react-native'

import type { PlayerId } from '#/scoring/engine'
import { Avatar } from '#/ui/controls/Avatar'
import { HtmlEntitiesText } from '#/ui/controls/HtmlEntitiesText'
import { frame } from '#/ui/theme/frame'
import type { IconName } from '#/ui/icons/icons'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { BattingPosition } from './BattingPosition'
import { isNewPlayer } from './isNewPlayer'

/** Some lists of the service name a role in its own words. */
const roleIcons: Record<string, IconName> = {
  batter: 'bat',
  Batsman: 'bat',
  bowler: 'ball',
  keeper: 'stumps',
  'Wicket Keeper': 'stumps',
  'All Rounder': 'matches',
}

interface PlayerCardProps {
  playerId: PlayerId
  name: string
  role?: string
  jerseyNumber?: string | number
  /** A path of the service. */
  picture?: string
  isPicked: boolean
  isDisabled?: boolean
  /** Asks where in the order a picked player bats. */
  asksBattingPosition?: boolean
  onSelect: (playerId: PlayerId) => void
}

/** A player to pick from a list. Lists are long: a card is drawn again only when something about it changes. */
export const PlayerCard = memo(function PlayerCard({
  playerId,
  name,
  role = '',
  jerseyNumber,
  picture,
  isPicked,
  isDisabled = false,
  asksBattingPosition = false,
  onSelect,
}: PlayerCardProps) {
  const roleIcon = roleIcons[role]
  const hasPosition = isPicked && asksBattingPosition
  return (
    <HStack style={[styles.card, isPicked && styles.picked, isDisabled && { opacity: 0.6 }]}>
      <Pressable
        accessibilityRole="checkbox"
        aria-checked={isPicked}
        aria-disabled={isDisabled}
        disabled={isDisabled}
        onPress={() => onSelect(playerId)}
        style={styles.player}
      >
        <Avatar size={46} fontSize={14} title={name} logoFilePath={picture} />
        <Box style={styles.texts}>
          <HtmlEntitiesText text={name} variant="semiBoldText13Black" isTruncated />
          <Text variant="mediumText11DotColor" isTruncated>{`Jersey No - ${jerseyNumber || 'N/A'}`}</Text>
          <Text variant="mediumText11DotColor" isTruncated>
            {`${hasPosition ? 'ID' : 'Player ID'} - ${isNewPlayer(playerId) ? 'N/A' : playerId}`}
          </Text>
        </Box>
        {roleIcon && (
          <Box style={styles.role}>
            <Icon name={roleIcon} size={16} />
          </Box>
        )}
      </Pressable>
      {hasPosition && <BattingPosition playerId={playerId} />}
    </HStack>
  )
})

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
