/*
 * Shows the system's activity indicator with a default label and colour, which props can replace.
 */
import { ActivityIndicator, type ActivityIndicatorProps } from 'react-native'

import { newDesignColors } from '../theme/palettes'

export const Spinner = (props: ActivityIndicatorProps) => (
  <ActivityIndicator accessibilityLabel="Loading" color={newDesignColors.primaryColor} {...props} />
)
