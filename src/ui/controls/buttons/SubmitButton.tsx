import { newDesignColors } from '../../theme/palettes'
import { CustomButton, type CustomButtonProps } from './CustomButton'

/** The main button at the foot of a modal or form. */
export const SubmitButton = (button: CustomButtonProps) => (
  <CustomButton
    title="Save"
    textVariant="mediumText12Black"
    textStyle={{ color: newDesignColors.white }}
    pressableStyle={{ flex: 1 }}
    {...button}
  />
)
