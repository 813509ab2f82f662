import { change, isAdded } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { authToken, requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly, tellAgain } from '#/core/rest/send'
import { CHAT_BASE_URL, SOCIAL_BASE_URL } from '#/core/settings'

import { isSameId, type Id } from './ids'

export type ChatMessageType = 'TEXT' | 'IMAGE' | 'VIDEO' | 'FILE' | 'LOCATION' | 'OBJECT'

export type ChatMessageStatus = 'Sent' | 'Delivered' | 'UnRead' | 'Read'

/** When a message was stored, and when it was passed on, if it comes live. One that has just been sent may have neither. */
export interface MessageTimes {
  timestamp?: string
  timeNow?: string
}

/** The time that is shown of a message. */
export const shownTime = ({ timestamp, timeNow }: MessageTimes) => timeNow ?? timestamp ?? new Date().toISOString()

/** What two people write at once stands in this order on both phones. Without a time it is the last one. */
export const storedAt = ({ timestamp, timeNow }: MessageTimes) => timestamp ?? timeNow ?? ''

/** One conversation, with one person or a group, as the chat interface sends it. */
export interface ChatConversation {
  /** Missing until a conversation has its first message. */
  conversationId?: Id
  /** Empty for a conversation with one person. */
  groupName?: string
  groupImage?: string
  /** Everybody, the signed-in user included, and those who have left as well. */
  members?: Id[]
  groupAdmins?: Id[]
  /** Who has left the group. */
  chatDeletedMembers?: Id[]
  /** Who is blocked in it. */
  chatBlockedMembers?: Id[]
  otherUserId?: Id
  otherUserName?: string
  otherUserImagePath?: string
  isOrvelloSupport?: boolean
  /** Whether the other user is there. */
  status?: string
  unReadCount?: number
  /** 1 while it is muted. */
  muteNotifications?: number
  /** The last message, enciphered. */
  lastMsg?: string
  lastMsgType?: ChatMessageType
  lastMsgUserId?: Id
  lastMsgTimeStamp?: string
  /** Who has deleted the last message. */
  lastMessageDeletedMembers?: Id[]
  /** What has come live since the list did: when the last message was stored then, and the last one by now; and which ones. */
  live?: { since?: string; last?: string; heard: Id[] }
}

/** For how long a conversation is muted. */
export type MuteTime = '8hours' | '1week' | 'Always'

export interface NewGroup {
  groupAdmins: Id[]
  groupName: string
  members: Id[]
  groupImage: ''
}

/** An address of the chat interface, which names the token differently. Some requests want it by both names. */
export const chatUrl = (path: string, params?: Parameters<typeof requestUrl>[1]) =>
  requestUrl(CHAT_BASE_URL + path, params, { tokenName: 'authToken' })

export const chatUrlWithBothTokens = (path: string, params?: Parameters<typeof requestUrl>[1]) =>
  requestUrl(CHAT_BASE_URL + path, { authToken: authToken(), ...params })

interface ConversationId {
  conversationId: Id
}

export const getChatConversationsListThunk = question<ChatConversation[], object>(
  'getConversationsListThunk',
  () => chatUrl('/getConversationsList'),
  { ids: ['conversationId'] },
)

/** The names of a conversation's members, by their ids. */
export const getChatMembersThunk = question<Record<string, string>, ConversationId>(
  'getChatMembersThunk',
  ({ conversationId }) => chatUrl('/getChatMembers', { conversationId }),
)

/** "READ" says that the conversation was in front again; it is no message's status. */
export const updateMessageStatusThunk = ({
  conversationId,
  status,
}: ConversationId & { status: ChatMessageStatus | 'READ' }) =>
  send(chatUrl('/updateMessageStatus', { conversationId, status }), undefined, { isQuiet: true })

export const updateUnreadCountOfUserThunk = ({ conversationId }: ConversationId) =>
  send(chatUrl('/updateUnreadCountOfUser', { 'X-Auth-Token': authToken(), conversationId }), undefined, {
    isQuiet: true,
  })

export const deleteChatForUserThunk = ({ conversationId }: ConversationId) =>
  tellAgain(() => sendQuietly(chatUrl('/deleteChatForUser', { conversationId })))

export const clearAllMessagesThunk = ({ conversationId }: ConversationId) =>
  tellAgain(() =>
    sendQuietly(`${CHAT_BASE_URL}/clearAllMessages?&authToken=${authToken()}&conversationId=${conversationId}`),
  )

/** Without a time it is muted no longer. */
export const muteConversationNotificationsThunk = ({
  conversationId,
  muteTime,
}: ConversationId & { muteTime?: MuteTime | '' }) =>
  tellAgain(() =>
    sendQuietly(
      `${CHAT_BASE_URL}/muteConversationNotifications?X-Auth-Token=${authToken()}`,
      muteTime === undefined ? { conversationId, muteTime: 0, unMute: 1 } : { conversationId, muteTime },
    ),
  )

export const createConverstionThunk = ({ data }: { data: NewGroup }) =>
  change({
    tell: () => sendQuietly(chatUrlWithBothTokens('/createConverstion'), data),
    question: getChatConversationsListThunk,
    about: {},
    isMade: isAdded((list) =>
      list.filter(({ groupName }) => groupName === data.groupName).map(({ conversationId }) => conversationId),
    ),
  })

/** Adds people to a group or takes them out. The reply says so in words. */
export const addRemoveMembersThunk = ({
  conversationId,
  action,
  data,
}: ConversationId & { action: 'ADD' | 'REMOVE'; data: Id[] }) =>
  tellAgain(() => sendQuietly<string>(chatUrlWithBothTokens('/addRemoveMembers', { conversationId, action }), data))

/** The user leaves a group, which is in his list no more. */
export const exitGroupThunk = ({ conversationId, userId }: ConversationId & { userId: Id }) =>
  change({
    tell: () => sendQuietly(chatUrlWithBothTokens('/addRemoveMembers', { conversationId, action: 'REMOVE' }), [userId]),
    question: getChatConversationsListThunk,
    about: {},
    isMade: (list = []) => !list.some((one) => isSameId(one.conversationId, conversationId)),
    isRepeatable: true,
  })

/** Reports a user with what he has written. */
export const reportOffenseThunk = ({ userId, data }: { userId: Id; data: string[] }) =>
  tellAgain(() => sendQuietly(requestUrl('/chat/reportOffense', { authToken: authToken(), userId }), data))

/** No screen shows what these two answer. */
export const getRecentlyActiveListThunk = () =>
  send(requestUrl(`${SOCIAL_BASE_URL}/user/getRecentlyActiveList`, { limit: 10 }), undefined, { isQuiet: true })

export const getUserStatusAndActivityDateThunk = ({ receiver }: { receiver: Id }) =>
  send(requestUrl(`${SOCIAL_BASE_URL}/user/getUserStatusAndActivityDate`, { receiver }), undefined, { isQuiet: true })
