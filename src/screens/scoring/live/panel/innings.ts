import { safeToNumber } from '#/core/format'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { t } from '#/i18n'
import {
  endScoringThunk,
  excuteFunction,
  saveLiveMatchInfoThunk,
  setIsFollowon,
  tellRefusal,
  type MatchSession,
} from '#/scoring/engine'
import { closeScoring } from '#/screens/shared/matchCentre'

import { isChanged } from '../../changeMatch'
import { addStartingRuns } from '../startingRuns'
import { isReadyTo } from '../unsavedBalls'
import type { SetIsLoading } from './endMatch'

/** A lead after both first innings lets the side that holds it ask for the follow-on. */
export function mayFollowOn(session: MatchSession) {
  const { currentInningsNumber, allInningsData } = session.continueScoring
  const { firstInningsData, secondInningsData } = allInningsData
  return currentInningsNumber === 2 && safeToNumber(firstInningsData.score) > safeToNumber(secondInningsData.score)
}

const followsOn = (session: MatchSession) => safeToNumber(session.continueScoring.liveMatchDetails.isFollowon) === 1

/** Starts the innings after the current one. It ends when the records that open the innings are written. */
export async function startNextInnings(session: MatchSession) {
  const { currentInningsNumber, liveMatchDetails, isSuperOverClicked } = session.continueScoring
  if (currentInningsNumber === 1) {
    void session.engine.onClickStartNextInnings({ inningsNumber: 2 })
    if (liveMatchDetails.seriesType === 'PairCricket' && !isSuperOverClicked) await openInningsOfPairs(session)
  } else if (currentInningsNumber === 2) {
    void session.engine.onClickStartNextInnings({ inningsNumber: 3 })
    session.engine.setTeamsData(followsOn(session) ? 2 : 1)
  } else if (currentInningsNumber === 3) {
    void session.engine.onClickStartNextInnings({ inningsNumber: 4 })
    session.engine.setTeamsData(followsOn(session) ? 1 : 2)
  }
  triggerForceUpdateForCreateBall()
}

/** The second side begins with what the wickets of the first were worth to it, and with the score of every side. */
async function openInningsOfPairs(session: MatchSession) {
  const { ballsData, liveMatchDetails } = session.continueScoring
  const gained = session.engine.calculatePenalityyRuns({ data: ballsData.inning1Balls })
  const runs = [...(gained > 0 ? [gained] : []), safeToNumber(liveMatchDetails.startingScore)]
  // The device has all of them before the first upload ends.
  await Promise.all(runs.map((each) => addStartingRuns(session, 2, each)))
}

/** The service has to know who follows on before innings 3 begins: it decides which side bats in it. */
export function answerFollowOn(session: MatchSession, isFollowOn: boolean, setIsLoading: SetIsLoading) {
  excuteFunction({
    callback: async () => {
      const data = {
        isFollowon: isFollowOn ? 1 : 0,
        isFollowonStr: isFollowOn ? 'followon' : 'nofollowon',
        matchId: session.matchId,
      }
      setIsLoading(true)
      const reply = await session.dispatch(saveLiveMatchInfoThunk(data))
      const isMade = await isChanged(session, reply, (match) => Number(match.isFollowon) === data.isFollowon)
      // Who didn't wait may have come back, answered anew, and begun the innings.
      if (isMade && session.continueScoring.currentInningsNumber === 2) {
        session.dispatch(setIsFollowon(data.isFollowon))
        await startNextInnings(session)
      }
      setIsLoading(false)
    },
  })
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
      setIsLoading(true)
      const isReady = await isReadyTo('endSession', session)
      const reply = isReady ? await session.dispatch(endScoringThunk()) : undefined
      setIsLoading(false)
      if (!isReady) return
      if (reply?.responseState) closeScoring(session)
      else if (reply) onFailure(reply.errorMessage ?? '')
      else tellRefusal(session)
    },
  })
}
