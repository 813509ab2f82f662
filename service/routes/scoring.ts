/*
 * Serves live scoring: handlers read a match, store and remove its balls, hand it to another
 * scorer and keep its rain interruptions. They change the object that findMatch gives, so one
 * request sees what an earlier one left there. Balls are kept by client id as text, while their
 * ball ids come from a counter in the store. After an interruption is saved, changed or deleted,
 * the overs of the second innings are worked out anew from the whole list, and the target depends
 * on those overs.
 */
import { isDelivery, isDismissal, isPenalty } from '#/scoring/engine/ballTypes'
import type { BallRecord, ClientId } from '#/scoring/engine/stateTypes'

import { ballsPerOver, inningsTotal, mvpRanking, parScores, recordsOf, toBalls, toOvers } from '../figures'
import { ballsData, changeMatch, matchRecord, type LiveMatch, type MatchChanges } from '../liveMatches'
import { findMatch } from '../lookups'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn } from '../session'
import { nextId, store } from '../store'
import { saveSummary, type MatchSummary } from './matchSummary'

/**
 * An empty list acknowledges nothing, since the fallback to true is for a missing list.
 */
const isAcknowledged = ({ acknowledge }: RouteContext, clientId: ClientId) =>
  acknowledge?.includes(String(clientId)) ?? true

/** Gives the ids of the stored balls by client id. A ball that comes again takes the place of the first. */
function saveBalls(request: RouteContext) {
  const match = findMatch(request)
  const { userId } = signedIn(request)
  // The user is compared with the scorer once the match is handed over, which saveChangeScorer
  // does. This comes before any ball is stored, so a refusal leaves the match as it was.
  if (match.isHandedOver && match.scorer !== userId) {
    throw new Refusal('Another scorer has taken over.', { errorCode: 'IPE500', rootCause: 'Scorer Changed' })
  }

  const balls = request.body as BallRecord[]
  const clientIds = balls.map(({ clientId }) => String(clientId))
  // Two balls under one id are one ball lost: this may not pass unseen.
  if (new Set(clientIds).size < clientIds.length) {
    // For client ids 7, 8 and 7 the set holds two of three, and the whole request fails before
    // anything is stored.
    throw new Error(`Two balls have one client id: ${clientIds.join(', ')}`)
  }

  // Balls that aren't acknowledged are neither stored nor named in the reply.
  const accepted = balls.filter(({ clientId }) => isAcknowledged(request, clientId))
  const isPlay = (ball: BallRecord) => isDelivery(ball) || isPenalty(ball) || isDismissal(ball)
  // This has to come before the balls are stored, or none would count as new. A new delivery,
  // penalty or dismissal drops the summary; a correction of a known ball keeps it.
  if (accepted.some((ball) => isPlay(ball) && !match.balls.has(String(ball.clientId)))) match.summary = undefined
  return Object.fromEntries(
    accepted.map((ball) => {
      const key = String(ball.clientId)
      // A known ball keeps its id and the counter stands still. With the counter at 50, a ball
      // stored as 12 and a new one get 12 and 50.
      const ballId = match.balls.get(key)?.ballId ?? store.nextBallId++
      // Setting a key that the map already has keeps its position, so a corrected ball stays in
      // its place in the order.
      match.balls.set(key, { ...ball, ballId, isSaved: true })
      return [key, ballId]
    }),
  )
}

/** Takes plain client ids, or a record that holds them. The request names no match. */
function deleteBalls(request: RouteContext) {
  signedIn(request)
  const body = request.body as ClientId[] | { clientIds: ClientId[] }
  const clientIds = (Array.isArray(body) ? body : body.clientIds).filter((id) => isAcknowledged(request, id))
  return Object.fromEntries(
    clientIds.map((clientId) => {
      // The search stops at the first match that held the ball. Deleting an id again is no error
      // and reports 0.
      const isDeleted = store.matches.some(({ balls }) => balls.delete(String(clientId)))
      return [clientId, `${isDeleted ? 1 : 0} Ball Deleted`]
    }),
  )
}

/** The answer is no match record, only that it went well. */
function saveLiveMatchInfo(request: RouteContext) {
  signedIn(request)
  const changes = request.body as MatchChanges | MatchSummary
  // The mere presence of the key decides, whatever its value.
  if ('isMatchSummary' in changes) saveSummary(request, changes)
  else changeMatch(findMatch(request), changes)
  return true
}

/** Some bodies name the match, and the address doesn't. */
const findMatchOf = ({ matchID }: { matchID: number }) => findMatch({ query: { matchId: String(matchID) } })

// Rain

/** The chase needs as much of the first innings' score as it has of the overs. */
function reviseTarget({ facts }: LiveMatch, firstScore: number) {
  const perOver = ballsPerOver(facts)
  // Both sides are counted in balls because 12.3 overs means 12 overs and 3 balls: of 20 overs of
  // six that is 75 / 120, or 0.625.
  const share = toBalls(facts.t2RevisedOvers, perOver) / toBalls(facts.overs, perOver)
  // With 160 runs and 15 of 20 overs left, the share is 0.75 and the target 121. A fraction of a
  // run is dropped before the one is added.
  facts.t2Target = Math.floor(firstScore * share) + 1
}

