import { createSlice } from '@reduxjs/toolkit'

import { getChatConversationsListThunk } from './chatThunks'
import type { ChatConversation } from './chatTypes'

interface ChatState {
  meta: { loading: boolean; status?: 'success' }
  conversationList?: ChatConversation[]
}

export const chatSlice = createSlice({
  name: 'chat',
  initialState: { meta: { loading: false } } as ChatState,
  reducers: {},
  extraReducers: (builder) =>
    builder
      .addCase(getChatConversationsListThunk.pending, (state) => void (state.meta = { loading: true }))
      .addCase(getChatConversationsListThunk.fulfilled, (state, { payload }) => {
        state.conversationList = payload?.data
        state.meta = { loading: false, status: 'success' }
      })
      .addCase(getChatConversationsListThunk.rejected, (state) => void (state.meta = { loading: false })),
})
