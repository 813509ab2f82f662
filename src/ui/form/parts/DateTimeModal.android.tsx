import { DateTimePickerAndroid } from '@react-native-community/datetimepicker'
import { useEffect, useEffectEvent } from 'react'

import type { DateTimeModalProps } from './DateTimeModal'

/** The system has dialogs of its own for this. Opened anew, one would forget what was chosen in it so far. */
export function DateTimeModal({ mode, value, onConfirm, onCancel }: DateTimeModalProps) {
  const confirm = useEffectEvent(onConfirm)
  const cancel = useEffectEvent(onCancel)
  const open = useEffectEvent(() =>
    DateTimePickerAndroid.open({
      is24Hour: true,
      mode,
      value,
      onValueChange: (_, picked) => confirm(picked),
      onDismiss: () => cancel(),
    }),
  )
  useEffect(() => {
    open()
    return () => void DateTimePickerAndroid.dismiss(mode)
  }, [mode])
  return null
}
