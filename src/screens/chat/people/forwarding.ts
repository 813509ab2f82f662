import type { ChatConversation } from '#/api/chat'
import type { MessageContent, NewMessage } from '#/api/messages'
import { isDone, type Reply } from '#/core/rest/judge'

import { sendMessage } from '../chatController'
import { heldMessages, refreshMessages } from '../conversation/heldMessages'
import { conversationIdOf } from '../conversations'

export type Forwarded = Pick<NewMessage, 'msgType' | 'text'>

/** What can be sent on: texts, and pictures and videos by their paths. */
export const forwardable = (messages: MessageContent[]) =>
  messages.flatMap(({ msgType, text }): Forwarded[] =>
    ['TEXT', 'IMAGE', 'VIDEO'].includes(msgType) && typeof text === 'string' && text ? [{ msgType, text }] : [],
  )

interface Outcome {
  /** With its id, once it has one. */
  conversation: ChatConversation
  /** What wasn't sent, if anything, and why. */
  left?: Forwarded[]
  reply?: Reply
}

/** Sends messages into a conversation, one after the other so that they arrive in their order, until one isn't taken. */
export async function sendAll(conversation: ChatConversation, messages: Forwarded[]): Promise<Outcome> {
  // Should a reply get lost, only the messages from before tell whether ours has arrived.
  if (conversation.conversationId && !heldMessages(conversation)) await refreshMessages(conversation)
  let current = conversation
  for (const [index, message] of messages.entries()) {
    const reply = await sendMessage(current, { ...message, isForwarded: true })
    if (!isDone(reply)) return { conversation: current, left: messages.slice(index), reply }
    current = { ...current, conversationId: conversationIdOf(reply.data) }
  }
  return { conversation: current }
}
