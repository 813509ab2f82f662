import type { MatchState } from '#/core/state/glTypes'
import type { ActionsState, LiveMatchDetails, NewPlayer, PlayerId } from '#/scoring/engine'

import type { TeamNumber } from '../../setup/matchCreationDetails'

/** Players join the match, or leave it. */
export type Mode = ActionsState['addRemoveType']

/** Whom the scorer has picked of one team. */
export interface TeamPicks {
  Add: PlayerId[]
  Remove: PlayerId[]
  /** Players among the added ones whom the service has yet to create. */
  newPlayers: NewPlayer[]
}
export type Picks = Record<TeamNumber, TeamPicks>

const nobody: TeamPicks = { Add: [], Remove: [], newPlayers: [] }
export const noPicks: Picks = { 1: nobody, 2: nobody }

/** What the match says of one team. */
export const teamOfMatch = (match: LiveMatchDetails, team: TeamNumber) => ({
  name: team === 1 ? match.teamOneName : match.teamTwoName,
  players: match[`players${team}`],
  nonPlayingPlayers: match[`nonPlayingPlayers${team}`],
  size: match[`players${team}BattingOrder`].length,
})

/** Who stands in the middle can't leave. */
export const inTheMiddle = ({ continueScoring: { striker, nonStriker, bowler } }: MatchState) => [
  striker.id,
  nonStriker.id,
  bowler.id,
]
