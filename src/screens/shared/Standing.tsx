/*
 * Shows a short mark for the state of a match: a green word when it is over, otherwise the given
 * status in red after a dot.
 */
import { useTranslation } from '#/i18n'
import { Box, HStack } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** Whether a match is over, else how it stands. */
export function Standing({ isComplete, status }: { isComplete?: number; status?: string }) {
  const { t } = useTranslation()
  // Checked first, so a finished match shows as completed even if it still carries a status.
  if (isComplete === 1) return <Text variant="mediumText11Green">{t('COMPLETED')}</Text>
  if (!status) return null
  return (
    <HStack style={{ alignItems: 'center', gap: 6 }}>
      <Box w={7} h={7} rounded={4} bg={newDesignColors.liveRed} />
      <Text variant="mediumText11" color={newDesignColors.liveRed}>
        {status}
      </Text>
    </HStack>
  )
}
