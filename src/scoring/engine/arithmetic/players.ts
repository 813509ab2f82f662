import { convertObjectToArray } from '#/core/format'

import type { BattingOrderEntry, PlayerId, PlayerNames } from '../stateTypes'

/** Who can bat, bowl or leave. Ids are compared as texts: the keys of a player map are texts. */

type JerseyNumbers = Record<string, number | string>
type AnyPlayerId = PlayerId | string | null

const isSamePlayer = (a?: AnyPlayerId, b?: AnyPlayerId) => String(a) === String(b)

const withJersey = (id: AnyPlayerId, name: string, jerseyNumbers?: JerseyNumbers) =>
  `${name} (${jerseyNumbers?.[String(id)] || '0'})`

export const transformPlayerArray = (playersBattingOrder: BattingOrderEntry[], jerseyNumbers?: JerseyNumbers) =>
  playersBattingOrder.map(({ playerId, name }) => ({
    id: String(playerId),
    value: withJersey(playerId, name, jerseyNumbers),
  }))

/** Who can come in next. A batter who retired not out can come back. */
export const getAvailableBattingTeamPlayers = ({
  playersBattingOrder,
  outPlayersList,
  strikerId,
  nonStrikerId,
  jerseyNumbers,
}: {
  playersBattingOrder: BattingOrderEntry[]
  outPlayersList: AnyPlayerId[]
  strikerId?: AnyPlayerId
  nonStrikerId?: AnyPlayerId
  jerseyNumbers?: JerseyNumbers
}) => {
  const unavailable = [...outPlayersList, strikerId, nonStrikerId]
  return transformPlayerArray(playersBattingOrder, jerseyNumbers).filter(
    ({ id }) => !unavailable.some((player) => isSamePlayer(player, id)),
  )
}

export const appendJerseyNumbersToPlayers = (players?: PlayerNames, jerseyNumbers?: JerseyNumbers): PlayerNames =>
  Object.fromEntries(Object.entries(players ?? {}).map(([id, name]) => [id, withJersey(id, name, jerseyNumbers)]))

export const removePlayerFromTeam = ({
  teamPlayers,
  removerId,
}: {
  teamPlayers?: PlayerNames
  removerId?: AnyPlayerId
}): PlayerNames => Object.fromEntries(Object.entries(teamPlayers ?? {}).filter(([id]) => !isSamePlayer(id, removerId)))

/** Who can bowl the next over: not the bowler of the last one, if he is given. */
export const getAvailableBowlingTeamPlayers = ({
  players,
  bowlerId,
  jerseyNumbers,
}: {
  players?: PlayerNames
  bowlerId?: AnyPlayerId
  jerseyNumbers?: JerseyNumbers
}) =>
  convertObjectToArray(
    bowlerId
      ? appendJerseyNumbersToPlayers(removePlayerFromTeam({ teamPlayers: players, removerId: bowlerId }), jerseyNumbers)
      : players,
  )

export const checkIsAllOut = ({
  outPlayersLength,
  battingTeamPlayers,
}: {
  outPlayersLength: number
  battingTeamPlayers?: PlayerNames
}) => outPlayersLength === Object.keys(battingTeamPlayers ?? {}).length - 1
