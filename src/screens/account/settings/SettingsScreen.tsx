import { useState } from 'react'
import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'

import { openLink } from '#/core/deviceActions'
import { withAccount } from '#/core/session/guestMode'
import { END_USER_LICENSE_AGGREMENT_URL, PRIVACY_POLICY_URL, TERMS_AND_CONDITIONS, VERSION_NO } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { saveAllMatches } from '#/scoring/engine'
import { SettingsRow } from '#/screens/shared/SettingsRow'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { useBusy } from '#/ui/kit/useBusy'

import { handleSignOut } from '../session'

export default function SettingsScreen() {
  const { t } = useTranslation()
  const isSignedIn = Boolean(useSelector(getUserLoginDetails))
  const { isBusy, run } = useBusy()
  const [isAsking, setIsAsking] = useState(false)

  /** Balls that wait on this phone go first. Where some can't be sent, the scorer decides. */
  const signOut = async () => {
    if (await saveAllMatches()) await handleSignOut()
    else setIsAsking(true)
  }
  const close = () => setIsAsking(false)
  const signOutAllTheSame = () => {
    close()
    void run(handleSignOut)
  }
  return (
    <>
      <ScrollView contentContainerStyle={{ gap: 10, padding: 13 }}>
        <SettingsRow
          title={t('ACCOUNT_PREFERENCES')}
          icon="user"
          hasArrow
          onPress={() => withAccount(() => openScreen('AccountPreferencesScreen'))}
        />
        <SettingsRow
          title={t('NOTIFICATIONS')}
          icon="bell"
          hasArrow
          onPress={() => withAccount(() => openScreen('NotificationSettingsScreen'))}
        />
        <SettingsRow title={t('TERMS_OF_SERVICES')} onPress={() => openLink(TERMS_AND_CONDITIONS)} />
        <SettingsRow title={t('PRIVACY_POLICY')} onPress={() => openLink(PRIVACY_POLICY_URL)} />
        <SettingsRow title={t('END_USER_LICENSE_AGGREMENT')} onPress={() => openLink(END_USER_LICENSE_AGGREMENT_URL)} />
        {isSignedIn && <SettingsRow title={t('LOGOUT')} isFinal onPress={() => run(signOut)} />}
        <SettingsRow title={`${t('VERSION')}  - ${VERSION_NO}`} />
      </ScrollView>
      <InfoModal
        showModal={isAsking}
        headerTitle={t('LOGOUT')}
        description={t('LOGOUT_WITH_UNSAVED_BALLS')}
        disableCancelButton={false}
        rightButtonTitle={t('LOGOUT')}
        onClickOk={signOutAllTheSame}
        onClickCancel={close}
        onClose={close}
      />
      {isBusy && <BgLoader />}
    </>
  )
}
