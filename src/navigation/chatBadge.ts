import type { ChatConversation } from '#/api/chat'

/** How many conversations hold messages that weren't read. A list that can't be read takes nothing away from the bar. */
export function unReadChatCount(conversations: ChatConversation[] = []) {
  try {
    return conversations.filter(({ unReadCount }) => (unReadCount ?? 0) > 0).length
  } catch {
    return 0
  }
}
