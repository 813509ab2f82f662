import DateTimePicker from '@react-native-community/datetimepicker'

import type { DateTimeModalProps } from './DateTimeModal'

/** The system has dialogs of its own for this. */
export const DateTimeModal = ({ mode, value, onConfirm, onCancel }: DateTimeModalProps) => (
  <DateTimePicker
    is24Hour
    mode={mode}
    value={value}
    onValueChange={(_, picked) => onConfirm(picked)}
    onDismiss={onCancel}
  />
)
