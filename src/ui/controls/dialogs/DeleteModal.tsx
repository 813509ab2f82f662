import { newDesignColors } from '../../theme/palettes'
import { ModalMessage, type MessageModalProps } from './InfoModal'
import { ModalComponent } from './ModalComponent'

interface DeleteModalProps extends MessageModalProps {
  /** It is being done, and can't be called off any more. */
  isBusy?: boolean
}

/** Asks before something is deleted. */
export const DeleteModal = ({ description, isBusy = false, onClose, ...modal }: DeleteModalProps) => (
  <ModalComponent
    headerTitle="Warning"
    rightButtonTitle="Delete"
    rightButtonVariant="mediumText12Red"
    submitButtonProps={{ pressableStyle: red, loading: isBusy }}
    disableCancelButton={isBusy}
    hideCloseIcon={isBusy}
    onClose={isBusy ? undefined : onClose}
    {...modal}
  >
    <ModalMessage text={description} />
  </ModalComponent>
)

const red = { flex: 1, backgroundColor: newDesignColors.red, borderColor: newDesignColors.red }
