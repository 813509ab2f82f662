import { useState } from 'react'

import { useTranslation } from '#/i18n'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { HtmlEntitiesText } from '#/ui/controls/texts/HtmlEntitiesText'

import type { Ask, PlayerQuestion } from './bringInPlayer'

/** A dialog with "Yes" and "No" that code can wait for. Nothing but an answer closes it. */
export function useQuestion() {
  const { t } = useTranslation()
  const [pending, setPending] = useState<{ question: PlayerQuestion; answer: (isYes: boolean) => void }>()

  const ask: Ask = (question) =>
    new Promise((resolve) => {
      const answer = (isYes: boolean) => {
        setPending(undefined)
        resolve(isYes)
      }
      setPending({ question, answer })
    })

  const dialog = pending && (
    <ModalComponent
      showModal
      hideCloseIcon
      headerTitle={pending.question.title}
      leftButtonTitle={pending.question.no}
      rightButtonTitle={t('YES')}
      onClickCancel={() => pending.answer(false)}
      onClickOk={() => pending.answer(true)}
      contentStyle={{ width: '76%' }}
    >
      <HtmlEntitiesText text={pending.question.text} variant="textSmallGray" style={{ textAlign: 'center' }} />
    </ModalComponent>
  )
  return { ask, dialog }
}
