/*
 * Turns two requests into options for choosing umpires. Both take the club from the fixture
 * selected in the global state, so one has to be selected before either is called.
 */
import { getGlState } from '#/core/state/gl'
import { dispatch } from '#/core/state/storeRef'
import type { SelectOption } from '#/ui/controls/SelectModalComponent'

import { getUmpiresForSeriesThunk, getUmpiringTeamThunk, type UmpireSource } from '../setupThunks'

/** Whom a search finds; nothing when it fails. Ids are texts here. */
export async function findUmpires(searchType: UmpireSource, searchString: string): Promise<SelectOption[] | undefined> {
  const { clubId, seriesId } = getGlState().liveScoring.selectedFixtureDetails
  const reply = await dispatch(getUmpiresForSeriesThunk({ clubId, seriesId, searchType, searchString })).unwrap()
  // A refused search gives undefined, but an accepted one that finds nobody gives an empty list,
  // so a caller can tell the two apart.
  if (!reply?.responseState) return undefined
  return Object.entries(reply.data ?? {}).map(([id, value]) => ({ id, value }))
}

/** Whom a team can send; nothing when the request fails. */
export async function findTeamPlayers(teamId: SelectOption['id']): Promise<SelectOption[] | undefined> {
  const { clubId } = getGlState().liveScoring.selectedFixtureDetails
  const reply = await dispatch(getUmpiringTeamThunk({ clubId, teamId })).unwrap()
  return reply?.data?.teamPlayers?.map(({ playerID, firstName, lastName }) => ({
    id: String(playerID),
    value: `${firstName} ${lastName}`,
  }))
}
