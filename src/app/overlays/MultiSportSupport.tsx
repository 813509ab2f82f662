/*
 * Shows a notice with a link to the web app while its flag in the store is up. Closing the dialog
 * and following the link both take the flag down; the component keeps no state of its own.
 */
import { useSelector } from 'react-redux'

import { WEB_APP_URL } from '#/core/settings'
import { setIsMultiSportSupportModalOpen } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { openWebPage } from '#/screens/shared/openWebPage'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

import type { RootState } from '../store'

/** Leagues of other sports are for the web app. */
export function MultiSportSupport() {
  const isOpen = useSelector((state: RootState) => state.multiSportSupport.isMultiSportSupportModalOpen)
  // Has to stay below the hook, which must run on each drawing whether the notice is open or not.
  if (!isOpen) return null

  const close = () => void dispatch(setIsMultiSportSupportModalOpen(false))
  const openWebApp = () => {
    // The flag goes down before the page opens, so the notice doesn't depend on how that goes.
    close()
    openWebPage(WEB_APP_URL)
  }

  return (
    <ModalComponent
      showModal
      headerTitle="Old App"
      contentStyle={{ width: '70%' }}
      bodyStyle={{ paddingBottom: 20 }}
      disableFooter
      onClose={close}
    >
      <Text variant="textSmallGray" style={{ textAlign: 'center' }}>
        {'Please '}
        <Text underline color={newDesignColors.primaryColor} accessibilityRole="link" onPress={openWebApp}>
          click here
        </Text>
        {' to continue.'}
      </Text>
    </ModalComponent>
  )
}
