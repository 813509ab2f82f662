import { useEffect, useState } from 'react'

import { glDispatch } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import {
  calculateBallsInOver,
  CricketController,
  getManOfTheMatchThunk,
  type MvpPlayer,
  type PlayerId,
} from '#/scoring/engine'
import { EmptyDataComponent } from '#/ui/controls/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/LoaderComponent'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { PlayerStats } from './PlayerStats'
import { honoursOf } from './ranking'

const engine = new CricketController()

/** So many are shown before the scorer asks for all. */
const shownAtFirst = 4

interface MvpPlayersProps {
  clubId: number
  matchId: number
  selected?: PlayerId
  onSelect: (playerId: PlayerId) => void
}

/** The best players of a match, as the service ranks them. The first is chosen until another one is. */
export function MvpPlayers({ clubId, matchId, selected, onSelect }: MvpPlayersProps) {
  const { t } = useTranslation()
  const [ranking, setRanking] = useState<MvpPlayer[]>()
  const [isExpanded, setIsExpanded] = useState(false)

  useEffect(() => {
    const load = async () => {
      const players = (await glDispatch(getManOfTheMatchThunk({ clubId, matchId })))?.data ?? []
      setRanking(players)
      if (players[0]) onSelect(players[0].playerId)
    }
    if (clubId && matchId) void load()
    // Once: a later answer would take the scorer's choice away.
    // eslint-disable-next-line react-hooks/exhaustive-deps
  }, [])

  if (!ranking) {
    return (
      <Box h={300}>
        <LoaderComponent />
      </Box>
    )
  }
  if (!ranking.length) return <EmptyDataComponent hideImage title={t('MVP_PLAYERS_EMPTY')} />
  const honours = honoursOf(ranking)
  return (
    <Box style={{ gap: 10 }}>
      {ranking.slice(0, isExpanded ? undefined : shownAtFirst).map((player) => (
        <PlayerStats
          key={player.playerId}
          name={`${player.fName} ${player.lName}`}
          picture={player.profilePicURL}
          teamName={engine.getTeamNameByPlayerId(player.playerId)}
          points={player.totalPoints}
          honours={honours(player)}
          isSelected={player.playerId === selected}
          onPress={() => onSelect(player.playerId)}
          stats={[
            { title: 'Runs:', value: String(player.runsScored), inBracketValue: player.ballsFaced },
            {
              title: 'Bowling:',
              value: `${player.wickets}/${player.runsGiven} (${calculateBallsInOver(player.ballsBowled)})`,
            },
            { title: 'Catches:', value: String(player.catches) },
          ]}
        />
      ))}
      {!isExpanded && ranking.length > shownAtFirst && (
        <Pressable onPress={() => setIsExpanded(true)} style={{ alignSelf: 'center' }} p={12}>
          <HStack style={{ alignItems: 'center', gap: 6 }}>
            <Text variant="mediumText12Primary">View More</Text>
            <Icon name="chevronRight" size={14} color={newDesignColors.primaryColor} />
          </HStack>
        </Pressable>
      )}
    </Box>
  )
}
