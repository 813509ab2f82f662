import type { ChatConversation } from '#/api/chat'

/** How many conversations hold messages that weren't read. */
export const unReadChatCount = (conversations: ChatConversation[] = []) =>
  conversations.filter(({ unReadCount }) => (unReadCount ?? 0) > 0).length
