import type { BattingRow, ScoreCardData, ScorecardInnings } from '#/api/scorecards'

type InningsName = keyof ScoreCardData
const names: InningsName[] = ['innings1', 'innings2', 'innings3', 'innings4']

export interface ListedInnings {
  name: InningsName
  innings: ScorecardInnings
}

/** The innings that have begun, in the service's order. */
export const listedInnings = (data: ScoreCardData = {}) =>
  (Object.entries(data) as [InningsName, ScorecardInnings | null][]).flatMap(([name, innings]): ListedInnings[] =>
    names.includes(name) && innings && innings.overs !== '0.0' ? [{ name, innings }] : [],
  )

/** Which innings stand open at first: all of a match that is over, else the last. */
export const getAccordionDefaultValue = (listed: ListedInnings[], isMatchComplete: boolean) =>
  isMatchComplete ? names : listed.slice(-1).map(({ name }) => name)

export const hasBatted = ({ outStringNoLink }: BattingRow) => outStringNoLink !== 'DNB'

export const getYetToBatPlayers = (batting: BattingRow[] = []) =>
  batting
    .filter((row) => !hasBatted(row))
    .map(({ firstName = '', lastName = '', playerID }) => ({
      name: `${firstName} ${lastName}`.trim(),
      playerId: playerID,
    }))

/** All extras in one number, and how they came about: "w (2) nb (5)". */
export function formatExtrasData(extras: ScorecardInnings['extras'] = {}) {
  const kinds = Object.entries(extras ?? {}).map(([name, count]) => [name, Number(count) || 0] as const)
  return {
    total: kinds.reduce((sum, [, count]) => sum + count, 0),
    extras: kinds
      .filter(([, count]) => count > 0)
      .map(([name, count]) => `${name} (${count})`)
      .join(' '),
  }
}

/** The score and the over of a wicket, from "120/5 (18.4)". */
export function formatScoreData(total?: string) {
  const [, score, over] = /^([^(]+) \(([^)]+)\)$/.exec(total ?? '') ?? []
  return score && over ? ([score.trim(), over.trim()] as const) : undefined
}
