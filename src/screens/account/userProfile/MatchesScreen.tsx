/*
 * Asks for the matches of one player and gives MatchList both the whole answer and the list in it,
 * which is undefined as long as there is no data.
 */
import { getPlayerMatchesThunk } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { MatchList } from '#/screens/shared/MatchList'

/** The matches that a player has played or plays now. */
export function MatchesScreen({ playerId }: { playerId: number }) {
  const { t } = useTranslation()
  const answer = useAnswer(getPlayerMatchesThunk, { playerId }, { onFocus: true })
  return (
    <MatchList answer={answer} matches={answer.data?.cricketMatches} emptyText={t('MY_GAMES_MATCHES_EMPTY')} isResult />
  )
}
