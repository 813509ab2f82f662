import { fetchSchedulesThunk } from '#/api/liveMatches'
import { events, report } from '#/core/analytics'
import { renew } from '#/core/answers/change'
import { t } from '#/i18n'
import { openScreen, screenInFront } from '#/navigation/navigate'
import { excuteFunction, forgetMatch, isEverythingSaved, titleAbout, type MatchSession } from '#/scoring/engine'
import { closeScoring } from '#/screens/shared/matchCentre'

import { changeMatch } from '../../changeMatch'
import { isReadyTo } from '../../offline/unsavedBalls'

/** Puts the scoring screen behind its loader, or takes it out again. */
export type SetIsLoading = (isLoading: boolean) => void

export const reportEndOfMatch = () => report(events.liveScoringComplete)

const notice = (session: MatchSession, isSaved: boolean) => ({
  title: titleAbout(session, t('END_MATCH')),
  message: t(isSaved ? 'CANNOT_END_MATCH_DUE_TO_NO_NETWORK' : 'CANNOT_END_MATCH_DUO_TO_UNSAVED_BALLS'),
})

/** Publishes the match, and asks for its best player in place of the scoring: nobody scores on what has its result. */
async function publish(
  session: MatchSession,
  ending: object,
  next: 'Player of the match' | 'PlayerOfTheMatch',
  setIsLoading: SetIsLoading,
) {
  const isInFront = screenInFront()
  setIsLoading(true)
  const isPublished =
    (await isReadyTo('endMatch', session)) &&
    isInFront() &&
    (await changeMatch(session, t('END_MATCH'), { isComplete: 1, ...ending }, ({ isComplete }) => Boolean(isComplete)))
  setIsLoading(false)
  if (!isPublished) return

  void renew(fetchSchedulesThunk)
  // Who has left it may have opened it again.
  if (!isInFront()) return
  forgetMatch(session)
  openScreen(next, session.ids)
  closeScoring(session)
}

/** Ends the match with the result of play. */
export async function endMatch(session: MatchSession, setIsLoading: SetIsLoading) {
  excuteFunction({
    noInternetInfo: notice(session, await isEverythingSaved(session)),
    callback: () => publish(session, {}, 'Player of the match', setIsLoading),
  })
}

/** Ends a match that play has left level. Until that is saved, the super over goes on. */
export function endMatchWithWinner(session: MatchSession, winner: number, setIsLoading: SetIsLoading) {
  const abandoneType = session.continueScoring.isSuperOverClicked ? 'superover' : ''
  excuteFunction({ callback: () => publish(session, { abandoneType, winner }, 'PlayerOfTheMatch', setIsLoading) })
}
