/*
 * Draws one collapsible group of players, with a coloured count and a card for each player. It
 * keeps no state: the screen tells it through `isChosen` and `isOut` how a card looks, and hears
 * of a tap or a long press through `onAsk`. Without `onAsk` the cards can be read but not pressed.
 */
import { StyleSheet } from 'react-native'

import type { PlayerStatus } from '#/api/fixtures'
import { DEFAULT_PROFILE } from '#/core/settings'
import { AvailabilityIcon } from '#/screens/shared/availability'
import { Avatar } from '#/ui/controls/cards/Avatar'
import { Dropdown } from '#/ui/controls/inputs/Dropdown'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'
import { newDesignColors } from '#/ui/theme/palettes'

import type { GroupCode } from './playingEleven'

/**
 * Keyed by `GroupCode`, so a new code doesn't compile until it has a title and a colour here. The
 * order of the entries has no effect on the screen, as the groups are sorted by `groupPlayers`.
 */
const groups: Record<GroupCode, { title: string; color: string }> = {
  A: { title: 'Available Players', color: newDesignColors.lightGreen },
  NA: { title: 'Not Available Players', color: newDesignColors.red },
  NS: { title: 'Not Sure Players', color: newDesignColors.orange },
  NR: { title: 'Yet To Respond Players', color: newDesignColors.primaryColor },
  SP: { title: 'Selected Players', color: newDesignColors.lightGreen },
}

interface PlayerGroupProps {
  /**
   * Also decides the icon: "NR" has one of its own, and "SP" borrows that of "A", since
   * `AvailabilityIcon` is given answers only.
   */
  code: GroupCode
  players: PlayerStatus[]
  /**
   * Marks the card with a coloured border. A card that is out is merely dimmed and still reports
   * its presses, so the caller has to turn them down.
   */
  isChosen: (playerId: number) => boolean
  /** There is no place left for him. */
  isOut: (playerId: number) => boolean
  /** Asks whether a player can play; a card that is held begins the choice of players. */
  onAsk?: (playerId: number, isHeld: boolean) => void
}

/** The players who have given the same answer. */
export function PlayerGroup({ code, players, isChosen, isOut, onAsk }: PlayerGroupProps) {
  const { title, color } = groups[code]
  return (
    <Dropdown
      title={title}
      defaultOpen
      prefix={code === 'NR' ? <Icon name="reply" size={19} /> : <AvailabilityIcon code={code === 'SP' ? 'A' : code} />}
      suffix={
        <Text variant="mediumText12Black">
          Count: (<Text style={{ color }}>{players.length}</Text>)
        </Text>
      }
      render={
        <Box p={10} style={{ gap: 10 }}>
          {players.map(({ playerId, fName = '', lName = '' }) => (
            <Pressable
              key={playerId}
              disabled={!onAsk}
              isOn={isChosen(playerId)}
              onPress={() => onAsk?.(playerId, false)}
              onLongPress={() => onAsk?.(playerId, true)}
              style={[styles.card, isChosen(playerId) && styles.chosen, isOut(playerId) && { opacity: 0.5 }]}
            >
              <Avatar size={46} logoFilePath={DEFAULT_PROFILE} />
              <Box style={{ flex: 1, gap: 4 }}>
                <HtmlEntitiesText text={`${fName} ${lName}`} variant="semiBoldText13Black" />
                <Text variant="mediumText11DotColor">Player ID - {playerId}</Text>
              </Box>
            </Pressable>
          ))}
        </Box>
      }
    />
  )
}

/**
 * `chosen` has to follow `card` in the style list, because the later border colour wins.
 */
const styles = StyleSheet.create({
  card: { ...frame, flexDirection: 'row', alignItems: 'center', gap: 12, padding: 10 },
  chosen: { borderColor: newDesignColors.primaryColor },
})
