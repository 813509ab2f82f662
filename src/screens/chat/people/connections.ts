import type { ChatConversation } from '#/api/chat'
import type { SocialUserItem } from '#/api/people'
import { fullName } from '#/core/format'

import { currentMembers, hasInName } from '../conversations'

/** What chats show of a person. */
export type Person = Pick<SocialUserItem, 'userId' | 'profileImagePath'> &
  Partial<Pick<SocialUserItem, 'firstName' | 'lastName'>>

/** Each name is searched alone. */
export const searchConnections = <One extends Person>(people: One[], text: string) =>
  people.filter(({ firstName, lastName }) => hasInName(text, firstName, lastName))

/** The conversation with somebody to whom nobody has written yet. */
export const conversationWith = (person: Person): ChatConversation => ({
  otherUserId: person.userId,
  otherUserName: fullName(person),
  otherUserImagePath: person.profileImagePath,
})

/** Who is in a group, by their ids. Of those whom the user doesn't know only the name is told. */
export const peopleOf = (group: ChatConversation, connections: Person[] = [], names: Record<string, string> = {}) =>
  currentMembers(group)
    .map(Number)
    .sort((one, other) => one - other)
    .map((id): Person => connections.find(({ userId }) => userId === id) ?? { userId: id, firstName: names[id] })
