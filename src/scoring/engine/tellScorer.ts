import { decodeEntities } from '#/core/decodeEntities'
import { showError } from '#/core/state/showError'

import { isLeft, isScorerHere } from './inHand'
import type { MatchSession } from './session'

/** Such as "Lions vs Tigers". */
export function titleOfMatch({ continueScoring: { liveMatchDetails }, fixture }: MatchSession) {
  const { teamOneName = '', teamTwoName = '' } = liveMatchDetails.matchId ? liveMatchDetails : fixture
  return decodeEntities(`${teamOneName} vs ${teamTwoName}`)
}

/** The title of a message about a match. Of one that the scorer has left for another, it says which. */
export const titleAbout = <Title>(session: MatchSession, title: Title) =>
  isLeft(session) ? titleOfMatch(session) : title

/** Opens the error modal about a match. Who has signed out isn't bothered, nor is the next user. */
export const tellScorer = (session: MatchSession, text: string, title?: string) =>
  isScorerHere() && showError(text, titleAbout(session, title))
