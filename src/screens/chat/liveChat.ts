import {
  getChatConversationsListThunk,
  shownTime,
  storedAt,
  updateMessageStatusThunk,
  updateUnreadCountOfUserThunk,
  type ChatConversation,
  type ChatMessageStatus,
} from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'
import { comingAnswer } from '#/core/answers/growing'
import { ask, changeAnswer } from '#/core/answers/held'
import { threadSleep } from '#/core/format'
import { isDone } from '#/core/rest/judge'
import { getOwnUserId, getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { navigationRef } from '#/navigation/navigate'
import { isInFront } from '#/platform/appState'
import { loadLater } from '#/platform/sharedBundle'

import {
  conversationIdOf,
  currentMembers,
  findConversation,
  isBlocked,
  isGroup,
  isSupport,
  listedConversation,
} from './conversations'
import { SocketApis, type StatusChange } from './SocketApis'

/**
 * Listens to the chat's connection, and keeps the list of conversations and their messages up to date. The code for
 * messages loads later, with the chat's screens.
 */

const loadMessages = () => loadLater(() => import('./conversation/heldMessages'))

const ownId = () => getOwnUserId(getState())

/** The conversation whose screen is on top. */
function openConversationOnTop(): ChatConversation | undefined {
  const route = navigationRef.isReady() ? navigationRef.getCurrentRoute() : undefined
  if (route?.name !== 'ConversationScreen') return undefined
  const { conversation } = route.params as { conversation: ChatConversation }
  return listedConversation(conversation) ?? conversation
}

/** The open conversation, once nothing is missing in it. */
let followedId: Id | undefined

/** Whether the user sees at once what comes in this conversation: it is open, complete, and the app is in front. */
const isRead = (conversationId: Id) =>
  isInFront() &&
  isSameId(followedId, conversationId) &&
  isSameId(openConversationOnTop()?.conversationId, conversationId)

/** A conversation as the list has it or, where the list didn't load, as its open screen does. */
function knownConversation(conversationId: Id) {
  const open = openConversationOnTop()
  return listedConversation({ conversationId }) ?? (isSameId(open?.conversationId, conversationId) ? open : undefined)
}

/** Changes the list of conversations. One that is loading may lack the change, so that it is made there too. */
function changeList(change: (conversations: ChatConversation[]) => ChatConversation[]) {
  const changeHeld = () => changeAnswer(getChatConversationsListThunk, {}, change)
  changeHeld()
  void comingAnswer(getChatConversationsListThunk, {})?.then(changeHeld)
}

export const changeListed = (conversationId: Id, changes: Partial<ChatConversation>) =>
  changeList((conversations) =>
    conversations.map((one) => (isSameId(one.conversationId, conversationId) ? { ...one, ...changes } : one)),
  )

/**
 * Shows a message as the last one of its conversation, which comes first. A conversation that is new has to be asked
 * for.
 */
export async function showAsLast(message: StoredMessage, addUnread: number) {
  const { text, msgType, sender } = message
  const conversationId = conversationIdOf(message)
  if (!listedConversation({ conversationId })) await comingAnswer(getChatConversationsListThunk, {})
  if (!listedConversation({ conversationId })) return void (await ask(getChatConversationsListThunk, {}))
  changeList((conversations) => {
    const conversation = findConversation(conversations, { conversationId })
    if (!conversation) return conversations
    const { lastMsg, lastMsgTimeStamp: since, live = { since, last: since, heard: [] }, unReadCount = 0 } = conversation
    const order = storedAt(message)
    const isBefore = (time = '') => new Date(order) < new Date(time)
    // The list may have come with it already. No text is enciphered in the same way twice.
    const isKnown = text === lastMsg || isBefore(live.since) || live.heard.includes(message.messageId)
    if (isKnown) return conversations

    // Two people may write at the same time, and the later message come first.
    const isLast = !isBefore(live.last)
    const changed: ChatConversation = {
      ...conversation,
      ...(isLast && {
        lastMsg: text ?? undefined,
        lastMsgType: msgType,
        lastMsgTimeStamp: shownTime(message),
        lastMsgUserId: sender,
        lastMessageDeletedMembers: [],
      }),
      unReadCount: unReadCount + addUnread,
      live: { ...live, ...(isLast && { last: order }), heard: [...live.heard, message.messageId] },
    }
    if (!isLast) return conversations.map((one) => (one === conversation ? changed : one))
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
  // Between two people, what anybody else says would read as the other one's words.
  const known = knownConversation(conversationId)
  const isBetweenTwo = known?.otherUserId && !isGroup(known) && !isSupport(known)
  if (isBetweenTwo && !isSameId(message.sender, known.otherUserId)) return
  const listed = showAsLast(message, isRead(conversationId) ? 0 : 1)
  if (!knownConversation(conversationId)) await listed
  const conversation = knownConversation(conversationId)
  if (conversation) {
    if (isBlocked(conversation, getState().chat.blockedUsers)) return
    const { joinMessage } = await loadMessages()
    joinMessage(conversation, message)
  }
  if (isRead(conversationId)) void updateUnreadCountOfUserThunk({ conversationId })
  await updateMessageStatus(conversationId, [message.sender])
}

async function changeStatuses({ status, ...about }: StatusChange) {
  const conversation = knownConversation(conversationIdOf(about))
  // Others write it, and only this phone knows what it hasn't sent.
  if (!conversation || /^(Unsent|Sending)$/.test(status)) return
  const { changeMessages } = await loadMessages()
  changeMessages(conversation, (message) => (message.status === 'Read' ? message : { ...message, status }))
}

/** A conversation counts as read once it has been open for so long. */
const SEEN_MILLIS = 1000
const RETRY_MILLIS = 5000

/** Goes up when the user opens or leaves a conversation. By it whatever has waited sees that he has gone on. */
let turns = 0

let isSeen: Promise<void>

/** The user has left the conversation that he had before him. */
export function stopFollowing() {
  turns += 1
  followedId = undefined
}

/**
 * Loads what the open conversation lacks, trying until that works, and tells the others that it is read. Returns whether the
 * user was still there. On a new connection it asks once more: an answer from before may lack something.
 */
export async function follow(conversation: ChatConversation, isNewConnection = false) {
  stopFollowing()
  const turn = turns
  const { conversationId, otherUserId } = conversation
  if (!conversationId) return false
  if (!isNewConnection) isSeen = threadSleep(SEEN_MILLIS)
  const { comingMessages, completeMessages } = await loadMessages()
  if (isNewConnection) await comingMessages(conversation)
  while (turn === turns && !(await completeMessages(conversation))) await threadSleep(RETRY_MILLIS)
  await isSeen
  if (turn !== turns) return false
  followedId = conversationId
  if (isBlocked(conversation, getState().chat.blockedUsers)) return true
  const others = currentMembers(conversation).filter((member) => !isSameId(member, ownId()))
  await updateMessageStatus(conversationId, (isGroup(conversation) ? others : [otherUserId!]).map(String))
  return true
}

/** Loads what came while there was no connection. */
async function catchUp() {
  void Promise.resolve(comingAnswer(getChatConversationsListThunk, {})).then(() =>
    ask(getChatConversationsListThunk, {}),
  )
  const conversation = openConversationOnTop()
  if (conversation) await follow(conversation, true)
}

const logged = (work: Promise<unknown>) => void work.catch((error) => console.log('The chat could not follow:', error))

/** The connection that is listened to already. */
let followed: SocketApis | undefined

/**
 * Keeps all that is held of the chat up to date, and tells senders that their messages arrived. Says whether it did so
 * already.
 */
export async function followIncomingMessages() {
  if (!getUserLoginDetails(getState())) return false
  const socket = await SocketApis.getInstance()
  if (followed === socket) return true
  followed = socket
  socket.getMessage(({ message }) => logged(receive(message)))
  socket.messageStatusChangedEvent((event) => logged(changeStatuses(event)))
  socket.onConnect(() => logged(catchUp()))
  return false
}
