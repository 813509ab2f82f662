import { useState } from 'react'
import { useSelector } from 'react-redux'

import { forgetSession } from '#/core/session/loginRecord'
import { setSessionExpired } from '#/core/session/loginSlice'
import { dispatch } from '#/core/state/storeRef'
import { storeValueForKey } from '#/core/storage'
import { useTranslation } from '#/i18n'
import { handleSignOut } from '#/screens/account/session'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import type { RootState } from '../store'

/** Asks for a login: a guest may say no, whoever was signed in may not. */
export function SessionExpirationComponent() {
  const { isSessionExpired, skipLogin, user } = useSelector((state: RootState) => state.login)
  // The login screens need no invitation to log in.
  return isSessionExpired && (user || skipLogin) ? <Invitation isGuest={Boolean(skipLogin)} /> : null
}

function Invitation({ isGuest }: { isGuest: boolean }) {
  const { t } = useTranslation()
  const [isSigningOut, setIsSigningOut] = useState(false)
  const close = () => void dispatch(setSessionExpired(false))
  // The flag stays up until the session has ended, or the old token's refusal would raise it again.
  const logIn = async () => {
    // A guest has no session that the service would have to end.
    if (isGuest) {
      storeValueForKey('clubId')
      return forgetSession()
    }
    setIsSigningOut(true)
    await handleSignOut().finally(close)
  }

  return (
    <ModalComponent
      showModal
      headerTitle={t(isGuest ? 'LOGIN_REQUIRED' : 'SESSION_EXPIRED')}
      contentStyle={{ width: '70%' }}
      hideCloseIcon
      disableCancelButton={!isGuest}
      leftButtonTitle={t('CANCEL')}
      rightButtonTitle={t('LOGIN')}
      submitButtonProps={{ loading: isSigningOut }}
      onClickCancel={close}
      onClickOk={logIn}
      onClose={isGuest ? close : undefined}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        {t('PLEASE_LOGIN_TO_CONTINUE')}
      </Text>
    </ModalComponent>
  )
}
