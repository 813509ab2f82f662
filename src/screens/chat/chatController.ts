import {
  clearAllMessagesThunk,
  deleteChatForUserThunk,
  getChatConversationsListThunk,
  muteConversationNotificationsThunk,
  reportOffenseThunk,
  type ChatConversation,
  type MuteTime,
} from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import {
  createMessageThunk,
  deleteMessagesThunk,
  getMessagesThunk,
  plainContent,
  type NewMessage,
  type StoredMessage,
} from '#/api/messages'
import { blockUnblockUserThunk } from '#/api/people'
import { holdRows } from '#/core/answers/growing'
import { ask } from '#/core/answers/held'
import { rowDeleted } from '#/core/answers/rowChanges'
import { encryptText } from '#/core/chatCipher'
import { getCurrentTimestamp } from '#/core/format'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { getOwnUserId } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'

import { setBlocked } from './chatSlice'
import { heldMessages, joinMessage, messagesOf, refreshMessages } from './conversation/heldMessages'
import {
  conversationIdOf,
  currentMembers,
  isGroup,
  isSupport,
  keyOfConversation,
  listedConversation,
} from './conversations'
import { changeListed, showAsLast } from './liveChat'
import { SocketApis } from './SocketApis'

/** What the user does in chats. Each gives the service's reply, for the screen to tell a refusal. */

const ownId = () => getOwnUserId(getState())

/** Whom a message reaches at once. Nothing is known of the support account's people before it has answered. */
function receiversOf(conversation: ChatConversation) {
  const others = currentMembers(conversation).filter((member) => !isSameId(member, ownId()))
  if (others.length) return others.map(String)
  return isSupport(conversation) ? undefined : [String(conversation.otherUserId)]
}

/** The service has the message already, so one who isn't reached now gets it when he looks. */
async function handTo(members: string[] | undefined, message: StoredMessage) {
  try {
    const socket = await SocketApis.getInstance()
    socket.sendMessage({ senderId: ownId()!, members, message })
  } catch (error) {
    console.log('No connection for the chat:', error)
  }
}

/** Hands a message to the others. Nobody tells who has come into a group since the list was asked for. */
async function relay(conversation: ChatConversation, message: StoredMessage) {
  const known = receiversOf(conversation)
  await handTo(known, message)
  if (!isGroup(conversation)) return
  await ask(getChatConversationsListThunk, {})
  const newcomers = receiversOf(listedConversation(conversation) ?? conversation)?.filter(
    (one) => !known?.includes(one),
  )
  if (newcomers?.length) await handTo(newcomers, message)
}

type Content = Pick<NewMessage, 'msgType' | 'text' | 'replyMessageId'>

interface Outgoing extends Content {
  /** A message from elsewhere names its receiver. */
  isForwarded?: boolean
}

/**
 * To each conversation the last message that wasn't answered for, with the newest one that was there before, if any. The
 * service may have stored it all the same, and it carries no id of ours by which it would know it again.
 */
const unanswered = new Map<string, { content: string; newest?: Id }>()

const keyOfContent = ({ msgType, text, replyMessageId = '' }: Content) =>
  JSON.stringify([msgType, text, String(replyMessageId)])

/**
 * Looks for a message of the user's own among those that have come since another one. What he said earlier in the same
 * words is none: where nothing was known before, only the first thing that he ever said counts.
 */
function findSince(newest: Id | undefined, conversation: ChatConversation, content: Content) {
  const messages = heldMessages(conversation) ?? []
  const end = messages.findIndex(({ messageId }) => isSameId(messageId, newest))
  const own = messages
    .slice(0, newest === undefined ? undefined : Math.max(0, end))
    .filter(({ sender }) => isSameId(sender, ownId()))
  if (newest === undefined && own.length > 1) return undefined
  return own.find(
    (message) => keyOfContent({ ...message, text: plainContent(message) ?? '' }) === keyOfContent(content),
  )
}

/** Whether the service has a message that it hasn't answered for. On a dead line nobody knows, and there is no reply. */
async function findUnanswered(conversation: ChatConversation, newest: Id | undefined, content: Content) {
  if (!isDone(await refreshMessages(conversation))) return undefined
  const stored = findSince(newest, conversation, content)
  if (stored) void relay(conversation, { ...stored, text: encryptText(content.text) })
  return { responseState: Boolean(stored), data: stored! }
}

