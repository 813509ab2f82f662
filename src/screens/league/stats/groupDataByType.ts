import type { TopStatItem } from '#/api/statistics'

/** The leaders of a series by what they lead in, each group in the service's order. */
export function groupDataByType(leaders: TopStatItem[] = []) {
  const groups: Record<TopStatItem['type'], TopStatItem[]> = { Batting: [], Bowling: [], Feilding: [], Rankings: [] }
  for (const leader of leaders) groups[leader.type]?.push(leader)
  return groups
}
