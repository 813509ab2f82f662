import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useSelector } from 'react-redux'

import { events, report } from '#/core/analytics'
import { isDone, type Reply } from '#/core/rest/judge'
import { glDispatch } from '#/core/state/gl'
import { getIsConnected } from '#/core/state/selectors'
import {
  fetchClubsListThunk,
  fetchSchedulesThunk,
  fetchSeriesList,
  knownFixtures,
  storeClubDetails,
} from '#/scoring/engine'
import type { FixtureFilter } from '#/screens/shared/fixtureFilter'

import {
  chooseLeague,
  isSameLeague,
  lastLeague,
  playingLeagues,
  selectedLeague,
  type ScoringLeague,
} from '#/screens/shared/scoringLeague'
import type { HubMode, LiveSchedules } from './schedules'

interface Loaded {
  league?: ScoringLeague
  /** What was known of a league stays when a later load fails. */
  schedules?: LiveSchedules
  /** Why the last load failed. Without a reply it is empty. */
  failure?: Reply
}

/** What the scorer has begun on this device can go on where the service can't be asked. */
function begunOnDevice(): LiveSchedules | undefined {
  const league = selectedLeague() ?? lastLeague()
  const myMatches = knownFixtures().filter((fixture) => !league || isSameLeague(fixture, league))
  return myMatches.length ? { myMatches } : undefined
}

/** The fixtures of the chosen league, loaded whenever the hub comes into sight or the network comes back. */
export function useSchedules(mode: HubMode) {
  const [isLoading, setIsLoading] = useState(true)
  const [isRefreshing, setIsRefreshing] = useState(false)
  const [{ schedules, failure }, setLoaded] = useState<Loaded>({})
  const [seriesNames, setSeriesNames] = useState<string[]>([])
  const [filter, setFilter] = useState<FixtureFilter>({})

  // Another league may be chosen while a request runs: what comes for the old one is dropped.
  const loadFixtures = useCallback(
    async (league: ScoringLeague) => {
      const reply = await glDispatch(fetchSchedulesThunk({ clubId: league.clubId, type: mode }))
      if (!isSameLeague(league, selectedLeague())) return
      if (isDone(reply)) setLoaded({ league, schedules: reply.data as LiveSchedules })
      else setLoaded((before) => ({ ...(isSameLeague(league, before.league) && before), failure: reply ?? {} }))
      setFilter({})
    },
    [mode],
  )
  const loadLeague = useCallback(
    async (league: ScoringLeague) => {
      await loadFixtures(league)
      void glDispatch(fetchSeriesList({ clubId: league.clubId })).then((reply) => {
        const { seriesList = [] } = (reply?.data ?? {}) as { seriesList?: { seriesName: string }[] }
        if (isSameLeague(league, selectedLeague())) setSeriesNames(seriesList.map(({ seriesName }) => seriesName))
      })
    },
    [loadFixtures],
  )

  const isConnected = useSelector(getIsConnected)
  const open = useCallback(async () => {
    if (!selectedLeague()) glDispatch(storeClubDetails(lastLeague()))
    if (isConnected) {
      const reply = await glDispatch(fetchClubsListThunk())
      const leagues = playingLeagues()
      const league = leagues.find((one) => isSameLeague(one, lastLeague())) ?? leagues[0]
      glDispatch(storeClubDetails(league))
      if (league) await loadLeague(league)
      else setLoaded(isDone(reply) ? { schedules: {} } : { failure: reply ?? {} })
    }
    setIsLoading(false)
  }, [isConnected, loadLeague])
  useFocusEffect(useCallback(() => void open(), [open]))

  const changeLeague = async (league: ScoringLeague) => {
    if (isSameLeague(league, selectedLeague())) return
    const event = mode === 'scoring' ? events.initScoringChangeLeague : events.initStreamingChangeLeague
    report({ ...event, league: league.clubName })
    chooseLeague(league)
    setIsLoading(true)
    setLoaded({})
    await loadLeague(league)
    setIsLoading(false)
  }

  const refresh = async () => {
    const league = selectedLeague() ?? playingLeagues()[0]
    setIsRefreshing(true)
    // Without a league, the leagues themselves may have failed to come.
    await (league ? loadFixtures(league) : open())
    setIsRefreshing(false)
  }

  const shown = schedules ?? (mode === 'scoring' ? begunOnDevice() : undefined)
  return { isLoading, isRefreshing, schedules: shown, failure, seriesNames, filter, setFilter, changeLeague, refresh }
}
