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
import { holdRows } from '#/core/answers/growing'
import { ask } from '#/core/answers/held'
import { rowDeleted } from '#/core/answers/rowChanges'
import { encryptText } from '#/core/chatCipher'
import { isDone, type Reply } from '#/core/rest/judge'
import { whileSignedIn } from '#/core/session/whileSignedIn'
import { getOwnUserId } from '#/core/state/selectors'
import { dispatch, getState } from '#/core/state/storeRef'

import { setUnsent } from './chatSlice'
import { comingMessages, heldMessages, joinMessage, messagesOf, refreshMessages } from './conversation/heldMessages'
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
    const socket = await whileSignedIn(SocketApis.getInstance())
    socket.sendMessage({ senderId: ownId()!, members, message })
  } catch (error) {
    console.log('No connection for the chat:', error)
  }
}

/** Hands a message to the others. Nobody tells who has come into a group, or was taken out, since the list was asked for. */
async function relay(conversation: ChatConversation, message: StoredMessage) {
  if (isGroup(conversation)) await ask(getChatConversationsListThunk, {})
  await handTo(receiversOf(listedConversation(conversation) ?? conversation), message)
}

type Content = Pick<NewMessage, 'msgType' | 'text' | 'replyMessageId'>

export interface Outgoing extends Content {
  /** A message from elsewhere names its receiver. */
  isForwarded?: boolean
  /**
   * The newest message that was there before a try that wasn't answered for; null when there was none. The service may
   * have stored this one all the same, and it carries no id of ours by which it would know it again.
   */
  sentAfter?: Id | null
}

interface Outcome {
  /** With the message as it is stored, once it is. */
  reply?: Reply<Pick<StoredMessage, 'conversationId' | 'converstationId'>>
  /** What to send in another try. */
  again: Outgoing
}

const contentKey = ({ msgType, text, replyMessageId = '' }: Content) =>
  JSON.stringify([msgType, text, String(replyMessageId)])

/**
 * Looks for a message among those that have come since a try to send it. What the user said earlier in the same words is
 * none: where nothing was known before, only the first thing that he ever said counts.
 */
function findSince(conversation: ChatConversation, message: Outgoing) {
  const messages = heldMessages(conversation) ?? []
  const { sentAfter } = message
  const end =
    sentAfter === null ? messages.length : messages.findIndex(({ messageId }) => isSameId(messageId, sentAfter))
  const own = messages.slice(0, Math.max(0, end)).filter(({ sender }) => isSameId(sender, ownId()))
  if (sentAfter === null && own.length > 1) return undefined
  return own.find((one) => contentKey({ ...one, text: plainContent(one) ?? '' }) === contentKey(message))
}

/** Finds a message among those that are held although it wasn't answered for, and hands it to the others. */
export function findStored(conversation: ChatConversation, message: Outgoing) {
  const found = findSince(conversation, message)
  if (!found) return undefined
  const stored: StoredMessage = { ...found, status: 'Sent', text: encryptText(message.text) }
  handOn(conversation, stored)
  return stored
}

/** Whether the service has a message that it hasn't answered for. On a dead line nobody knows, and there is no reply. */
async function findUnanswered(conversation: ChatConversation, message: Outgoing) {
  if (!isDone(await refreshMessages(conversation))) return undefined
  const data = findStored(conversation, message)
  return { responseState: Boolean(data), data }
}

function handOn(conversation: ChatConversation, stored: StoredMessage) {
  void showAsLast(stored, 0)
  void relay(conversation, stored)
}

/** Shows a message that the service has stored, and hands it to the others. */
function pass(conversation: ChatConversation, stored: StoredMessage) {
  const listed = { ...conversation, conversationId: conversationIdOf(stored) }
  // Should the list of conversations have failed to tell of this one, what was said earlier is asked for behind it. But
  // the other one may also have begun it meanwhile.
  if (!conversation.conversationId && !listedConversation(listed))
    holdRows(getMessagesThunk, messagesOf(listed), heldMessages(conversation) ?? [], true)
  // A link gets its preview when the conversation is loaded again.
  joinMessage(listed, stored, { isURL: false, status: 'Sent' })
  handOn(conversation, stored)
}

/** Stores a message. In a conversation without an id it is the first one, and the reply's message has the new id. */
export async function sendMessage(conversation: ChatConversation, message: Outgoing): Promise<Outcome> {
  const { conversationId, otherUserId } = conversation
  const { isForwarded, sentAfter, ...content } = message
  // Should the reply get lost, only what was there before tells whether the message has arrived.
  if (conversationId && !heldMessages(conversation)) await comingMessages(conversation)
  if (conversationId && !heldMessages(conversation)) {
    const reply = await refreshMessages(conversation)
    if (!isDone(reply)) return { reply, again: message }
  }
  if (sentAfter !== undefined) {
    const found = await findUnanswered(conversation, message)
    if (!found || isDone(found)) return { reply: found, again: message }
  }

  const again = { ...message, sentAfter: heldMessages(conversation)?.[0]?.messageId ?? null }
  const namesReceiver = !conversationId || isSupport(conversation) || content.replyMessageId || isForwarded
  const reply = await createMessageThunk({
    ...content,
    conversationId,
    receiver: namesReceiver && !isGroup(conversation) ? otherUserId : undefined,
  })
  if (isDone(reply)) pass(conversation, reply.data)
  else if (!reply) {
    const found = await findUnanswered(conversation, again)
    if (isDone(found)) return { reply: found, again }
  }
  // He may have been taken out of it.
  else if (isGroup(conversation)) void ask(getChatConversationsListThunk, {})
  return { reply, again }
}

/** Deletes messages for the user alone, or for everybody. */
export async function deleteMessages(messageIds: Id[], deleteType: 'me' | 'all') {
  const reply = await deleteMessagesThunk({ data: messageIds, deleteType })
  if (isDone(reply)) messageIds.forEach((messageId) => rowDeleted({ messageId }))
  return reply
}

function forgetMessages(conversation: ChatConversation) {
  holdRows(getMessagesThunk, messagesOf(conversation), [])
  dispatch(setUnsent({ key: keyOfConversation(conversation), unsent: [] }))
}

export async function clearAllMessages(conversation: ChatConversation) {
  const reply = await clearAllMessagesThunk({ conversationId: conversation.conversationId! })
  if (isDone(reply)) forgetMessages(conversation)
  return reply
}

export async function deleteConversation(conversation: ChatConversation) {
  const reply = await deleteChatForUserThunk({ conversationId: conversation.conversationId! })
  if (isDone(reply)) {
    forgetMessages(conversation)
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
