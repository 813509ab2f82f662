import { events, report } from '#/core/analytics'
import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { dispatch } from '#/core/state/storeRef'
import { t } from '#/i18n'
import { openScreen, screenInFront } from '#/navigation/navigate'
import {
  excuteFunction,
  forgetMatch,
  getLiveMatchInfoThunk,
  saveLiveMatchInfoThunk,
  setIsEndMatchClicked,
  setIsSuperOverClicked,
  tellRefusal,
  type MatchSession,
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
async function publish(session: MatchSession, ending: object) {
  if (!(await saveEverything(session))) {
    dispatch(setNoInternetInfo({ ...noInternetInitialValues, ...notice(false), show: true }))
    return false
  }

  const data = { isComplete: 1, matchID: session.matchId, ...ending }
  const reply = await session.dispatch(saveLiveMatchInfoThunk(data))
  if (reply?.responseState) forgetMatch(session)
  else tellRefusal(session, reply)
  return Boolean(reply?.responseState)
}

/** Ends the match with the result of play. */
export async function endMatch(session: MatchSession, setIsLoading: SetIsLoading) {
  const isInFront = screenInFront()
  excuteFunction({
    noInternetInfo: notice(await isEverythingSaved(session)),
    callback: async () => {
      setIsLoading(true)
      const isPublished = await publish(session, {})
      setIsLoading(false)
      if (isPublished && isInFront()) openScreen('Player of the match', session.ids)
    },
  })
}

/** Ends a match that play has left level. Until that is saved, the super over goes on. */
export function endMatchWithWinner(session: MatchSession, winner: number, setIsLoading: SetIsLoading) {
  const isInFront = screenInFront()
  excuteFunction({
    callback: async () => {
      const { isSuperOverClicked } = session.continueScoring
      setIsLoading(true)
      const isPublished = await publish(session, { abandoneType: isSuperOverClicked ? 'superover' : '', winner })
      if (isPublished) {
        // Whoever comes back to the screen finds the match over.
        session.dispatch(setIsEndMatchClicked(true))
        session.dispatch(setIsSuperOverClicked(false))
        await session.dispatch(getLiveMatchInfoThunk())
      }
      setIsLoading(false)
      if (isPublished && isInFront()) openScreen('PlayerOfTheMatch', session.ids)
    },
  })
}
