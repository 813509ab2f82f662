/*
 * Turns a ball into the short text of its chip and picks a chip's colour from its display text and
 * runs. The match's settings come in through `worthOfExtra` alone, whose value is taken off the
 * runs before the type of ball picks the wording. In both functions the order of the checks
 * decides, as the first match returns.
 */
import { outTypes } from '#/core/cricketTables'
import { safeToNumber } from '#/core/format'
import type { MatchState } from '#/core/state/glTypes'

import { worthOfExtra } from '../extraRuns'
import type { BallRecord, BallType } from '../stateTypes'

type NumberOrText = number | string | null

const isOut = (outMethod?: string) => (outTypes as readonly string[]).includes(outMethod ?? '')

/** Dismissals, and a retirement, that can come with completed runs. */
const outWhileRunning = ['obf', 'ro', 'rt']

/** A record in the short notation of ball chips and of the scoreboard: "wd2", "nb lb1", "W,1". */
export function calculateRunsForExtras(
  state: Pick<MatchState, 'actions'>,
  { ballType, runs: givenRuns, outMethod = '' }: { ballType: BallType; runs?: NumberOrText; outMethod?: string },
): string {
  const runs = safeToNumber(givenRuns)
  // A wide of 3 where a wide gives 1 leaves 2, for "wd2".
  const runsOffExtra = runs - worthOfExtra(state, ballType)

  // Has to come before the switch, which would lose the "W" or the runs: a bye of 2 with a run out
  // is "W,2", not "b2".
  if (outWhileRunning.includes(outMethod)) {
    if (ballType === 'Wide' || ballType === 'Good Wide') return `W,wd${runsOffExtra}`
    return runs > 0 ? `W,${runs}` : 'W'
  }
  switch (ballType) {
    case 'Good Ball':
      return isOut(outMethod) ? 'W' : `${runs}`
    case 'Bye':
      return `b${runs}`
    case 'Leg Bye':
      return `lb${runs}`
    case 'Wide':
    case 'Good Wide':
      if (outMethod === 'st' || (outMethod === 'ht' && ballType === 'Wide')) return 'W,wd0'
      return runsOffExtra > 0 ? `wd${runsOffExtra}` : 'wd'
    case 'No Ball':
    case 'Good No Ball':
      return runsOffExtra > 0 ? `nb${runsOffExtra}` : 'nb'
    case 'No Ball Bye':
      return `nb b${runsOffExtra}`
    case 'No Ball Leg Bye':
      return `nb lb${runsOffExtra}`
    case 'No Ball of Bat':
    case 'Good No Ball of Bat':
    case 'Good No Ball Bye':
    case 'Good No Ball Leg Bye':
      return `rn${runsOffExtra}`
    case 'Add Penalties':
      // The type gives the sign, so runs stored as -5 and as 5 read alike.
      return `+p${Math.abs(runs)}`
    case 'Remove Penalties':
      return `-p${Math.abs(runs)}`
    case 'No Count Ball':
      return isOut(outMethod) ? 'W' : 'C'
    default:
      return `${runs}`
  }
}

/** An over as its ball chips show it. */
export const eliminateCountBalls = (balls: BallRecord[]) =>
  balls.filter(({ ballType }) => ballType !== 'Auto Comment Ball' && ballType !== 'Bowler Count Ball')

/** The colour of a ball chip in the live commentary. */
export function getBallColor({
  runsDisplay = '',
  runs,
  impactPlayer,
}: {
  runsDisplay?: string
  runs?: NumberOrText
  impactPlayer?: string
}) {
  // Compares the whole text, so "W,wd1" goes on and gets the colour of a wide.
  if (runsDisplay === 'W') return '#e74c3c'
  if (runsDisplay === '4') return '#3498db'
  if (runsDisplay === '6') return '#2ecc71'
  if (runsDisplay.includes('wd')) return '#f39c12'
  if (runsDisplay.includes('nb')) return '#674ed4'
  if (runsDisplay.includes('P')) return '#e06227'
  // Missing runs become `NaN`, because `Number(null)` is 0 and would pass for a ball without a
  // run.
  if (Number(runs ?? NaN) === 0) return '#d2d44e'
  if ([1, 2, 3].includes(Number(runs))) return '#9ecceb'
  if (impactPlayer === 'impact') return '#eceaea'
  return 'rgba(115, 116, 116, 1)'
}
