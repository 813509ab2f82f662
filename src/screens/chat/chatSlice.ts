import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import type { Id } from '#/api/ids'

import type { Unsent } from './outbox'

interface ChatState {
  /** Whom the user has blocked (true) or unblocked since he signed in. Of others their conversations tell. */
  blockedUsers: Record<Id, boolean | undefined>
  /** The people picked for a group. */
  selectedConnections: Id[]
  /** What isn't stored yet of what the user has written, by `keyOfConversation`. Only the outbox changes it. */
  unsent: Record<string, Unsent[] | undefined>
}

export const chatSlice = createSlice({
  name: 'chat',
  initialState: { blockedUsers: {}, selectedConnections: [], unsent: {} } as ChatState,
  reducers: {
    setBlocked: (state, { payload }: PayloadAction<{ userId: Id; isBlocked: boolean }>) =>
      void (state.blockedUsers[payload.userId] = payload.isBlocked),
    setSelectedConnections: (state, { payload }: PayloadAction<Id[]>) => void (state.selectedConnections = payload),
    setUnsent: (state, { payload }: PayloadAction<{ key: string; unsent: Unsent[] }>) =>
      void (state.unsent[payload.key] = payload.unsent),
  },
})
export const { setBlocked, setSelectedConnections, setUnsent } = chatSlice.actions
