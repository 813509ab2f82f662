import { useSelector } from 'react-redux'

import { useAnswer } from '#/core/answers/useAnswer'
import { getParentSeriesIds } from '#/core/format'
import { getSkipLogin } from '#/core/state/selectors'

import { isSameId } from '../filter/seriesChoice'
import { getSeriesListThunk, getTeamsListThunk } from '../leagueThunks'
import { useSeriesAnswer, type SeriesTabProps } from '../seriesTab'

/** The teams of the tab's series, and whether the user may add to them. */
export function useTeams(tab: SeriesTabProps) {
  const { page, clubId, seriesId } = tab
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useSeriesAnswer(getTeamsListThunk, tab, { clubId, seriesID: seriesId })
  const { seriesList = [] } = useAnswer(getSeriesListThunk, { clubId }).data ?? {}
  // On a league's page teams join the divisions of a series, where it has some.
  const isOpen = page === 'series' || !getParentSeriesIds(seriesList).some((id) => isSameId(id, seriesId))
  return {
    answer,
    series: seriesList.find(({ seriesID }) => isSameId(seriesID, seriesId)),
    isGuest,
    mayCreate: !isGuest && answer.data?.canCreate === 1 && isOpen,
  }
}
