/*
 * Supplies sample notifications in a social and a match list, and the preferences that go with
 * them. The lists are built anew at each call, while the preferences are a single array made at
 * load and shared by its importers. Ages are fixed texts, so they don't grow while the program
 * runs.
 */
import type { NotificationItem, NotificationLists, NotificationPreference } from '#/api/notifications'

/**
 * The sender is one string here but two name fields in the result.
 */
const notification = (
  notificationId: number,
  sender: string,
  message: string,
  details: Partial<NotificationItem>,
): NotificationItem => {
  // A sender of one word would get an empty last name and a picture path ending in `-.svg`; a
  // third word would be dropped.
  const [firstName = '', lastName = ''] = sender.split(' ')
  // Unread and two hours old unless the details, spread last, say otherwise.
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
 * The order is neither by id nor by age: day-old 5 stands between 1 and 2, and three-day-old 4
 * comes before 3.
 */
export const sampleNotifications = (): Required<NotificationLists> => ({
  socialList: [
    notification(1, 'Una Grant', 'wants to connect with you', { messageType: 'ConnectRequest', userId: 10 }),
    notification(5, 'Ann Archer', 'voted in your poll', {
      pageName: 'postdetails',
      userId: 8,
      postId: 421,
      pollId: 52,
      readUnreadStatus: 1,
      timeDifference: '1 day ago',
    }),
    notification(2, 'Ann Archer', 'is now following you', { pageName: 'userprofile', userId: 8 }),
  ],
  matchList: [
    notification(4, 'Merrowfield League', 'Harriers bat first against Otters', {
      pageName: 'scorecard',
      clubId: 38131,
      matchId: 9100,
      readUnreadStatus: 1,
      timeDifference: '3 days ago',
    }),
    notification(3, 'Merrowfield League', 'Red Hawks play Blue Jays in the Spring Cup', {
      messageType: 'NewFixture',
      clubId: 38131,
      fixtureId: 501,
    }),
  ],
})

/**
 * Some types take an audience ('friends', 'all'), the others 'on' or 'off'; both are plain
 * strings, so the compiler won't catch a mix-up.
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
