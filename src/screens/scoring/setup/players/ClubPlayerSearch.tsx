/*
 * Searches a club's players by name and lets the user tick those to bring in. The typed name is
 * the only state held here; useClubPlayers turns it into the found players. The ticks belong to
 * the parent: a tap builds a new map of picked players and hands it to onChange, and the cards
 * change once the parent passes that map back as picked.
 */
import { useState } from 'react'
import { FlatList } from 'react-native'

import type { ListedPlayer } from '#/api/players'
import { fullName } from '#/core/format'
import { useTranslation } from '#/i18n'
import type { PlayerNames } from '#/scoring/engine'
import { useClubPlayers } from '#/screens/shared/useClubPlayers'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'

import { PlayerCard } from './PlayerCard'

interface ClubPlayerSearchProps {
  clubId: number
  teamId?: number
  /** Who plays already, and isn't offered. */
  playing: PlayerNames
  /**
   * Full names by player id. The keys decide who is picked.
   */
  picked: PlayerNames
  /** Nobody more can be picked. */
  isFull: boolean
  onChange: (picked: PlayerNames) => void
}

/** Finds players of a club by name. */
export function ClubPlayerSearch({ clubId, teamId, playing, picked, isFull, onChange }: ClubPlayerSearchProps) {
  const { t } = useTranslation()
  const [name, setName] = useState<string>()
  const { found, isSearching } = useClubPlayers({ clubId, teamId }, name)

  const toggle = (player: ListedPlayer) => () => {
    // Takes the tapped player out of a copy and leaves the parent's map untouched. With 7 and 9
    // picked, a tap on 7 passes on just 9, and a tap on 12 passes on 7, 9 and 12.
    const { [player.playerID]: present, ...others } = picked
    onChange(present === undefined ? { ...picked, [player.playerID]: fullName(player) } : others)
  }
  return (
    <Box style={{ flex: 1 }}>
      <Box p={13}>
        <FloatingInput label={t('PLAYER_NAME')} isDefalutFocused value={name} onChange={setName} />
      </Box>
      {isSearching ? (
        <LoaderComponent />
      ) : (
        <FlatList
          data={found.filter(({ playerID }) => !playing[playerID])}
          extraData={picked}
          keyExtractor={({ playerID }) => String(playerID)}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={{ gap: 10, paddingHorizontal: 13, paddingBottom: 13 }}
          renderItem={({ item }) => {
            // A picked player stays enabled when the side is full, or nobody could be swapped for
            // another.
            const isPicked = item.playerID in picked
            return (
              <PlayerCard
                playerId={item.playerID}
                name={fullName(item)}
                isPicked={isPicked}
                isDisabled={isFull && !isPicked}
                onSelect={toggle(item)}
              />
            )
          }}
        />
      )}
    </Box>
  )
}
