import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { selectMatch } from '#/screens/scorecard/selectMatch'
import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfListItem } from '#/screens/shared/matchSummary'
import { NothingThere } from '#/ui/controls/NothingThere'
import { TabList } from '#/ui/controls/TabList'

import { getPlayerMatchesThunk } from '../profileThunks'

/** The matches that a player has played or plays now. */
export function MatchesScreen({ playerId }: { playerId: number }) {
  const { t } = useTranslation()
  const answer = useAnswer(getPlayerMatchesThunk, { playerId }, { onFocus: true })
  return (
    <TabList
      data={answer.data?.cricketMatches}
      keyOf={({ clubId, matchId }, index) => (matchId ? `${clubId} ${matchId}` : index)}
      renderRow={(match) => (
        <MatchCard
          match={summaryOfListItem(match)}
          isResult
          onPress={() => openScreen('ScoreCardScreen', selectMatch({ ...match }))}
          style={{ marginHorizontal: 15, marginBottom: 10 }}
        />
      )}
      empty={<NothingThere answer={answer} text={t('MY_GAMES_MATCHES_EMPTY')} hideImage />}
      onEndReached={answer.loadMore}
      onRefresh={answer.reload}
    />
  )
}
