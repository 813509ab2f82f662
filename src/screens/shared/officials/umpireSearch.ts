import { getUmpiresForSeriesThunk, type UmpireSource } from '#/api/fixtures'
import type { Id, SeriesIds } from '#/api/ids'
import { getTeamPlayersThunk } from '#/api/teams'
import { ask } from '#/core/answers/held'
import { fullName } from '#/core/format'
import type { SelectOption } from '#/ui/controls/dialogs/SelectModalComponent'

/** Whom a search finds; nothing when it fails. Ids are texts here. */
export async function findUmpires(
  place: SeriesIds,
  searchType: UmpireSource,
  searchString: string,
): Promise<SelectOption[] | undefined> {
  const reply = await getUmpiresForSeriesThunk({ ...place, searchType, searchString })
  if (!reply?.responseState) return undefined
  return Object.entries(reply.data ?? {}).map(([id, value]) => ({ id, value }))
}

/** Whom a team can send; nothing when the request fails. */
export async function findTeamPlayers({ clubId }: SeriesIds, teamId: Id): Promise<SelectOption[] | undefined> {
  const reply = await ask(getTeamPlayersThunk, { clubId, teamId })
  return reply?.data?.teamPlayers?.map((player) => ({ id: String(player.playerID), value: fullName(player) }))
}

/** Who is appointed: a person or a team, by his id and name. */
interface Appointed {
  id: string
  name: string
  isTeam: boolean
}

/** Whom the field of one official offers. */
export interface Offer {
  found: SelectOption[]
  /** Whom the list was looked up among: the user may have turned to others since. */
  source: UmpireSource
  /** A list of persons didn't come, so that nobody knows whether who is appointed is an umpire or a player. */
  isUnsure?: boolean
  /** The team whose players are offered. */
  teamId?: Id
  teamPlayers?: SelectOption[]
  /** The text that is looked up at the moment. */
  typed?: string
}

export const nobody: Offer = { found: [], source: 'Umpire' }

/** Looks up whoever is appointed. A person counts as an umpire unless only the players list him. */
export async function findAppointed(place: SeriesIds, { id, name, isTeam }: Appointed): Promise<Offer> {
  if (isTeam) {
    const [found = [], teamPlayers] = await Promise.all([findUmpires(place, 'Team', name), findTeamPlayers(place, id)])
    return { source: 'Team', found, teamId: id, teamPlayers }
  }
  const isListed = (list: SelectOption[] = []) => (id ? list.some((person) => person.id === id) : list.length > 0)
  const umpires = await findUmpires(place, 'Umpire', name)
  if (isListed(umpires)) return { source: 'Umpire', found: umpires! }
  const players = await findUmpires(place, 'Player', name)
  if (isListed(players)) return { source: 'Player', found: players!, isUnsure: !umpires }
  return { source: 'Umpire', found: umpires ?? [], isUnsure: !umpires || !players }
}
