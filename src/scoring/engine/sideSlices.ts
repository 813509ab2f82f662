import { createSlice, type PayloadAction } from '@reduxjs/toolkit'

import { createGlSlice } from '#/core/state/gl'
import { COMMENT, LIVE_SCORING_SELECTED_TAB } from '#/core/strings'

/** The phrase that the scorer picked for the next comment. */
export const commentSlice = createGlSlice({
  name: COMMENT,
  initialState: () => ({ selectedComment: '' }),
  reducers: {
    setSelectedComment: (state, { payload }: { payload: string }) => void (state.selectedComment = payload),
  },
})
export const { setSelectedComment } = commentSlice.actions

export const liveScoringSelectedTabSlice = createSlice({
  name: LIVE_SCORING_SELECTED_TAB,
  initialState: {} as { selectedTab?: unknown },
  reducers: {
    setliveScoringSelectedTab: (state, { payload }: PayloadAction<unknown>) => void (state.selectedTab = payload),
  },
})
export const { setliveScoringSelectedTab } = liveScoringSelectedTabSlice.actions
