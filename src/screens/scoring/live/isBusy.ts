import type { MatchState } from '#/core/state/glTypes'

/** A request of the engine is under way: what the scorer entered now would come out of order. */
export const isBusy = ({ continueScoring }: MatchState) => continueScoring.isWaiting
