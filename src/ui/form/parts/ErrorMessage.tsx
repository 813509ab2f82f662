import { Text } from '../../kit/Text'
import { messageAt } from '../errors'
import { useFormPart } from '../followedForm'

/** Says what is wrong with a value, once the person has been there or has tried to submit. */
export function ErrorMessage({ identifier }: { identifier: string }) {
  const message = useFormPart(({ errors, getFieldMeta, submitCount }) => {
    const { touched, value } = getFieldMeta(identifier)
    // Submitting touches the values that are there; what is missing counts too.
    const isTouched = touched || (value === undefined && submitCount > 0)
    return isTouched && messageAt(errors, identifier)
  })
  return message ? (
    <Text variant="regularText10Red" px={5} pt={4} accessibilityRole="alert">
      {message}
    </Text>
  ) : null
}
