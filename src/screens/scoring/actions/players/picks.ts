import type { RootState } from '#/app/store'
import type { MatchState } from '#/core/state/glTypes'
import { dispatch } from '#/core/state/storeRef'
import {
  setAddedTeamOnePlayers,
  setAddedTeamTwoPlayers,
  setRemovedTeamOnePlayers,
  setRemovedTeamTwoPlayers,
  setTeamOneNewPlayers,
  setTeamTwoNewPlayers,
  type ActionsState,
  type LiveMatchDetails,
  type NewPlayer,
  type PlayerId,
} from '#/scoring/engine'

import type { TeamNumber } from '../../setup/matchCreationDetails'

/** Players join the match, or leave it. */
export type Mode = ActionsState['addRemoveType']

/** Whom the scorer has picked of one team. */
export interface Picks {
  Add: PlayerId[]
  Remove: PlayerId[]
  /** Players among the added ones whom the service has yet to create. */
  newPlayers: NewPlayer[]
}

export const picksOf = (picks: RootState['addRemovePlayers'], team: TeamNumber): Picks =>
  team === 1
    ? { Add: picks.addedTeamOnePlayers, Remove: picks.removedTeamOnePlayers, newPlayers: picks.teamOneNewPlayers }
    : { Add: picks.addedTeamTwoPlayers, Remove: picks.removedTeamTwoPlayers, newPlayers: picks.teamTwoNewPlayers }

export const setPicks = {
  1: { Add: setAddedTeamOnePlayers, Remove: setRemovedTeamOnePlayers, newPlayers: setTeamOneNewPlayers },
  2: { Add: setAddedTeamTwoPlayers, Remove: setRemovedTeamTwoPlayers, newPlayers: setTeamTwoNewPlayers },
}

export const clearPicks = () =>
  [setPicks[1], setPicks[2]].forEach((team) =>
    [team.Add([]), team.Remove([]), team.newPlayers([])].forEach((action) => dispatch(action)),
  )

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
