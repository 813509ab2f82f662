import { dateText, readDate } from '../dateTimes'
import type { FormFieldProps } from '../fieldTypes'
import { DateTimeCard } from '../parts/DateTimeCard'

export const DatePickerField = ({ convertDateToUtc = false, ...field }: FormFieldProps<'datePicker'>) => (
  <DateTimeCard
    {...field}
    mode="date"
    read={readDate}
    write={convertDateToUtc ? dateText : (picked) => picked.toISOString()}
  />
)
