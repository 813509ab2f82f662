import type { ChatMessageType } from '#/api/chat'
import type { StoredMessage } from '#/api/messages'

import { encryptChatText } from '../keys'

/** A message, and who doesn't see it any more. */
export interface KeptMessage extends StoredMessage {
  messageId: number
  sender: number
  timestamp: string
  deletedFor: number[]
  /** Who has deleted it for everybody. */
  deletedBy?: number
}

/** What a member has of his own in a conversation. */
interface Membership {
  /** How many of its messages he has read, and how many he has cleared away. */
  readCount: number
  clearedCount: number
  isMuted?: boolean
  /** He has deleted it; the next message brings it back. */
  isHidden?: boolean
}

export interface Conversation {
  conversationId: number
  groupName?: string
  groupAdmins?: number[]
  /** The members by their ids, those who have left included. */
  members: Map<number, Membership>
  left: number[]
  messages: KeptMessage[]
}

const halfHour = 30 * 60_000

let messageCount = 0

/** Messages from the oldest to the newest, half an hour apart; the last one came so many minutes ago. */
const messagesOf = (
  conversationId: number,
  minutesAgo: number,
  contents: [sender: number, text: string, msgType?: ChatMessageType][],
): KeptMessage[] =>
  contents.map(([sender, text, msgType = 'TEXT'], index) => ({
    messageId: (messageCount += 1),
    conversationId,
    sender,
    msgType,
    text: encryptChatText(text),
    status: 'Read',
    timestamp: new Date(Date.now() - minutesAgo * 60_000 - (contents.length - 1 - index) * halfHour).toISOString(),
    deletedFor: [],
  }))

const numbered = (count: number, odd: number, even: number) =>
  Array.from({ length: count }, (_, index): [number, string] => [index % 2 ? even : odd, `Message ${index + 1}`])

/** A conversation in which the first member hasn't read the last messages yet. */
const conversation = (
  conversationId: number,
  members: number[],
  unread: number,
  messages: KeptMessage[],
  group: Pick<Conversation, 'groupName' | 'groupAdmins'> = {},
): Conversation => ({
  conversationId,
  members: new Map(
    members.map((userId, index) => [userId, { readCount: messages.length - (index ? 0 : unread), clearedCount: 0 }]),
  ),
  left: [],
  messages,
  ...group,
})

export function sampleConversations(): Conversation[] {
  messageCount = 0
  return [
    conversation(1, [7, 8], 2, messagesOf(1, 12, [...numbered(119, 8, 7), [8, 'Can you score on Sunday?']])),
    conversation(
      2,
      [7, 8, 9],
      1,
      messagesOf(2, 95, [
        [9, '/documentsRep/chats/Ground.svg', 'IMAGE'],
        [9, '60.1699,24.9384', 'LOCATION'],
        [9, 'Nets at six, bring the new balls'],
      ]),
      { groupName: 'Lions Squad', groupAdmins: [7] },
    ),
    conversation(3, [7, 9], 0, messagesOf(3, 1600, [...numbered(48, 9, 7), [7, 'Thanks, see you there']])),
  ]
}
