import type { MatchSession } from './session'

let inHand: MatchSession | undefined

/**
 * The match that the scorer has before him, or had last. There is one scoreboard, which shows this one, and a message that
 * names no match is about it.
 */
export const matchInHand = () => inHand

/** Whether anybody has scored since the app was started or its last user signed out. */
export const isScorerHere = () => Boolean(inHand)

/** Whether the scorer has gone on to another match. */
export const isLeft = (session: MatchSession) => Boolean(inHand) && inHand !== session

export const takeInHand = (session?: MatchSession) => void (inHand = session)
