import type { TeamDetails, TeamPayload } from '#/api/teams'
import { decodeEntities } from '#/core/decodeEntities'
import { encryptedId } from '#/core/rest/resource'

type Id = number | string

/** What the form of a team holds. */
export interface TeamValues {
  /** The path of its picture, if there is one. */
  teamLogo: string[]
  series: Id
  division: Id
  teamName: string
  teamCode: string
  description: string
  groupId: Id
}

export const teamValues = (
  team: (Partial<TeamDetails> & { division?: Id }) | undefined,
  { series = '', groupId = '' }: { series?: Id; groupId?: Id },
): TeamValues => ({
  teamLogo: team?.logo_file_path ? [team.logo_file_path] : [],
  series,
  division: team?.division ?? '',
  teamName: decodeEntities(team?.teamName),
  teamCode: decodeEntities(team?.teamCode),
  description: decodeEntities(team?.teamDescription),
  groupId,
})

/** A series with a single group leaves nothing to choose: its teams are in that one. */
export const teamPayload = (values: TeamValues, clubId: Id, groups: { groupId: Id }[]): TeamPayload => ({
  lang: 'en',
  leagueId: encryptedId(clubId),
  teamCode: values.teamCode,
  teamDescription: values.description,
  teamLogo: values.teamLogo[0],
  teamName: values.teamName,
  groupId: values.groupId || groups[0]?.groupId || undefined,
})
