import { dateText, dayText, readDate, readDay } from '../dateTimes'
import type { FormFieldProps } from '../fieldTypes'
import { DateTimeCard } from '../parts/DateTimeCard'

const instantText = (date: Date) => date.toISOString()

export const DatePickerField = ({
  convertDateToUtc = false,
  isDay = false,
  ...field
}: FormFieldProps<'datePicker'>) => (
  <DateTimeCard
    {...field}
    mode="date"
    read={isDay ? readDay : readDate}
    write={isDay ? dayText : convertDateToUtc ? dateText : instantText}
  />
)
