import { ScrollView } from 'react-native'
import { useSelector } from 'react-redux'

import { openLink } from '#/core/deviceActions'
import { withinPatience } from '#/core/format'
import { withAccount } from '#/core/session/guestMode'
import { END_USER_LICENSE_AGGREMENT_URL, PRIVACY_POLICY_URL, TERMS_AND_CONDITIONS, VERSION_NO } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { isAnythingWaiting, saveAllMatches } from '#/scoring/engine'
import { SettingsRow } from '#/screens/shared/SettingsRow'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { useBusy } from '#/ui/kit/useBusy'

import { handleSignOut } from '../session'

export default function SettingsScreen() {
  const { t } = useTranslation()
  const isSignedIn = Boolean(useSelector(getUserLoginDetails))
  const { isBusy, run } = useBusy()

  /** Balls that wait on this phone go first, if they can. Those that stay are asked about when their match is opened. */
  const signOut = async () => {
    await withinPatience(saveAllMatches())
    await handleSignOut()
    if (isAnythingWaiting()) ShowToast({ title: t('LOGOUT_WITH_UNSAVED_BALLS') })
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
      {isBusy && <BgLoader />}
    </>
  )
}
