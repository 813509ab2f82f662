import { customEvent, events } from '#/core/analytics'
import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { getGlState, glDispatch } from '#/core/state/gl'
import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import {
  CricketController,
  excuteFunction,
  getLiveMatchInfoThunk,
  OfflineController,
  saveLiveMatchInfoThunk,
  setIsEndMatchClicked,
  setIsSuperOverClicked,
} from '#/scoring/engine'

import { showRefusal } from '../../showRefusal'

/** Puts the scoring screen behind its loader, or takes it out again. */
export type SetIsLoading = (isLoading: boolean) => void

export function reportEndOfMatch() {
  const payload = events.liveScoringComplete
  void customEvent({ event: payload.event_name, payload })
}

const unsavedBalls = () => new OfflineController().getUnSavedBalls()

const notice = (hasUnsavedBalls: boolean) => ({
  title: t('END_MATCH'),
  message: t(hasUnsavedBalls ? 'CANNOT_END_MATCH_DUO_TO_UNSAVED_BALLS' : 'CANNOT_END_MATCH_DUE_TO_NO_NETWORK'),
})

/** A match that has ended is published and takes no more balls: those that are still on the device go first. */
async function publish(ending: object) {
  const unsaved = await unsavedBalls()
  if (unsaved.length) await new CricketController().saveBallsInSever(unsaved)
  if ((await unsavedBalls()).length) {
    dispatch(setNoInternetInfo({ ...noInternetInitialValues, ...notice(true), show: true }))
    return false
  }

  const { clubId = 0, matchId = 0 } = getGlState().liveScoring.selectedFixtureDetails
  const reply = await glDispatch(
    saveLiveMatchInfoThunk({ clubId, matchId, data: { isComplete: 1, matchID: matchId, ...ending } }),
  )
  if (!reply?.responseState) showRefusal(reply)
  return Boolean(reply?.responseState)
}

/** Ends the match with the result of play. */
export async function endMatch(setIsLoading: SetIsLoading) {
  const hasUnsavedBalls = (await unsavedBalls()).length > 0
  excuteFunction({
    noInternetInfo: notice(hasUnsavedBalls),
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
