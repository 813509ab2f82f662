import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'

import { newDesignColors } from '../theme/palettes'

export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator color={newDesignColors.primaryColor} {...props} />
)
