import { useState } from 'react'

import { useTranslation } from '#/i18n'

import { InfoCardDropdown } from '../controls/InfoCardDropdown'
import { ModalComponent } from '../controls/ModalComponent'
import { SelectModalComponent, type SelectOption } from '../controls/SelectModalComponent'
import { Box } from '../kit/Box'

export interface ChartFilterRow {
  title: string
  /** Stands above the list; the row's title where there is none. */
  listTitle?: string
  options: SelectOption[]
  value?: SelectOption
  /** Stands in the row while nothing is chosen. */
  placeholder?: string
  onSelect: (option: SelectOption) => void
}

interface ChartFilterProps {
  isOpen: boolean
  onClose: () => void
  rows: ChartFilterRow[]
  onSave: () => void
}

/** The dialog behind a card's filter icon: a row for each choice, and the list of the row that was pressed. */
export function ChartFilter({ isOpen, onClose, rows, onSave }: ChartFilterProps) {
  const { t } = useTranslation()
  const [openRow, setOpenRow] = useState<number>()
  const list = openRow === undefined ? undefined : rows[openRow]
  const save = () => {
    onSave()
    onClose()
  }
  return (
    <>
      <ModalComponent
        showModal={isOpen}
        headerTitle={t('FILTER')}
        contentStyle={{ width: '80%' }}
        onClose={onClose}
        onClickCancel={onClose}
        onClickOk={save}
      >
        <Box style={{ gap: 10 }}>
          {rows.map(({ title, value, placeholder }, index) => (
            <InfoCardDropdown
              key={title}
              title={title}
              value={value?.value || placeholder}
              onPress={() => setOpenRow(index)}
            />
          ))}
        </Box>
      </ModalComponent>
      {list && (
        <SelectModalComponent
          showModal
          headerTitle={list.listTitle ?? list.title}
          contentStyle={{ width: '70%' }}
          data={list.options}
          value={list.value}
          onClose={() => setOpenRow(undefined)}
          onClickOk={list.onSelect}
        />
      )}
    </>
  )
}
