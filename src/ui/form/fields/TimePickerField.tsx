/*
 * Shows a time in the shared card under a header of its own. Title and description are taken out
 * of `field`, so the card doesn't get them as well.
 */
import { readTime, timeText } from '../dateTimes'
import { Box } from '../../kit/Box'
import type { FormFieldProps } from '../fieldTypes'
import { DateTimeCard } from '../parts/DateTimeCard'
import { FieldHeader } from '../parts/FieldHeader'

export const TimePickerField = ({ title, description, ...field }: FormFieldProps<'timePicker'>) => (
  <Box style={{ gap: 5 }}>
    {!!title && <FieldHeader title={title} description={description} required={field.required} />}
    <DateTimeCard {...field} mode="time" read={readTime} write={timeText} />
  </Box>
)
