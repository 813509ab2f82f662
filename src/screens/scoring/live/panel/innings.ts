import { safeToNumber } from '#/core/format'
import { t } from '#/i18n'
import { screenInFront } from '#/navigation/navigate'
import { endScoringThunk, excuteFunction, type MatchSession } from '#/scoring/engine'
import { closeScoring } from '#/screens/shared/matchCentre'
import { refusalInMatch } from '#/screens/shared/refusalInMatch'

import { addStartingRuns } from '../startingRuns'
import { isReadyTo } from '../../offline/unsavedBalls'
import type { SetIsLoading } from './endMatch'

/** A lead after both first innings lets the side that holds it ask for the follow-on. */
export function mayFollowOn(session: MatchSession) {
  const { currentInningsNumber, allInningsData } = session.continueScoring
  const { firstInningsData, secondInningsData } = allInningsData
  return currentInningsNumber === 2 && safeToNumber(firstInningsData.score) > safeToNumber(secondInningsData.score)
}

/** Starts the innings after the current one. It ends when the records that open the innings are written. */
export function startNextInnings(session: MatchSession) {
  const { currentInningsNumber, liveMatchDetails, isSuperOverClicked } = session.continueScoring
  if (currentInningsNumber > 3) return
  return session.journal.asTap(() => {
    session.engine.onClickStartNextInnings({ inningsNumber: currentInningsNumber + 1 })
    const isOfPairs = liveMatchDetails.seriesType === 'PairCricket' && !isSuperOverClicked
    return isOfPairs && currentInningsNumber === 1 ? openInningsOfPairs(session) : undefined
  })
}

/** The second side begins with what the wickets of the first were worth to it, and with the score of every side. */
async function openInningsOfPairs(session: MatchSession) {
  const { ballsData, liveMatchDetails } = session.continueScoring
  const gained = session.engine.calculatePenalityyRuns({ data: ballsData.inning1Balls })
  const runs = [...(gained > 0 ? [gained] : []), safeToNumber(liveMatchDetails.startingScore)]
  // The device has all of them before the first upload ends.
  await Promise.all(runs.map((each) => addStartingRuns(session, 2, each)))
}

/** Innings 3 begins at once with the side that the answer names. The service hears of it when it can. */
export function answerFollowOn(session: MatchSession, isFollowOn: boolean) {
  session.loader.setFollowOn(isFollowOn ? 1 : 0)
  void startNextInnings(session)
}

/** Gives the scoring session back, and leaves the match. `onFailure` gets the service's reason to refuse. */
export function endScoringSession(
  session: MatchSession,
  setIsLoading: SetIsLoading,
  onFailure: (reason: string) => void,
) {
  excuteFunction({
    noInternetInfo: {
      title: t('END_SCORING_SESSION'),
      message: t('CANNOT_END_SCORING_SESSION_DUE_TO_NO_NETWORK'),
    },
    callback: async () => {
      const isInFront = screenInFront()
      const refuse = refusalInMatch(session, t('END_SCORING_SESSION'))
      const { signal } = session.loader.visit
      setIsLoading(true)
      const isReady = (await isReadyTo('endSession', session)) && isInFront()
      const reply = isReady ? await session.dispatch(endScoringThunk()) : undefined
      setIsLoading(false)
      if (!isReady) return
      if (reply?.responseState) return isInFront() && closeScoring(session)
      if (reply && isInFront()) onFailure(reply.errorMessage ?? '')
      // Who leaves the match gives the request up, and nobody knows whether it was done.
      else if (reply || !signal.aborted) refuse(reply)
    },
  })
}
