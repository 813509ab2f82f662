import { useRoute } from '@react-navigation/native'

import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'

/** Stands in for a screen that isn't built yet. */
export const StubScreen = () => {
  const { name } = useRoute()
  return (
    <Box style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Text variant="mediumText15DotColor">{name}</Text>
    </Box>
  )
}
