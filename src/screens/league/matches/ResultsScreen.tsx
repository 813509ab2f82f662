import { useRef, useState } from 'react'

import { useAnswer } from '#/core/answers/useAnswer'
import { isDone } from '#/core/rest/judge'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { deleteScoreCardThunk } from '#/screens/scorecard/scoreCardThunks'
import { selectMatch } from '#/screens/scorecard/selectMatch'
import { MatchCard } from '#/screens/shared/MatchCard'
import { summaryOfListItem } from '#/screens/shared/matchSummary'
import type { MatchListItem } from '#/screens/shared/matchTypes'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/ActionSheetComponent'
import { ModalMessage } from '#/ui/controls/InfoModal'
import { ModalComponent } from '#/ui/controls/ModalComponent'
import { NothingThere } from '#/ui/controls/NothingThere'
import { TabList } from '#/ui/controls/TabList'
import { toastRefusal } from '#/ui/controls/toastRefusal'

import { getLeagueMatchesThunk } from '../leagueThunks'
import { cardStyle, type MatchListProps } from './matchList'

const emptyTexts = {
  league: 'LEAGUE_RESULTS_EMPTY',
  series: 'SERIES_RESULTS_EMPTY',
  team: 'TEAM_RESULTS_EMPTY',
} as const

/** Matches that are being played or have been. */
export function ResultsScreen({ page, clubId, filter: { seriesId, teamId }, choices }: MatchListProps) {
  const { t } = useTranslation()
  const answer = useAnswer(getLeagueMatchesThunk, { clubId, seriesId, teamId }, { onFocus: true })
  const sheet = useRef<ActionSheetHandle>(null)
  const [managed, setManaged] = useState<MatchListItem>()
  const [isAsking, setIsAsking] = useState(false)
  const [isDeleting, setIsDeleting] = useState(false)

  async function deleteScorecard() {
    setIsDeleting(true)
    const reply = await dispatch(
      deleteScoreCardThunk({ clubId: Number(managed?.clubId), matchId: Number(managed?.matchId) }),
    ).unwrap()
    setIsDeleting(false)
    setIsAsking(false)
    if (isDone(reply)) await answer.reload()
    else toastRefusal(reply)
  }
  return (
    <>
      {choices}
      <TabList
        data={answer.data}
        keyOf={({ clubId: club, matchId }, index) => (matchId ? `${club} ${matchId}` : index)}
        renderRow={(match) => (
          <MatchCard
            match={summaryOfListItem(match)}
            isResult
            onPress={() => openScreen('ScoreCardScreen', selectMatch({ ...match }))}
            onMore={
              match.canDelete === 1
                ? () => {
                    setManaged(match)
                    sheet.current?.open()
                  }
                : undefined
            }
            style={cardStyle}
          />
        )}
        empty={<NothingThere answer={answer} text={t(emptyTexts[page])} hideImage />}
        onEndReached={answer.loadMore}
        onRefresh={answer.reload}
      />
      <ActionSheetComponent
        ref={sheet}
        title={t('ADMIN_ACTIONS')}
        actionSheetItems={[{ title: t('DELETE_SCORECARD'), action: () => setIsAsking(true) }]}
      />
      <ModalComponent
        showModal={isAsking}
        headerTitle={t('DELETE_MATCH')}
        rightButtonTitle={t('YES')}
        submitButtonProps={{ loading: isDeleting }}
        onClickOk={() => void deleteScorecard()}
        onClickCancel={() => !isDeleting && setIsAsking(false)}
        hideCloseIcon
      >
        <ModalMessage text={t('ARE_YOU_SURE_TO_DELETE_THE_MATCH')} />
      </ModalComponent>
    </>
  )
}
