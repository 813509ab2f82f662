/*
 * Dresses CustomButton in white with border and label in the delete colour, and passes the press
 * on without asking first.
 */
import { useTranslation } from '#/i18n'

import { newDesignColors } from '../../theme/palettes'
import { CustomButton } from './CustomButton'

interface DeleteButtonProps {
  title?: string
  onPress: () => void
}

/** Takes an equal share of a row of actions. */
export function DeleteButton({ title, onPress }: DeleteButtonProps) {
  // Only a missing title becomes the translated word; an empty string is kept.
  const { t } = useTranslation()
  return (
    <CustomButton
      title={title ?? t('DELETE')}
      onPress={onPress}
      textVariant="mediumText12Black"
      textStyle={{ color: newDesignColors.deleteButtonColor }}
      pressableStyle={{
        flex: 1,
        backgroundColor: newDesignColors.white,
        borderColor: newDesignColors.deleteButtonColor,
      }}
    />
  )
}
