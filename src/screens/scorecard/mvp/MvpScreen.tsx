/*
 * Asks for the ranking of one match and hands it to the cards, together with functions that turn a
 * player's id into his team's name, a count of balls into overs and a press into the opening of
 * his profile. As long as there is no list with at least one player in it, the placeholder stands
 * there instead.
 */
import { getManOfTheMatchThunk } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { calculateOverNumber } from '#/scoring/engine/arithmetic'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box } from '#/ui/kit/Box'

import type { MatchTabProps } from '../matchTabs'
import { teamNameOfPlayer } from '../tables/rows'
import { MvpCards } from './MvpCards'

/** The MVP tab of a match: its five best players. */
export function MvpScreen({ clubId, matchId, info }: MatchTabProps) {
  const { t } = useTranslation()
  // A missing list and an empty one both fail the length test below, so the placeholder gets the
  // whole answer and not just its data.
  const ranking = useAnswer(getManOfTheMatchThunk, { clubId, matchId })
  return (
    <Box p={13} style={{ minHeight: 300 }}>
      {ranking.data?.length ? (
        <MvpCards
          ranking={ranking.data}
          count={5}
          teamNameOf={(playerId) => teamNameOfPlayer(Number(playerId), info)}
          oversOf={(balls) => calculateOverNumber(balls, info?.seriesType)}
          onPress={(playerId) => openScreen('UserProfileTabs', { playerId: Number(playerId) })}
        />
      ) : (
        <NothingThere answer={ranking} text={t('MVP_PLAYERS_EMPTY')} hideImage />
      )}
    </Box>
  )
}
