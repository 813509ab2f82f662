import { safeToNumber } from '#/core/format'

import { getStoreData } from '../storeData'
import type { BallRecord } from '../stateTypes'

/** Pair cricket: a wicket costs the batting side runs and gives the other side some; the batters stay in. */

export const isPairCricket = () => getStoreData().matchData.seriesType === 'PairCricket'

/** What the other side gains from the wickets among these records. */
export function calculatePenalityyRuns({ data }: { data?: BallRecord[] }) {
  if (!isPairCricket() || !data) return 0
  const wickets = data.filter(({ ballType }) => ballType === 'Remove Penalties').length
  return wickets * safeToNumber(getStoreData().matchData.runsGainPerWicket)
}

/** The two records that end a pair of batters: both batters leave, whoever of them the record names. */
export const endsPair = ({ outMethod, ballRequestFrom }: BallRecord) =>
  outMethod === 'rto' && ballRequestFrom === 'ScoringApp'
