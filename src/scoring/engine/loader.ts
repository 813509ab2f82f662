import { triggerForceUpdateForCreateBall } from '#/core/state/forceUpdate'

import { rememberMatch, withNames } from './knownMatches'
import { setIsFollowon, setLiveMatchDetails } from './liveScoringState'
import { setOptionsOfMatch } from './options'
import { calculateCurrentInningsData, getClientIdFromBallsData } from './recompute/match'
import { dlTargetInning1Thunk, getBallsThunk, getLiveMatchInfoThunk, saveLiveMatchInfo } from './requests'
import { readSavedBalls } from './savedBalls'
import type { MatchSession } from './session'
import type { LiveMatchDetails } from './stateTypes'
import { takeBackWrongOpeners } from './undo'

/** While the scorer has the match open, what couldn't be had is asked for again, after longer and longer pauses. */
const AGAIN_AFTER = 10_000
const LONGEST_PAUSE = 60_000

/**
 * Loads what the service has of a match, and tells it what it has to know: when the match is opened, after a change, and again
 * until it is done. However late an answer comes, it joins what the scorer has done since.
 */
export class MatchLoader {
  /** Whether the service may know something else by now of the match itself, and of its balls. */
  private isMatchOld = true
  private areBallsOld = true
  /** Whether this phone knows what was scored before. Without that nothing can be scored. */
  hasBalls: boolean
  /** The scorer has opened the match: if the service doesn't call it live yet, it is to hear so. */
  isGoingLive = false
  private isOpen = false
  /** Ends when the scorer leaves: what was to end or interrupt the match then doesn't act on him any more. */
  visit = new AbortController()
  private timer?: ReturnType<typeof setTimeout>
  private pause = AGAIN_AFTER

  /** The one question about the match that is under way. */
  private question?: Promise<boolean>
  private request = new AbortController()
  /** The question for a target, once it was asked. */
  private proposal?: Promise<unknown>

  constructor(private readonly session: MatchSession) {
    this.hasBalls = Boolean(readSavedBalls(session))
  }

  get isComplete() {
    return !this.isMatchOld && !this.areBallsOld
  }

  /** The scorer opens the match. Others may have scored it since he had it before him. */
  open() {
    this.isOpen = true
    this.pause = AGAIN_AFTER
    if (this.visit.signal.aborted) this.visit = new AbortController()
    this.isGoingLive = true
    this.doubt()
    // An end that he has only asked for before isn't meant any more.
    this.session.journal.settle(({ asked, ...decided }) => decided)
    this.join()
    return this.load()
  }

  /** Others may have gone on with the match: the next load brings all of it anew. */
  doubt() {
    this.isMatchOld = true
    this.areBallsOld = true
  }

  close() {
    this.isOpen = false
    this.isGoingLive = false
    this.visit.abort()
    clearTimeout(this.timer)
  }

  /** The scorer hasn't waited for a break that he asked for: should it come yet, the match is live again. */
  playOn() {
    if (!this.isOpen) return
    this.isGoingLive = true
    void this.load()
  }

  /** Loads what is old. True when the phone then has everything. */
  async load() {
    const isMatchDue = this.isMatchOld || this.isGoingLive || this.session.journal.isUntold
    await Promise.all([isMatchDue && this.loadMatch(), this.areBallsOld && this.loadBalls()])
    if (!this.isComplete || this.isGoingLive || this.session.journal.isUntold) this.loadLater()
    else this.pause = AGAIN_AFTER
    return this.isComplete
  }

  private loadLater() {
    clearTimeout(this.timer)
    if (!this.isOpen) return
    this.timer = setTimeout(() => {
      this.pause = Math.min(this.pause * 1.5, LONGEST_PAUSE)
      void this.load()
    }, this.pause)
  }

  /** The match may have changed at the service: an answer that is still to come is older than that. */
  outdate() {
    this.isMatchOld = true
    this.request.abort()
    this.loadLater()
  }

  /** What a change has made of the match is loaded at once. */
  async change<Reply>(exchange: Promise<Reply>) {
    try {
      return await exchange
    } finally {
      this.outdate()
      void this.load()
    }
  }

  /** Others may have written balls down, or the service itself. Nobody waits for them. */
  renewBalls() {
    this.areBallsOld = true
    void this.load()
  }

