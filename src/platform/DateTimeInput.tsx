import DateTimePicker from '@react-native-community/datetimepicker'

export interface DateTimeInputProps {
  mode: 'date' | 'time'
  value: Date
  onChange: (value: Date) => void
  label: string
}

/** The wheels on which a date or a time is turned in. */
export const DateTimeInput = ({ mode, value, onChange, label }: DateTimeInputProps) => (
  <DateTimePicker
    display="spinner"
    themeVariant="light"
    mode={mode}
    value={value}
    onValueChange={(_, picked) => onChange(picked)}
    accessibilityLabel={label}
    style={{ alignSelf: 'center', maxWidth: '100%' }}
  />
)
