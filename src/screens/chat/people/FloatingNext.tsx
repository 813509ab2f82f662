/*
 * Draws a blue button with a forward arrow, 15 from the right and 20 from the bottom of its
 * parent. Being positioned absolutely, it lies over the list and takes no room from it.
 */
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { Icon } from '#/ui/kit/Icon'
import { newDesignColors } from '#/ui/theme/palettes'

interface FloatingNextProps {
  title: string
  onPress: () => void
}

/** Goes on with what is picked in the list below it. */
export const FloatingNext = (button: FloatingNextProps) => (
  <CustomButton
    {...button}
    suffix={<Icon name="forward" size={18} color={newDesignColors.white} />}
    suffixStyle={{ gap: 6 }}
    pressableStyle={{
      position: 'absolute',
      right: 15,
      bottom: 20,
      borderColor: newDesignColors.blue,
      backgroundColor: newDesignColors.blue,
    }}
  />
)
