/*
 * Puts a yes-or-no question before a delivery goes on to its owner. It has no state of its own:
 * the owner opens it by passing a delivery, and after `onAnswer` must clear that or stop rendering
 * the question.
 */
import { useMatchSession } from '#/core/state/gl'
import { IS_THIS_BOUNDARY } from '#/core/strings'
import { useTranslation } from '#/i18n'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'

import { withBoundary, type Delivery } from './deliveries'

interface BoundaryQuestionProps {
  /** Asked about while it is there. */
  delivery?: Delivery
  onAnswer: (delivery: Delivery) => void
}

/** Asks whether the runs were hit to the boundary. Only an answer closes it. */
export function BoundaryQuestion({ delivery, onAnswer }: BoundaryQuestionProps) {
  const { t } = useTranslation()
  const session = useMatchSession()
  // "No" is an answer too, not a way to cancel: both buttons pass the delivery on, with the
  // boundary set or unset. Without a delivery a press does nothing.
  const answer = (isBoundary: boolean) => () => delivery && onAnswer(withBoundary(session, delivery, isBoundary))
  return (
    <ModalComponent
      showModal={!!delivery}
      headerTitle={t('BOUNDARY')}
      leftButtonTitle={t('NO')}
      rightButtonTitle={t('YES')}
      hideCloseIcon
      onClickCancel={answer(false)}
      onClickOk={answer(true)}
      contentStyle={{ width: '70%' }}
    >
      <ModalMessage text={IS_THIS_BOUNDARY} />
    </ModalComponent>
  )
}
