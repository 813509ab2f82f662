import { decodeEntities } from '#/core/decodeEntities'
import type { Reply } from '#/core/rest/judge'
import { showRefusal } from '#/core/rest/tellFailure'
import { showError } from '#/core/state/showError'
import { t } from '#/i18n'

import { matchInHand } from './inHand'
import type { MatchSession } from './session'

/** Opens the error modal about a match. Of one that the scorer has left for another, its title says which. */
export function tellScorer(session: MatchSession, text: string, title?: string) {
  const isLeft = matchInHand() && matchInHand() !== session
  const { liveMatchDetails } = session.continueScoring
  const { teamOneName, teamTwoName } = liveMatchDetails.matchId ? liveMatchDetails : session.fixture
  showError(text, isLeft ? decodeEntities(`${teamOneName} vs ${teamTwoName}`) : title)
}

/** Tells why the service didn't do something in a match. */
export const tellRefusal = (session: MatchSession, reply?: Reply) =>
  showRefusal(reply, (text) => tellScorer(session, text, t('ERROR')))
