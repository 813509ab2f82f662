import { safeToNumber } from '#/core/format'
import { showRefusal } from '#/core/rest/tellFailure'
import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'
import { getGlState, glDispatch } from '#/core/state/gl'
import { SCORING_SCREEN_V1 } from '#/core/strings'
import { t } from '#/i18n'
import { closeScreen } from '#/navigation/navigate'
import {
  CricketController,
  endScoringThunk,
  excuteFunction,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  setIsFollowon,
} from '#/scoring/engine'

import { addStartingRuns } from '../startingRuns'
import { saveEverything } from '../unsavedBalls'
import type { SetIsLoading } from './endMatch'

const engine = new CricketController()
const match = () => getGlState().continueScoring
const matchIds = () => {
  const { clubId, matchId } = getGlState().liveScoring.selectedFixtureDetails
  return { clubId, matchId }
}

/** A lead after both first innings lets the side that holds it ask for the follow-on. */
export function mayFollowOn() {
  const { currentInningsNumber, allInningsData } = match()
  const { firstInningsData, secondInningsData } = allInningsData
  return currentInningsNumber === 2 && safeToNumber(firstInningsData.score) > safeToNumber(secondInningsData.score)
}

const followsOn = () => safeToNumber(match().liveMatchDetails.isFollowon) === 1

/** Starts the innings after the current one. It ends when the records that open the innings are written. */
export async function startNextInnings() {
  const { currentInningsNumber, liveMatchDetails, isSuperOverClicked } = match()
  if (currentInningsNumber === 1) {
    void engine.onClickStartNextInnings({ inningsNumber: 2 })
    if (liveMatchDetails.seriesType === 'PairCricket' && !isSuperOverClicked) await openInningsOfPairs()
  } else if (currentInningsNumber === 2) {
    void engine.onClickStartNextInnings({ inningsNumber: 3 })
    engine.setTeamsData(followsOn() ? 2 : 1)
  } else if (currentInningsNumber === 3) {
    void engine.onClickStartNextInnings({ inningsNumber: 4 })
    engine.setTeamsData(followsOn() ? 1 : 2)
  }
  triggerForceUpdateForCreateBall()
}

/** The second side begins with what the wickets of the first were worth to it, and with the score of every side. */
async function openInningsOfPairs() {
  const { ballsData, liveMatchDetails } = match()
  const gained = engine.calculatePenalityyRuns({ data: ballsData.inning1Balls })
  const runs = [...(gained > 0 ? [gained] : []), safeToNumber(liveMatchDetails.startingScore)]
  // The device has all of them before the first upload ends.
  await Promise.all(runs.map((each) => addStartingRuns(2, each)))
}

/** The service has to know who follows on before innings 3 begins: it decides which side bats in it. */
export function answerFollowOn(isFollowOn: boolean, setIsLoading: SetIsLoading) {
  excuteFunction({
    callback: async () => {
      const { clubId, matchId } = matchIds()
      const data = {
        isFollowon: isFollowOn ? 1 : 0,
        isFollowonStr: isFollowOn ? 'followon' : 'nofollowon',
        matchId,
      }
      setIsLoading(true)
      const reply = await glDispatch(saveLiveMatchInfoThunk({ clubId, matchId, data }))
      if (reply?.responseState) {
        await glDispatch(getLiveMatchInfoThunk({ clubId, matchId }))
        glDispatch(setIsFollowon(data.isFollowon))
        await startNextInnings()
      } else showRefusal(reply)
      setIsLoading(false)
    },
  })
}

/** Gives the scoring session back, and leaves the match. `onFailure` gets the service's reason to refuse. */
export function endScoringSession(setIsLoading: SetIsLoading, onFailure: (reason: string) => void) {
  excuteFunction({
    noInternetInfo: {
      title: t('END_SCORING_SESSION'),
      message: t('CANNOT_END_SCORING_SESSION_DUE_TO_NO_NETWORK'),
    },
    callback: async () => {
      setIsLoading(true)
      await saveEverything()
      const reply = await glDispatch(endScoringThunk(matchIds()))
      if (reply?.responseState) closeScreen(SCORING_SCREEN_V1)
      else if (reply) onFailure(reply.errorMessage ?? '')
      else showRefusal()
      setIsLoading(false)
    },
  })
}
