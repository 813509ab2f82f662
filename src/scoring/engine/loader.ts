import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { isLater } from './clientId'
import { rememberMatch, withNames } from './knownMatches'
import { setLiveMatchDetails } from './liveScoringState'
import { forgetRequests, setOptionsOfMatch } from './options'
import { calculateCurrentInningsData, getClientIdFromBallsData } from './recompute/match'
import { latestDelivery } from './recompute/place'
import { dlTargetInning1Thunk, getBallsThunk, getLiveMatchInfoThunk, saveLiveMatchInfoThunk } from './requests'
import { readSavedBalls } from './savedBalls'
import type { MatchSession } from './session'
import type { LiveMatchDetails } from './stateTypes'
import { takeBackWrongOpeners } from './undo'

/**
 * Loads what the service has of a match: when it is opened, after a change, and with the next ball what couldn't be had
 * before. However late an answer comes, it joins what the scorer has done since.
 */
export class MatchLoader {
  /** Whether the service may know something else by now of the match itself, and of its balls. */
  private isMatchOld = true
  private areBallsOld = true
  /** Whether this phone knows what was scored before. Without that nothing can be scored. */
  hasBalls: boolean
  /** The scorer has opened the match: if the service doesn't call it live yet, it is to hear so. */
  isGoingLive = false

  /** The one question about the match that is under way. */
  private question?: Promise<boolean>
  private request = new AbortController()
  private target?: Promise<unknown>

  constructor(private readonly session: MatchSession) {
    this.hasBalls = Boolean(readSavedBalls(session))
  }

  get isComplete() {
    return !this.isMatchOld && !this.areBallsOld
  }

  /** The scorer opens the match. Others may have scored it since he had it before him. */
  open() {
    this.isGoingLive = true
    this.isMatchOld = true
    this.areBallsOld = true
    this.join()
    return this.load()
  }

  /** Loads what is old. True when the phone then has everything. */
  async load() {
    await Promise.all([this.isMatchOld && this.loadMatch(), this.areBallsOld && this.loadBalls()])
    return this.isComplete
  }

  /** The match may have changed at the service: an answer that is still to come is older than that. */
  outdate() {
    this.isMatchOld = true
    this.request.abort()
  }

  async change<Reply>(exchange: Promise<Reply>) {
    try {
      return await exchange
    } finally {
      this.outdate()
    }
  }

  /** Loads the match without its balls. True when it has come. */
  loadMatch() {
    this.question ??= this.askForMatch().finally(() => (this.question = undefined))
    return this.question
  }

  private async askForMatch(mayPropose = true): Promise<boolean> {
    const { session } = this
    this.request = new AbortController()
    const { signal } = this.request
    const reply = await session.dispatch(getLiveMatchInfoThunk(signal))
    if (signal.aborted) return this.askForMatch(mayPropose)
    if (!reply?.data?.matchId) return false

    this.isMatchOld = false
    this.take(reply.data)
    if (this.isGoingLive && reply.data.status !== 'live') {
      await session.dispatch(saveLiveMatchInfoThunk({ matchID: session.matchId, status: 'live' }))
      return this.askForMatch(mayPropose)
    }
    this.isGoingLive = false
    if (mayPropose && this.isTargetMissing && (await this.proposeTarget())) return this.askForMatch(false)
    return !this.isMatchOld
  }

  private take(details: LiveMatchDetails) {
    const { session } = this
    const match = withNames(details, session.continueScoring.liveMatchDetails)
    session.dispatch(setLiveMatchDetails(match))
    rememberMatch(session.fixture, match)
    setOptionsOfMatch(session, match)
    this.join()
  }

  async loadBalls() {
    const { session } = this
    const before = latestDelivery(session)
    const reply = await session.dispatch(getBallsThunk())
    if (!reply?.data) return

    this.areBallsOld = false
    this.hasBalls = true
    const now = latestDelivery(session)
    // What the scorer asked for before he knew of these balls was about others.
    if (before && now && isLater(now, before)) forgetRequests(session)
    this.join()
  }

  /** Every answer ends here: all that shows is worked out again. */
  private join() {
    takeBackWrongOpeners(this.session)
    calculateCurrentInningsData(this.session)
    getClientIdFromBallsData(this.session)
    triggerForceUpdateForCreateBall()
  }

  /** A chase that rain has shortened may have begun while the service couldn't be asked for its target. */
  private get isTargetMissing() {
    const { currentInningsNumber, isSuperOverClicked, liveMatchDetails } = this.session.continueScoring
    const { isDls, t2Target } = liveMatchDetails
    return isDls && !t2Target && currentInningsNumber === 2 && !isSuperOverClicked && !this.target
  }

  /** The service works the target out of the first innings' score, and hands it over with the match. */
  proposeTarget() {
    const { firstInningsData } = this.session.continueScoring.allInningsData
    return this.session.dispatch(dlTargetInning1Thunk(Number(firstInningsData.score)))
  }

  /** Targets reach the service one after the other: the scorer's own comes behind a proposal that was under way. */
  async setTarget<Reply>(send: () => Promise<Reply>) {
    const before = this.target
    const exchange = (async () => {
      await before
      return this.change(send())
    })()
    this.target = exchange
    try {
      return await exchange
    } finally {
      if (this.target === exchange) this.target = undefined
    }
  }
}
