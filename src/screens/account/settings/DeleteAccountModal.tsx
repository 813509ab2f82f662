import { useTranslation } from '#/i18n'
import { InfoModal } from '#/ui/controls/dialogs/InfoModal'

interface DeleteAccountModalProps {
  showModal: boolean
  onClose: () => void
  /** Called when it has closed. */
  onConfirm: () => void
}

/** Asks before an account is deleted. */
export function DeleteAccountModal({ showModal, onClose, onConfirm }: DeleteAccountModalProps) {
  const { t } = useTranslation()
  return (
    <InfoModal
      showModal={showModal}
      headerTitle={t('DELETE_ACCOUNT')}
      description={t('DELETE_USER_MESSAGE')}
      disableCancelButton={false}
      leftButtonTitle={t('NO')}
      rightButtonTitle={t('YES')}
      contentStyle={{ width: '80%' }}
      onClickCancel={onClose}
      onClose={onClose}
      onClickOk={() => {
        onClose()
        onConfirm()
      }}
    />
  )
}
