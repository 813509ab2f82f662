/*
 * A bare placeholder: a fixed title in the middle, without props or state.
 */
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

export default function PostScreen() {
  return (
    <Box style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Text size="2xl">Post Screen</Text>
    </Box>
  )
}
