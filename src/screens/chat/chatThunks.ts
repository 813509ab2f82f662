import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { CHAT_BASE_URL } from '#/core/settings'

import type { ChatConversation, ChatMessageStatus } from './chatTypes'

/** An address of the chat interface, which names the token differently. */
const chatUrl = (path: string, params?: Record<string, string | number>) =>
  requestUrl(CHAT_BASE_URL + path, params, { tokenName: 'authToken' })

export const getChatConversationsListThunk = createAsyncThunk('getConversationsListThunk', () =>
  getAnswer<ChatConversation[]>(chatUrl('/getConversationsList')),
)

export const updateMessageStatusThunk = createAsyncThunk(
  'updateMessageStatusThunk',
  ({ conversationId, status }: { conversationId: number | string; status: ChatMessageStatus }) =>
    getAnswer(chatUrl('/updateMessageStatus', { conversationId, status })),
)
