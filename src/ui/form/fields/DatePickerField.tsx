/*
 * Shows a date in the shared card, where `readDay` and `dayText` translate the stored value.
 */
import { dayText, readDay } from '../dateTimes'
import type { FormFieldProps } from '../fieldTypes'
import { DateTimeCard } from '../parts/DateTimeCard'

export const DatePickerField = (field: FormFieldProps<'datePicker'>) => (
  <DateTimeCard {...field} mode="date" read={readDay} write={dayText} />
)
