import { StyleSheet } from 'react-native'

import { isSameId, type Id } from '#/api/ids'
import type { SeriesListItem } from '#/api/series'
import { useTranslation } from '#/i18n'
import { FilterPill } from '#/screens/shared/FilterPill'
import { chooseYear, seriesOfYear, seriesOptions, yearsOf, type LeagueFilter } from '#/screens/shared/seriesChoice'
import { HStack } from '#/ui/kit/Box'

import { TeamFilterButton } from './TeamFilter'

/** These are never sent: they leave the list unlimited. */
const allYears = { id: 'All Years', value: 'All Years' }
const allSeries = { id: 'All Series', value: 'All Series' }

interface LeagueFilterRowProps {
  clubId: Id
  /** The league's series, newest first. */
  seriesList: SeriesListItem[]
  filter: LeagueFilter
  onChange: (filter: LeagueFilter) => void
  /** The one series that is shown, for tabs that can't show all. */
  shown?: SeriesListItem
  /** Offers the teams too. */
  withTeams?: boolean
  /** Leaves the series to the year. */
  withoutSeries?: boolean
}

/** The choices above a tab of a league. All tabs share them. */
export function LeagueFilterRow({
  clubId,
  seriesList,
  filter,
  onChange,
  shown,
  withTeams = false,
  withoutSeries = false,
}: LeagueFilterRowProps) {
  const { t } = useTranslation()
  const years = [allYears, ...yearsOf(seriesList).map((year) => ({ id: year, value: String(year) }))]
  const ofYear = seriesOptions(seriesOfYear(seriesList, filter.year))
  const mayShowAll = !shown && !filter.year
  const chosenId = shown?.seriesID ?? filter.seriesId
  return (
    <HStack style={styles.row}>
      <FilterPill
        title={t('SELECT_YEAR')}
        data={years}
        value={years.find(({ id }) => isSameId(id, filter.year)) ?? allYears}
        onChoose={({ id }) => onChange(chooseYear(seriesList, id === allYears.id ? undefined : id))}
      />
      {!withoutSeries && (
        <FilterPill
          title={t('SELECT_SERIES')}
          data={mayShowAll ? [allSeries, ...ofYear] : ofYear}
          value={ofYear.find(({ id }) => isSameId(id, chosenId)) ?? allSeries}
          isPreset={Boolean(shown && !filter.seriesId)}
          onChoose={({ id }) => onChange({ year: filter.year, seriesId: id === allSeries.id ? undefined : id })}
          style={styles.series}
        />
      )}
      {withTeams && <TeamFilterButton clubId={clubId} filter={filter} onChange={onChange} />}
    </HStack>
  )
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 8, paddingHorizontal: 13, paddingVertical: 10 },
  series: { flex: 1 },
})
