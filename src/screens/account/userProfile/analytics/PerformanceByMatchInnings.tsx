/*
 * Shows a table of innings figures for one player, with one line per innings and a filter for the
 * type of series. The batting and bowling answers are both asked for, and `type` picks the answer
 * and the matching columns from `tableConfig`. The keys of that answer become the filter's
 * options, and the chosen key leads to the rows. `InningsTable` lays these out column by column
 * through `Cells`, so a row on the screen exists only because all columns list the rows in the
 * same order.
 */
import { useState } from 'react'
import { ScrollView, StyleSheet } from 'react-native'

import { getPlayerBattingStatsThunk, getPlayerBowlingStatsThunk, type CareerRow } from '#/api/statistics'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { ChartCard } from '#/ui/charts/ChartCard'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import { tableConfig, type InningsColumn } from './inningsTable'
import type { AnalysedPlayer } from './PlayerAnalyticsHeader'

interface PerformanceByMatchInningsProps {
  player: AnalysedPlayer
  type: keyof typeof tableConfig
}

/** What a player does in the first innings of a match, in the second and so on, in one type of series. */
export function PerformanceByMatchInnings({ player: { playerId }, type }: PerformanceByMatchInningsProps) {
  const { t } = useTranslation()
  // Both hooks run on every render, whatever `type` is, because React needs the same hooks in the
  // same order. The keys have to match those of `tableConfig`.
  const answers = {
    batting: useAnswer(getPlayerBattingStatsThunk, { playerId }),
    bowling: useAnswer(getPlayerBowlingStatsThunk, { playerId }),
  }
  const { data: career = {} } = answers[type]
  // The loader stays until neither answer is loading, also when the shown one has already come.
  const isLoading = answers.batting.isLoading || answers.bowling.isLoading
  // Id and value are the same key, so the `value` handed back by the dialog can be stored and
  // later compared with an `id`.
  const options = Object.keys(career).map((id) => ({ id, value: id }))
  const [chosen, setChosen] = useState<string>()
  // The default is worked out on each render instead of being stored, so it appears by itself once
  // the answer comes. A choice made by hand goes before it.
  const seriesType = chosen ?? options[0]?.id
  // An empty career or a key it lacks gives undefined here, which ends in the placeholder.
  const rows = career[seriesType ?? '']?.inningsWiseStats
  return (
    <ChartCard
      title="Performance By Match Innings"
      filter={
        options.length > 1
          ? (close) => (
              <SelectModalComponent
                showModal
                headerTitle={t('SERIES_TYPE')}
                data={options}
                value={options.find(({ id }) => id === seriesType)}
                onClose={close}
                onClickOk={({ value }) => setChosen(value)}
                contentStyle={{ width: '70%' }}
              />
            )
          : undefined
      }
    >
      {isLoading ? (
        <Box h={70}>
          <LoaderComponent />
        </Box>
      ) : rows?.length ? (
        <InningsTable rows={rows} columns={tableConfig[type]} />
      ) : (
        <NothingThere answer={answers[type]} text="No innings data available" hideImage />
      )}
    </ChartCard>
  )
}

/** The innings stay in sight while their figures are scrolled sideways. */
const InningsTable = ({ rows, columns }: { rows: CareerRow[]; columns: InningsColumn[] }) => (
  <HStack>
    <Box w={120} style={styles.frozen}>
      <Cells texts={['Innings', ...rows.map((row) => row.innings_nummber)]} />
    </Box>
    <ScrollView horizontal showsHorizontalScrollIndicator={false} tabIndex={0}>
      {columns.map(([title, text]) => (
        <Box key={title} w={130}>
          <Cells texts={[title, ...rows.map(text)]} />
        </Box>
      ))}
    </ScrollView>
  </HStack>
)

/** A column, with its title on top. */
const Cells = ({ texts }: { texts: CareerRow[string][] }) =>
  texts.map((text, index) => (
    <Box key={index} style={[styles.cell, index === 0 ? styles.title : styles.figure]}>
      <Text variant={index === 0 ? 'semiBoldText11Black' : 'regularText11Black'} numberOfLines={1}>
        {text}
      </Text>
    </Box>
  ))

/**
 * The frozen column and the scrolled ones are separate stacks. Their lines meet only because every
 * cell has the same fixed height and its text keeps to one line.
 */
const styles = StyleSheet.create({
  frozen: { borderRightWidth: 1, borderColor: newDesignColors.borderColor },
  cell: { height: 48, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 6 },
  title: { backgroundColor: newDesignColors.selectedPollColor },
  figure: { borderTopWidth: 1, borderColor: newDesignColors.borderColor },
})
