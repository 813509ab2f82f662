/*
 * Lets the user edit a career filter in a dialog without touching the one in force. Changes go
 * into a draft, which reaches the caller only through OK. The series type and the choice within a
 * grouping are picked in a second dialog on top, while the grouping itself is set by radio
 * buttons. What can be chosen is worked out from the draft and the loaded career on each render.
 */
import { useState } from 'react'
import { StyleSheet } from 'react-native'

import { useTranslation } from '#/i18n'
import { InfoCardDropdown } from '#/ui/controls/InfoCardDropdown'
import { ModalComponent } from '#/ui/controls/ModalComponent'
import { Radio } from '#/ui/controls/Radio'
import { SelectModalComponent } from '#/ui/controls/SelectModalComponent'
import { Box, HStack } from '#/ui/kit/Box'

import { choicesOf, fitFilter, seriesTypeOptions, type CareerFilter } from './careerFilter'
import { groupings, seriesTypeLabel, type CareerKind, type GroupingId } from './careerTables'
import type { CareerStats } from './careerThunks'

interface CareerFilterModalProps {
  type: CareerKind
  career?: CareerStats
  /** In force until another one is saved. */
  filter: CareerFilter
  /**
   * Called on cancelling and also after saving, so `onSave` needn't close the dialog itself.
   */
  onClose: () => void
  onSave: (filter: CareerFilter) => void
}

/**
 * The order of the radio buttons, which stand two in a row.
 */
const groupingIds: GroupingId[] = ['none', 'year', 'innings', 'style']

export function CareerFilterModal({ type, career, filter, onClose, onSave }: CareerFilterModalProps) {
  const { t } = useTranslation()
  // Copied from `filter` only when the dialog mounts; a filter that changes while it is open
  // doesn't reach the draft.
  const [draft, setDraft] = useState(filter)
  // The names are also fields of `CareerFilter`: the picked id is stored under the name of the
  // open list, so renaming one means renaming the other.
  const [openList, setOpenList] = useState<'seriesType' | 'choice'>()
  // Every edit goes through here, so the draft is fitted to the career after each one and not just
  // on saving.
  const change = (changes: Partial<CareerFilter>) => setDraft(fitFilter(type, career, { ...draft, ...changes }))

  const { seriesType = '', grouping } = draft
  const choices = choicesOf(type, career, draft)
  // Undefined if the draft's choice isn't among those offered; its dropdown is then left out.
  const choice = choices.find(({ id }) => id === draft.choice)
  // "none" is no key of `groupings`, so it has to be caught before the lookup. Without a group
  // there is no second dropdown.
  const group = grouping === 'none' ? undefined : groupings[type][grouping]
  // What the second dialog needs for either list, looked up by `openList` and spread into its
  // props.
  const list = {
    seriesType: {
      headerTitle: t('SERIES_TYPE'),
      data: seriesTypeOptions(career),
      value: { id: seriesType, value: seriesTypeLabel(seriesType) },
    },
    choice: { headerTitle: group?.choice, data: choices, value: choice },
  }
  return (
    <>
      <ModalComponent
        showModal
        headerTitle={t('FILTERS')}
        onClose={onClose}
        onClickCancel={onClose}
        onClickOk={() => {
          onSave(draft)
          onClose()
        }}
      >
        <Box style={{ gap: 14 }}>
          <InfoCardDropdown
            title={t('SERIES_TYPE')}
            value={seriesTypeLabel(seriesType)}
            onPress={() => setOpenList('seriesType')}
          />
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
          {group && choice && (
            <InfoCardDropdown title={group.choice} value={choice.value} onPress={() => setOpenList('choice')} />
          )}
        </Box>
      </ModalComponent>
      {openList && (
        <SelectModalComponent
          showModal
          {...list[openList]}
          contentStyle={{ width: '70%' }}
          onClose={() => setOpenList(undefined)}
          onClickOk={({ id }) => change({ [openList]: id })}
        />
      )}
    </>
  )
}

const styles = StyleSheet.create({
  groupings: { flexWrap: 'wrap', rowGap: 14 },
  grouping: { width: '50%', paddingRight: 8 },
})
