import { useSelector } from 'react-redux'

import { isSameId } from '#/api/ids'
import { getSeriesListThunk } from '#/api/series'
import { getTeamsListThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin } from '#/core/state/selectors'

import { useSeriesAnswer, type SeriesTabProps } from '../seriesTab'
import { mayCreateTeam } from './mayCreateTeam'

/** The teams of the tab's series, and whether the user may add to them. */
export function useTeams(tab: SeriesTabProps) {
  const { page, clubId, seriesId } = tab
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useSeriesAnswer(getTeamsListThunk, tab, { clubId, seriesID: seriesId })
  const { seriesList = [] } = useAnswer(getSeriesListThunk, { clubId }).data ?? {}
  const listed = seriesList.find(({ seriesID }) => isSameId(seriesID, seriesId))
  return {
    answer,
    // A new team joins it also while its name isn't known yet.
    series: listed ?? (seriesId ? { seriesID: Number(seriesId), seriesName: '' } : undefined),
    isGuest,
    // The form that opens from the page of a series lets the user choose among its divisions.
    mayCreate: !isGuest && mayCreateTeam(answer.data, page === 'series' ? [] : seriesList, seriesId),
  }
}
