import type { MatchSetup } from '../createMatchSlice'
import { teamNumbers, teamOf, type TeamNumber } from '../matchCreationDetails'

const hasFinalEleven = ({ matchDetails }: MatchSetup, team: TeamNumber) =>
  Boolean(teamOf(matchDetails, team).finalEleven?.length)

const playsWithCaptain = ({ teamSheets }: MatchSetup, team: TeamNumber) => {
  const { captain, playingEleven } = teamSheets[team]
  return Boolean(captain && playingEleven.includes(captain.id))
}

/**
 * The team whose captain is missing or left out, when the scorer wants to go on from a team's page. The second page
 * looks at both teams, and at neither once an eleven is final.
 */
export function teamWithoutCaptain(setup: MatchSetup, page: TeamNumber): TeamNumber | undefined {
  const checked = teamNumbers.filter((team) => team <= page)
  if (checked.some((team) => hasFinalEleven(setup, team))) return undefined
  return checked.find((team) => !playsWithCaptain(setup, team))
}
