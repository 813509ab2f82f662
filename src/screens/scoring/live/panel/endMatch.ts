import { events, report } from '#/core/analytics'
import { showRefusal } from '#/core/rest/tellFailure'
import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { getGlState, glDispatch } from '#/core/state/gl'
import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import {
  excuteFunction,
  forgetMatch,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  setIsEndMatchClicked,
  setIsSuperOverClicked,
} from '#/scoring/engine'

import { isEverythingSaved, saveEverything } from '../unsavedBalls'

/** Puts the scoring screen behind its loader, or takes it out again. */
export type SetIsLoading = (isLoading: boolean) => void

export const reportEndOfMatch = () => report(events.liveScoringComplete)

const notice = (isSaved: boolean) => ({
  title: t('END_MATCH'),
  message: t(isSaved ? 'CANNOT_END_MATCH_DUE_TO_NO_NETWORK' : 'CANNOT_END_MATCH_DUO_TO_UNSAVED_BALLS'),
})

/** A match that has ended is published as the service has it: what is still on the device goes first. */
async function publish(ending: object) {
  if (!(await saveEverything())) {
    dispatch(setNoInternetInfo({ ...noInternetInitialValues, ...notice(false), show: true }))
    return false
  }

  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const reply = await glDispatch(
    saveLiveMatchInfoThunk({ clubId, matchId, data: { isComplete: 1, matchID: matchId, ...ending } }),
  )
  if (reply?.responseState) forgetMatch({ clubId, matchId })
  else showRefusal(reply)
  return Boolean(reply?.responseState)
}

/** Ends the match with the result of play. */
export async function endMatch(setIsLoading: SetIsLoading) {
  excuteFunction({
    noInternetInfo: notice(await isEverythingSaved()),
    callback: async () => {
      setIsLoading(true)
      const isPublished = await publish({})
      setIsLoading(false)
      if (isPublished) openScreen('Player of the match')
    },
  })
}

/** Ends a match that play has left level. Until that is saved, the super over goes on. */
export function endMatchWithWinner(winner: number, setIsLoading: SetIsLoading) {
  excuteFunction({
    callback: async () => {
      const { isSuperOverClicked } = getGlState().continueScoring
      setIsLoading(true)
      const isPublished = await publish({ abandoneType: isSuperOverClicked ? 'superover' : '', winner })
      if (isPublished) {
        // Whoever comes back to the screen finds the match over.
        glDispatch(setIsEndMatchClicked(true))
        glDispatch(setIsSuperOverClicked(false))
        const { clubId, matchId } = getGlState().liveScoring.selectedFixtureDetails
        await glDispatch(getLiveMatchInfoThunk({ clubId, matchId }))
      }
      setIsLoading(false)
      if (isPublished) openScreen('PlayerOfTheMatch')
    },
  })
}
