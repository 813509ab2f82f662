import { useFocusEffect, useRoute, type RouteProp } from '@react-navigation/native'
import { useCallback, useState, type ReactElement } from 'react'

import { getSeriesListThunk } from '#/api/series'
import type { LeaderboardIds, RankedPlayer } from '#/api/statistics'
import { getTeamsListThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { getTransformedTeamsList } from '#/core/format'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { newestFirst, seriesOfYear, seriesOptions } from '#/screens/shared/seriesChoice'
import { AdBanner } from '#/ui/ads/ads'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { SwiperTabs } from '#/ui/controls/tabs/SwiperTabs'
import { Box } from '#/ui/kit/Box'

import { getInitialTabs } from './category'
import { CategoryPage } from './CategoryPage'
import { LeaderboardFilter, type LeaderboardFilters } from './LeaderboardFilter'
import { leaderboards, type Leaderboard } from './leaderboards'

/** The best batters, bowlers or fielders of a series, with a tab for each thing to be the best at. */
export default function LeaderboardScreen() {
  const { name, params } = useRoute<RouteProp<RootRoutes, keyof typeof leaderboards>>()
  const { clubId, seriesId, teamId, year, showSeriesDropdown, initialTab } = params
  const [filters, setFilters] = useState<LeaderboardFilters>({ selectedSeries: seriesId })
  const [saved, setSaved] = useState<{ choice: LeaderboardIds; time: number }>()
  const save = (choice: LeaderboardIds) => setSaved((before) => ({ choice, time: (before?.time ?? 0) + 1 }))

  // What was chosen holds until another screen opens.
  useFocusEffect(
    useCallback(() => {
      return () => {
        setFilters({})
        setSaved(undefined)
      }
    }, []),
  )

  const { selectedSeries = seriesId, selectedTeam, selectedPowerplay } = filters
  const series = useAnswer(getSeriesListThunk, showSeriesDropdown ? { clubId } : undefined)
  const teams = useAnswer(getTeamsListThunk, { clubId, seriesID: selectedSeries })
  const offered = leaderboards[name].offersAllSeries
    ? seriesOptions(series.data?.seriesList ?? [])
    : seriesOptions(seriesOfYear(newestFirst(series.data?.seriesList), year))
  const powerplay = selectedPowerplay === 'Powerplay' ? 1 : undefined
  return (
    <Box style={{ flex: 1 }}>
      <Board
        key={saved?.time}
        {...leaderboards[name]}
        choice={saved?.choice ?? { clubId, seriesId, teamId }}
        initialTab={initialTab}
        filter={
          <LeaderboardFilter
            filters={filters}
            onChange={setFilters}
            series={showSeriesDropdown && { ...series, data: offered }}
            teams={{ ...teams, data: getTransformedTeamsList(teams.data?.teamsList) ?? [] }}
            onSave={() => save({ clubId, seriesId: selectedSeries, teamId: selectedTeam, powerplay })}
          />
        }
      />
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
    </Box>
  )
}

interface BoardProps extends Leaderboard<RankedPlayer> {
  choice: LeaderboardIds
  initialTab?: string
  filter: ReactElement
}

function Board({ question, emptyText, categories, choice, initialTab, filter, ...board }: BoardProps) {
  const { t } = useTranslation()
  const answer = useAnswer(question, choice, { onFocus: true })
  const { data = [], isLoading } = answer
  if (!data.length) {
    return (
      <>
        {!isLoading && <Box style={{ alignItems: 'flex-end', paddingHorizontal: 13, paddingTop: 10 }}>{filter}</Box>}
        <NothingThere answer={answer} text={t(emptyText)} />
      </>
    )
  }
  return (
    <SwiperTabs
      tabs={categories.map((category) => ({
        label: t(category.title),
        component: <CategoryPage {...board} category={category} data={data} />,
      }))}
      initialTab={getInitialTabs(categories, initialTab)}
      renderInTabs={filter}
    />
  )
}
