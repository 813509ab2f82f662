import { useEffect, useState } from 'react'

import { getAppVersionThunk } from '#/api/accounts'
import { APP_UPDATE_VERSION, EditionSettings, isEdition, STORE_PAGE_ANDROID, STORE_PAGE_IOS } from '#/core/settings'
import { useTranslation } from '#/i18n'
import { onAppStateChange } from '#/platform/appState'
import { platform } from '#/platform/device'
import { openInSystem } from '#/platform/links'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'

import { compareVersions } from './versions'

const ownStorePage = () => (platform() === 'iOS' ? STORE_PAGE_IOS : STORE_PAGE_ANDROID)

/** The store page of the version that the service asks for, or nothing while this one is good enough. */
async function findUpdate() {
  const reply = await getAppVersionThunk({ clubId: isEdition() ? EditionSettings.customClubId : 0 })
  const name = platform() === 'iOS' ? 'QXAPI_IOS_VERSION' : 'QXAPI_APK_VERSION'
  const asked = Array.isArray(reply?.data) ? reply.data.find((setting) => setting.name === name) : undefined
  return asked?.value && compareVersions(asked.value, APP_UPDATE_VERSION) ? asked.appUrl || ownStorePage() : undefined
}

/** Leaves no way but to update an app that the service no longer serves. Looks again at each return to the app. */
export function ForceUpdateModal() {
  const { t } = useTranslation()
  const [storePage, setStorePage] = useState<string>()

  useEffect(() => {
    const check = () => void findUpdate().then((found) => found && setStorePage(found))
    let isAway = false
    check()
    return onAppStateChange((state) => {
      if (state === 'active' && isAway) check()
      isAway = state !== 'active'
    })
  }, [])

  if (!storePage) return null
  const update = () => {
    setStorePage(undefined)
    void openInSystem(storePage)
  }

  return (
    <ModalComponent
      showModal
      headerTitle={t('APP_UPDATE')}
      hideCloseIcon
      disableCancelButton
      rightButtonTitle={t('UPDATE')}
      onClickOk={update}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        {t('NEW_VERSION')}
      </Text>
    </ModalComponent>
  )
}
