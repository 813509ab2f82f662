import type { NotificationPreference } from '#/api/notifications'
import type { RootRoute } from '#/navigation/routes'
import type { TextKey } from '#/i18n'

type Options = [label: TextKey, preferenceValue: string][]

// One label stands for two values: what "friends" means depends on the kind.
const postOptions: Options = [
  ['OFF', 'off'],
  ['FROM_PEOPLE_I_AM_CONNECTED', 'friends'],
  ['FROM_PEOPLE_I_AM_CONNECTED_OR_FOLLOWING', 'all'],
]
const commonOptions: Options = [
  ['OFF', 'off'],
  ['FROM_PEOPLE_I_AM_CONNECTED_OR_FOLLOWING', 'friends'],
  ['FROM_EVERYONE', 'all'],
]
const baseOptions: Options = [
  ['OFF', 'off'],
  ['ON', 'on'],
]

interface Section {
  title: TextKey
  preferenceType: string
  options: Options
}

/** What each of the screens lets the user choose. */
export const optionsData = {
  PostLikeCommentsScreen: [
    { title: 'POSTS', preferenceType: 'posts', options: postOptions },
    { title: 'LIKES', preferenceType: 'likes', options: commonOptions },
    { title: 'COMMENTS', preferenceType: 'comments', options: commonOptions },
    { title: 'COMMENTS_LIKES_REPLIES', preferenceType: 'commentLikesandReplies', options: commonOptions },
  ],
  ConnectionsFollowersScreen: [
    { title: 'CONNECTION_REQUESTS', preferenceType: 'connections', options: baseOptions },
    { title: 'FOLLOWING', preferenceType: 'followers', options: baseOptions },
  ],
  MessagesScreen: [
    { title: 'MESSAGES', preferenceType: 'messages', options: baseOptions },
    { title: 'GROUP_MESSAGES', preferenceType: 'groupMessages', options: baseOptions },
    { title: 'GROUP_NOTIFICATIONS', preferenceType: 'groupNotifications', options: baseOptions },
  ],
} satisfies Partial<Record<RootRoute, Section[]>>

/** The service's list with what the user has chosen by kind; all else goes back as it came. */
export const withChoices = (preferences: NotificationPreference[], choices: Record<string, string>) =>
  preferences.map((preference) => ({
    ...preference,
    preferenceValue: choices[preference.preferenceType] ?? preference.preferenceValue,
  }))
