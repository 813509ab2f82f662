import type { Id } from '#/api/ids'
import type { AddTeamPlayersPayload } from '#/api/teams'
import type { TypedPlayer } from '#/screens/shared/NewPlayerDialog'

export type NewTeamPlayer = AddTeamPlayersPayload['newPlayers'][number]

/** A new player is named by the time at which he was entered until the service knows him. */
export const newPlayerOf = ({ firstName, lastName, email, customPlayerId }: TypedPlayer): NewTeamPlayer => ({
  tempId: Date.now(),
  fName: firstName,
  lName: lastName,
  email,
  ...(customPlayerId && { customPlayerId }),
})

interface TeamIds {
  clubId: Id
  teamId: Id
  /** The service calls series leagues here. */
  seriesId?: Id
}

/** Those who are ticked, the new players apart from the others. */
export const playersPayload = (
  { clubId, teamId, seriesId }: TeamIds,
  ticked: number[],
  newPlayers: NewTeamPlayer[],
): AddTeamPlayersPayload => ({
  teamId: Number(teamId),
  clubId: Number(clubId),
  leagueId: Number(seriesId ?? 0),
  playerIds: ticked.filter((id) => newPlayers.every(({ tempId }) => tempId !== id)),
  newPlayers: newPlayers.filter(({ tempId }) => ticked.includes(tempId)),
})
