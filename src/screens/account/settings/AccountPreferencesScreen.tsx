import { useState } from 'react'
import { ScrollView } from 'react-native'

import { setIsLanguageModalOpen } from '#/core/session/loginSlice'
import { stickyFooterAdUnitId } from '#/core/settings'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { AdBanner } from '#/ui/ads/ads'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { useBusy } from '#/ui/kit/useBusy'
import { newDesignColors } from '#/ui/theme/palettes'

import { deleteAccount } from '../session'
import { ChangePasswordComponent } from './ChangePasswordComponent'
import { DeleteAccountModal } from './DeleteAccountModal'
import { SettingsRow } from '#/screens/shared/SettingsRow'

export default function AccountPreferencesScreen() {
  const { t } = useTranslation()
  const [openModal, setOpenModal] = useState<'password' | 'deletion'>()
  const { isBusy, run } = useBusy()
  if (isBusy) return <LoaderComponent />
  return (
    <>
      <ScrollView contentContainerStyle={{ gap: 10, padding: 13 }}>
        <SettingsRow title={t('PERSONAL_INFORMATION')} hasArrow onPress={() => openScreen('EditProfileScreen')} />
        <SettingsRow title={t('CHANGE_PASSWORD')} hasArrow onPress={() => setOpenModal('password')} />
        <SettingsRow title={t('LANGUAGE')} hasArrow onPress={() => void dispatch(setIsLanguageModalOpen(true))} />
        <SettingsRow title={t('DELETE_ACCOUNT')} hasArrow isFinal onPress={() => setOpenModal('deletion')} />
      </ScrollView>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} style={{ backgroundColor: newDesignColors.white }} />

      <ChangePasswordComponent openModal={openModal === 'password'} setOpenModal={() => setOpenModal(undefined)} />
      <DeleteAccountModal
        showModal={openModal === 'deletion'}
        onClose={() => setOpenModal(undefined)}
        onConfirm={() => run(deleteAccount)}
      />
    </>
  )
}
