import { getStoredValueForKey, removeStoredValue, storeValueForKey } from '#/core/storage'

import { isLater, sameRecordIn } from './clientId'
import { calculateCurrentInningsData } from './recompute/match'
import { latestDelivery, latestRecord } from './recompute/place'
import type { MatchIds } from './savedBalls'
import { allBalls } from './scorebook'
import type { MatchSession } from './session'
import type { BallRecord, ClientId, Decisions } from './stateTypes'
import { formerFields, type FormerFields } from './storedMatch'

/**
 * What one tap has done. Play is made of the records, the match and the scorer's decisions, so that an undo only has to put
 * back what the tap has changed of these.
 */
export interface Tap {
  /** The records that it wrote. */
  written: ClientId[]
  /** What it changed about others, as it was before. */
  replaced: FormerFields[]
  /** What was decided before it. */
  decided: Decisions
  /** The latest record when it had been done. */
  latest: ClientId
}

/** What the service is still to be told, or asked, because of something that the scorer has decided. */
interface Untold {
  isFollowon?: 0 | 1
  isTargetDue?: boolean
}

interface Kept {
  decided: Decisions
  taps: Tap[]
  untold: Untold
}
const nothing: Kept = { decided: {}, taps: [], untold: {} }

const journalKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}journal`
export const removeJournal = (match: MatchIds) => removeStoredValue(journalKey(match))

/** Nobody takes back more than that. What is older goes record by record. */
const TAPS_AT_MOST = 50

const textOf = ({ after: _, ...decided }: Decisions) => {
  const choices = Object.entries(decided).filter(([, choice]) => choice !== undefined)
  return JSON.stringify(choices.sort(([one], [other]) => one.localeCompare(other)))
}
const isSame = (one: Decisions, other: Decisions) => textOf(one) === textOf(other)

/** What the scorer of a match has decided since the last ball, and what his taps have done. The device keeps both. */
export class Journal {
  private kept: Kept
  /** The tap that is being done. */
  private tap?: Tap

  constructor(private readonly session: MatchSession) {
    this.kept = getStoredValueForKey<Kept>(journalKey(session)) || nothing
  }

  private keep(kept: Partial<Kept>) {
    this.kept = { ...this.kept, ...kept }
    if (!this.tap) storeValueForKey(journalKey(this.session), JSON.stringify(this.kept))
  }

  /** The next ball settles whatever was decided before it, and so does one that another phone has written down. */
  get decided() {
    return this.holding(this.kept.decided)
  }

  private holding(decided: Decisions) {
    const latest = latestDelivery(this.session)
    return latest && isLater(latest, { clientId: decided.after ?? 0 }) ? {} : decided
  }

  /** The scorer decides something. */
  decide(change: (decided: Decisions) => Decisions) {
    this.asTap(() => this.settle(change))
  }

  /** Changes what is decided without a tap of his. */
  settle(change: (decided: Decisions) => Decisions) {
    this.keep({ decided: { ...change(this.decided), after: latestDelivery(this.session)?.clientId ?? 0 } })
    calculateCurrentInningsData(this.session)
  }

  /**
   * Does what one tap does. All that it writes and decides before it first waits is taken back together. `since` is an
   * earlier record that goes with it, such as the run-up to a ball.
   */
  asTap<Result>(act: () => Result, since?: BallRecord): Result {
    if (this.tap) return act()

    const first = since ? this.kept.taps.findIndex(({ written }) => written.includes(since.clientId)) : -1
    const earlier = first < 0 ? this.kept.taps : this.kept.taps.slice(0, first)
    const decided = this.kept.taps[first]?.decided ?? this.kept.decided
    const tap: Tap = { written: since ? [since.clientId] : [], replaced: [], decided, latest: 0 }
    const before = this.kept.decided
    this.tap = tap
    try {
      return act()
    } finally {
      this.tap = undefined
      tap.latest = latestRecord(this.session)?.clientId ?? 0
      const hasDone = tap.written.length > (since ? 1 : 0) || tap.replaced.length || this.kept.decided !== before
      if (hasDone) this.keep({ taps: [...earlier, tap].slice(-TAPS_AT_MOST) })
    }
  }

  hasWritten(balls: BallRecord[]) {
    this.tap?.written.push(...balls.map(({ clientId }) => clientId))
  }

  hasReplaced(old: BallRecord, now: BallRecord) {
    const former = this.tap && formerFields(old, now)
    if (former) this.tap!.replaced.push(former)
  }

  /** The last tap that has left something. After the records of another phone there is none. */
  get lastTap() {
    const { ballsData } = this.session.continueScoring
    const find = sameRecordIn(allBalls(ballsData))
    const last = this.kept.taps.findLast(({ written, replaced, decided }) =>
      written.length || replaced.length
        ? [...written, ...replaced.map((former) => former.clientId)].some((clientId) => find({ clientId }))
        : !isSame(this.holding(decided), this.decided),
    )
    const latest = latestRecord(this.session)
    return last && !(latest && isLater(latest, { clientId: last.latest })) ? last : undefined
  }

  /** Puts back what was decided before a tap. */
  forget(tap: Tap) {
    this.keep({ decided: tap.decided, taps: this.kept.taps.slice(0, this.kept.taps.indexOf(tap)) })
  }

  get untold() {
    return this.kept.untold
  }

  get isUntold() {
    return Object.values(this.untold).some((what) => what !== undefined)
  }

  note(untold: Untold) {
    this.keep({ untold: { ...this.untold, ...untold } })
  }

  clear() {
    this.kept = nothing
    removeJournal(this.session)
  }
}
