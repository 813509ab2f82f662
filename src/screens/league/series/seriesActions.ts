/*
 * Works out the kind of a series and builds the items of its action sheet. The kind decides the
 * titles, the screen for editing and whether adding a division or deleting is offered; the guest
 * state and the series' own rights then narrow the items. Viewing and editing navigate directly,
 * while deleting is left to the caller's `onDelete`.
 */
import type { Id } from '#/api/ids'
import type { SeriesListItem } from '#/api/series'
import { getParentSeriesIds } from '#/core/format'
import { openScreen } from '#/navigation/navigate'
import type { ActionSheetItem } from '#/ui/controls/dialogs/ActionSheetComponent'

/** How the service's administrators know the kinds. */
const names = { advanced: 'Adavanced Series', division: 'Division', standard: 'Series' } as const
type SeriesKind = keyof typeof names

/** An advanced series whose divisions aren't listed is taken for a standard one. */
export function kindOfSeries({ seriesID, parentSeriesId }: SeriesListItem, list: SeriesListItem[]): SeriesKind {
  // Comes first, so a series that others name as parent is advanced even if it has a parent
  // itself.
  if (getParentSeriesIds(list).includes(seriesID)) return 'advanced'
  return parentSeriesId ? 'division' : 'standard'
}

interface Circumstances {
  clubId: Id
  kind: SeriesKind
  isGuest: boolean
  onDelete: () => void
}

/** What can be done with a series. An advanced one can't be deleted here. */
export function seriesActions(series: SeriesListItem, { clubId, kind, isGuest, onDelete }: Circumstances) {
  const { seriesID, parentSeriesId, canUpdate, canDelete } = series
  const isAdvanced = kind === 'advanced'
  // The screens for managing get their ids as strings; the view passes the id on as it came.
  const seriesId = String(seriesID)
  const view = () => {
    if (seriesID) openScreen('LeagueSeriesTabs', { clubId, seriesId: seriesID })
  }
  function edit() {
    if (isAdvanced) return openScreen('ManageAdvancedSeriesScreen', { mode: 'Edit', clubId, seriesId })
    // Division 40 of series 12 gives `seriesId` '12' and `divisionId` '40'; standard series 41
    // gives just `seriesId` '41'.
    const ids = kind === 'division' ? { seriesId: String(parentSeriesId), divisionId: seriesId } : { seriesId }
    openScreen('ManageSeriesScreen', { mode: 'Edit', type: kind, clubId, ...ids })
  }
  const addDivision = () => openScreen('ManageSeriesScreen', { mode: 'Add', type: 'division', clubId, seriesId })

  const actions: ActionSheetItem[] = [{ title: `View ${names[kind]}`, action: view }]
  // A guest leaves with the view action alone, before any right is looked at.
  if (isGuest) return actions
  if (canUpdate) actions.push({ title: `${isAdvanced ? 'Update' : 'Edit'} ${names[kind]}`, action: edit })
  if (canUpdate && isAdvanced) actions.push({ title: 'Add Division', action: addDivision })
  if (canDelete && !isAdvanced) actions.push({ title: `Delete ${names[kind]}`, action: onDelete })
  return actions
}
