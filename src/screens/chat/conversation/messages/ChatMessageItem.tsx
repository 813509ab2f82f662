import { memo } from 'react'

import type { ChatMessage } from '#/api/messages'

import { ChatMessageText } from './ChatMessageText'
import {
  ChatMessageFile,
  ChatMessageImage,
  ChatMessageLocation,
  ChatMessageObject,
  ChatMessageVideo,
} from './mediaMessages'

interface ChatMessageItemProps {
  item: ChatMessage
  /** The message that it answers, once it is there. */
  quoted?: ChatMessage
}

export const ChatMessageItem = memo(function ChatMessageItem({ item, quoted }: ChatMessageItemProps) {
  switch (item.msgType) {
    case 'TEXT':
      return <ChatMessageText item={item} quoted={quoted} />
    case 'IMAGE':
      return <ChatMessageImage item={item} />
    case 'VIDEO':
      return <ChatMessageVideo item={item} />
    case 'FILE':
      return <ChatMessageFile item={item} />
    case 'LOCATION':
      return <ChatMessageLocation item={item} />
    case 'OBJECT':
      return <ChatMessageObject item={item} />
    default:
      return null
  }
})
