import type { ActionsState, CommentState, ContinueScoringState, LiveScoringState } from '#/scoring/engine/stateTypes'

/** What all matches share: the lists that lead to them, and the copy of the auth token that scoring requests carry. */
export interface GlState {
  liveScoring: LiveScoringState
  login: { user?: string }
}

/** The state of one match that is scored, by slice name. */
export interface MatchState {
  actions: ActionsState
  continueScoring: ContinueScoringState
  Comment: CommentState
}
