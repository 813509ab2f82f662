/*
 * Lists a league's series and divisions, and lets a user view, edit or delete the one he presses.
 * The press sets `chosen`, from which `kindOfSeries` and `seriesActions` work out what the action
 * sheet offers. Its delete action only opens the dialog through `isAsking`; confirming runs
 * `deleteSeries` within `useBusy`. While that is under way the choices are hidden and the rows
 * emptied, so the loader shows instead of the list.
 */
import { useRef, useState, type ReactNode } from 'react'
import { useSelector } from 'react-redux'

import type { Id } from '#/api/ids'
import { getSeriesListThunk, type SeriesListItem } from '#/api/series'
import { deleteDivisionThunk, deleteStandardSeriesThunk } from '#/api/seriesSettings'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { isDone } from '#/core/rest/judge'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { nameOfSeries, newestFirst, seriesOfYear } from '#/screens/shared/seriesChoice'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import { DeleteModal } from '#/ui/controls/dialogs/DeleteModal'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'

import { CreateButton } from '../FloatingButton'
import { ListRow } from '../ListRow'
import { kindOfSeries, seriesActions } from './seriesActions'

interface SeriesScreenProps {
  clubId: Id
  /** The year that was chosen on another tab. While there is one, `choices` offer the others. */
  year?: Id
  choices?: ReactNode
  onPressCreateSeries: () => void
}

/** The series of a league and their divisions, with what an administrator can do with each. */
export function SeriesScreen({ clubId, year, choices, onPressCreateSeries }: SeriesScreenProps) {
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useAnswer(getSeriesListThunk, { clubId }, { onFocus: true })
  const sheet = useRef<ActionSheetHandle>(null)
  const [chosen, setChosen] = useState<SeriesListItem>()
  // Set by the sheet's delete action; cleared when the dialog is cancelled or closed and when the
  // deletion starts.
  const [isAsking, setIsAsking] = useState(false)
  const { isBusy: isDeleting, run } = useBusy()
  // The whole list is kept here, and only the rows are narrowed to the year.
  const list = newestFirst(answer.data?.seriesList)
  // A guest may not create, whatever the service answers. For others `canCreate` must be exactly
  // 1, so nothing is offered before the answer is there.
  const mayCreate = !isGuest && answer.data?.canCreate === 1

  // Judged against the whole list, not the rows of the year: a series is advanced because another
  // names it as its parent, and that one may be filtered out. Undefined until a row is pressed,
  // which leaves the sheet without items.
  const kind = chosen && kindOfSeries(chosen, list)

  // `kind` is read from the render and belongs to `chosen`, so `series` must be that same one.
  async function deleteSeries(series: SeriesListItem) {
    const { seriesID, parentSeriesId } = series
    // Closed before the request, so the dialog doesn't stand over the loader while the answer is
    // awaited.
    setIsAsking(false)
    // A division takes two ids. Division 40 of series 12 is sent as `seriesId` 12 and `divisionId`
    // 40. The parent is sure to be there, as `kindOfSeries` says "division" only where
    // `parentSeriesId` is truthy. Everything else is deleted by its own id alone.
    const deletion =
      kind === 'division'
        ? deleteDivisionThunk({ leagueId: clubId, seriesId: parentSeriesId!, divisionId: seriesID })
        : deleteStandardSeriesThunk({ leagueId: clubId, seriesId: seriesID })
    const reply = await told(decodeEntities(nameOfSeries(series)), deletion)
    // The toast needs both a reply that counts as done and a text in it; without a text a
    // successful deletion shows none here.
    if (isDone(reply) && reply.message?.text) ShowToast({ title: reply.message.text })
  }

  return (
    <>
      {!isDeleting && choices}
      <TabList
        data={isDeleting ? [] : seriesOfYear(list, year)}
        keyOf={({ seriesID }) => seriesID}
        renderRow={(series) => (
          <ListRow
            title={nameOfSeries(series)}
            logo={series.logo_file_path}
            initials={series.seriesName}
            facts={[
              [t('SERIES_TYPE'), series.seriesType],
              [t('SERIES_DATE'), series.year],
            ]}
            onPress={() => {
              // `chosen` stays set after the sheet closes, because the dialog and the deletion
              // still need it.
              setChosen(series)
              sheet.current?.open()
            }}
          />
        )}
        empty={
          isDeleting ? (
            <LoaderComponent />
          ) : (
            <Box pb={20} style={{ gap: 20 }}>
              <NothingThere
                answer={answer}
                text={t(mayCreate ? 'LEAGUE_SERIES_EMPTY' : 'LEAGUE_SERIES_EMPTY_NORMAL')}
                hideImage
              />
              {mayCreate && <CreateButton title={t('CREATE_SERIES')} onPress={onPressCreateSeries} />}
            </Box>
          )
        }
        footer={<Box h={70} />}
        onRefresh={answer.reload}
      />
      <ActionSheetComponent
        ref={sheet}
        actionSheetItems={
          chosen && kind ? seriesActions(chosen, { clubId, kind, isGuest, onDelete: () => setIsAsking(true) }) : []
        }
      />
      <DeleteModal
        showModal={isAsking}
        description={`Are you sure you want to delete this ${kind === 'division' ? 'Division' : 'Series'}`}
        onClickOk={() => void run(() => deleteSeries(chosen!))}
        onClickCancel={() => setIsAsking(false)}
        onClose={() => setIsAsking(false)}
      />
    </>
  )
}
