import { inningsKeys } from '#/core/settings'
import { getGlState, glDispatch } from '#/core/state/gl'
import { showError } from '#/core/state/showError'

import { withClientId } from './clientId'
import { setBallsData } from './liveScoringState'
import { readSavedBalls, savedBallsKey, writeSavedBalls, type MatchIds } from './savedBalls'
import { allBalls, isUnsaved, mapInnings, markSaved, withMissingBalls, withoutBalls } from './scorebook'
import type { BallRecord, BallsData, ClientId, InningsKey, SavedBallsRecord } from './stateTypes'
import { deletedBallsKey, readDeletedBalls, writeDeletedBalls } from './storedMatch'

let isToldOfNoRoom = false

/** The scorer hears it once, and goes on: what reaches the service is safe. */
function tellWhetherKept(isKept: boolean) {
  if (!isKept && !isToldOfNoRoom) showError(NO_ROOM)
  isToldOfNoRoom = !isKept
}
const NO_ROOM =
  'This device has no storage left. You can continue scoring, but keep the app open until all balls are saved online.'

/**
 * A match as the device keeps it: every record is here before it is sent, and stays until the service has it. Without
 * arguments it is the match that the scorer has picked, whichever that is at the time of a call.
 */
export class OfflineController {
  constructor(private readonly match?: MatchIds) {}

  private get ids(): MatchIds {
    return this.match ?? getGlState().liveScoring.selectedFixtureDetails
  }

  getStoreData() {
    const { continueScoring, liveScoring } = getGlState()
    return {
      ballsData: continueScoring.ballsData,
      matchData: continueScoring.liveMatchDetails,
      selectedFixtureDetails: liveScoring.selectedFixtureDetails,
    }
  }

  getSavedBallsLocalStorageKey = () => savedBallsKey(this.ids)
  getStoreDeletedBallKey = () => deletedBallsKey(this.ids)
  getSavedBalls = () => readSavedBalls(this.ids)
  getDeletedBalls = () => readDeletedBalls(this.ids)

  /** Keeps the match. Unsaved records that only the device has stay in it, unless the scorer deleted them. */
  storeBallsInLocalStorage(balls: BallsData = this.getStoreData().ballsData) {
    const { matchData, selectedFixtureDetails } = this.getStoreData()
    const stored = this.getSavedBalls()
    const isDeleted = withClientId(this.getDeletedBalls() ?? [])
    const isWanted = (ball: BallRecord) => isUnsaved(ball) && !isDeleted(ball)
    const isKept = writeSavedBalls(this.ids, {
      ...(stored ? withMissingBalls(balls, stored, isWanted) : balls),
      matchId: selectedFixtureDetails.matchId!,
      clubId: selectedFixtureDetails.clubId!,
      isComplete: matchData.isComplete,
      matchDate: selectedFixtureDetails.date,
      teamOneId: matchData.teamOne,
      teamOneName: matchData.teamOneName,
      teamTwoId: matchData.teamTwo,
      teamTwoName: matchData.teamTwoName,
    })
    tellWhetherKept(isKept)
  }

  markSavedBalls(ballIds: Record<string, number>, sentBalls: BallRecord[]) {
    this.changeSavedBalls((stored) => markSaved(stored, ballIds, sentBalls))
  }

  /** Remembers deletions until the service confirms them; the device's copy lets go of the records at once. */
  storeDeletedBall(clientIds: ClientId[]) {
    const deletions = [...(this.getDeletedBalls() ?? []), ...clientIds]
    const texts = deletions.map(String)
    writeDeletedBalls(
      this.ids,
      deletions.filter((_, i) => texts.indexOf(texts[i]!) === i),
    )
    this.changeSavedBalls((stored) => withoutBalls(stored, clientIds))
  }

  removeDeletedBalls(clientIds: ClientId[]) {
    const isConfirmed = withClientId(clientIds)
    writeDeletedBalls(
      this.ids,
      (this.getDeletedBalls() ?? []).filter((clientId) => !isConfirmed({ clientId })),
    )
  }

  async deleteBallFromInnings({ inningsKey, clientId }: { inningsKey: InningsKey; clientId: ClientId }) {
    const isDeleted = withClientId([clientId])
    this.changeSavedBalls((stored) => ({
      ...stored,
      [inningsKey]: stored[inningsKey].filter((ball) => !isDeleted(ball)),
    }))
  }

  private changeSavedBalls(change: (stored: SavedBallsRecord) => SavedBallsRecord) {
    const stored = this.getSavedBalls()
    if (stored) writeSavedBalls(this.ids, change(stored))
  }

  async getUnSavedBalls() {
    const stored = this.getSavedBalls()
    return stored ? allBalls(stored).filter(isUnsaved) : []
  }

  async checkIsServerAhead() {
    const { ballsData } = this.getStoreData()
    const stored = this.getSavedBalls()
    return inningsKeys.some((key) => ballsData[key].length > (stored?.[key].length ?? 0))
  }

  /** Gives up records that never reached the service. The match stays as it was loaded; if nothing was, the device's. */
  async deleteUnSavedBalls(clientIds: ClientId[]) {
    const isGiven = withClientId(clientIds)
    const isGivenUp = (ball: BallRecord) => isUnsaved(ball) && isGiven(ball)
    const withoutGiven = <Scorebook extends BallsData>(scorebook: Scorebook) =>
      mapInnings(scorebook, (balls) => balls.filter((ball) => !isGivenUp(ball)))

    this.changeSavedBalls(withoutGiven)
    const loaded = withoutGiven(this.getStoreData().ballsData)
    glDispatch(setBallsData(allBalls(loaded).length ? loaded : (this.getSavedBalls() ?? loaded)))
  }
}
