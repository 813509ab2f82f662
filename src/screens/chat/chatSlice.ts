import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { Id } from '#/api/ids'

interface ChatState {
  /** Whom the user has blocked (true) or unblocked since he signed in. Of others their conversations tell. */
  blockedUsers: Record<Id, boolean | undefined>
  /** The people picked for a group. */
  selectedConnections: Id[]
  /** Texts that couldn't be sent, by their writer and conversation, until they are back in the field. */
  unsentTexts: Record<string, string | undefined>
}

export const chatSlice = createSlice({
  name: 'chat',
  initialState: { blockedUsers: {}, selectedConnections: [], unsentTexts: {} } as ChatState,
  reducers: {
    setBlocked: (state, { payload }: PayloadAction<{ userId: Id; isBlocked: boolean }>) =>
      void (state.blockedUsers[payload.userId] = payload.isBlocked),
    setSelectedConnections: (state, { payload }: PayloadAction<Id[]>) => void (state.selectedConnections = payload),
    setUnsentText: (state, { payload }: PayloadAction<{ key: string; text?: string }>) =>
      void (state.unsentTexts[payload.key] = payload.text),
  },
})
export const { setBlocked, setSelectedConnections, setUnsentText } = chatSlice.actions