/** The second innings is shorter by what was lost, and once it has begun its target is lower. */
function reviseOvers(match: LiveMatch) {
  const { facts, interruptions } = match
  const perOver = ballsPerOver(facts)
  // Adding balls avoids decimal overs: twice "1.4" is 20 balls, which is 3.2 overs of six and not
  // 2.8.
  const lost = interruptions.reduce((sum, { reducedOvers }) => sum + toBalls(reducedOvers, perOver), 0)
  facts.isDls = lost > 0
  // 20 balls lost of 120 leave 100, kept as 16.4. More lost than there was gives 0 balls, never
  // fewer.
  facts.t2RevisedOvers = lost ? Number(toOvers(Math.max(0, facts.overs * perOver - lost), perOver)) : 0
  // The revised overs must be set by now, as reviseTarget reads them. Before the second innings
  // has a record, the target stays as it is.
  if (!lost) facts.t2Target = 0
  else if (recordsOf(match, 2).length) reviseTarget(match, inningsTotal(match, 1).runs)
}

interface InterruptionChange {
  action?: 'edit' | 'delete'
  id?: number
  matchID: number
  ballClientId: ClientId
  inningNum: number
  interruptionAt: string
  oversLost?: string
}

function saveInterruption(request: RouteContext) {
  signedIn(request)
  const {
    action,
    id,
    matchID,
    oversLost = '0.0',
    ballClientId,
    inningNum,
    interruptionAt,
  } = request.body as InterruptionChange
  const details = { ballClientId, inningNum, interruptionAt }
  const match = findMatchOf({ matchID })
  // Whether this id is found, and not the action, decides between changing an entry and adding
  // one. An action without a found entry is refused.
  const held = match.interruptions.find(({ dlId }) => dlId === id)
  if (action && !held) throw new Refusal('There is no such interruption.', { errorCode: 'RPE400' })

  if (action === 'delete') {
    match.interruptions = match.interruptions.filter((interruption) => interruption !== held)
    // The ball removed is the one that the request names.
    match.balls.delete(String(ballClientId))
  } else if (held) {
    // Assigning to the held object keeps its dlId and its place in the list.
    Object.assign(held, details, { reducedOvers: oversLost })
  } else {
    match.interruptions.push({
      ...details,
      dlId: nextId(match.interruptions.map(({ dlId }) => dlId)),
      reducedOvers: oversLost,
    })
  }
  reviseOvers(match)
}

export const scoringRoutes: Routes = {
  'GET /core/scoring/livescore/getLiveMatchInfo': (request) => matchRecord(findMatch(request)),
  'POST /core/scoring/livescore/saveLiveMatchInfo': saveLiveMatchInfo,
  'GET /core/scoring/livescore/getBalls': (request) => ballsData(findMatch(request)),
  'POST /core/scoring/livescore/saveBalls': saveBalls,
  'POST /core/scoring/livescore/deleteBalls': deleteBalls,

  'GET /core/scoring/livescore/endScorerSession': (request) => {
    signedIn(request)
    findMatch(request)
  },
  'GET /core/scoring/livescore/saveChangeScorer': (request) => {
    signedIn(request)
    // A missing scorer becomes NaN, which equals no user id, so it is refused like an unknown one.
    const scorer = store.accounts.find(({ userId }) => userId === Number(request.query.scorer))
    if (!scorer) throw new Refusal('There is no such user.')
    Object.assign(findMatch(request), { scorer: scorer.userId, isHandedOver: true })
  },

  'GET /core/scoring/livescore/getDLInterruptions': (request) => findMatch(request).interruptions,
  'POST /core/scoring/livescore/saveDLInterruption': saveInterruption,
  'GET /core/scoring/livescore/dlTargetInning1': (request) => {
    const match = findMatch(request)
    if (match.facts.isDls) reviseTarget(match, Number(request.query.t1FinalScore))
  },
  'GET /core/scoring/livescore/updateRevisedDlDetails': (request) => {
    signedIn(request)
    const { revisedTarget, revisedOvers } = request.query
    // These figures come from the request and not from the interruptions; the next saved
    // interruption works out the overs again and replaces them.
    changeMatch(findMatch(request), {
      isDls: true,
      t2Target: Number(revisedTarget),
      t2RevisedOvers: Number(revisedOvers),
    })
  },
  'GET /core/scoring/livescore/getParScoreData': (request) => parScores(findMatch(request)),
  'POST /core/scoring/livescore/saveDrsReview': (request) => {
    signedIn(request)
    findMatchOf(request.body as { matchID: number })
  },

  'GET /core/scoring/livescore/getManOfTheMatchInfo': (request) => mvpRanking(findMatch(request)),
  'GET /core/scoring/livescore/updateManOfTheMatch': (request) => {
    signedIn(request)
    findMatch(request).playerOfTheMatch = Number(request.query.playerId)
  },
}
