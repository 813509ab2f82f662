import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { type ChatConversation, type ChatMessage } from '#/api/chat'

interface ChatState {
  /** Ids of the conversations picked in the list. */
  selectedConversations: (number | string)[]
  /** The open conversation and its messages. */
  selectedChatItem?: ChatConversation
  chatMessages?: ChatMessage[]
}

export const chatSlice = createSlice({
  name: 'chat',
  initialState: { selectedConversations: [] } as ChatState,
  reducers: {
    setSelectedchatItem: (state, { payload }: PayloadAction<ChatConversation | undefined>) =>
      void (state.selectedChatItem = payload),
    setAddNewMessage: (state, { payload }: PayloadAction<ChatMessage[] | undefined>) =>
      void (state.chatMessages = payload),
  },
})
export const { setSelectedchatItem, setAddNewMessage } = chatSlice.actions
