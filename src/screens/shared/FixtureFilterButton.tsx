import dayjs from 'dayjs'
import { useState } from 'react'

import { formatDate, parseDate } from '#/core/dates'
import { useTranslation } from '#/i18n'
import { FilterIcon } from '#/ui/controls/buttons/FilterIcon'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { InfoCardDropdown } from '#/ui/controls/inputs/InfoCardDropdown'
import { DateTimeModal } from '#/ui/form/parts/DateTimeModal'
import { Box } from '#/ui/kit/Box'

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
      {isOpen && <FilterDialog {...filtering} onClose={() => setIsOpen(false)} />}
    </>
  )
}

function FilterDialog({ seriesNames, filter, onChange, onClose }: FixtureFilterProps & { onClose: () => void }) {
  const { t } = useTranslation()
  const [{ date, seriesName }, setChoice] = useState(filter)
  const [picker, setPicker] = useState<'series' | 'date'>()
  const closePicker = () => setPicker(undefined)
  const apply = (next: FixtureFilter) => {
    onChange(next)
    onClose()
  }
  return (
    <ModalComponent
      showModal
      headerTitle={t('FILTERS')}
      leftButtonTitle={t('CLEAR_FILTERS')}
      submitButtonProps={{ disabled: !date && !seriesName }}
      onClickOk={() => apply({ date, seriesName })}
      onClickCancel={() => apply({})}
      onClose={() => apply({})}
    >
      <Box style={{ gap: 10 }}>
        <InfoCardDropdown title={t('FILTER_BY_SERIES')} value={seriesName} onPress={() => setPicker('series')} />
        <InfoCardDropdown
          title={t('FILTER_BY_DATE')}
          value={date && formatDate({ dateString: date, format: 'DD/MM/YYYY' })}
          onPress={() => setPicker('date')}
        />
      </Box>
      {picker === 'series' && (
        <SelectModalComponent
          showModal
          headerTitle={t('FILTER_BY_SERIES')}
          data={seriesNames.map((name) => ({ id: name, value: name }))}
          value={seriesName ? { id: seriesName, value: seriesName } : undefined}
          onClose={closePicker}
          onClickOk={({ value }) => setChoice({ date, seriesName: value })}
        />
      )}
      {picker === 'date' && (
        <DateTimeModal
          mode="date"
          title={t('FILTER_BY_DATE')}
          value={parseDate(date) ?? new Date()}
          onCancel={closePicker}
          onConfirm={(day) => {
            setChoice({ date: dayjs(day).format('MM/DD/YYYY'), seriesName })
            closePicker()
          }}
        />
      )}
    </ModalComponent>
  )
}
