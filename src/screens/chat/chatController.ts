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
  readMessage,
  type ChatMessage,
  type NewMessage,
  type StoredMessage,
} from '#/api/messages'
import { blockUnblockUserThunk } from '#/api/people'
import { holdRows, rowAdded } from '#/core/answers/growing'
import { ask } from '#/core/answers/held'
import { rowDeleted } from '#/core/answers/rowChanges'
import { encryptText } from '#/core/chatCipher'
import { getCurrentTimestamp } from '#/core/format'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { isDone } from '#/core/rest/judge'
import { getUserLoginDetails } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'

import { setBlocked } from './chatSlice'
import { heldMessages, messagesOf, refreshMessages } from './conversation/heldMessages'
import { currentMembers, isGroup, isSupport, keyOfConversation } from './conversations'
import { changeListed, showAsLast } from './liveChat'
import { SocketApis } from './SocketApis'

/** What the user does in chats. Each gives the service's reply, for the screen to tell a refusal. */

const ownId = () => getUserLoginDetails(getState())?.userId

/** Whom a message reaches at once. Nothing is known of the support account's people before it has answered. */
function receiversOf(conversation: ChatConversation) {
  const others = currentMembers(conversation).filter((member) => !isSameId(member, ownId()))
  if (others.length) return others.map(String)
  return isSupport(conversation) ? undefined : [String(conversation.otherUserId)]
}

/** The service has the message already, so one who isn't reached now gets it when he looks. */
async function relay(conversation: ChatConversation, message: StoredMessage) {
  try {
    const socket = await SocketApis.getInstance()
    socket.sendMessage({ senderId: ownId()!, members: receiversOf(conversation), message })
  } catch (error) {
    console.log('No connection for the chat:', error)
  }
}

type Content = Pick<NewMessage, 'msgType' | 'text' | 'replyMessageId'>

interface Outgoing extends Content {
  /** A message from elsewhere names its receiver. */
  isForwarded?: boolean
}

/**
 * Messages whose reply was lost, with the ids of those that were there before. The service may have stored them all the
 * same, and they carry no id of ours by which it would know them again.
 */
const unanswered = new Map<string, Id[]>()

const keyOfContent = ({ msgType, text, replyMessageId = '' }: Content) =>
  JSON.stringify([msgType, text, String(replyMessageId)])

const findOwn = (conversation: ChatConversation, content: Content, known: Id[]) =>
  heldMessages(conversation)?.find(
    (message) =>
      isSameId(message.sender, ownId()) &&
      !known.includes(message.messageId) &&
      keyOfContent({ ...message, text: plainContent(message) ?? '' }) === keyOfContent(content),
  )

/** Shows a message that the service has stored, and hands it to the others. */
function pass(conversation: ChatConversation, stored: StoredMessage) {
  const listed = { ...conversation, conversationId: stored.conversationId }
  // A link gets its preview when the conversation is loaded again.
  const message = {
    ...readMessage(stored),
    isURL: false,
    status: 'Sent',
    timestamp: getCurrentTimestamp(),
  } as ChatMessage
  if (conversation.conversationId) rowAdded(getMessagesThunk, messagesOf(listed), message)
  else holdRows(getMessagesThunk, messagesOf(listed), [message, ...(heldMessages(conversation) ?? [])])
  void showAsLast(stored, 0)
  void relay(conversation, stored)
}

/** Stores a message. In a conversation without an id it is the first one, and the reply's message has the new id. */
export async function sendMessage(
  conversation: ChatConversation,
  { isForwarded, ...content }: Outgoing,
): Promise<ResponseEnvelope<Pick<StoredMessage, 'conversationId'>> | undefined> {
  const { conversationId, otherUserId } = conversation
  const key = `${keyOfConversation(conversation)} ${keyOfContent(content)}`
  const known = unanswered.get(key)
  if (known) {
    const newest = await refreshMessages(conversation)
    if (!isDone(newest)) return undefined
    const stored = findOwn(conversation, content, known)
    unanswered.delete(key)
    if (stored) {
      void relay(conversation, { ...stored, text: encryptText(content.text) })
      return { responseState: true, data: stored }
    }
  }

  const before = conversationId ? heldMessages(conversation) : []
  const namesReceiver = !conversationId || isSupport(conversation) || content.replyMessageId || isForwarded
  const reply = await createMessageThunk({
    ...content,
    conversationId,
    receiver: namesReceiver && !isGroup(conversation) ? otherUserId : undefined,
  })
  if (isDone(reply)) pass(conversation, reply.data)
  else if (!reply && before)
    unanswered.set(
      key,
      before.map(({ messageId }) => messageId),
    )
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

export async function deleteConversation({ conversationId }: ChatConversation) {
  const reply = await deleteChatForUserThunk({ conversationId: conversationId! })
  if (isDone(reply)) await ask(getChatConversationsListThunk, {})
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
