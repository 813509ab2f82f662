/*
 * Shows a player's totals and, below them, the figures that the current filter picks from the
 * answer. The saved filter is fitted to the figures on every render, and that fitted filter drives
 * the cards, the line of description and the dialog alike. Saving in the dialog stores a new
 * filter here, which leads to new figures.
 */
import { useState } from 'react'
import { StyleSheet, useWindowDimensions } from 'react-native'

import type { CareerRow, CareerStats } from '#/api/statistics'
import type { AnswerView } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { TotalCard } from '#/ui/controls/cards/TotalCard'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'
import { Box, HStack } from '#/ui/kit/Box'
import { IconButton } from '#/ui/kit/Icon'
import { Text } from '#/ui/kit/Text'
import { frame } from '#/ui/theme/frame'

import { figuresOf } from './careerFigures'
import { choicesOf, fitFilter, type CareerFilter } from './careerFilter'
import { CareerFilterModal } from './CareerFilterModal'
import { cards, groupings, seriesTypeLabel, type CareerKind } from './careerTables'

interface StatisticsScreenProps {
  type: CareerKind
  answer: AnswerView<CareerStats>
  totals: [caption: string, total: number | string][]
}

/** A player's figures in one type of series: all of them, or those of a year, an innings or a style. */
export function StatisticsScreen({ type, answer, totals }: StatisticsScreenProps) {
  const { t } = useTranslation()
  const career = answer.data
  // The career is kept beside the filter to tell, by identity, whether the filter was chosen for
  // the figures now shown. After a reload with a new object the series type is dropped, while
  // grouping and choice stay as far as the figures have them.
  const [saved, setSaved] = useState<{ filter: CareerFilter; career?: CareerStats }>({ filter: { grouping: 'none' } })
  const [isOpen, setIsOpen] = useState(false)

  // New figures bring back their first type of series.
  const wanted = saved.career === career ? saved.filter : { ...saved.filter, seriesType: undefined }
  const filter = fitFilter(type, career, wanted)
  // Undefined leads to the empty notice. A series type that is there but has no overall row gives
  // an empty object instead, and its cards all read 0.
  const figures = figuresOf(type, career, filter)
  return (
    <Box px={13} py={13} style={{ gap: 10 }}>
      <HStack style={{ gap: 10 }}>
        {totals.map(([caption, total]) => (
          <TotalCard key={caption} caption={caption} total={total} />
        ))}
      </HStack>
      <HStack style={styles.header}>
        <Box style={{ flex: 1, gap: 4 }}>
          <Text variant="semiBoldText15Black">Statistics</Text>
          <HtmlEntitiesText text={describe(type, career, filter)} variant="mediumText11DotColor" />
        </Box>
        <IconButton name="filter" label={t('FILTERS')} size={20} onPress={() => setIsOpen(true)} />
      </HStack>
      {figures ? (
        <Figures type={type} figures={figures} />
      ) : (
        <NothingThere answer={answer} text={t('PLAYER_STATS_EMPTY')} hideImage />
      )}
      {isOpen && (
        <CareerFilterModal
          type={type}
          career={career}
          filter={filter}
          onClose={() => setIsOpen(false)}
          onSave={(changed) => setSaved({ filter: changed, career })}
        />
      )}
    </Box>
  )
}

/**
 * Puts the filter into words, such as "Series Type: T20 > By Year: 2023". The choice is looked up
 * among the options because its text may differ from its id: innings 2 reads "Innings 2".
 */
function describe(type: CareerKind, career: CareerStats | undefined, filter: CareerFilter) {
  const { seriesType, grouping, choice } = filter
  const series = `Series Type: ${seriesTypeLabel(seriesType)}`
  if (grouping === 'none') return series
  const value = choicesOf(type, career, filter).find(({ id }) => id === choice)?.value ?? ''
  return `${series} > ${groupings[type][grouping].title}: ${value}`
}

function Figures({ type, figures }: { type: CareerKind; figures: CareerRow }) {
  // The sum below takes off the page's padding of 13 on both sides and the two gaps between three
  // cards. A width of 400 leaves 358, so each card gets 119; rounding up could push the third card
  // to the next row.
  const { width } = useWindowDimensions()
  /** Three share a row of the page. */
  const cardWidth = Math.floor((width - 2 * 13 - 2 * gap) / 3)
  return (
    <HStack style={styles.grid}>
      {cards[type].map(([field, title]) => (
        <Box key={field} w={cardWidth} style={styles.card}>
          <Text variant="mediumText10DotColor" numberOfLines={2}>
            {title}
          </Text>
          <HtmlEntitiesText text={figures[field] || '0'} variant="semiBoldText13Black" />
        </Box>
      ))}
    </HStack>
  )
}

/**
 * Used by both the card width and the grid, which must agree for three cards to fit. It has to be
 * declared before the styles, which read it as the module loads.
 */
const gap = 8

const styles = StyleSheet.create({
  header: { alignItems: 'center', gap: 10 },
  grid: { flexWrap: 'wrap', gap },
  card: { ...frame, gap: 6, padding: 10 },
})
