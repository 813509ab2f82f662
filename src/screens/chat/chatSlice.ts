import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { type ChatConversation, type ChatMessage, getChatConversationsListThunk } from '#/api/chat'

interface ChatState {
  meta: { loading: boolean; status?: 'success' }
  conversationList?: ChatConversation[]
  /** Ids of the conversations picked in the list. */
  selectedConversations: (number | string)[]
  /** The open conversation and its messages. */
  selectedChatItem?: ChatConversation
  chatMessages?: ChatMessage[]
}

export const chatSlice = createSlice({
  name: 'chat',
  initialState: { meta: { loading: false }, selectedConversations: [] } as ChatState,
  reducers: {
    setSelectedchatItem: (state, { payload }: PayloadAction<ChatConversation | undefined>) =>
      void (state.selectedChatItem = payload),
    setAddNewMessage: (state, { payload }: PayloadAction<ChatMessage[] | undefined>) =>
      void (state.chatMessages = payload),
  },
  extraReducers: (builder) =>
    builder
      .addCase(getChatConversationsListThunk.pending, (state) => void (state.meta = { loading: true }))
      .addCase(getChatConversationsListThunk.fulfilled, (state, { payload }) => {
        state.conversationList = payload?.data
        state.meta = { loading: false, status: 'success' }
      })
      .addCase(getChatConversationsListThunk.rejected, (state) => void (state.meta = { loading: false })),
})
export const { setSelectedchatItem, setAddNewMessage } = chatSlice.actions
