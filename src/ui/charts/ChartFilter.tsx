import { useTranslation } from '#/i18n'

import { ModalComponent } from '../controls/dialogs/ModalComponent'
import type { SelectOption } from '../controls/dialogs/SelectModalComponent'
import { SelectCard } from '../controls/inputs/SelectCard'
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
          {rows.map(({ title, listTitle, options, value, placeholder, onSelect }) => (
            <SelectCard
              key={title}
              title={title}
              heading={listTitle}
              options={options}
              value={value}
              placeholder={placeholder}
              onChange={onSelect}
              listStyle={{ width: '70%' }}
            />
          ))}
        </Box>
      </ModalComponent>
    </>
  )
}
