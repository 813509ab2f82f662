/*
 * Offers blocking and unblocking of the other person in a conversation, with a dialog that asks
 * first. The caller renders `dialog`, opens it with `ask`, or calls `change` to act without
 * asking. Whether somebody is blocked is read from the store, so title, question and request
 * follow the current state.
 */
import { useState } from 'react'
import { useSelector } from 'react-redux'

import type { RootState } from '#/app/store'
import type { ChatConversation } from '#/api/chat'
import { isDone } from '#/core/rest/judge'
import { useTranslation } from '#/i18n'
import { ModalMessage } from '#/ui/controls/dialogs/InfoModal'
import { ModalComponent } from '#/ui/controls/dialogs/ModalComponent'
import { told } from '#/ui/controls/dialogs/told'

import { blockUser } from './blockUser'
import { isBlocked, titleOf } from './conversations'

interface BlockingOptions {
  run: (work: () => Promise<unknown>) => unknown
  /** Told whether the other one is blocked now; not called when the service refuses. */
  onDone?: (isBlocked: boolean) => void
}

/** Blocks the other one of a conversation, or ends that. */
export function useBlocking(conversation: ChatConversation, { run, onDone }: BlockingOptions) {
  const { t } = useTranslation()
  const [isAsking, setIsAsking] = useState(false)
  const byUser = useSelector((state: RootState) => state.chat.blockedUsers)
  const isBlockedNow = isBlocked(conversation, byUser)

  const change = () =>
    run(async () => {
      // The dialog is closed before the request starts, so it doesn't stay open while the answer
      // is awaited.
      setIsAsking(false)
      const change = blockUser(conversation.otherUserId!, isBlockedNow ? 'UNBLOCK' : 'BLOCK')
      // `isBlockedNow` is still the value from before the request, hence the negation: for a
      // blocked person "UNBLOCK" is sent and `onDone` gets `false`.
      if (isDone(await told(t(isBlockedNow ? 'UNBLOCK_USER' : 'BLOCK_USER'), change))) onDone?.(!isBlockedNow)
    })
  const close = () => setIsAsking(false)
  const dialog = (
    <ModalComponent
      showModal={isAsking}
      headerTitle={t('BLOCK_USER')}
      onClose={close}
      onClickCancel={close}
      onClickOk={change}
    >
      <ModalMessage text={`Are you sure you want to ${isBlockedNow ? 'unBlock' : 'block'} ${titleOf(conversation)}`} />
    </ModalComponent>
  )
  return { isBlocked: isBlockedNow, ask: () => setIsAsking(true), change, dialog }
}
