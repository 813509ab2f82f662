import { useEffect, useState } from 'react'

import { getManOfTheMatchThunk } from '#/api/matches'
import { ask } from '#/core/answers/held'
import { useTranslation } from '#/i18n'
import { calculateBallsInOver, CricketController, type MvpPlayer, type PlayerId } from '#/scoring/engine'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { MvpCards } from './MvpCards'

const engine = new CricketController()

/** So many are shown before the scorer asks for all. */
const shownAtFirst = 4

interface MvpPlayersProps {
  clubId: number
  matchId: number
  selected?: PlayerId
  onSelect: (playerId: PlayerId) => void
}

/** The best players of the match that is scored, to choose from. The first is chosen until another one is. */
export function MvpPlayers({ clubId, matchId, selected, onSelect }: MvpPlayersProps) {
  const { t } = useTranslation()
  const [ranking, setRanking] = useState<MvpPlayer[]>()
  const [isExpanded, setIsExpanded] = useState(false)

  useEffect(() => {
    const load = async () => {
      const players = (await ask(getManOfTheMatchThunk, { clubId, matchId }))?.data ?? []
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
  return (
    <Box style={{ gap: 10 }}>
      <MvpCards
        ranking={ranking}
        count={isExpanded ? undefined : shownAtFirst}
        teamNameOf={(playerId) => engine.getTeamNameByPlayerId(playerId)}
        oversOf={calculateBallsInOver}
        selected={selected ?? null}
        onPress={onSelect}
      />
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
