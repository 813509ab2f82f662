import type { NewPlayer, PlayerId, PlayerNames } from '#/scoring/engine'
import { ASCENDING_BY_NAMES, ASCENDING_BY_NUMBERS, DESCENDING_BY_NAMES, DESCENDING_BY_NUMBERS } from '#/core/strings'

import type { teamOf } from '../matchCreationDetails'

/** A player to choose from: the id and the name. */
export interface PlayerOption {
  id: PlayerId
  value: string
}

/** A player whom the team's list lacks: entered by the scorer, or taken from the club. */
export type AddedPlayer = Pick<NewPlayer, 'firstName' | 'lastName'> & Partial<NewPlayer> & { newPlayerId: PlayerId }

/** Who plays for a team in the match that is set up. */
export interface TeamSheet {
  /** Everybody who may be picked, in the order in which the scorer sees them. */
  players: PlayerOption[]
  /** In the order in which they were picked. */
  playingEleven: PlayerId[]
  newPlayers: AddedPlayer[]
  captain?: PlayerOption
  wicketKeeper?: PlayerOption
}

export const blankTeamSheet = (): TeamSheet => ({ players: [], playingEleven: [], newPlayers: [] })

const byName = (a: PlayerOption, b: PlayerOption) => (a.value < b.value ? -1 : a.value > b.value ? 1 : 0)

/** Players by name, out of a map from id to name. */
export const playerOptions = (names: PlayerNames = {}): PlayerOption[] =>
  Object.entries(names)
    .map(([id, value]) => ({ id: Number(id), value: String(value) }))
    .sort(byName)

const optionOf = ({ newPlayerId, firstName, lastName }: AddedPlayer): PlayerOption => ({
  id: newPlayerId,
  value: `${firstName} ${lastName}`.trim(),
})

const playerById = (names: PlayerNames, id?: PlayerId): PlayerOption | undefined =>
  id && names[id] ? { id: Number(id), value: names[id] } : undefined

/** Lists the team's players, with its usual captain and keeper proposed, or those of the whole club. */
export const listPlayers = (
  sheet: TeamSheet,
  { players, clubPlayers, captain, wicketKeeper }: ReturnType<typeof teamOf>,
  showClubPlayers: boolean,
): TeamSheet => ({
  ...sheet,
  players: [...playerOptions(showClubPlayers ? clubPlayers : players), ...sheet.newPlayers.map(optionOf)],
  captain: showClubPlayers ? undefined : playerById(players, captain),
  wicketKeeper: showClubPlayers ? undefined : playerById(players, wicketKeeper),
})

export const isPicked = ({ playingEleven }: Pick<TeamSheet, 'playingEleven'>, id: PlayerId) =>
  playingEleven.includes(id)

/** Picks a player, or leaves him out again. */
export const togglePlayer = (sheet: TeamSheet, id: PlayerId, maximum: number): TeamSheet => {
  const { playingEleven } = sheet
  if (isPicked(sheet, id)) return { ...sheet, playingEleven: playingEleven.filter((other) => other !== id) }
  return playingEleven.length < maximum ? { ...sheet, playingEleven: [...playingEleven, id] } : sheet
}

/** A player who was just entered stands first, and plays. */
export const addNewPlayer = (sheet: TeamSheet, player: AddedPlayer): TeamSheet => ({
  ...sheet,
  players: [optionOf(player), ...sheet.players],
  playingEleven: [...sheet.playingEleven, player.newPlayerId],
  newPlayers: [...sheet.newPlayers, player],
})

/** Nobody knows his temporary id once he is gone, so he can be neither captain nor keeper. */
export const removeNewPlayer = (sheet: TeamSheet, id: PlayerId): TeamSheet => ({
  players: sheet.players.filter((player) => player.id !== id),
  playingEleven: sheet.playingEleven.filter((other) => other !== id),
  newPlayers: sheet.newPlayers.filter(({ newPlayerId }) => newPlayerId !== id),
  captain: sheet.captain?.id === id ? undefined : sheet.captain,
  wicketKeeper: sheet.wicketKeeper?.id === id ? undefined : sheet.wicketKeeper,
})

/** Players of the club play as well, whatever the maximum says. One who plays already is not taken twice. */
export function takeClubPlayers(sheet: TeamSheet, names: PlayerNames): TeamSheet {
  const ids = Object.keys(names)
    .map(Number)
    .filter((id) => !isPicked(sheet, id))
  const guests = ids
    .filter((id) => !sheet.players.some((player) => player.id === id))
    .map((id): AddedPlayer => ({ newPlayerId: id, firstName: names[id]!, lastName: '' }))
  return {
    ...sheet,
    players: [...sheet.players, ...guests.map(optionOf)],
    playingEleven: [...sheet.playingEleven, ...ids],
    newPlayers: [...sheet.newPlayers, ...guests],
  }
}

const nameOrders = [ASCENDING_BY_NAMES, DESCENDING_BY_NAMES] as const
const positionOrders = [ASCENDING_BY_NUMBERS, DESCENDING_BY_NUMBERS] as const
/** What the list can be sorted by, as the scorer reads it. */
export type PlayerOrder = (typeof nameOrders | typeof positionOrders)[number]

/** Positions can be compared once somebody has one: when somebody is picked. */
export const playerOrders = ({ playingEleven }: TeamSheet): PlayerOrder[] =>
  playingEleven.length ? [...nameOrders, ...positionOrders] : [...nameOrders]

/** Players without a batting position come last in both directions. */
export function sortPlayers(
  players: PlayerOption[],
  order: PlayerOrder,
  battingPositions: Record<string, number>,
): PlayerOption[] {
  const direction = order === ASCENDING_BY_NAMES || order === ASCENDING_BY_NUMBERS ? 1 : -1
  const isByName = order === ASCENDING_BY_NAMES || order === DESCENDING_BY_NAMES
  const place = ({ id }: PlayerOption) => {
    const position = battingPositions[id]
    return position ? direction * position : Number.MAX_SAFE_INTEGER
  }
  return [...players].sort((a, b) => (isByName ? direction * byName(a, b) : place(a) - place(b)))
}
