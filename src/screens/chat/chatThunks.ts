import { createAsyncThunk } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '#/core/rest/envelope'
import { requestUrl } from '#/core/rest/requestUrl'
import { getApi } from '#/core/rest/restClient'
import { CHAT_BASE_URL } from '#/core/settings'

import type { ChatConversation } from './chatTypes'

export const getChatConversationsListThunk = createAsyncThunk(
  'getConversationsListThunk',
  async () =>
    (
      await getApi<ResponseEnvelope<ChatConversation[]>>(
        requestUrl(`${CHAT_BASE_URL}/getConversationsList`, {}, { tokenName: 'authToken' }),
      )
    )?.data,
)
