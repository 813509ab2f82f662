/*
 * Lets the user put together a career filter without touching the one in force. Each change goes
 * into a draft that is fitted to the figures at once, so the draft can be handed over by OK just
 * as it stands. Leaving through onClose alone discards it.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import type { CareerStats } from '#/api/statistics'
import { useTranslation } from '#/i18n'
import { FilterDialog } from '#/ui/controls/dialogs/FilterDialog'
import { Radio } from '#/ui/controls/inputs/Radio'
import { SelectCard } from '#/ui/controls/inputs/SelectCard'
import { HStack } from '#/ui/kit/Box'

import { choicesOf, fitFilter, seriesTypeOptions, type CareerFilter } from './careerFilter'
import { groupings, seriesTypeLabel, type CareerKind, type GroupingId } from './careerTables'

interface CareerFilterModalProps {
  type: CareerKind
  career?: CareerStats
  /** In force until another one is saved. */
  filter: CareerFilter
  onClose: () => void
  onSave: (filter: CareerFilter) => void
}

const groupingIds: GroupingId[] = ['none', 'year', 'innings', 'style']

export function CareerFilterModal({ type, career, filter, onClose, onSave }: CareerFilterModalProps) {
  const { t } = useTranslation()
  // The filter is read only when the dialog mounts. StatisticsScreen mounts it anew for each
  // opening, so every draft begins with the filter then in force.
  const [draft, setDraft] = useState(filter)
  // Fitting after the merge keeps the parts consistent: with year 2023 chosen, a switch to a
  // series type that has only 2020 moves the choice to 2020.
  const change = (changes: Partial<CareerFilter>) => setDraft(fitFilter(type, career, { ...draft, ...changes }))

  const { seriesType = '', grouping } = draft
  const choices = choicesOf(type, career, draft)
  // 'none' has no entry in groupings, so it must be sorted out before the lookup.
  const group = grouping === 'none' ? undefined : groupings[type][grouping]
  return (
    <FilterDialog
      headerTitle={t('FILTERS')}
      contentStyle={{ width: '90%' }}
      rows={[
        {
          title: t('SERIES_TYPE'),
          options: seriesTypeOptions(career),
          value: { id: seriesType, value: seriesTypeLabel(seriesType) },
          onChange: ({ id }) => change({ seriesType: String(id) }),
        },
      ]}
      onClose={onClose}
      onClickOk={() => {
        // The draft is handed over before the dialog closes, as closing unmounts it together with
        // its state.
        onSave(draft)
        onClose()
      }}
    >
      <HStack style={styles.groupings}>
        {groupingIds.map((id) => (
          <Radio
            key={id}
            label={id === 'none' ? 'None' : groupings[type][id].title}
            isActive={id === grouping}
            handlePress={() => change({ grouping: id, choice: undefined })}
            pressableStyle={styles.grouping}
          />
        ))}
      </HStack>
      {group && choices.length > 0 && (
        <SelectCard
          title={group.choice}
          options={choices}
          value={choices.find(({ id }) => id === draft.choice)}
          onChange={({ id }) => change({ choice: String(id) })}
          listStyle={{ width: '70%' }}
        />
      )}
    </FilterDialog>
  )
}

/**
 * Half the width for each radio button, with wrapping, puts the four groupings in two rows of two.
 */
const styles = StyleSheet.create({
  groupings: { flexWrap: 'wrap', marginVertical: 4 },
  grouping: { width: '50%', paddingRight: 8 },
})
