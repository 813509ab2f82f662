/* eslint-disable @typescript-eslint/no-explicit-any */
export type ActionsState = Record<string, any>
export type ContinueScoringState = Record<string, any>
export type LiveScoringState = Record<string, any>
export type CommentState = Record<string, any>
