import { useState } from 'react'

import { DateTimeInput } from '#/platform/DateTimeInput'

import { ModalComponent } from '../../controls/dialogs/ModalComponent'

export interface DateTimeModalProps {
  mode: 'date' | 'time'
  title?: string
  value: Date
  onConfirm: (value: Date) => void
  onCancel: () => void
}

/** Asks for a date or a time for as long as it is drawn. */
export function DateTimeModal({ mode, title = '', value, onConfirm, onCancel }: DateTimeModalProps) {
  const [picked, setPicked] = useState(value)
  return (
    <ModalComponent
      showModal
      hideCloseIcon
      headerTitle={title}
      // The wheels of iPhones are this wide, whatever their place.
      contentStyle={{ width: 330 }}
      bodyStyle={{ paddingHorizontal: 0 }}
      onClose={onCancel}
      onClickCancel={onCancel}
      onClickOk={() => onConfirm(picked)}
    >
      <DateTimeInput mode={mode} value={picked} onChange={setPicked} label={title} />
    </ModalComponent>
  )
}
