import { safeToNumber } from '#/core/format'

import { getBallInstance } from './arithmetic/overs'
import { isDelivery, isDismissal, isLegalBall, isSuperOverBall, openRunup } from './ballTypes'
import { shiftClientId } from './clientId'
import { enterBalls, enterPastBall } from './enterBalls'
import { isPairCricket } from './formats/pairCricket'
import { ballsInPlay, clearSentActions, overInPlay } from './liveScoringState'
import { newRecord } from './newRecord'
import { addMaxBallToCompleteOver, endPairIfDone } from './overEnd'
import { runningOver } from './runningOver'
import { inningsKey } from './scorebook'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord, BallType } from './stateTypes'
import { updateScoreboard } from './updateScoreboard'
import { getUnsavedBalls, saveBallsInSever } from './outbox/sendBalls'

/** What the scorer enters. The engine numbers the record and fills in what is missing. */
export interface BallEntry extends Partial<BallRecord> {
  ballType: BallType
  /** Takes the given slot as it is. */
  isEditBall?: boolean
  /** Takes the slot of the record before. */
  passPreviousBall?: boolean
  /** A new player: the record belongs to the delivery just bowled. */
  isSelectPlayer?: boolean
  /** A rain interruption, which is no part of a super over. */
  isDelayedMatch?: boolean
  /** Told whether a review is refused because the last record is one already. */
  drsLastBall?: (isRefused: boolean) => unknown
  onCreateSuccessCallback?: () => void
}

/**
 * Enters a record of the scorer's, with what follows from it, and sends it. It ends when the upload has been tried, and
 * reports no failure.
 */
export function createBall(session: MatchSession, entry: BallEntry) {
  // A run-up is taken back with the ball that has come of it.
  const runup = isDelivery(entry) && !entry.isNewBall ? openRunup(ballsInPlay(session.continueScoring)) : undefined
  return session.journal.asTap(() => create(session, entry), runup)
}

async function create(session: MatchSession, entry: BallEntry) {
  const { isConnected } = getStoreData(session)
  const place = placeOf(session, entry)
  const isRefused = isReview(entry) && isReview(place.last)
  entry.drsLastBall?.(isRefused)
  if (isRefused) return

  const ball = recordOf(session, entry, place)
  if (entry.isNewBall) enterPastBall(session, ball)
  else enterBalls(session, isPairCricket(session) && isDismissal(ball) ? [costOfWicket(session, ball), ball] : [ball])
  // A past ball changes nothing about the end of the over.
  if (ballsInPlay(session.continueScoring).at(-1)?.clientId === ball.clientId) {
    addMaxBallToCompleteOver(session)
    endPairIfDone(session)
  }

  const unsaved = getUnsavedBalls(session)
  if (unsaved.length) await saveBallsInSever(session, unsaved, entry.onCreateSuccessCallback)
  if (!isConnected) session.dispatch(clearSentActions([ball]))
  updateScoreboard(session)
}

const isReview = (ball?: Partial<BallRecord>) => ball?.ballRequestFrom === 'drsUmpireReview'

/** Where a record goes: its over, what that holds so far, and the slot of the next legal ball in it. */
function placeOf(session: MatchSession, { over, inningsNumber, isNewBall }: BallEntry) {
  const state = session.continueScoring
  const isOfSuperOver = state.isSuperOverClicked && !isNewBall
  const itsOver = over ?? overInPlay(state)
  const balls = runningOver(
    state.ballsData[inningsKey(inningsNumber ?? state.currentInningsNumber)].filter(
      (ball) => ball.over === itsOver && isSuperOverBall(ball) === isOfSuperOver,
    ),
  )
  const lastLegalBall = balls.findLast(isLegalBall)
  return { over: itsOver, balls, last: balls.at(-1), lastLegalBall, nextSlot: (lastLegalBall?.ball ?? 0) + 1 }
}
type Place = ReturnType<typeof placeOf>

function slotOf(session: MatchSession, entry: BallEntry, { last, lastLegalBall, nextSlot }: Place) {
  const { ball, ballType, isEditBall, isSelectPlayer } = entry
  if (ball === 0 || isEditBall) return ball ?? 0
  // What is said after the last ball of an over belongs to that ball: the over has no further slot.
  if (ballType === 'No Count Ball' && nextSlot > getStoreData(session).ballsPerOver) return nextSlot - 1
  return isSelectPlayer && last && lastLegalBall ? last.ball : nextSlot
}

function recordOf(session: MatchSession, entry: BallEntry, place: Place) {
  const { over, balls, last } = place
  const { ballType, ballRequestFrom, outMethod, isNewBall, isDelayedMatch } = entry
  const slot = slotOf(session, entry, place)
  const followsReview = Boolean(outMethod) && ballType === 'Good Ball' && isReview(last)
  return newRecord(session, {
    ...entry,
    over,
    ball: isReview(entry) || entry.passPreviousBall ? (last?.ball ?? 0) : slot,
    ballInstance: getBallInstance({
      ballNumber: slot,
      currentRunningOver: balls.filter(({ ball }) => ball <= slot),
      ballType,
    }),
    ballRequestFrom: followsReview ? 'postDrsReview' : ballRequestFrom,
    reviewClientId: followsReview ? last?.clientId : undefined,
    actionsBeforeBall: undefined,
    isNewBall: isNewBall || undefined,
    isSuperOver: isDelayedMatch ? undefined : getStoreData(session).isSuperOverClicked && !isNewBall ? 1 : 0,
    direction: entry.direction || undefined,
    pitchMap: entry.pitchMap || undefined,
    substituteName: entry.substituteName || undefined,
  })
}

/** In pair cricket a wicket costs the side runs. The record of that comes first. */
function costOfWicket(
  session: MatchSession,
  { clientId, over, ball, batsman, runner, bowler, isFour, isSix, inningsNumber }: BallRecord,
) {
  return newRecord(session, {
    ballType: 'Remove Penalties',
    ballRequestFrom: 'ScoringApp',
    runs: safeToNumber(getStoreData(session).matchData.runsLostPerWicket),
    clientId: shiftClientId(clientId, -1),
    inningsNumber,
    over,
    ball,
    batsman,
    runner,
    bowler,
    isFour,
    isSix,
    direction: 'undefined;undefined;undefined',
  })
}
