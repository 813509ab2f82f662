import { question } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'
import { CHAT_BASE_URL } from '#/core/settings'

import type { Id } from './ids'

/** One conversation, with one person or a group, as the chat interface sends it. */
export interface ChatConversation {
  /** Missing until a conversation has its first message. */
  conversationId?: Id
  /** Empty for a conversation with one person. */
  groupName?: string | null
  members?: number[]
  otherUserId?: number
  otherUserName?: string
  otherUserImagePath?: string | null
  unReadCount?: number | null
}

export type ChatMessageStatus = 'Sent' | 'Delivered' | 'UnRead' | 'Read'

export interface ChatMessage {
  messageId: Id
  conversationId: Id
  /** The service's other spelling of the same id, on some messages. */
  converstationId?: Id
  sender: Id
  text: string
  status: ChatMessageStatus
}

/** An address of the chat interface, which names the token differently. */
const chatUrl = (path: string, params?: Record<string, string | number>) =>
  requestUrl(CHAT_BASE_URL + path, params, { tokenName: 'authToken' })

export const getChatConversationsListThunk = question<ChatConversation[], object>(
  'getConversationsListThunk',
  () => chatUrl('/getConversationsList'),
  { ids: ['conversationId'] },
)

export const updateMessageStatusThunk = ({
  conversationId,
  status,
}: {
  conversationId: number | string
  status: ChatMessageStatus
}) => send(chatUrl('/updateMessageStatus', { conversationId, status }))
