import {
  getChatConversationsListThunk,
  updateMessageStatusThunk,
  updateUnreadCountOfUserThunk,
  type ChatConversation,
  type ChatMessageStatus,
} from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'
import { ask, changeAnswer, isBeingAsked } from '#/core/answers/held'
import { isDone } from '#/core/rest/judge'
import { getOwnUserId, getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { navigationRef } from '#/navigation/navigate'
import { isInFront } from '#/platform/appState'
import { loadLater } from '#/platform/sharedBundle'

import { blockedMembers, conversationIdOf, findConversation, listedConversation } from './conversations'
import { SocketApis, type StatusChange } from './SocketApis'

/** What comes over the connection, and what it changes. The messages themselves load with the chat's screens. */

const loadMessages = () => loadLater(() => import('./conversation/heldMessages'))

const ownId = () => getOwnUserId(getState())

/** The conversation whose screen is on top. */
function openConversationOnTop(): ChatConversation | undefined {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined
  if (route?.name !== 'ConversationScreen') return undefined
  const { conversation } = route.params as { conversation: ChatConversation }
  return listedConversation(conversation) ?? conversation
}

/** Whether the user sees the messages of a conversation come. */
const isRead = (conversationId: Id) => isInFront() && isSameId(openConversationOnTop()?.conversationId, conversationId)

/** What is known of a conversation. The list may have failed to load while one is open. */
function knownConversation(conversationId: Id) {
  const open = openConversationOnTop()
  return listedConversation({ conversationId }) ?? (isSameId(open?.conversationId, conversationId) ? open : undefined)
}

/** Changes the list that is held. One that is on its way may not know of it, and is asked for anew. */
function changeList(change: (conversations: ChatConversation[]) => ChatConversation[]) {
  const isOnItsWay = isBeingAsked(getChatConversationsListThunk, {})
  changeAnswer(getChatConversationsListThunk, {}, change)
  if (isOnItsWay) void ask(getChatConversationsListThunk, {})
}

export const changeListed = (conversationId: Id, changes: Partial<ChatConversation>) =>
  changeList((conversations) =>
    conversations.map((one) => (isSameId(one.conversationId, conversationId) ? { ...one, ...changes } : one)),
  )

/** Shows a message as the last one of its conversation, which comes first. A conversation that is new has to be asked for. */
export async function showAsLast(message: StoredMessage, addUnread: number) {
  const { text, msgType, sender, timestamp, timeNow } = message
  const conversationId = conversationIdOf(message)
  if (!listedConversation({ conversationId })) return void (await ask(getChatConversationsListThunk, {}))
  changeList((conversations) => {
    const conversation = findConversation(conversations, { conversationId })
    if (!conversation) return conversations
    // A list that was asked for just now may count it already. No text is enciphered in the same way twice.
    const isCounted = text === conversation.lastMsg
    const changed: ChatConversation = {
      ...conversation,
      lastMsg: text ?? undefined,
      lastMsgType: msgType,
      lastMsgTimeStamp: timeNow ?? timestamp,
      lastMsgUserId: sender,
      lastMessageDeletedMembers: [],
      unReadCount: (conversation.unReadCount ?? 0) + (isCounted ? 0 : addUnread),
    }
    return [changed, ...conversations.filter((one) => one !== conversation)]
  })
}

/** Tells others that their messages have arrived: read in the conversation that the user sees, else delivered. */
export async function updateMessageStatus(conversationId: Id, writers: Id[]) {
  const status: ChatMessageStatus = isRead(conversationId) ? 'Read' : 'Delivered'
  const report = { senderId: String(ownId()), conversationId, members: writers, status }
  const connection = SocketApis.getInstance().then(
    (socket) => socket.updateMessageStatusEvent(report),
    (error) => console.log('No connection for the chat:', error),
  )
  if (status === 'Read') changeListed(conversationId, { unReadCount: 0 })
  await connection
  const reply = await updateMessageStatusThunk({ conversationId, status })
  if (!isDone(reply)) console.log('The status of messages could not be told')
}

async function receive(message: StoredMessage) {
  if (isSameId(message.sender, ownId())) return
  const conversationId = conversationIdOf(message)
  await showAsLast(message, isRead(conversationId) ? 0 : 1)
  const conversation = knownConversation(conversationId)
  if (conversation) {
    if (blockedMembers(conversation, getState().chat.blockedUsers).length) return
    const { joinMessage } = await loadMessages()
    joinMessage(conversation, message)
  }
  if (isRead(conversationId)) void updateUnreadCountOfUserThunk({ conversationId })
  await updateMessageStatus(conversationId, [message.sender])
}

async function changeStatuses({ conversationId, status }: StatusChange) {
  const conversation = knownConversation(conversationId)
  if (!conversation) return
  const { changeMessages } = await loadMessages()
  changeMessages(conversation, (message) => (message.status === 'Read' ? message : { ...message, status }))
}

/** What came while there was no connection. */
async function catchUp() {
  void ask(getChatConversationsListThunk, {})
  const conversation = openConversationOnTop()
  if (!conversation) return
  const { refreshMessages } = await loadMessages()
  await refreshMessages(conversation)
}

const logged = (work: Promise<unknown>) => void work.catch((error) => console.log('The chat could not follow:', error))

/** The connection that is listened to already. */
let followed: SocketApis | undefined

/** Keeps all that is held of the chat up to date, and tells senders that their messages arrived. */
export async function followIncomingMessages() {
  if (!getUserLoginDetails(getState())) return
  const socket = await SocketApis.getInstance()
  if (followed === socket) return
  followed = socket
  socket.getMessage(({ message }) => logged(receive(message)))
  socket.messageStatusChangedEvent((event) => logged(changeStatuses(event)))
  socket.onConnect(() => logged(catchUp()))
}
