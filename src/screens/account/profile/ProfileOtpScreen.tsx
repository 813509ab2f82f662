/*
 * Collects the code and passes it, with the route's parameters, to validateOtp, which makes the
 * change. Only when that calls back does the screen close towards the profile form.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { useTranslation } from '#/i18n'
import { closeBackTo } from '#/navigation/navigate'
import type { RootRoutes } from '#/navigation/routes'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { Text } from '#/ui/kit/Text'
import { useBusy } from '#/ui/kit/useBusy'

import { OtpScreen } from '../OtpScreen'
import { validateOtp } from './ownProfile'

/** Takes the code that was sent to the user's new e-mail address or phone number. */
export default function ProfileOtpScreen() {
  const { t } = useTranslation()
  const { params, key } = useRoute<RouteProp<RootRoutes, 'ProfileOtpScreen'>>()
  // Lives above the loader's early return, so the digits are still there after a refusal.
  const [otp, setOtp] = useState('')
  const { isBusy, run } = useBusy()
  // With the button gone while the request runs, the same code can't be submitted twice from here.
  if (isBusy) return <LoaderComponent />
  return (
    <Box p={13} style={{ gap: 24 }}>
      <Text variant="semiBoldText17Black" pt={13} style={{ textAlign: 'center' }}>
        {t('OTP_VALIDATION')}
      </Text>
      <OtpScreen otp={otp} setOtp={setOtp} />
      <CustomButton
        title={t('SUBMIT')}
        onPress={() => run(() => validateOtp(otp, params, () => closeBackTo('EditProfileScreen', key)))}
        pressableStyle={{ alignSelf: 'stretch' }}
      />
    </Box>
  )
}
