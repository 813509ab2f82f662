import type { ChatConversation } from '#/api/chat'
import { openScreen } from '#/navigation/navigate'

import { listedConversation } from './conversations'

/** Opens a conversation, or the one that there is already with the same person. */
export const openConversation = (conversation: ChatConversation) =>
  openScreen('ConversationScreen', { conversation: listedConversation(conversation) ?? conversation })
