/*
 * Finds, starts and lists conversations and adds messages to them, working on the objects in the
 * shared `store` and changing them in place. A caller first gets a conversation through a lookup
 * that checks membership, then hands it to the functions that read its messages, build a list row
 * or report a status. Members keep their entry in the map after leaving; `left` decides who is
 * still present. The counts of each member are positions in the message array, so messages are
 * only appended here, and a deleted one is marked and filtered out on reading.
 */
import type { ChatConversation } from '#/api/chat'
import type { Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'

import type { Conversation, KeptMessage } from './data/chats'
import { Refusal } from './routing'
import { nextId, store } from './store'

/** Conversations as each of their members sees them. */

const hasBlocked = (userId: number, other: number) => Boolean(store.blocked.get(userId)?.has(other))

/**
 * With members 7, 8 and 9 and `left` holding 8, this gives 7 and 9. The entry of 8 stays in the
 * map with his counts.
 */
export const presentMembers = ({ members, left }: Conversation) =>
  [...members.keys()].filter((userId) => !left.includes(userId))

/** The conversation with an id, if the user is in it. */
export const findConversation = (userId: number, conversationId?: Id) =>
  store.conversations.find(
    (conversation) =>
      conversation.conversationId === Number(conversationId) && presentMembers(conversation).includes(userId),
  )

/**
 * An unknown id, a conversation of other people and one that the user has left end in the same
 * refusal, so the answer doesn't tell them apart.
 */
export function conversationOf(userId: number, conversationId?: Id) {
  const conversation = findConversation(userId, conversationId)
  if (!conversation) throw new Refusal('There is no such conversation.')
  return conversation
}

/** What two users write to each other. */
export const conversationBetween = (userId: number, other: number) =>
  store.conversations.find(({ groupName, members }) => !groupName && members.has(userId) && members.has(other))

/**
 * The `!` holds for anybody in the map, those who left included. For another user the result is
 * undefined, and reading a count from it throws.
 */
const membership = ({ members }: Conversation, userId: number) => members.get(userId)!

/**
 * The slice has to come before the filter, because `clearedCount` is a position among all
 * messages. With five messages and a count of 3, the fourth and fifth remain, and then the deleted
 * ones drop out.
 */
export const messagesFor = (conversation: Conversation, userId: number) =>
  conversation.messages
    .slice(membership(conversation, userId).clearedCount)
    .filter(({ deletedFor, deletedBy }) => !deletedBy && !deletedFor.includes(userId))

/** Messages travel without what the service keeps for itself. */
export const sent = ({ deletedFor: _, deletedBy: __, ...message }: KeptMessage): StoredMessage => message

export const nameOfUser = (id: number) => {
  const account = store.accounts.find(({ userId }) => userId === id)
  return account ? `${account.firstName} ${account.lastName}` : 'Orvello Support'
}

/** A row of the list. A group's has no other user. */
export function listedFor(conversation: Conversation, userId: number, isOnline: (userId: number) => boolean) {
  const { conversationId, groupName, groupAdmins, members, left, messages } = conversation
  const own = membership(conversation, userId)
  // Undefined when the member has cleared everything or nothing was written yet, which leaves the
  // fields about the last message undefined below.
  const last = messages.slice(own.clearedCount).at(-1)
  const other = groupName ? undefined : [...members.keys()].find((id) => id !== userId)
  // A deletion for everybody names its author. Otherwise at most the user's own id goes out:
  // `deletedFor` with 7 and 8 becomes just 7 for user 7.
  const deleters = last?.deletedBy ? [last.deletedBy] : last?.deletedFor.filter((id) => id === userId)
  // Unread are the messages from `readCount` on that others wrote. In the first sample
  // conversation user 7 has read 118 of 120, and the last two are from 8, so he gets 2.
  return {
    conversationId,
    groupName,
    groupAdmins,
    members: [...members.keys()],
    chatDeletedMembers: left,
    chatBlockedMembers: [...members.keys()].filter((id) => [...members.keys()].some((by) => hasBlocked(by, id))),
    ...(other && {
      otherUserId: other,
      otherUserName: nameOfUser(other),
      otherUserImagePath: store.accounts.find((account) => account.userId === other)?.profileImagePath,
      status: isOnline(other) ? 'active' : 'inActive',
    }),
    unReadCount: messages.slice(own.readCount).filter(({ sender }) => sender !== userId).length,
    muteNotifications: own.isMuted ? 1 : 0,
    lastMsg: last?.text ?? undefined,
    lastMsgType: last?.msgType,
    lastMsgUserId: last?.sender,
    lastMsgTimeStamp: last?.timestamp,
    lastMessageDeletedMembers: deleters ?? [],
  } satisfies ChatConversation
}

const startConversation = (members: number[], group?: Pick<Conversation, 'groupName' | 'groupAdmins'>) => {
  const conversation: Conversation = {
    conversationId: nextId(store.conversations.map(({ conversationId }) => conversationId)),
    members: new Map(members.map((userId) => [userId, { readCount: 0, clearedCount: 0 }])),
    left: [],
    messages: [],
    ...group,
  }
  store.conversations.push(conversation)
  return conversation
}

export const startGroup = (members: number[], groupName: string, groupAdmins: number[]) =>
  startConversation(members, { groupName, groupAdmins })

type NewMessage = Pick<StoredMessage, 'msgType' | 'text' | 'replyMessageId'> & { conversationId?: Id; receiver?: Id }

/** Keeps a message. Without a conversation it goes to the one with its receiver, which may begin with it. */
export function keepMessage(sender: number, { conversationId, receiver, msgType, text, replyMessageId }: NewMessage) {
  const other = Number(receiver)
  if (!conversationId && !other) throw new Refusal('The message names nobody.')
  // A given conversation wins over the receiver, and a new one is started only when the two have
  // none yet.
  const conversation = conversationId
    ? conversationOf(sender, conversationId)
    : (conversationBetween(sender, other) ?? startConversation([sender, other]))
  if (!conversation.groupName && presentMembers(conversation).some((id) => hasBlocked(id, sender)))
    throw new Refusal('This user takes no messages from you.')
  const message: KeptMessage = {
    messageId: nextId(store.conversations.flatMap(({ messages }) => messages.map(({ messageId }) => messageId))),
    conversationId: conversation.conversationId,
    sender,
    msgType,
    text,
    replyMessageId,
    ...(other && { receiver: other }),
    status: 'Sent',
    timestamp: new Date().toISOString(),
    deletedFor: [],
  }
  conversation.messages.push(message)
  // The new message brings the conversation back for each member who had hidden it, the sender
  // included.
  for (const own of conversation.members.values()) own.isHidden = false
  return sent(message)
}

/** What the others have written was delivered to a member, or read by him. Nothing that was read goes back. */
export function reportStatus(conversation: Conversation, userId: number, status: string) {
  const isRead = status.toUpperCase() === 'READ'
  for (const message of conversation.messages)
    if (message.sender !== userId && message.status !== 'Read') message.status = isRead ? 'Read' : 'Delivered'
  // Mere delivery leaves the count alone, so those messages still count as unread.
  if (isRead) membership(conversation, userId).readCount = conversation.messages.length
}
