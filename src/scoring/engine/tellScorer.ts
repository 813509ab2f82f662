import { decodeEntities } from '#/core/decodeEntities'
import type { Reply } from '#/core/rest/judge'
import { showRefusal } from '#/core/rest/tellFailure'
import { showError } from '#/core/state/showError'
import { t } from '#/i18n'

import { isLeft } from './inHand'
import type { MatchSession } from './session'

/** The title of a message about a match. Of one that the scorer has left for another, it says which. */
export function titleAbout<Title>(session: MatchSession, title: Title) {
  const { liveMatchDetails } = session.continueScoring
  const { teamOneName, teamTwoName } = liveMatchDetails.matchId ? liveMatchDetails : session.fixture
  return isLeft(session) ? decodeEntities(`${teamOneName} vs ${teamTwoName}`) : title
}

/** Opens the error modal about a match. */
export const tellScorer = (session: MatchSession, text: string, title?: string) =>
  showError(text, titleAbout(session, title))

/** Tells why the service didn't do something in a match. */
export const tellRefusal = (session: MatchSession, reply?: Reply) =>
  showRefusal(reply, (text) => tellScorer(session, text, t('ERROR')))
