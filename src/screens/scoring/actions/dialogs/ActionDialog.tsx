import { useMatchSession } from '#/core/state/gl'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { SelectModalComponent } from '#/ui/controls/dialogs/SelectModalComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'

import { ChangeTargetModal } from '../rain/ChangeTargetModal'
import { confirmations, type Confirmation, type ConfirmationName } from './confirmations'
import { pickers, type Picker, type PickerName } from './pickers'

export type DialogName = PickerName | ConfirmationName | 'targetRuns'

interface DialogProps {
  onClose: () => void
  /** Keeps the scorer waiting until the work has ended. */
  wait: (work: void | Promise<void>) => void
}

/** One of the dialogs of the actions screen. It is open while it stands. */
export function ActionDialog({ name, ...props }: DialogProps & { name: DialogName }) {
  if (name === 'targetRuns') return <ChangeTargetModal {...props} />
  if (name in pickers) return <PickerDialog picker={pickers[name as PickerName]} {...props} />
  return <ConfirmationDialog confirmation={confirmations[name as ConfirmationName]} {...props} />
}

function PickerDialog({ picker, onClose, wait }: DialogProps & { picker: Picker }) {
  const session = useMatchSession()
  const options = picker.options(session)
  const marked = picker.marked?.(session)
  return (
    <SelectModalComponent
      showModal
      headerTitle={picker.title()}
      contentStyle={{ width: '76%' }}
      data={options}
      value={options.find(({ id }) => id === marked)}
      onClose={onClose}
      onClickOk={({ id }) => wait(picker.pick(session, id))}
    />
  )
}

function ConfirmationDialog({ confirmation, onClose, wait }: DialogProps & { confirmation: Confirmation }) {
  const session = useMatchSession()
  const answer = (act: Confirmation['refuse'] | Confirmation['confirm']) => () => {
    onClose()
    wait(act(session))
  }
  return (
    <ModalComponent
      showModal
      headerTitle={confirmation.title()}
      leftButtonTitle={confirmation.no()}
      rightButtonTitle={confirmation.yes()}
      onClickCancel={answer(confirmation.refuse)}
      onClickOk={answer(confirmation.confirm)}
      onClose={onClose}
      contentStyle={{ width: '76%' }}
    >
      <HtmlEntitiesText text={confirmation.text(session)} variant="textSmallGray" style={{ textAlign: 'center' }} />
    </ModalComponent>
  )
}
