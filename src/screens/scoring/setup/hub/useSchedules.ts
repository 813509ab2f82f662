import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useEffect, useState } from 'react'
import { useSelector } from 'react-redux'

import { fetchSchedulesThunk } from '#/api/liveMatches'
import { getSeriesListThunk } from '#/api/series'
import { events, report } from '#/core/analytics'
import { useAnswer } from '#/core/answers/useAnswer'
import { patience } from '#/core/format'
import { isDone, type Reply } from '#/core/rest/judge'
import { glDispatch } from '#/core/state/gl'
import { getIsConnected } from '#/core/state/selectors'
import { fetchClubsListThunk, knownFixtures, storeClubDetails } from '#/scoring/engine'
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

/** What the scorer has begun on this device can go on where the service can't be asked. */
function begunOnDevice(): LiveSchedules | undefined {
  const league = selectedLeague() ?? lastLeague()
  const myMatches = knownFixtures().filter((fixture) => !league || isSameLeague(fixture, league))
  return myMatches.length ? { myMatches } : undefined
}

/** Whether the hub has been open for longer than a scorer can wait. */
function useHasWaited() {
  const [hasWaited, setHasWaited] = useState(false)
  useEffect(() => {
    const timer = setTimeout(setHasWaited, patience, true)
    return () => clearTimeout(timer)
  }, [])
  return hasWaited
}

interface Opened {
  /** Missing where the user plays in none, or while they aren't known. */
  league?: ScoringLeague
  /** What became of the question for his leagues, and when. */
  reply?: Reply
  at?: number
}

/** The fixtures of the chosen league, asked for whenever the hub comes into sight or the network comes back. */
export function useSchedules(mode: HubMode) {
  const [opened, setOpened] = useState<Opened>()
  const [isRefreshing, setIsRefreshing] = useState(false)
  const [filter, setFilter] = useState<FixtureFilter>({})
  const hasWaited = useHasWaited()

  const { league, reply, at } = opened ?? {}
  const fixtures = useAnswer(fetchSchedulesThunk, league && { clubId: league.clubId, type: mode }, { after: at })
  const series = useAnswer(getSeriesListThunk, league && { clubId: league.clubId, limit: 100 }, { after: at })

  const isConnected = useSelector(getIsConnected)
  const open = useCallback(async () => {
    if (!selectedLeague()) glDispatch(storeClubDetails(lastLeague()))
    if (!isConnected) return setOpened((before) => before ?? {})
    const answer = await glDispatch(fetchClubsListThunk())
    const leagues = playingLeagues()
    const chosen = leagues.find((one) => isSameLeague(one, lastLeague())) ?? leagues[0]
    glDispatch(storeClubDetails(chosen))
    setOpened({ league: chosen, reply: answer, at: Date.now() })
    setFilter({})
  }, [isConnected])
  useFocusEffect(useCallback(() => void open(), [open]))

  const changeLeague = (next: ScoringLeague) => {
    if (isSameLeague(next, selectedLeague())) return
    const event = mode === 'scoring' ? events.initScoringChangeLeague : events.initStreamingChangeLeague
    report({ ...event, league: next.clubName })
    chooseLeague(next)
    setOpened({ ...opened, league: next })
    setFilter({})
  }
  const refresh = async () => {
    setIsRefreshing(true)
    // Without a league, the leagues themselves may have failed to come.
    await (league ? fixtures.reload() : open())
    setFilter({})
    setIsRefreshing(false)
  }

  const isLoading = !opened || fixtures.isLoading
  const known = league ? fixtures.data : isDone(reply) ? {} : undefined
  const schedules = known ?? (mode === 'scoring' ? begunOnDevice() : undefined)
  return {
    isLoading: isLoading && !(hasWaited && schedules),
    isRefreshing,
    schedules,
    failure: league ? fixtures.failure : reply,
    seriesNames: (series.data?.seriesList ?? []).map(({ seriesName }) => seriesName),
    filter,
    setFilter,
    changeLeague,
    refresh,
  }
}
