/*
 * Builds sample chats, notifications and notification preferences, with ids and figures fixed in
 * the code. Conversations and notifications come from functions, so each call returns new objects
 * that a caller can change without touching another caller's. The preferences are one array, built
 * when the module loads and shared by whoever imports it. Small builders fill in the common
 * fields, and each sample passes only what sets it apart.
 */
import type { ChatConversation } from '#/api/chat'
import type { NotificationItem, NotificationLists, NotificationPreference } from '#/api/notifications'

import { encryptChatText } from '../keys'

/** A conversation as the list sends it; the last message is kept as the app encrypted it. */
export interface Conversation extends ChatConversation {
  lastMsg: string
  lastMsgType: string
  lastMsgUserId: number
  lastMsgTimeStamp: string
  status?: string
}

/**
 * Counted back from the moment of the call, as an ISO string in UTC: 95 gives the time an hour and
 * 35 minutes ago.
 */
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString()

/**
 * Takes the last message as plain text and encrypts it here, so callers must not encrypt it first.
 */
const conversation = (
  conversationId: number,
  lastMsg: string,
  minutes: number,
  details: Omit<ChatConversation, 'conversationId'> & { lastMsgUserId: number },
): Conversation => ({
  conversationId,
  lastMsg: encryptChatText(lastMsg),
  lastMsgType: 'TEXT',
  lastMsgTimeStamp: minutesAgo(minutes),
  status: 'active',
  ...details,
})

/**
 * Newest first: 12 minutes, 95 minutes and a little over a day old. User 7 is a member of all
 * three, and nothing is unread where the last message is his own. A group has a `groupName` in
 * place of the `otherUser` fields.
 */
export const sampleConversations = (): Conversation[] => [
  conversation(1, 'Can you score on Sunday?', 12, {
    members: [7, 8],
    otherUserId: 8,
    otherUserName: 'Ann Archer',
    otherUserImagePath: '/documentsRep/profiles/Ann-Archer.svg',
    unReadCount: 2,
    lastMsgUserId: 8,
  }),
  conversation(2, 'Nets at six, bring the new balls', 95, {
    members: [7, 8, 9],
    groupName: 'Lions Squad',
    unReadCount: 1,
    lastMsgUserId: 9,
  }),
  conversation(3, 'Thanks, see you there', 1600, {
    members: [7, 9],
    otherUserId: 9,
    otherUserName: 'Eli East',
    otherUserImagePath: '/documentsRep/profiles/Eli-East.svg',
    unReadCount: 0,
    lastMsgUserId: 7,
  }),
]

const notification = (
  notificationId: number,
  sender: string,
  message: string,
  details: Partial<NotificationItem>,
): NotificationItem => {
  // Only the first two words of the sender count, and they also make the picture's path: "Una
  // Grant" gives `Una-Grant.svg`. A league's name is split in the same way.
  const [firstName = '', lastName = ''] = sender.split(' ')
  // The details come last so that they win over the defaults: notification 5 is read and a day
  // old, though the defaults say unread and two hours.
  return {
    notificationId,
    firstName,
    lastName,
    message,
    profilePicPath: `/documentsRep/profiles/${firstName}-${lastName}.svg`,
    readUnreadStatus: 0,
    timeDifference: '2 hours ago',
    ...details,
  }
}

/**
 * Ids are unique across both lists, not just within one. An entry carries either a `messageType`
 * or a `pageName`, along with the ids that belong to it.
 */
export const sampleNotifications = (): Required<NotificationLists> => ({
  socialList: [
    notification(1, 'Una Grant', 'wants to connect with you', { messageType: 'ConnectRequest', userId: 10 }),
    notification(2, 'Ann Archer', 'is now following you', { pageName: 'userprofile', userId: 8 }),
    notification(5, 'Ann Archer', 'voted in your poll', {
      pageName: 'postdetails',
      userId: 8,
      postId: 421,
      pollId: 52,
      readUnreadStatus: 1,
      timeDifference: '1 day ago',
    }),
  ],
  matchList: [
    notification(3, 'Merrowfield League', 'Red Hawks play Blue Jays in the Spring Cup', {
      messageType: 'NewFixture',
      clubId: 38131,
      fixtureId: 501,
    }),
    notification(4, 'Merrowfield League', 'Harriers bat first against Otters', {
      pageName: 'scorecard',
      clubId: 38131,
      matchId: 9100,
      readUnreadStatus: 1,
      timeDifference: '3 days ago',
    }),
  ],
})

/**
 * Leaves out the id, which the list below adds from the position: 'posts' gets 1 and
 * 'groupNotifications' 9. An entry put in the middle renumbers those after it.
 */
const preference = (preferenceType: string, preferenceValue: string) => ({ preferenceType, preferenceValue })

/** What a user is told of who hasn't chosen yet. */
export const samplePreferences: NotificationPreference[] = [
  preference('posts', 'friends'),
  preference('likes', 'all'),
  preference('comments', 'all'),
  preference('commentLikesandReplies', 'friends'),
  preference('connections', 'on'),
  preference('followers', 'on'),
  preference('messages', 'on'),
  preference('groupMessages', 'on'),
  preference('groupNotifications', 'off'),
].map((entry, index) => ({ ...entry, preferenceId: index + 1 }))
