import type { ScoreCardSummary, TopBatter, TopBowler } from '#/api/scorecards'

/** A side's only innings, and in a "Test" its first and its second. */
type Innings = '' | '1' | '2'

/** The grounds on which a summary card can stand; the first one unless somebody chooses. */
export const scoreCardSummaryColors = ['#0a1f26', '#452569', '#6c0c11', '#174994', '#bc5427', '#135e73'] as const

const sideOf = (team: 1 | 2) => `team${team}` as const
const isTest = ({ seriesType }: ScoreCardSummary) => seriesType === 'Test'

const scoreText = (runs?: number, wickets = 0) => (wickets < 10 ? `${runs ?? 0}/${wickets}` : String(runs ?? 0))

/** The innings of a "Test" by their numbers: after a follow-on, side two bats twice in a row. */
function inningsNumber({ isFollowon }: ScoreCardSummary, team: 1 | 2, turn: 1 | 2) {
  if (turn === 1) return team
  return (team === 1) === !isFollowon ? 3 : 4
}

/** What the line of a side says while the match runs: one score, or one for each innings of a "Test". */
export function liveScores(summary: ScoreCardSummary, team: 1 | 2): string[] {
  const side = sideOf(team)
  if (!isTest(summary)) {
    return [
      `${summary[`${side}Score`] ?? 0}/${summary[`${side}Wickets`] ?? 0}`,
      `(${summary[`${side}Overs`] ?? '0.0'})`,
    ]
  }
  return ([1, 2] as const).flatMap((turn) => {
    const overs = summary[`${side}Overs${turn}`]
    if (!overs || overs === '0.0') return []
    const wickets = summary[`${side}Wickets${turn}`]
    const isDeclared = (wickets ?? 0) < 10 && (summary.currentInnings ?? 0) > inningsNumber(summary, team, turn)
    return [`${turn === 2 ? '&  ' : ''}${scoreText(summary[`${side}Score${turn}`], wickets)}${isDeclared ? '  d' : ''}`]
  })
}

interface InningsBlock {
  team: 1 | 2
  score: string
  overs: string
  batters: TopBatter[]
  /** Of the other side. */
  bowlers: TopBowler[]
}

/** The innings of a match that is over, in the order in which they were played. */
export function playedInnings(summary: ScoreCardSummary): InningsBlock[] {
  const block = (team: 1 | 2, turn: Innings): InningsBlock => {
    const side = sideOf(team)
    const other = sideOf(team === 1 ? 2 : 1)
    const again = turn === '2' ? '2' : ''
    return {
      team,
      score: `${summary[`${side}Score${turn}`] ?? 0}/${summary[`${side}Wickets${turn}`] ?? 0}`,
      overs: `(${summary[`${side}Overs${turn}`] ?? '0.0'})`,
      batters: summary[`${side}TopBatsman${again}`] ?? [],
      bowlers: summary[`${other}TopBowlers${again}`] ?? [],
    }
  }
  if (!isTest(summary)) return [block(1, ''), block(2, '')]
  const teams = summary.isFollowon ? ([2, 1] as const) : ([1, 2] as const)
  const again = teams.filter((team) => Number(summary[`${sideOf(team)}Overs2`]) > 0)
  return [block(1, '1'), block(2, '1'), ...again.map((team) => block(team, '2'))]
}
