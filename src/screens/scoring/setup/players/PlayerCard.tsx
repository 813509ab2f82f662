import { memo } from 'react'

import type { PlayerId } from '#/scoring/engine'
import { PlayerRow, type PlayerRowProps } from '#/screens/shared/PlayerRow'

import { BattingPosition } from './BattingPosition'

interface PlayerCardProps extends Omit<PlayerRowProps, 'idText' | 'onPress' | 'children'> {
  playerId: PlayerId
  /** The service has yet to give him his real id. */
  isNew?: boolean
  isPicked: boolean
  /** Asks where in the order a picked player bats. */
  asksBattingPosition?: boolean
  onSelect: (playerId: PlayerId) => void
}

/** A player to pick from a list. Lists are long: a card is drawn again only when something about it changes. */
export const PlayerCard = memo(function PlayerCard({
  playerId,
  isNew = false,
  asksBattingPosition = false,
  onSelect,
  ...player
}: PlayerCardProps) {
  const hasPosition = player.isPicked && asksBattingPosition
  return (
    <PlayerRow
      {...player}
      idText={`${hasPosition ? 'ID' : 'Player ID'} - ${isNew ? 'N/A' : playerId}`}
      onPress={() => onSelect(playerId)}
    >
      {hasPosition && <BattingPosition playerId={playerId} />}
    </PlayerRow>
  )
})
