import { type RouteProp, useRoute } from '@react-navigation/native'

import { type ChatConversation, getChatConversationsListThunk } from '#/api/chat'
import { useAnswer } from '#/core/answers/useAnswer'
import type { RootRoutes } from '#/navigation/routes'

import { findConversation } from './conversations'

/** The conversation that a page is about, as the list knows it by now. */
export function useConversation(): ChatConversation {
  const { conversation } = useRoute<RouteProp<RootRoutes, 'ConversationScreen'>>().params
  return findConversation(useAnswer(getChatConversationsListThunk, {}).data, conversation) ?? conversation
}
