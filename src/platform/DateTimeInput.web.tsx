import dayjs from 'dayjs'

import type { DateTimeInputProps } from './DateTimeInput'

const day = (value: Date) => dayjs(value).format('YYYY-MM-DD')
const time = (value: Date) => dayjs(value).format('HH:mm')

/** The browser's own field for a date or a time; the other half of the value stays. */
export const DateTimeInput = ({ mode, value, onChange, label }: DateTimeInputProps) => (
  <input
    autoFocus
    required
    type={mode}
    aria-label={label}
    defaultValue={mode === 'date' ? day(value) : time(value)}
    onChange={({ target }) => {
      if (!target.value) return
      onChange(new Date(mode === 'date' ? `${target.value}T${time(value)}` : `${day(value)}T${target.value}`))
    }}
    style={{
      border: '1px solid #dedede',
      borderRadius: 10,
      padding: 12,
      font: '600 16px system-ui',
      margin: '10px auto',
    }}
  />
)
