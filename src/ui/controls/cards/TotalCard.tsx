import type { ViewStyle } from 'react-native'

import { Box } from '../../kit/Box'
import { Text } from '../../kit/Text'
import { frame } from '../../theme/frame'

/** A large number over what it counts. Several share a row. */
export const TotalCard = ({ caption, total }: { caption: string; total: number | string }) => (
  <Box style={card}>
    <Text variant="semiBoldText20Black">{total}</Text>
    <Text variant="mediumText11DotColor">{caption}</Text>
  </Box>
)

const card: ViewStyle = { ...frame, flex: 1, alignItems: 'center', gap: 4, paddingVertical: 14 }
