/*
 * Shows a ranking of players by points, with a picker of series above it if the route asks for
 * one. The chosen series is local state that feeds the question for the rankings, so a new choice
 * leads to another table. While there are no rows, `NothingThere` takes the table's place and gets
 * the whole answer to judge by.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { isSameId } from '#/api/ids'
import { getSeriesListThunk } from '#/api/series'
import { getPlayerRankingsThunk, type PlayerRankingRow } from '#/api/statistics'
import { useAnswer } from '#/core/answers/useAnswer'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { FilterPill } from '#/screens/shared/FilterPill'
import { newestFirst, seriesOptions } from '#/screens/shared/seriesChoice'
import { AdBanner } from '#/ui/ads/ads'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box } from '#/ui/kit/Box'

import { PlayersTable, type Column } from './PlayersTable'

/** Stands for a series that the league's list doesn't have. */
const allSeries = { id: 'All Series', value: 'All Series' }

/**
 * Five columns are capped at 200 / 5 = 40 points each, so "Total", which would need 10 + 7 × 5 =
 * 45, gets 40.
 */
const columns: Column<PlayerRankingRow>[] = [
  { title: 'Bat', text: ({ battingPoints }) => battingPoints },
  { title: 'Ball', text: ({ bowlingPoints }) => bowlingPoints },
  { title: 'Field', text: ({ fieldingPoints }) => fieldingPoints },
  { title: 'Oth', text: ({ otherPoints }) => otherPoints },
  { title: 'Total', text: ({ total }) => total },
]

/** The players of a series by the points that the service gives them, in its order. */
export default function TopPerformerOfSeriesScreen() {
  const { params } = useRoute<RouteProp<RootRoutes, 'Top Performer of Series'>>()
  const { clubId, teamId, showSeriesDropdown } = params
  const { t } = useTranslation()
  // The route only supplies the first series; later choices stay in this screen and don't change
  // the route's parameters.
  const [seriesId, setSeriesId] = useState(params.seriesId)
  // The list of series serves the picker alone, so without the picker no league is named here.
  const series = useAnswer(getSeriesListThunk, showSeriesDropdown ? { clubId } : undefined)
  const rankings = useAnswer(getPlayerRankingsThunk, { clubId, seriesId, teamId })
  // Empty until the list has come. The picker then finds no match for the series and shows
  // `allSeries`.
  const choices = seriesOptions(newestFirst(series.data?.seriesList))
  return (
    <Box pt={10} style={{ flex: 1 }}>
      {showSeriesDropdown && (
        <FilterPill
          title={t('SELECT_SERIES')}
          data={choices}
          value={choices.find(({ id }) => isSameId(id, seriesId)) ?? allSeries}
          onChoose={({ id }) => setSeriesId(id)}
          style={{ marginHorizontal: 13, marginBottom: 10 }}
        />
      )}
      {rankings.data?.length ? (
        <PlayersTable data={rankings.data} columns={columns} />
      ) : (
        <NothingThere answer={rankings} text={t('RANKINGS_EMPTY')} hideImage />
      )}
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
    </Box>
  )
}
