import { setSkipLoginInStore } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { useTranslation } from '#/i18n'

import { Box, Pressable } from '../kit/Box'
import { Text } from '../kit/Text'

/** Ends the guest mode, now and for later starts; the app then shows its login screen. */
function leaveGuestMode() {
  storeValueForKey('skipLogin', '')
  dispatch(setSkipLoginInStore(false))
}

/** What guests see instead of a screen that needs an account. */
export function SkipLoginComponent() {
  const { t } = useTranslation()
  return (
    <Box style={{ flex: 1, alignItems: 'center', justifyContent: 'center' }}>
      <Pressable onPress={leaveGuestMode}>
        <Text variant="semiBoldText13Primary">{t('PLEASE_CLICK_HERE_TO_LOGIN')}</Text>
      </Pressable>
    </Box>
  )
}
