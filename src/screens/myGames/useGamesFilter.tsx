/*
 * Holds the chosen league and filter, and returns the matching controls along with the games that
 * pass both. The league also decides where the series names on offer come from.
 */
import { useState } from 'react'

import { getOwnLeaguesThunk } from '#/api/leagues'
import { getSeriesListThunk } from '#/api/series'
import { useAnswer } from '#/core/answers/useAnswer'
import { passesFilter, type FixtureFilter } from '#/screens/shared/fixtureFilter'
import { FixtureFilterButton } from '#/screens/shared/FixtureFilterButton'
import { LeagueDropdown } from '#/screens/shared/LeagueDropdown'
import { isSameLeague } from '#/screens/shared/scoringLeague'
import { HStack } from '#/ui/kit/Box'

interface Game {
  clubId?: number
  seriesName?: string
  matchDate?: string
  date?: string
}

/** Stands for no limit, as it has no id. */
const allLeagues: { clubName: string; clubId?: number | string } = { clubName: 'All Leagues' }

/** Limits a list of the user's games to a league, a series and a day: the controls, and the games that pass. */
export function useGamesFilter<Item extends Game>(games: Item[] = []) {
  const [league, setLeague] = useState(allLeagues)
  const [filter, setFilter] = useState<FixtureFilter>({})

  const own = useAnswer(getOwnLeaguesThunk, {}, { onFocus: true }).data ?? []
  // The user can have leagues in other roles too; those where he plays are offered.
  const leagues = own
    .filter(({ role }) => role === 'Playing')
    .map(({ clubId, clubName = '' }) => ({ clubId, clubName }))

  // Undefined for allLeagues, which switches off the league check below.
  const { clubId } = league
  const series = useAnswer(getSeriesListThunk, clubId ? { clubId, limit: 100 } : undefined)
  // With a league chosen the series come from its own list, up to 100; otherwise from the
  // unfiltered games, so choosing a series doesn't shorten the choice.
  const named = clubId ? (series.data?.seriesList ?? []) : games
  // Each name once and no empty ones: "A", undefined, "A" gives just "A".
  const seriesNames = [...new Set(named.map(({ seriesName }) => seriesName ?? ''))].filter(Boolean)

  return {
    shown: games.filter((game) => (!clubId || isSameLeague(game, league)) && passesFilter(game, filter)),
    controls: (
      <HStack px={13} pb={13} style={{ gap: 10 }}>
        <LeagueDropdown leagues={[allLeagues, ...leagues]} selected={league} onSelect={setLeague} />
        <FixtureFilterButton isDisabled={false} seriesNames={seriesNames} filter={filter} onChange={setFilter} />
      </HStack>
    ),
  }
}
