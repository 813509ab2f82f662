import { openAppSettings } from '#/platform/permissions'

import { InfoModal } from './InfoModal'

interface SettingsModalProps {
  /** What is blocked. */
  text: string
  onClose: () => void
}

/** Shows the way to the system's settings, where alone a permission can still be given. */
export const SettingsModal = ({ text, onClose }: SettingsModalProps) => (
  <InfoModal
    showModal
    headerTitle="Permission Required"
    description={text}
    disableCancelButton={false}
    rightButtonTitle="Open Settings"
    onClickOk={() => {
      onClose()
      void openAppSettings()
    }}
    onClickCancel={onClose}
    onClose={onClose}
    hideCloseIcon
  />
)
