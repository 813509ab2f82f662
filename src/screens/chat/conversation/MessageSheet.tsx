import type { Ref } from 'react'

import { isUnsent, plainContent, type ChatMessage } from '#/api/messages'
import { copyToClipboard } from '#/core/deviceActions'
import { useTranslation } from '#/i18n'
import {
  ActionSheetComponent,
  type ActionSheetHandle,
  type ActionSheetItem,
} from '#/ui/controls/dialogs/ActionSheetComponent'

import type { Selection } from './MessageActionsBar'

interface MessageSheetProps {
  ref: Ref<ActionSheetHandle>
  /** The one that was pressed long. */
  message?: ChatMessage
  onReply: (message: ChatMessage) => void
  /** Begins to tick messages. */
  onSelect: (action: Selection['action']) => void
  onSendAgain: () => void
  onDeleteUnsent: (message: ChatMessage) => void
}

/** Of another client's object the link is what people want. */
const copied = (message: ChatMessage) =>
  (message.msgType === 'OBJECT' ? message.text?.text : plainContent(message)) ?? ''

/** What can be done with a message. */
export function MessageSheet({ ref, message, ...act }: MessageSheetProps) {
  const { t } = useTranslation()
  const copy: ActionSheetItem = {
    title: t('COPY'),
    imageSource: 'copy',
    action: () => message && copyToClipboard(copied(message)),
  }
  const tryAgain: ActionSheetItem = { title: t('TRY_AGAIN'), imageSource: 'refresh', action: act.onSendAgain }
  const ofUnsent: ActionSheetItem[] = [
    ...(message?.status === 'Unsent' ? [tryAgain] : []),
    copy,
    { title: t('DELETE'), imageSource: 'trash', action: () => message && act.onDeleteUnsent(message) },
  ]
  const ofStored: ActionSheetItem[] = [
    { title: t('REPLY'), imageSource: 'reply', action: () => message && act.onReply(message) },
    copy,
    { title: t('FORWARD'), imageSource: 'forward', action: () => act.onSelect('forward') },
    { title: t('DELETE'), imageSource: 'trash', action: () => act.onSelect('delete') },
  ]
  return (
    <ActionSheetComponent
      ref={ref}
      iconSize={24}
      actionSheetItems={message && isUnsent(message) ? ofUnsent : ofStored}
    />
  )
}
