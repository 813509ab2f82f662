/*
 * Lists a league's, series' or team's matches and lets those who may delete one. Deletion runs in
 * steps: a match's menu opens the action sheet, its item asks for confirmation in a modal, and a
 * yes sends the request. `managed` carries the match from the list to the sheet, and `useAsked`
 * carries it from there through the modal.
 */
import { useRef, useState } from 'react'

import { getLeagueMatchesThunk, type MatchListItem } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { deleteMatch } from '#/screens/shared/deleteMatch'
import { MatchList } from '#/screens/shared/MatchList'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'
import { useAsked } from '#/ui/controls/dialogs/useAsked'

import type { MatchListProps } from './matchList'

/**
 * Keyed by `page`, so a new kind of page needs a text here. `as const` keeps the values as literal
 * keys for `t`.
 */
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
  // Despite the name, `deleted` is the match that is being asked about; the modal is open as long
  // as it is set.
  const { about: deleted, isBusy, ask, close, confirm } = useAsked<MatchListItem>()

  // Only rows whose `canDelete` is exactly 1 get this handler. The match is stored because the
  // sheet's item is called without one.
  const manage = (match: MatchListItem) => {
    setManaged(match)
    sheet.current?.open()
  }
  // Uses the match's own club id rather than the page's, and turns both ids into numbers, as they
  // may be texts.
  const deleteScorecard = (match: MatchListItem) =>
    told(t('DELETE_SCORECARD'), deleteMatch({ clubId: Number(match.clubId), matchId: Number(match.matchId) }))
  return (
    <>
      {choices}
      <MatchList
        answer={answer}
        matches={answer.data}
        emptyText={t(emptyTexts[page])}
        isResult
        loadingText="Load More"
        onMore={(match) => (match.canDelete === 1 ? () => manage(match) : undefined)}
      />
      <ActionSheetComponent
        ref={sheet}
        title={t('ADMIN_ACTIONS')}
        actionSheetItems={[{ title: t('DELETE_SCORECARD'), action: () => managed && ask(managed) }]}
      />
      <ModalComponent
        showModal={Boolean(deleted)}
        headerTitle={t('DELETE_MATCH')}
        rightButtonTitle={t('YES')}
        isBusy={isBusy}
        onClickOk={() => void confirm(deleteScorecard)}
        onClickCancel={close}
        onClose={close}
      >
        <ModalMessage text={t('ARE_YOU_SURE_TO_DELETE_THE_MATCH')} />
      </ModalComponent>
    </>
  )
}