/** Shows a message that the service has stored, and hands it to the others. */
function pass(conversation: ChatConversation, stored: StoredMessage) {
  const listed = { ...conversation, conversationId: conversationIdOf(stored) }
  // Should the list of conversations have failed to tell of this one, what was said earlier is asked for behind it. But
  // the other one may also have begun it meanwhile.
  if (!conversation.conversationId && !listedConversation(listed))
    holdRows(getMessagesThunk, messagesOf(listed), heldMessages(conversation) ?? [], true)
  // A link gets its preview when the conversation is loaded again.
  joinMessage(listed, stored, { isURL: false, status: 'Sent', timestamp: getCurrentTimestamp() })
  void showAsLast(stored, 0)
  void relay(conversation, stored)
}

/** Stores a message. In a conversation without an id it is the first one, and the reply's message has the new id. */
export async function sendMessage(
  conversation: ChatConversation,
  { isForwarded, ...content }: Outgoing,
): Promise<ResponseEnvelope<Pick<StoredMessage, 'conversationId' | 'converstationId'>> | undefined> {
  const { conversationId, otherUserId } = conversation
  const writer = ownId()
  const key = `${writer} to ${keyOfConversation(conversation)}`
  const last = unanswered.get(key)
  unanswered.delete(key)
  if (last?.content === keyOfContent(content)) {
    const shown = findSince(last.newest, conversation, content)
    // Where people have written since he has seen it there, the same words are another message.
    if (!shown || shown === heldMessages(conversation)![0]) {
      const found = await findUnanswered(conversation, last.newest, content)
      if (!found) unanswered.set(key, last)
      if (found?.responseState !== false) return found
    }
  }

  const before = heldMessages(conversation) ?? (conversationId ? undefined : [])
  const namesReceiver = !conversationId || isSupport(conversation) || content.replyMessageId || isForwarded
  const reply = await createMessageThunk({
    ...content,
    conversationId,
    receiver: namesReceiver && !isGroup(conversation) ? otherUserId : undefined,
  })
  // Whoever has signed in meanwhile has written nothing.
  if (!isSameId(writer, ownId())) return reply
  if (isDone(reply)) pass(conversation, reply.data)
  else if (before) {
    const newest = before[0]?.messageId
    const found = reply ? undefined : await findUnanswered(conversation, newest, content)
    if (found?.responseState) return found
    unanswered.set(key, { content: keyOfContent(content), newest })
  }
  return reply
}

/** Deletes messages for the user alone, or for everybody. */
export async function deleteMessages(messageIds: Id[], deleteType: 'me' | 'all') {
  const reply = await deleteMessagesThunk({ data: messageIds, deleteType })
  if (isDone(reply)) messageIds.forEach((messageId) => rowDeleted({ messageId }))
  return reply
}

export async function clearAllMessages(conversation: ChatConversation) {
  const reply = await clearAllMessagesThunk({ conversationId: conversation.conversationId! })
  if (isDone(reply)) holdRows(getMessagesThunk, messagesOf(conversation), [])
  return reply
}

export async function deleteConversation(conversation: ChatConversation) {
  const reply = await deleteChatForUserThunk({ conversationId: conversation.conversationId! })
  if (isDone(reply)) {
    holdRows(getMessagesThunk, messagesOf(conversation), [])
    await ask(getChatConversationsListThunk, {})
  }
  return reply
}

/** Mutes a conversation; without a time it is muted no longer. */
export async function muteUnMuteConversation({ conversationId }: ChatConversation, muteTime?: MuteTime | '') {
  const reply = await muteConversationNotificationsThunk({ conversationId: conversationId!, muteTime })
  if (isDone(reply)) {
    changeListed(conversationId!, { muteNotifications: muteTime === undefined ? 0 : 1 })
    await ask(getChatConversationsListThunk, {})
  }
  return reply
}

export async function blockUser({ otherUserId }: ChatConversation, action: 'BLOCK' | 'UNBLOCK') {
  const reply = await blockUnblockUserThunk({ userId: otherUserId!, action })
  if (isDone(reply)) dispatch(setBlocked({ userId: otherUserId!, isBlocked: action === 'BLOCK' }))
  return reply
}

/** Reports the other user with the last five messages that he has written. */
export function reportOffense(conversation: ChatConversation) {
  const userId = conversation.otherUserId!
  const messages = (heldMessages(conversation) ?? []).filter(({ sender }) => isSameId(sender, userId))
  return reportOffenseThunk({
    userId,
    data: messages
      .slice(0, 5)
      .reverse()
      .map((message) => plainContent(message) ?? ''),
  })
}
