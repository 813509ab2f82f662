import type { ChatConversation } from '#/api/chat'
import type { MessageContent } from '#/api/messages'
import { isDone, type Reply } from '#/core/rest/judge'

import { sendMessage, type Outgoing } from '../chatController'
import { conversationIdOf } from '../conversations'

/** What can be sent on: texts, and pictures and videos by their paths. */
export const forwardable = (messages: MessageContent[]) =>
  messages.flatMap(({ msgType, text }): Outgoing[] =>
    ['TEXT', 'IMAGE', 'VIDEO'].includes(msgType) && typeof text === 'string' && text
      ? [{ msgType, text, isForwarded: true }]
      : [],
  )

interface Outcome {
  /** With its id, once it has one. */
  conversation: ChatConversation
  /** What wasn't sent, if anything, and why. */
  left?: Outgoing[]
  reply?: Reply
}

/** Sends messages into a conversation, one after the other so that they arrive in their order, until one isn't taken. */
export async function sendAll(conversation: ChatConversation, messages: Outgoing[]): Promise<Outcome> {
  let current = conversation
  for (const [index, message] of messages.entries()) {
    const { reply, again } = await sendMessage(current, message)
    if (!isDone(reply)) return { conversation: current, left: [again, ...messages.slice(index + 1)], reply }
    current = { ...current, conversationId: conversationIdOf(reply.data!) }
  }
  return { conversation: current }
}
