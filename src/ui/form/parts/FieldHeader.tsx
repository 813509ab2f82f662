/*
 * Stacks a title, with the mark of required fields behind it, above a description that is left out
 * when empty, so that no gap remains.
 */
import { Box } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { RequiredMark } from './FormLabel'

interface FieldHeaderProps {
  title?: string
  description?: string
  required?: boolean
}

/** What stands above a control. */
export const FieldHeader = ({ title, description, required }: FieldHeaderProps) => (
  <Box style={{ gap: 3 }}>
    <Text variant="mediumText12Black">
      {title}
      {required && <RequiredMark />}
    </Text>
    {!!description && <Text variant="mediumText9DotColor">{description}</Text>}
  </Box>
)
