/*
 * Answers the chat requests: lists of conversations, messages, what has been read or cleared,
 * groups and their members. A conversation has one list of messages for everybody, while what a
 * user has read, cleared, hidden or muted stands in his own entry of the members map, so that his
 * changes leave the view of the others alone. Who leaves keeps that entry and is noted in left.
 * Many routes on a single conversation go through inConversation, which settles the user and the
 * conversation before the handler runs.
 */
import type { MuteTime, NewGroup } from '#/api/chat'
import type { Id } from '#/api/ids'
import type { NewMessage } from '#/api/messages'

import {
  conversationBetween,
  conversationOf,
  findConversation,
  keepMessage,
  listedFor,
  messagesFor,
  nameOfUser,
  presentMembers,
  reportStatus,
  sent,
  startGroup,
} from '../chats'
import { isOnline } from '../chatSocket'
import type { Conversation } from '../data/chats'
import { Refusal, type Handler, type RouteContext, type Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

/** A route on a conversation of the user, which the query names, or the body. */
const inConversation =
  (handle: (conversation: Conversation, userId: number, request: RouteContext) => unknown): Handler =>
  (request) => {
    const { userId } = signedIn(request)
    // The query is spread last and wins over the body. A body that is a list, as for
    // addRemoveMembers, brings no conversationId, so the query has to name it there.
    const { conversationId } = { ...(request.body as { conversationId?: Id }), ...request.query }
    return handle(conversationOf(userId, conversationId), userId, request)
  }

/**
 * Gives the entry itself, so assigning to it changes the store. The user must be in the map, which
 * callers make sure of beforehand.
 */
const ownOf = ({ members }: Conversation, userId: number) => members.get(userId)!

export const chatRoutes: Routes = {
  'GET /chat-v1/chat/getConversationsList': (request) => {
    const { userId } = signedIn(request)
    // Conversations he has left or hidden are not listed. The rest is sorted by time stamp as
    // text, latest first, and those without one come last.
    return store.conversations
      .filter((conversation) => presentMembers(conversation).includes(userId) && !ownOf(conversation, userId).isHidden)
      .map((conversation) => listedFor(conversation, userId, isOnline))
      .sort((one, other) => (other.lastMsgTimeStamp ?? '').localeCompare(one.lastMsgTimeStamp ?? ''))
  },
  'GET /chat-v1/chat/getMessages': (request) => {
    const { userId } = signedIn(request)
    const { conversationId, receiver, offSet = 0, limit = 50 } = request.query
    // A chat can be asked for by its id or by the other person. If there is none, the answer is an
    // empty list.
    const conversation = conversationId
      ? findConversation(userId, conversationId)
      : conversationBetween(userId, Number(receiver))
    const messages = conversation ? messagesFor(conversation, userId) : []
    // The offset counts back from the newest message: of 120 messages, offSet 50 and limit 50 give
    // those from index 20 up to 70. The limits at 0 matter, since slice would read a negative
    // index from the end.
    const end = Math.max(0, messages.length - Number(offSet))
    return messages.slice(Math.max(0, end - Number(limit)), end).map(sent)
  },
  'POST /chat-v1/chat/getMessagesByIds': (request) => {
    const { userId } = signedIn(request)
    const ids = (request.body as Id[]).map(Number)
    // Looks only through conversations he is present in, so an id from elsewhere is passed over
    // without a word.
    return store.conversations
      .filter((conversation) => presentMembers(conversation).includes(userId))
      .flatMap((conversation) => messagesFor(conversation, userId))
      .filter(({ messageId }) => ids.includes(messageId))
      .map(sent)
  },
  'POST /chat-v1/chat/createMessage': (request) => keepMessage(signedIn(request).userId, request.body as NewMessage),
  'POST /chat-v1/chat/deleteMessages': (request) => {
    const { userId } = signedIn(request)
    const ids = (request.body as Id[]).map(Number)
    const messages = store.conversations
      .filter((conversation) => presentMembers(conversation).includes(userId))
      .flatMap((conversation) => conversation.messages.filter(({ messageId }) => ids.includes(messageId)))
    const isForAll = request.query.deleteType === 'all'
    // Checked for all messages before the first is touched, so a refusal leaves every one as it
    // was.
    if (isForAll && messages.some(({ sender }) => sender !== userId))
      throw new Refusal('Only your own messages can be deleted for everyone.')
    // Messages are marked and stay in the list. Taking them out would shift the others, and
    // readCount and clearedCount, which are taken from its length, would no longer fit.
    for (const message of messages) {
      if (isForAll) message.deletedBy = userId
      else message.deletedFor.push(userId)
    }
  },
  'GET /chat-v1/chat/clearAllMessages': inConversation((conversation, userId) => {
    // Remembers how many messages there were. They stay for the other members, and later ones lie
    // beyond the count.
    ownOf(conversation, userId).clearedCount = conversation.messages.length
  }),
  'GET /chat-v1/chat/deleteChatForUser': inConversation((conversation, userId) => {
    Object.assign(ownOf(conversation, userId), { clearedCount: conversation.messages.length, isHidden: true })
  }),

  'GET /chat-v1/chat/updateMessageStatus': inConversation((conversation, userId, { query }) =>
    reportStatus(conversation, userId, query.status ?? ''),
  ),
  'GET /chat-v1/chat/updateUnreadCountOfUser': inConversation((conversation, userId) => {
    ownOf(conversation, userId).readCount = conversation.messages.length
    return 'Updated'
  }),
  'POST /chat-v1/chat/muteConversationNotifications': inConversation((conversation, userId, { body }) => {
    // Only unMute is looked at: a body without it mutes.
    ownOf(conversation, userId).isMuted = !(body as { muteTime: MuteTime | 0; unMute?: 1 }).unMute
  }),

  'GET /chat-v1/chat/getChatMembers': inConversation(({ members }) =>
    Object.fromEntries([...members.keys()].map((userId) => [userId, nameOfUser(userId)])),
  ),
  'POST /chat-v1/chat/createConverstion': (request) => {
    const { userId } = signedIn(request)
    const { members, groupName, groupAdmins } = request.body as NewGroup
    if (!groupName) throw new Refusal('A group needs a name.')
    // Ids are made numbers before the Set, or 7 and "7" would both stay. The founder is added even
    // if the app didn't name him, and only once if it did.
    return startGroup([...new Set([...members.map(Number), userId])], groupName, groupAdmins.map(Number)).conversationId
  },
  /** Admins take others out of a group; everybody may leave. */
  'POST /chat-v1/chat/addRemoveMembers': inConversation((conversation, userId, { body, query }) => {
    const people = (body as Id[]).map(Number)
    const { members, groupAdmins = [] } = conversation
    if (query.action === 'ADD') {
      for (const person of people) {
        const { length } = conversation.messages
        // Someone new to a group of 40 messages starts with both counts at 40, so the earlier ones
        // count as read and cleared for him. Someone who comes back keeps his old entry.
        members.set(person, members.get(person) ?? { readCount: length, clearedCount: length })
      }
      conversation.left = conversation.left.filter((person) => !people.includes(person))
      return 'Members added successfully'
    }
    // Passes for an admin, or when the only person named is the user himself.
    if (!groupAdmins.includes(userId) && people.some((person) => person !== userId))
      throw new Refusal('Only an admin removes members.')
    // The Set keeps a person who is removed twice from standing in the list twice.
    conversation.left = [...new Set([...conversation.left, ...people])]
    return 'Members removed successfully'
  }),

  'GET /QXAPI/user/getRecentlyActiveList': () => [],
  'GET /QXAPI/user/getUserStatusAndActivityDate': () => null,
  'POST /core/chat/reportOffense': (request) => void signedIn(request),
  /** A page of the web says its name, and has a picture. */
  'POST /core/media/urlMetaData': ({ body, headers }) => {
    // Takes what stands before the first slash, after an http or https prefix if there is one. The
    // page itself isn't fetched. If nothing matches, host is undefined, and so is the answer.
    const [, host] = /^(?:https?:\/\/)?([^/]+)/.exec((body as { urlStr: string }).urlStr) ?? []
    return host && { title: `The page of ${host}`, image: `http://${headers.host}/images/${host}-banner.svg` }
  },
}
