import type { ViewStyle } from 'react-native'

import { IconButton } from '../../kit/Icon'
import { frame } from '../../theme/frame'
import { newDesignColors } from '../../theme/palettes'

interface FilterIconProps {
  /** What can be chosen. */
  label: string
  /** Its border shows that a filter is in force. */
  isInForce?: boolean
  isDisabled?: boolean
  side?: number
  onPress: () => void
}

/** Opens the choices that limit a list. */
export const FilterIcon = ({ label, isInForce = false, isDisabled = false, side = 40, onPress }: FilterIconProps) => (
  <IconButton
    name="filter"
    label={label}
    size={side / 2}
    disabled={isDisabled}
    aria-disabled={isDisabled}
    isOn={isInForce}
    hitSlop={4}
    onPress={onPress}
    style={[
      button,
      { width: side, height: side },
      isInForce && { borderColor: newDesignColors.primaryColor },
      isDisabled && { backgroundColor: newDesignColors.backgroundColor },
    ]}
  />
)

const button: ViewStyle = { alignItems: 'center', justifyContent: 'center', margin: 0, padding: 0, ...frame }
