import { authToken } from '#/core/rest/requestUrl'
import { refusalOf } from '#/core/rest/tellFailure'
import { setSessionExpired } from '#/core/session/loginSlice'
import { noInternetInitialValues, setNoInternetInfo } from '#/core/state/appSlices'
import { showError } from '#/core/state/showError'
import { dispatch, getState } from '#/core/state/storeRef'
import {
  ALL_BALLS_UPLOADED,
  BALLS_UPLOADED,
  DATA_UPDATED_SUCCESSFULLY,
  NO_FIXTURE_WITH_ID,
  OOPS,
  SCORER_UPLOADED,
  SOMETHING_WRONG,
} from '#/core/strings'
import { t } from '#/i18n'
import { shareText } from '#/platform/links'

import { forgetMatch } from './knownMatches'
import { setBallsData } from './liveScoringState'
import { setMatchData, setMatchExists } from './localStorageSlice'
import { isUnderWayNow, whileUnderWay } from './outbox/ballsUnderWay'
import { sendDeletions } from './outbox/sendDeletions'
import { fetchBalls, postBalls } from './requests'
import {
  allSavedBalls,
  readSavedBalls,
  removeSavedBalls,
  savedBallsKey,
  writeSavedBalls,
  type MatchIds,
} from './savedBalls'
import { allBalls, ballsToSend, markSaved } from './scorebook'
import { openedSession } from './session'
import type { BallRecord, SavedBallsRecord } from './stateTypes'
import { addDeletedBalls, forgetReplaced, readDeletedBalls } from './storedMatch'
import { ownBalls } from './strayBalls'

/**
 * The matches that were scored on this device. One of them is the current one, which is checked and uploaded. Where it is
 * open for scoring too, its session hears of what the service has got, and of what was thrown away.
 */
export class LocalStorageController {
  getStoreData() {
    const { localStorage, netInfo } = getState()
    return { ...localStorage, isConnected: netInfo.isConnected }
  }

  /** The stored matches by their key. The first one becomes the current one. */
  async getLocalStorage() {
    let matches: Record<string, SavedBallsRecord>
    try {
      const scored = Object.entries(allSavedBalls()).filter(([, match]) => allBalls(match).length)
      matches = Object.fromEntries(scored)
    } catch (error) {
      console.error('Error getting local storage:', error)
      return {}
    }
    const [first] = Object.values(matches)
    if (first) void this.getMatchDetails(first)
    return matches
  }

  /** Makes a match the current one, and asks the service whether it knows the match. */
  async getMatchDetails(match: SavedBallsRecord) {
    this.makeCurrent(match)
    await this.getBallsData()
  }

  private isCurrent({ clubId, matchId }: MatchIds) {
    const { matchData } = this.getStoreData()
    return String(clubId) === String(matchData.clubId) && String(matchId) === String(matchData.matchId)
  }

  private makeCurrent(match: SavedBallsRecord) {
    dispatch(setMatchExists(false))
    dispatch(setMatchData(match))
  }

  /** Asks the service for the current match; gives whether it knows it, or nothing when no answer came. */
  async getBallsData(done?: (matchExists: boolean) => void) {
    const match = this.getStoreData().matchData
    const reply = await fetchBalls(match)
    const matchExists = Boolean(reply?.responseState && reply.data)
    if (this.isCurrent(match)) dispatch(setMatchExists(matchExists))
    done?.(matchExists)
    return reply && matchExists
  }

  /** Uploads a match, by default the current one, if the service knows it and the scorer is signed in. */
  async uploadData(match: MatchIds = this.getStoreData().matchData) {
    if (!this.isCurrent(match)) this.makeCurrent(match as SavedBallsRecord)
    const { isConnected, matchExists } = this.getStoreData()
    if (!isConnected) {
      dispatch(setNoInternetInfo({ ...noInternetInitialValues, show: true }))
    } else if (!authToken()) {
      dispatch(setSessionExpired(true))
    } else {
      const isKnown = matchExists || (await this.getBallsData())
      if (isKnown) await this.saveBalls(match)
      else if (isKnown === false) showError(NO_FIXTURE_WITH_ID, OOPS)
    }
  }

  /** Sends what the service has not got of a match, and the deletions that it has not confirmed. */
  async saveBalls({ clubId, matchId }: MatchIds = this.getStoreData().matchData) {
    const match = { clubId, matchId }
    const unsaved = ownBalls(match, this.getUnsavedBalls(readSavedBalls(match)))
    if (unsaved.length) await this.sendBalls(match, unsaved)
    else showError(ALL_BALLS_UPLOADED, BALLS_UPLOADED)

    const deleted = readDeletedBalls(match) ?? []
    if (deleted.length) await sendDeletions(match, deleted)
  }

  private async sendBalls(match: MatchIds, balls: BallRecord[]) {
    const refuse = refusalOf(t('LOCAL_STORAGE'), showError)
    const reply = await whileUnderWay(match, balls, () => postBalls({ ...match, data: balls }))
    const stored = readSavedBalls(match)
    if (!reply?.responseState || !reply.data || !stored) return refuse(reply)

    // The scorer may have the match open below.
    const session = openedSession(match)
    session?.dispatch(setBallsData(markSaved(session.continueScoring.ballsData, reply.data, balls)))
    const { isComplete, ...uploaded } = markSaved(stored, reply.data, balls)
    writeSavedBalls(match, uploaded)
    if (this.isCurrent(match)) dispatch(setMatchData(uploaded))
    if (this.getUnsavedBalls(uploaded).length) showError(SOMETHING_WRONG, OOPS)
    else showError(DATA_UPDATED_SUCCESSFULLY, SCORER_UPLOADED)
  }

  getUnsavedBalls = ballsToSend

  /** Throws the device's copy of a match away. A new ball that is on its way counts as deleted: it may get there yet. */
  deleteMatch(match: MatchIds) {
    const saved = readSavedBalls(match)
    const isUnderWay = isUnderWayNow()
    const late = saved ? allBalls(saved).filter((ball) => !ball.ballId && isUnderWay(ball)) : []
    if (late.length) {
      addDeletedBalls(
        match,
        late.map(({ clientId }) => clientId),
      )
    }
    removeSavedBalls(savedBallsKey(match))
    forgetMatch(match)
    const session = openedSession(match)
    if (session) session.device.forgetMatch()
    else forgetReplaced(match)
  }

  /** Hands the match's records to another app, as text. */
  async shareData({ matchData }: { matchData: SavedBallsRecord }) {
    const title = [matchData.teamOneName, matchData.teamTwoName, matchData.matchDate].join('-')
    try {
      console.log(await shareText(title + JSON.stringify(matchData), title))
    } catch (error) {
      console.log(error)
    }
  }
}
