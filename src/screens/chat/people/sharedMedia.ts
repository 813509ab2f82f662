import dayjs from 'dayjs'

import type { ChatMessage } from '#/api/messages'

type Shared<Kind> = Extract<ChatMessage, { msgType: Kind }>

export const mediaOf = (messages: ChatMessage[]) =>
  messages.filter(
    (message): message is Shared<'IMAGE' | 'VIDEO'> => ['IMAGE', 'VIDEO'].includes(message.msgType) && !!message.text,
  )

export const positionsOf = (messages: ChatMessage[]) =>
  messages.filter((message): message is Shared<'LOCATION'> => message.msgType === 'LOCATION' && !!message.text)

/** Messages come with the newest first. The years do, too; within one they go on from its beginning. */
export function byYear<Message extends ChatMessage>(messages: Message[]) {
  const years = new Map<string, Message[]>()
  for (const message of messages) {
    const year = String(dayjs(message.timestamp).year())
    years.set(year, [message, ...(years.get(year) ?? [])])
  }
  return [...years].map(([title, ofYear]) => ({ title, ofYear }))
}
