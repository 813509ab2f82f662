/*
 * Shows a stored date or time on a card and lets it be changed in a dialog. The form holds text:
 * `read` makes a Date of it for the card and the dialog, and `write` makes text of the picked Date
 * before it is stored. The dialog is mounted only while picking, so each opening starts from the
 * stored value again.
 */
import dayjs from 'dayjs'
import { useState } from 'react'

import { Box } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { useFormValue } from '../useFormValue'
import { DateTimeModal } from './DateTimeModal'
import { ErrorMessage } from './ErrorMessage'
import { FieldCard } from './FieldCard'

/**
 * For 5 March 2026, 14:07, the card shows 05/03/2026 or 14:07. `as const` keeps the icons as
 * literal names, which `FieldCard` asks for.
 */
const kinds = {
  date: { icon: 'calendar', format: 'DD/MM/YYYY', placeholder: 'dd/mm/yyyy' },
  time: { icon: 'clock', format: 'HH:mm', placeholder: 'hh:mm' },
} as const

interface DateTimeCardProps {
  mode: keyof typeof kinds
  identifier: string
  label?: string
  required: boolean
  readonly: boolean
  /** Between the stored text and a point in time. */
  read: (stored?: string) => Date | undefined
  write: (picked: Date) => string
}

export function DateTimeCard({ mode, identifier, label, required, readonly, read, write }: DateTimeCardProps) {
  const { value, store } = useFormValue<string>(identifier)
  const [isPicking, setIsPicking] = useState(false)
  const { icon, format, placeholder } = kinds[mode]
  // Undefined brings up the placeholder and lets the dialog start at the present moment.
  const date = read(value)
  const close = () => setIsPicking(false)
  return (
    <Box>
      <FieldCard
        label={label}
        required={required}
        readonly={readonly}
        icon={icon}
        iconSize={20}
        onPress={() => setIsPicking(true)}
      >
        <Text variant={date ? 'mediumText12Black' : 'mediumText12DotColor'}>
          {date ? dayjs(date).format(format) : placeholder}
        </Text>
      </FieldCard>
      {isPicking && (
        <DateTimeModal
          mode={mode}
          title={label}
          value={date ?? new Date()}
          onConfirm={(picked) => {
            store(write(picked))
            close()
          }}
          onCancel={close}
        />
      )}
      <ErrorMessage identifier={identifier} />
    </Box>
  )
}
