import { inningsKeys } from '#/core/settings'
import { showError } from '#/core/state/showError'

import { sameRecordIn, withClientId } from './clientId'
import { setBallsData } from './liveScoringState'
import { readSavedBalls, removeSavedBalls, savedBallsKey, writeSavedBalls } from './savedBalls'
import { allBalls, isUnsaved, mapInnings, withoutBalls } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, ClientId, InningsKey, SavedBallsRecord } from './stateTypes'
import { addDeletedBalls, deletedBallsKey, readDeletedBalls, rememberReplaced, removeDeletedBalls } from './storedMatch'
import { ownBalls } from './strayBalls'

let isToldOfNoRoom = false

/** The scorer hears it once, and goes on: what reaches the service is safe. */
function tellWhetherKept(isKept: boolean) {
  if (!isKept && !isToldOfNoRoom) showError(NO_ROOM)
  isToldOfNoRoom = !isKept
}
const NO_ROOM =
  'This device has no storage left. You can continue scoring, but keep the app open until all balls are saved online.'

/** A match as the device keeps it, which is as its session has it: every record is here before it is sent. */
export class OfflineController {
  constructor(private readonly session: MatchSession) {}

  getStoreData() {
    const { ballsData, liveMatchDetails, duplicateBallsData } = this.session.continueScoring
    return { ballsData, matchData: liveMatchDetails, ballsAtService: duplicateBallsData }
  }

  getSavedBallsLocalStorageKey = () => savedBallsKey(this.session)
  getStoreDeletedBallKey = () => deletedBallsKey(this.session)
  getSavedBalls = () => readSavedBalls(this.session)
  getDeletedBalls = () => readDeletedBalls(this.session)

  storeBallsInLocalStorage(balls = this.getStoreData().ballsData) {
    const { matchData } = this.getStoreData()
    const { clubId, matchId, fixture } = this.session
    const { teamOneName = '', teamTwoName = '' } = matchData.matchId ? matchData : fixture
    const isKept = writeSavedBalls(this.session, {
      ...mapInnings(balls, (innings) => ownBalls(this.session, innings)),
      matchId,
      clubId,
      isComplete: matchData.isComplete,
      matchDate: fixture.date,
      teamOneId: matchData.teamOne,
      teamOneName,
      teamTwoId: matchData.teamTwo,
      teamTwoName,
    })
    tellWhetherKept(isKept)
  }

  /** Remembers deletions until the service confirms them; the device's copy lets go of the records at once. */
  storeDeletedBall(clientIds: ClientId[]) {
    addDeletedBalls(this.session, clientIds)
    this.changeSavedBalls((stored) => withoutBalls(stored, clientIds))
  }

  removeDeletedBalls = (clientIds: ClientId[]) => removeDeletedBalls(this.session, clientIds)

  async deleteBallFromInnings({ inningsKey, clientId }: { inningsKey: InningsKey; clientId: ClientId }) {
    const isDeleted = withClientId([clientId])
    this.changeSavedBalls((stored) => ({
      ...stored,
      [inningsKey]: stored[inningsKey].filter((ball) => !isDeleted(ball)),
    }))
  }

  private changeSavedBalls(change: (stored: SavedBallsRecord) => SavedBallsRecord) {
    const stored = this.getSavedBalls()
    if (stored) writeSavedBalls(this.session, change(stored))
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

  /** Gives corrections up: the ball has the form again that the service had last. */
  private withoutCorrections(isGivenUp: (ball: BallRecord) => boolean, isSaved: boolean) {
    const formAtService = sameRecordIn(allBalls(this.getStoreData().ballsAtService))
    return (balls: BallRecord[]) =>
      balls.map((ball) => {
        const old = isUnsaved(ball) && isGivenUp(ball) && formAtService(ball)
        if (!old) return ball
        // Its place among the balls of its slot is due to one that was written down later, and that may stay.
        const { ballId, ballInstance } = ball
        return { ...old, ballId, ballInstance, isSaved }
      })
  }

  /**
   * Gives up what the service hasn't confirmed. It may have got a record all the same, or may get it yet: so a new ball
   * counts as deleted, and one that was corrected is to be sent in its old form.
   */
  async deleteUnSavedBalls(clientIds: ClientId[]) {
    const isGivenUp = withClientId(clientIds)
    const entries = newBalls((await this.getUnSavedBalls()).filter(isGivenUp))
    const withoutCorrections = this.withoutCorrections(isGivenUp, false)

    this.storeDeletedBall(entries)
    const { ballsData } = this.getStoreData()
    const left = mapInnings(withoutBalls(ballsData, entries), withoutCorrections)
    rememberReplaced(this.session, ballsData, left)
    this.session.dispatch(setBallsData(left))
    this.storeBallsInLocalStorage()
    // So goes what the scorer has decided after them.
    if (entries.length) this.session.journal.settle(() => ({}))
  }

  /** Throws away what only the device has of the match. What the service has got, it keeps. */
  forgetMatch() {
    removeSavedBalls(this.getSavedBallsLocalStorageKey())
    const { ballsData } = this.getStoreData()
    const entries = newBalls(allBalls(ballsData).filter(isUnsaved))
    const withoutCorrections = this.withoutCorrections(() => true, true)
    this.session.dispatch(setBallsData(mapInnings(withoutBalls(ballsData, entries), withoutCorrections)))
    this.session.journal.clear()
  }
}

/** Those that the service has no form of. */
const newBalls = (unsaved: BallRecord[]) => unsaved.filter(({ ballId }) => !ballId).map(({ clientId }) => clientId)
