import { endsPair, isDelivery, isDismissal } from './ballTypes'
import { isSameRecord, shiftClientId } from './clientId'
import { isStartingRuns } from './formats/pairCricket'
import { inningsKey } from './scorebook'
import type { MatchSession } from './session'
import { getStoreData } from './storeData'
import type { BallRecord } from './stateTypes'

const isFiller = ({ ballType }: BallRecord) => ballType === 'Bowler Count Ball'

/** Whether a delivery was the last that the scorer allows in an over: the engine has completed that with fillers. */
function hasEndedOver(session: MatchSession, { inningsNumber, over, isSuperOver }: BallRecord) {
  const { ballsData, maxBallsPerOver } = getStoreData(session)
  const bowled = ballsData[inningsKey(inningsNumber)].filter(
    (ball) => ball.over === over && ball.isSuperOver === isSuperOver && isDelivery(ball) && !isFiller(ball),
  )
  return bowled.length === maxBallsPerOver
}

/** Whether a record came with the one before it, as the records tell. What this phone has written, its journal knows. */
export function isOfSameTap(session: MatchSession, before: BallRecord, ball: BallRecord) {
  if (isFiller(ball)) return isFiller(before) || hasEndedOver(session, ball)
  if (before.ballType === 'Bowler Run-up Start') return isDelivery(ball)
  // A wicket in pair cricket comes right behind the record of its cost.
  const isCost =
    before.ballType === 'Remove Penalties' && isSameRecord(ball, { clientId: shiftClientId(before.clientId, 1) })
  return endsPair(ball) || (isCost && isDismissal(ball)) || (isStartingRuns(before) && isStartingRuns(ball))
}
