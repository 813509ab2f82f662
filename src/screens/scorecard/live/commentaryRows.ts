import type { BallByBallEntry, BallByBallInnings, BallByBallOver } from '#/api/scorecards'
import { BOUNDARIES, WICKETS } from '#/core/strings'
import { isRemark } from '#/scoring/engine/ballTypes'

/** The card of an over, or a ball or comment below it. */
export interface CommentaryRow {
  key: string
  over: BallByBallOver
  entry?: BallByBallEntry
  batsmanName?: string
  /** The over ends with it. */
  isLast?: boolean
}

const boundaries = ['4', '6']

function isOfCategory({ runsDisplay = '' }: BallByBallEntry, category: string) {
  if (category === WICKETS) return runsDisplay === 'W'
  return category !== BOUNDARIES || boundaries.includes(String(runsDisplay))
}

/** What the commentary of an innings lists. Cards of the overs stand between all of its balls, not between a choice. */
export function commentaryRows(
  innings: BallByBallInnings | null | undefined,
  { category, isNewestFirst }: { category: string; isNewestFirst: boolean },
): CommentaryRow[] {
  const isChoice = category === WICKETS || category === BOUNDARIES
  const overs = Object.entries(innings?.oversMap ?? {})
  return (isNewestFirst ? overs.reverse() : overs).flatMap(([number, over]) => {
    const { balls = [] } = over
    // Numbered from the first ball on, so that a row keeps its key when the next ball comes.
    const numbered = balls.map((entry, index) => ({ entry, key: `${number} ${balls.length - index}` }))
    const kept = numbered.filter(({ entry }) => isOfCategory(entry, category))
    const shown = isNewestFirst ? kept : kept.reverse()
    const rows = shown.map(({ entry, key }, index) => ({
      key,
      over,
      entry,
      batsmanName: entry.strikerName || shown[index + 1]?.entry.strikerName,
      isLast: index === balls.length - 1,
    }))
    return isChoice || !rows.length ? rows : [{ key: number, over }, ...rows]
  })
}

/** Whether it has a mark of its own, as a wicket has also where no ball was bowled for it. */
export const hasMark = (entry: BallByBallEntry) => !isRemark(entry) || entry.runsDisplay === 'W'

/** A dot ball counts nothing. */
export const showRuns = (runsDisplay: string | number = '') => (runsDisplay === '.' ? '0' : String(runsDisplay))

/** The number of a ball, which in "100b" counts through the innings. */
export const ballLabel = ({ over, ball }: Pick<BallByBallEntry, 'over' | 'ball'>, seriesType?: string) =>
  seriesType === '100b' ? String(over * 5 + ball) : `${over}.${ball}`

/** Which balls of "100b" an over holds so far. */
export function ballRange({ overNum = 0, balls = [] }: BallByBallOver) {
  const first = overNum * 5 + 1
  const last = overNum * 5 + Math.max(0, ...balls.filter((entry) => !isRemark(entry)).map(({ ball }) => ball))
  return last > first ? `${first} - ${last}` : String(first)
}
