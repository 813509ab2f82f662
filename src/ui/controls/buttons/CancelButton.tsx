import { newDesignColors } from '../../theme/palettes'
import { CustomButton, type CustomButtonProps } from './CustomButton'

/** The quieter of the two buttons at the foot of a modal or form. */
export const CancelButton = ({
  title = 'Cancel',
  textVariant = 'mediumText12Black',
  pressableStyle,
  ...button
}: CustomButtonProps) => (
  <CustomButton
    {...button}
    title={title}
    textVariant={textVariant}
    textStyle={{ color: newDesignColors.dotColor }}
    pressableStyle={[outlined, pressableStyle]}
  />
)

const outlined = { flex: 1, backgroundColor: newDesignColors.white, borderColor: newDesignColors.dotColor }
