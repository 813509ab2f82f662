import type { Ref } from 'react'

import { plainContent, type ChatMessage } from '#/api/messages'
import { copyToClipboard } from '#/core/deviceActions'
import { useTranslation } from '#/i18n'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'

import type { Selection } from './MessageActionsBar'

interface MessageSheetProps {
  ref: Ref<ActionSheetHandle>
  /** The one that was pressed long. */
  message?: ChatMessage
  onReply: (message: ChatMessage) => void
  /** Begins to tick messages. */
  onSelect: (action: Selection['action']) => void
}

/** Of another client's object the link is what people want. */
const copied = (message: ChatMessage) =>
  (message.msgType === 'OBJECT' ? message.text?.text : plainContent(message)) ?? ''

/** What can be done with a message. */
export function MessageSheet({ ref, message, onReply, onSelect }: MessageSheetProps) {
  const { t } = useTranslation()
  return (
    <ActionSheetComponent
      ref={ref}
      iconSize={24}
      actionSheetItems={[
        { title: t('REPLY'), imageSource: 'reply', action: () => message && onReply(message) },
        { title: t('COPY'), imageSource: 'copy', action: () => message && copyToClipboard(copied(message)) },
        { title: t('FORWARD'), imageSource: 'forward', action: () => onSelect('forward') },
        { title: t('DELETE'), imageSource: 'trash', action: () => onSelect('delete') },
      ]}
    />
  )
}
