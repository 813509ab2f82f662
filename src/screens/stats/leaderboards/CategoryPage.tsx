import { useMemo } from 'react'

import type { RankedPlayer } from '#/api/statistics'
import { fullName } from '#/core/format'
import { useTranslation } from '#/i18n'
import { TopPerformerOfTheSeriesCard } from '#/screens/shared/TopPerformerOfTheSeriesCard'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { Box } from '#/ui/kit/Box'

import { openProfile, PlayersTable } from '../PlayersTable'
import { ranking, type Category } from './category'
import type { Leaderboard } from './leaderboards'

interface CategoryPageProps extends Pick<Leaderboard<RankedPlayer>, 'inningsOf' | 'hasPlainNames'> {
  category: Category<RankedPlayer>
  data: RankedPlayer[]
}

/** The first three of a category, and below them everybody. */
export function CategoryPage({ category, data, inningsOf, hasPlainNames }: CategoryPageProps) {
  const { t } = useTranslation()
  const { title, unit, figure, cardFigure = figure, columns, isAsSent, hasAds } = category
  const ranked = useMemo(() => ranking(category, data), [category, data])
  return (
    <PlayersTable
      data={isAsSent ? data : ranked}
      columns={columns}
      withPlaces
      hasPlainNames={hasPlainNames}
      hasAds={hasAds}
      header={
        <Box style={{ gap: 10 }}>
          {ranked.slice(0, 3).map((row, index) => (
            <TopPerformerOfTheSeriesCard
              key={index}
              index={index + 1}
              icon={row.profilepic_file_path}
              playerName={fullName(row)}
              teamName={row.teamName}
              value={`${cardFigure(row) ?? 0} ${unit}`}
              innings={inningsOf(row)}
              onPress={() => openProfile(row)}
            />
          ))}
          <LiveScoringSectionHeaderComponent
            title={t(title)}
            hideViewMore
            containerStyle={{ paddingHorizontal: 0, marginTop: 0 }}
          />
        </Box>
      }
    />
  )
}
