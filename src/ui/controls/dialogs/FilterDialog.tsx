import { useTranslation } from '#/i18n'

import { Box } from '../../kit/Box'
import { Spinner } from '../../kit/Spinner'
import { SelectCard, type SelectCardProps } from '../inputs/SelectCard'
import { ModalComponent, type ModalComponentProps } from './ModalComponent'

export interface FilterRow extends SelectCardProps {
  title: string
}

interface FilterDialogProps extends ModalComponentProps {
  /** The choices that are made from a list. Others are the dialog's children, and stand below them. */
  rows: FilterRow[]
  onClose: () => void
  onClickOk: () => void
}

/** What a chart or a list can be limited to. The choices are the caller's: they hold once they are saved. */
export function FilterDialog({ rows, onClose, children, ...modal }: FilterDialogProps) {
  const { t } = useTranslation()
  return (
    <ModalComponent
      showModal
      headerTitle={t('FILTER')}
      contentStyle={{ width: '80%' }}
      onClose={onClose}
      onClickCancel={onClose}
      {...modal}
    >
      <Box style={{ gap: 10 }}>
        {rows.map((row) => (
          <SelectCard key={row.title} listStyle={{ width: '70%' }} suffix={!row.options && <Spinner />} {...row} />
        ))}
        {children}
      </Box>
    </ModalComponent>
  )
}
