/*
 * Offers a filter button and, while it is open, a dialog for choosing a day and a series. The
 * filter in force belongs to the parent; the dialog edits a draft of its own and calls onChange
 * just when it closes, so the lists don't change while the user is still choosing.
 */
import dayjs from 'dayjs'
import { useState } from 'react'

import { formatDate, parseDate } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { FilterIcon } from '#/ui/controls/buttons/FilterIcon'
import { FilterDialog } from '#/ui/controls/dialogs/FilterDialog'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'
import { DateTimeModal } from '#/ui/form/parts/DateTimeModal'

import type { FixtureFilter } from './fixtureFilter'

interface FixtureFilterProps {
  seriesNames: string[]
  filter: FixtureFilter
  onChange: (filter: FixtureFilter) => void
}

/** Limits lists of fixtures to a day, a series or both. Its border shows that a filter is in force. */
export function FixtureFilterButton({ isDisabled, ...filtering }: FixtureFilterProps & { isDisabled: boolean }) {
  const { t } = useTranslation()
  const [isOpen, setIsOpen] = useState(false)
  const isInForce = Boolean(filtering.filter.date || filtering.filter.seriesName)
  return (
    <>
      <FilterIcon
        label={t('FILTERS')}
        side={47}
        isDisabled={isDisabled}
        isInForce={isInForce}
        onPress={() => setIsOpen(true)}
      />
      {isOpen && <FixtureFilterDialog {...filtering} onClose={() => setIsOpen(false)} />}
    </>
  )
}

function FixtureFilterDialog({ seriesNames, filter, onChange, onClose }: FixtureFilterProps & { onClose: () => void }) {
  const { t } = useTranslation()
  // useState takes filter only at the first render. That is enough because the button mounts the
  // dialog anew at each opening, so the draft starts from the filter in force then.
  const [{ date, seriesName }, setChoice] = useState(filter)
  const [isPickingDate, setIsPickingDate] = useState(false)
  // OK comes here with the draft, and the dialog's onClose with an empty object, which lifts both
  // limits.
  const apply = (next: FixtureFilter) => {
    onChange(next)
    onClose()
  }
  return (
    <FilterDialog
      headerTitle={t('FILTERS')}
      rows={[
        {
          title: t('FILTER_BY_SERIES'),
          options: seriesNames.map((name) => ({ id: name, value: name })),
          value: seriesName ? { id: seriesName, value: seriesName } : undefined,
          // The setter replaces the whole draft, so the date has to be carried along or picking a
          // series would lose it.
          onChange: ({ value }) => setChoice({ date, seriesName: value }),
        },
      ]}
      leftButtonTitle={t('CLEAR_FILTERS')}
      submitButtonProps={{ disabled: !date && !seriesName }}
      onClickOk={() => apply({ date, seriesName })}
      onClose={() => apply({})}
    >
      <InfoCardDropdown
        title={t('FILTER_BY_DATE')}
        value={date && formatDate({ dateString: date, format: 'DD/MM/YYYY' })}
        onPress={() => setIsPickingDate(true)}
      />
      {isPickingDate && (
        <DateTimeModal
          mode="date"
          title={t('FILTER_BY_DATE')}
          value={parseDate(date) ?? new Date()}
          onCancel={() => setIsPickingDate(false)}
          onConfirm={(day) => {
            // The draft keeps the day as MM/DD/YYYY text, while the dropdown asks for DD/MM/YYYY:
            // 5 March 2024 is held as 03/05/2024. parseDate reads this text back when the picker
            // opens again.
            setChoice({ date: dayjs(day).format('MM/DD/YYYY'), seriesName })
            setIsPickingDate(false)
          }}
        />
      )}
    </FilterDialog>
  )
}
