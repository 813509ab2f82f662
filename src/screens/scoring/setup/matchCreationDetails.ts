import type { PlayerId, PlayerNames } from '#/scoring/engine'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/** Team one and team two, in the order of the fixture: it is not known yet who bats first. */
export type TeamNumber = 1 | 2
export const teamNumbers: readonly TeamNumber[] = [1, 2]

/** The first and the second umpire. */
export type UmpireNumber = 1 | 2
export const umpireNumbers: readonly UmpireNumber[] = [1, 2]

type Word = 'One' | 'Two'
type Fields<Names extends string, Value> = Partial<Record<Names, Value>>

/** What is agreed for a fixture before its match is created, as the service sends it. */
export type MatchCreationDetails = Fields<`team${Word}`, number> &
  Fields<`team${Word}Name`, string> &
  Fields<`${'team' | 'club'}${Word}Players`, PlayerNames> &
  Fields<`team${Word}${'Captain' | 'WicketKeeper'}`, PlayerId> &
  Fields<`team${Word}PlayingXI`, PlayerId[]> &
  Fields<`umpire${UmpireNumber}${'Id' | 'TeamId'}` | `umpireTP${UmpireNumber}Id`, number> &
  Fields<`umpire${UmpireNumber}${'Name' | 'TeamName'}`, string> & {
    maxOvers?: number
    maximumPlayers?: number
    canAddPlayers?: boolean
    /** Players of the whole club may be picked, and not only those of the team. */
    clubStructure?: boolean
    playersLatestMatchBattingPosition?: Record<string, number>
    playersLatestJerseyNumbers?: Record<string, number | string>
  }

/** What the details say of one team. */
export function teamOf(details: MatchCreationDetails = {}, team: TeamNumber) {
  const word = team === 1 ? 'One' : 'Two'
  return {
    id: details[`team${word}`],
    name: details[`team${word}Name`] ?? '',
    players: details[`team${word}Players`] ?? {},
    clubPlayers: details[`club${word}Players`] ?? {},
    captain: details[`team${word}Captain`],
    wicketKeeper: details[`team${word}WicketKeeper`],
    /** An eleven that the team's captain has settled already: the scorer changes nothing about it. */
    finalEleven: details[`team${word}PlayingXI`],
  }
}

/** A side has eleven players unless the fixture says otherwise. */
export const maximumPlayers = (details?: MatchCreationDetails) => details?.maximumPlayers ?? 11

/** Who umpires at one end: a person, or a team that sends one of its players. */
export interface Umpire {
  person?: { id: SelectOption['id']; value?: string }
  team?: SelectOption
}

/** Who is appointed for the fixture. */
export function appointedUmpire(details: MatchCreationDetails = {}, number: UmpireNumber): Umpire {
  const teamId = details[`umpire${number}TeamId`]
  const personId = details[`umpire${number}Id`]
  if (!teamId) return personId ? { person: { id: personId, value: details[`umpire${number}Name`] } } : {}
  const playerId = details[`umpireTP${number}Id`] || personId
  return {
    team: { id: teamId, value: details[`umpire${number}TeamName`] ?? '' },
    person: playerId ? { id: playerId } : undefined,
  }
}
