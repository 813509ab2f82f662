import { useFormikContext } from 'formik'

import { Text } from '../../kit/Text'
import { messageAt } from '../errors'

/** Says what is wrong with a value, once the person has been there or has tried to submit. */
export function ErrorMessage({ identifier }: { identifier: string }) {
  const { errors, getFieldMeta, submitCount } = useFormikContext<object>()
  const { touched, value } = getFieldMeta(identifier)
  // Submitting touches the values that are there; what is missing counts too.
  const isTouched = touched || (value === undefined && submitCount > 0)
  const message = isTouched && messageAt(errors, identifier)
  return message ? (
    <Text variant="regularText10Red" px={5} pt={4} accessibilityRole="alert">
      {message}
    </Text>
  ) : null
}
