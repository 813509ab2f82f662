import { t } from '#/i18n'

import { newDesignColors } from '../../theme/palettes'
import { ModalMessage, type MessageModalProps } from './InfoModal'
import { ModalComponent } from './ModalComponent'

interface DeleteModalProps extends MessageModalProps {
  /** It is being done. Whoever doesn't want to wait leaves: what comes of it is told all the same. */
  isBusy?: boolean
}

/** Asks before something is deleted. */
export const DeleteModal = ({ description, isBusy = false, ...modal }: DeleteModalProps) => (
  <ModalComponent
    leftButtonTitle={isBusy ? t('CLOSE') : undefined}
    headerTitle="Warning"
    rightButtonTitle="Delete"
    rightButtonVariant="mediumText12Red"
    submitButtonProps={{ pressableStyle: red, loading: isBusy }}
    {...modal}
  >
    <ModalMessage text={description} />
  </ModalComponent>
)

const red = { flex: 1, backgroundColor: newDesignColors.red, borderColor: newDesignColors.red }
