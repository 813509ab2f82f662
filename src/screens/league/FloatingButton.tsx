import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { Icon } from '#/ui/kit/Icon'
import { newDesignColors } from '#/ui/theme/palettes'

const plus = <Icon name="add" size={15} color={newDesignColors.white} />

interface CreateButtonProps {
  title: string
  onPress: () => void
}

/** Creates what a list holds; stands under the text of an empty one. */
export const CreateButton = (button: CreateButtonProps) => (
  <CustomButton {...button} prefix={plus} textVariant="mediumText12White" />
)

/** The same over the page of a list that has rows. Give it to the tab as its `render`. */
export const FloatingButton = (button: CreateButtonProps) => (
  <CustomButton
    {...button}
    prefix={plus}
    textVariant="mediumText12White"
    pressableStyle={{ position: 'absolute', right: 15, bottom: 20 }}
  />
)
