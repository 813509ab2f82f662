import type { ViewStyle } from 'react-native'

import { newDesignColors } from './palettes'

/** What cards and the controls that look like them have in common. */
export const frame: ViewStyle = {
  borderWidth: 1,
  borderRadius: 15,
  borderColor: newDesignColors.borderColor,
  backgroundColor: newDesignColors.white,
}
