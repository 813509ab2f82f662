import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { reportCrash } from '#/platform/crashReports'

import type { MatchIds } from './savedBalls'
import type { BallRecord } from './stateTypes'

/**
 * The last guard against the worst that can happen here: a ball that is written into another match. The id of a record that
 * this app has made begins with its match's. One with another beginning is kept apart, and the makers of the app hear of it.
 */

const STRAY_BALLS = 'strayBalls'
const DIGITS_OF_TIME = 13

/** Records that the service has given a number of its own may have been made elsewhere, and have any id. */
function isStray({ matchId }: MatchIds, { clientId, ballId }: BallRecord) {
  if (ballId) return false
  const itsMatch = String(clientId).slice(0, -DIGITS_OF_TIME)
  return Boolean(itsMatch) && itsMatch !== String(matchId)
}

/** The records that may be stored and sent with a match. */
export function ownBalls(match: MatchIds, balls: BallRecord[]) {
  const strays = balls.filter((ball) => isStray(match, ball))
  if (!strays.length) return balls

  keepApart(match, strays)
  return balls.filter((ball) => !strays.includes(ball))
}

interface StrayBall extends MatchIds {
  ball: BallRecord
}

export const strayBalls = () => getStoredValueForKey<StrayBall[]>(STRAY_BALLS) || []

function keepApart({ clubId, matchId }: MatchIds, balls: BallRecord[]) {
  const kept = strayBalls()
  const news = balls.filter(({ clientId }) => !kept.some(({ ball }) => String(ball.clientId) === String(clientId)))
  if (!news.length) return
  storeValueForKey(STRAY_BALLS, JSON.stringify([...kept, ...news.map((ball) => ({ clubId, matchId, ball }))]))
  const ids = news.map(({ clientId }) => clientId).join(', ')
  reportCrash(new Error(`Balls ${ids} were to be written into match ${matchId}`))
}
