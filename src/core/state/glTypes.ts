import type { ActionsState, CommentState, ContinueScoringState, LiveScoringState } from '#/scoring/engine/stateTypes'

/** The live-scoring state, by slice name. `login` holds only the copy of the auth token that scoring requests carry. */
export interface GlState {
  actions: ActionsState
  continueScoring: ContinueScoringState
  liveScoring: LiveScoringState
  Comment: CommentState
  login: { user?: string }
}
