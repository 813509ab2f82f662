import { getStoredValueForKey, removeStoredValue, storeValueForKey } from '#/core/storage'

import { isLater, sameRecordIn } from './clientId'
import { ballsInPlay } from './liveScoringState'
import { calculateCurrentInningsData } from './recompute/match'
import { latestDelivery } from './recompute/place'
import type { MatchIds } from './savedBalls'
import { allBalls, changedFields } from './scorebook'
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
  /** The last record when it had been done. */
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

/** Nobody takes back more than that. Of what is older, the records tell. */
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
   * Does what one tap does. All that it writes and decides before it first waits is taken back together. `runup` is the one
   * that it ends: the two go together, unless something was done between them.
   */
  asTap<Result>(act: () => Result, runup?: BallRecord): Result {
    if (this.tap) return act()

    const { taps, decided } = this.kept
    const start = runup && taps.at(-1)?.written.includes(runup.clientId) ? taps.at(-1) : undefined
    const tap: Tap = { written: [], replaced: [], decided: start?.decided ?? decided, latest: 0 }
    this.tap = tap
    try {
      return act()
    } finally {
      this.tap = undefined
      tap.latest = ballsInPlay(this.session.continueScoring).at(-1)?.clientId ?? 0
      if (tap.written.length || tap.replaced.length || this.kept.decided !== decided) {
        if (start) tap.written.unshift(...start.written)
        this.keep({ taps: [...taps.filter((each) => each !== start), tap].slice(-TAPS_AT_MOST) })
      }
    }
  }

  hasWritten(balls: BallRecord[]) {
    this.tap?.written.push(...balls.map(({ clientId }) => clientId))
  }

  /** What the last taps have written. */
  get written() {
    return this.kept.taps.flatMap(({ written }) => written)
  }

  hasReplaced(old: BallRecord, now: BallRecord) {
    const former = this.tap && formerFields(old, now)
    if (former) this.tap!.replaced.push(former)
  }

  /** The last tap that has left something. After the records of another phone there is none. */
  get lastTap() {
    const { ballsData } = this.session.continueScoring
    const find = sameRecordIn(allBalls(ballsData))
    // Another phone may have put back what it changed, with an action log of its own.
    const isChanged = ({ actionsBeforeBall: _, ...former }: FormerFields) => {
      const ball = find(former)
      return Boolean(ball && changedFields(former as BallRecord, ball).length)
    }
    const last = this.kept.taps.findLast(({ written, replaced, decided }) =>
      written.length || replaced.length
        ? written.some((clientId) => find({ clientId })) || replaced.some(isChanged)
        : !isSame(this.holding(decided), this.decided),
    )
    const latest = ballsInPlay(this.session.continueScoring).at(-1)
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
