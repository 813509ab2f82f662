import { Pressable } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

interface PanelButtonProps {
  title: string
  onPress: () => void
  disabled?: boolean
  /** Stands back behind the button above it. */
  isSecondary?: boolean
}

/** A button that fills its share of the lower half of the scoring screen: hard to miss, even without a look. */
export const PanelButton = ({ title, onPress, disabled = false, isSecondary = false }: PanelButtonProps) => (
  <Pressable
    disabled={disabled}
    aria-disabled={disabled}
    onPress={onPress}
    bg={isSecondary ? newDesignColors.white : newDesignColors.primaryColor}
    rounded={10}
    style={{
      flex: 1,
      alignItems: 'center',
      justifyContent: 'center',
      borderWidth: 1,
      borderColor: newDesignColors.primaryColor,
      opacity: disabled ? 0.5 : 1,
    }}
  >
    <Text variant={isSecondary ? 'textLargeSemiBold' : 'textLargeBoldWhite'} style={{ textAlign: 'center' }}>
      {title}
    </Text>
  </Pressable>
)
