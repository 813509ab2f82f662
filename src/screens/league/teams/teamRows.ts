import type { Id } from '#/api/ids'
import type { TeamGroup, TeamListItem } from '#/api/teams'

export interface TeamRow {
  key: string
  /** The name of the group that begins here. */
  title?: string
  groupId?: Id
  team?: TeamListItem
}

/** The teams of all groups below each other. A group without teams has a row for its name. */
export const teamRows = (groups: TeamGroup[] = []) =>
  groups.flatMap(({ groupName, groupId, teams }, place): TeamRow[] => {
    if (!teams) return []
    if (!teams.length) return [{ key: `${place}`, title: groupName }]
    return teams.map((team, index) => ({
      key: `${place} ${team.teamID}`,
      title: index ? undefined : groupName,
      groupId,
      team,
    }))
  })
