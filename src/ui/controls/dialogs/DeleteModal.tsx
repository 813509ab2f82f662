/*
 * Fills ModalComponent with a warning's texts and colours, which the caller's props can replace
 * because they are spread last.
 */
import { newDesignColors } from '../../theme/palettes'
import { ModalMessage, type MessageModalProps } from './InfoModal'
import { ModalComponent } from './ModalComponent'

/** Asks before something is deleted. */
export const DeleteModal = ({ description, ...modal }: MessageModalProps) => (
  <ModalComponent
    headerTitle="Warning"
    rightButtonTitle="Delete"
    rightButtonVariant="mediumText12Red"
    submitButtonProps={{ pressableStyle: red }}
    {...modal}
  >
    <ModalMessage text={description} />
  </ModalComponent>
)

/**
 * Replaces the whole pressableStyle that ModalComponent gives its button, so flex is repeated.
 */
const red = { flex: 1, backgroundColor: newDesignColors.red, borderColor: newDesignColors.red }
