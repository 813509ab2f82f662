import { safeToNumber } from '#/core/format'

import type { MatchSession } from '../session'
import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'

/** Pair cricket: a wicket costs the batting side runs and gives the other side some; the batters stay in. */

export const isPairCricket = (session: MatchSession) => getStoreData(session).matchData.seriesType === 'PairCricket'

/** What the other side gains from the wickets among these records. */
export function calculatePenalityyRuns(session: MatchSession, { data }: { data?: BallRecord[] }) {
  if (!isPairCricket(session) || !data) return 0
  const wickets = data.filter(({ ballType }) => ballType === 'Remove Penalties').length
  return wickets * safeToNumber(getStoreData(session).matchData.runsGainPerWicket)
}

/** The record of runs that a side has before its first ball. */
export const isStartingRuns = ({ ballType, over, ball }: BallRecord) =>
  ballType === 'Add Penalties' && over === 0 && ball === 0
