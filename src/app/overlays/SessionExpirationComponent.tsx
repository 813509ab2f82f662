import { useState } from 'react'
import { useSelector } from 'react-redux'

import { setSessionExpired } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { handleSignOut } from '#/screens/account/session'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import type { RootState } from '../store'

/** Asks for a login: a guest may say no, whoever was signed in may not. */
export function SessionExpirationComponent() {
  const { t } = useTranslation()
  const { isSessionExpired, skipLogin, user } = useSelector((state: RootState) => state.login)
  const [isSigningOut, setIsSigningOut] = useState(false)
  // The login screens need no invitation to log in.
  if (!isSessionExpired || !(user || skipLogin)) return null

  const close = () => void dispatch(setSessionExpired(false))
  // The flag stays up until the session has ended, or the old token's refusal would raise it again.
  const logIn = async () => {
    setIsSigningOut(true)
    await handleSignOut().finally(close)
    setIsSigningOut(false)
  }

  return (
    <ModalComponent
      showModal
      headerTitle={t(skipLogin ? 'LOGIN_REQUIRED' : 'SESSION_EXPIRED')}
      contentStyle={{ width: '70%' }}
      hideCloseIcon
      disableCancelButton={!skipLogin}
      leftButtonTitle={t('CANCEL')}
      rightButtonTitle={t('LOGIN')}
      submitButtonProps={{ loading: isSigningOut }}
      onClickCancel={close}
      onClickOk={logIn}
      onClose={skipLogin ? close : undefined}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        {t('PLEASE_LOGIN_TO_CONTINUE')}
      </Text>
    </ModalComponent>
  )
}