  /** Loads the match without its balls. True when it has come. */
  loadMatch() {
    this.question ??= this.askForMatch().finally(() => (this.question = undefined))
    return this.question
  }

  private async askForMatch(): Promise<boolean> {
    await this.tell()
    this.request = new AbortController()
    const { signal } = this.request
    const reply = await this.session.dispatch(getLiveMatchInfoThunk(signal))
    if (signal.aborted) return this.askForMatch()
    if (!reply?.data?.matchId) return false

    this.isMatchOld = false
    this.take(reply.data)
    return (await this.tell()) ? this.askForMatch() : !this.isMatchOld
  }

  private take(details: LiveMatchDetails) {
    const { session } = this
    const { isFollowon = details.isFollowon } = session.journal.untold
    const match = withNames({ ...details, isFollowon }, session.continueScoring.liveMatchDetails)
    session.dispatch(setLiveMatchDetails(match))
    rememberMatch(session.fixture, match)
    setOptionsOfMatch(session, match)
    if (match.status === 'live') this.isGoingLive = false
    this.join()
  }

  async loadBalls() {
    const reply = await this.session.dispatch(getBallsThunk())
    if (!reply?.data) return

    this.areBallsOld = false
    this.hasBalls = true
    this.join()
  }

  /** Every answer ends here: all that shows is worked out again. */
  private join() {
    takeBackWrongOpeners(this.session)
    calculateCurrentInningsData(this.session)
    getClientIdFromBallsData(this.session)
    triggerForceUpdateForCreateBall()
  }

  /** Tells the service what it doesn't know yet. True when the match has changed by that. */
  private async tell() {
    const told = [await this.tellFollowOn(), await this.proposeTarget(), await this.goLive()]
    return told.some(Boolean)
  }

  private async tellFollowOn() {
    const { ids, journal } = this.session
    const { isFollowon } = journal.untold
    if (isFollowon === undefined) return false
    const answer = { isFollowon, isFollowonStr: isFollowon ? 'followon' : 'nofollowon', matchId: ids.matchId }
    const reply = await saveLiveMatchInfo({ ...ids, data: answer })
    // The scorer may have answered anew.
    if (!reply?.responseState || journal.untold.isFollowon !== isFollowon) return false
    journal.note({ isFollowon: undefined })
    return true
  }

  /** For a chase that rain has shortened, the service works the target out of the first innings' score. */
  private async proposeTarget() {
    const { continueScoring: match, journal } = this.session
    const { isDls, t2Target } = match.liveMatchDetails
    const isMissing = isDls && !t2Target && !this.isMatchOld && !this.proposal
    const isChase = match.currentInningsNumber === 2 && !match.isSuperOverClicked
    // Its start was undone.
    if (!isChase && journal.untold.isTargetDue) journal.note({ isTargetDue: undefined })
    if (!isChase || !(journal.untold.isTargetDue || isMissing)) return false

    const score = Number(match.allInningsData.firstInningsData.score)
    this.proposal = this.session.dispatch(dlTargetInning1Thunk(score))
    const reply = await this.proposal
    if (reply) journal.note({ isTargetDue: undefined })
    return Boolean(reply)
  }

  private async goLive() {
    const { ids, continueScoring } = this.session
    if (!this.isGoingLive || this.isMatchOld || continueScoring.liveMatchDetails.status === 'live') return false
    const reply = await saveLiveMatchInfo({ ...ids, data: { matchID: ids.matchId, status: 'live' } })
    if (!reply?.responseState) return false
    this.isGoingLive = false
    return true
  }

  /** The scorer says who follows on. */
  setFollowOn(isFollowon: 0 | 1) {
    const { session } = this
    session.journal.note({ isFollowon })
    session.dispatch(setIsFollowon(isFollowon))
    rememberMatch(session.fixture, session.continueScoring.liveMatchDetails)
    void this.load()
  }

  /** A chase begins that rain has shortened. */
  askForTarget() {
    this.session.journal.note({ isTargetDue: true })
    this.proposal = undefined
    void this.load()
  }

  /** The scorer sets the target himself. It comes behind a proposal that is under way. */
  async setTarget<Reply>(send: () => Promise<Reply>) {
    this.session.journal.note({ isTargetDue: undefined })
    await this.proposal
    return this.change(send())
  }
}
