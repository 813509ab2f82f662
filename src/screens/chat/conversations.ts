import type { RootState } from '#/app/store'
import { getChatConversationsListThunk, type ChatConversation } from '#/api/chat'
import { isSameId, type Id } from '#/api/ids'
import type { StoredMessage } from '#/api/messages'
import { heldAnswer } from '#/core/answers/held'
import { decodeEntities } from '#/core/decodeEntities'
import { QXSupportUser } from '#/core/settings'

export const includesId = (ids: Id[] = [], id?: Id) => ids.some((one) => isSameId(one, id))

/** A conversation is with one person, or it is a group, which has a name. */
export const isGroup = ({ groupName }: ChatConversation) => Boolean(groupName)

export const titleOf = ({ groupName, otherUserName }: ChatConversation) => decodeEntities(groupName || otherUserName)

export const isSupport = ({ otherUserId, members }: ChatConversation) =>
  includesId([otherUserId!, ...(members ?? [])], QXSupportUser.userId)

/** The members of a group who haven't left it, or the two who write to each other. */
export const currentMembers = ({ members = [], chatDeletedMembers = [] }: ChatConversation) =>
  members.filter((member) => !includesId(chatDeletedMembers, member))

/** The support account comes first, also before anybody has written to it. */
export function withSupportFirst(conversations: ChatConversation[] = []): ChatConversation[] {
  const support = conversations.find(isSupport)
  const first = support ? { ...support, isOrvelloSupport: true, status: 'active' } : QXSupportUser
  return [first, ...conversations.filter((conversation) => conversation !== support)]
}

/** Whether a text stands in one of the names. Who has none is never found. */
export const hasInName = (text: string, ...names: (string | undefined)[]) =>
  names.some((name) => name && decodeEntities(name).toLowerCase().includes(text.toLowerCase()))

export const searchConversations = (conversations: ChatConversation[], text: string) =>
  conversations.filter(({ groupName, otherUserName }) => hasInName(text, groupName, otherUserName))

/** The service has two spellings of the same id. */
export const conversationIdOf = ({
  conversationId,
  converstationId,
}: Pick<StoredMessage, 'conversationId' | 'converstationId'>) => converstationId ?? conversationId

/** Names a conversation by its id, or by the one other person in it. */
type Named = Pick<ChatConversation, 'conversationId' | 'otherUserId'>

export const findConversation = (conversations: ChatConversation[] = [], { conversationId, otherUserId }: Named) =>
  conversations.find((conversation) =>
    conversationId
      ? isSameId(conversation.conversationId, conversationId)
      : !isGroup(conversation) && isSameId(conversation.otherUserId, otherUserId),
  )

/** The conversation as the list holds it. */
export const listedConversation = (named: Named) =>
  findConversation(heldAnswer(getChatConversationsListThunk, {}), named)

/** The same before and after a conversation has its id. */
export const keyOfConversation = (conversation: ChatConversation) =>
  isGroup(conversation) ? `group ${conversation.conversationId}` : `user ${conversation.otherUserId}`

/** Whether the user has blocked the other one. What he did just now the list may not know yet. */
export function isBlocked(conversation: ChatConversation, byUser: RootState['chat']['blockedUsers']) {
  const { otherUserId, chatBlockedMembers } = conversation
  if (!otherUserId || isGroup(conversation)) return false
  return byUser[otherUserId] ?? includesId(chatBlockedMembers, otherUserId)
}
