import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import { CHAT_BASE_URL } from '#/core/settings'

import type { ChatConversation, ChatMessageStatus } from './chatTypes'

/** An address of the chat interface, which names the token differently. */
const chatUrl = (path: string, params?: Record<string, string | number>) =>
  requestUrl(CHAT_BASE_URL + path, params, { tokenName: 'authToken' })

export const getChatConversationsListThunk = createAsyncThunk(
  'getConversationsListThunk',
  async () => (await getApi<ResponseEnvelope<ChatConversation[]>>(chatUrl('/getConversationsList')))?.data,
)

export const updateMessageStatusThunk = createAsyncThunk(
  'updateMessageStatusThunk',
  async ({ conversationId, status }: { conversationId: number | string; status: ChatMessageStatus }) =>
    (await getApi<ResponseEnvelope>(chatUrl('/updateMessageStatus', { conversationId, status })))?.data,
)
