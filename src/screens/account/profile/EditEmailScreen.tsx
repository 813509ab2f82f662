/*
 * Asks for an e-mail address and has a code sent to it. When that succeeds, the address travels on
 * as a route parameter to the screen that takes the code, because the change itself is made there.
 * While the request runs a loader replaces the form, but the typed text lives in this component
 * and is there again afterwards.
 */
import { useNavigation } from '@react-navigation/native'
import { useState } from 'react'

import { sendOtpForNewEmailThunk } from '#/api/accounts'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { CustomButton } from '#/ui/controls/buttons/CustomButton'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { told } from '#/ui/controls/dialogs/told'
import { FloatingInput } from '#/ui/controls/inputs/FloatingInput'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'

/** Sends a code to the user's new e-mail address. */
export default function EditEmailScreen() {
  const { t } = useTranslation()
  const { isFocused } = useNavigation()
  const [email, setEmail] = useState('')
  const { isBusy, run } = useBusy()

  async function sendCode() {
    const reply = await told(t('EDIT_EMAIL'), sendOtpForNewEmailThunk({ email }))
    if (!isDone(reply)) return
    // Focus is read after the wait, so a user who has left meanwhile isn't pulled to the next
    // screen. The toast appears either way.
    if (isFocused()) openScreen('ProfileOtpScreen', { type: 'email', email })
    ShowToast({ title: reply.data })
  }
  if (isBusy) return <LoaderComponent />
  return (
    <Box p={13} style={{ gap: 18 }}>
      <FloatingInput
        label={t('EMAIL')}
        placeHolder={t('ENTER_YOUR_EMAIL_ADDRESS')}
        value={email}
        onChange={setEmail}
        keyboardType="email-address"
        autoCapitalize="none"
      />
      <CustomButton title={t('SEND_OTP')} onPress={() => run(sendCode)} pressableStyle={{ alignSelf: 'stretch' }} />
    </Box>
  )
}
