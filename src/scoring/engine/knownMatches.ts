import { getStoredValueForKey, removeStoredValue, storedKeys, storeValueForKey } from '#/core/storage'

import { removeJournal } from './journal'
import type { MatchIds } from './savedBalls'
import type { FixtureDetails, LiveMatchDetails } from './stateTypes'

/**
 * What the service said last of the matches that were opened for scoring: their sides, players and overs. An app that is
 * killed beside the pitch goes on with it where there is no network.
 */

interface KnownMatch {
  fixture: Partial<FixtureDetails> & MatchIds
  details: LiveMatchDetails
}

const knownMatchKey = ({ clubId, matchId }: MatchIds) => `match-${clubId}-${matchId}details`
const isKnownMatchKey = (key: string) => key.startsWith('match-') && key.endsWith('details')

export const rememberMatch = (fixture: KnownMatch['fixture'], details: LiveMatchDetails) =>
  storeValueForKey(knownMatchKey(fixture), JSON.stringify({ fixture, details } satisfies KnownMatch))

/** Adds the names of everybody whom the match has had so far. A side without players may come without their order. */
export const withNames = (details: LiveMatchDetails, before?: LiveMatchDetails): LiveMatchDetails => ({
  ...details,
  players1BattingOrder: details.players1BattingOrder ?? [],
  players2BattingOrder: details.players2BattingOrder ?? [],
  names: {
    ...before?.names,
    ...details.names,
    ...details.nonPlayingPlayers1,
    ...details.nonPlayingPlayers2,
    ...details.players1,
    ...details.players2,
  },
})

export function readKnownMatch(match: MatchIds): KnownMatch | undefined {
  const known = getStoredValueForKey<KnownMatch>(knownMatchKey(match))
  return known ? { ...known, details: withNames(known.details) } : undefined
}

export function forgetMatch(match: MatchIds) {
  removeStoredValue(knownMatchKey(match))
  removeJournal(match)
}

/** The matches that have not ended, as the hub lists them. */
export const knownFixtures = () =>
  storedKeys()
    .filter(isKnownMatchKey)
    .flatMap((key) => getStoredValueForKey<KnownMatch>(key) || [])
    .filter(({ details }) => !details.isComplete)
    .map(({ fixture }) => fixture as FixtureDetails)
