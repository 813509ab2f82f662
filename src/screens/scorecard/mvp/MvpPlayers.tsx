/*
 * Loads the ranking of the scored match once, reports its first player to the parent as chosen,
 * and shows the cards to pick another. The choice itself lives in the parent and comes back as a
 * prop; the reply and the expanded state live here.
 */
import { useEffect, useEffectEvent, useState } from 'react'

import { getManOfTheMatchThunk } from '#/api/matches'
import { ask } from '#/core/answers/held'
import { isDone, type Reply } from '#/core/rest/judge'
import { useMatchSession } from '#/core/state/gl'
import { useTranslation } from '#/i18n'
import { calculateBallsInOver, type MvpPlayer, type PlayerId } from '#/scoring/engine'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack, Pressable } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { MvpCards } from './MvpCards'

/** So many are shown before the scorer asks for all. */
const shownAtFirst = 4

interface MvpPlayersProps {
  selected?: PlayerId
  onSelect: (playerId: PlayerId) => void
}

/** The best players of the match that is scored, to choose from. The first is chosen until another one is. */
export function MvpPlayers({ selected, onSelect }: MvpPlayersProps) {
  const session = useMatchSession()
  const { t } = useTranslation()
  const [reply, setReply] = useState<Reply<MvpPlayer[]>>()
  const [isExpanded, setIsExpanded] = useState(false)

  // The placeholder uses this for its reload too, so a successful retry also chooses the first
  // player.
  const load = () =>
    ask(getManOfTheMatchThunk, session.ids).then((answer) => {
      // No answer is stored as a failure, because an empty reply means that loading still goes on.
      setReply(answer ?? { responseState: false })
      const [best] = answer?.data ?? []
      if (best) onSelect(best.playerId)
    })
  // Once: a later answer would take the scorer's choice away.
  const loadAtFirst = useEffectEvent(load)
  // The effect event sees the current session and onSelect without making them dependencies that
  // would load again.
  useEffect(() => {
    void loadAtFirst()
  }, [])

  const ranking = reply?.data ?? []
  // An empty ranking can mean loading, a failure or a match without ranked players; the answer
  // built below tells them apart.
  if (!ranking.length) {
    return (
      <Box h={300}>
        <NothingThere
          answer={{ isLoading: !reply, failure: reply && !isDone(reply) ? reply : undefined, reload: load }}
          text={t('MVP_PLAYERS_EMPTY')}
          hideImage
        />
      </Box>
    )
  }
  // Without a count the cards show everybody. A missing choice is passed as null, since MvpCards
  // takes undefined to mean that there is nothing to choose.
  return (
    <Box style={{ gap: 10 }}>
      <MvpCards
        ranking={ranking}
        count={isExpanded ? undefined : shownAtFirst}
        teamNameOf={(playerId) => session.engine.getTeamNameByPlayerId(playerId)}
        oversOf={(balls) => calculateBallsInOver(session.continueScoring, balls)}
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
