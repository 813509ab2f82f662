import { forgetSession } from '#/core/session/loginRecord'
import { useTranslation } from '#/i18n'

import { Box, Pressable, thumbRoom } from '../../kit/Box'
import { Text } from '../../kit/Text'

/** What guests see instead of a screen that needs an account. */
export function SkipLoginComponent() {
  const { t } = useTranslation()
  return (
    <Box style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Pressable onPress={forgetSession} style={thumbRoom(16)}>
        <Text variant="semiBoldText13Primary">{t('PLEASE_CLICK_HERE_TO_LOGIN')}</Text>
      </Pressable>
    </Box>
  )
}
