import { useSelector } from 'react-redux'

import { getLeagueSchedulesThunk } from '#/api/fixtures'
import { useAnswer } from '#/core/answers/useAnswer'
import { getSkipLogin } from '#/core/state/selectors'

import type { MatchListProps } from './matchList'

/** The fixtures of a page's schedule, and whether the user may add to them. */
export function useSchedule({ clubId, filter: { year, seriesId, teamId } }: MatchListProps) {
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useAnswer(getLeagueSchedulesThunk, { clubId, seriesId, teamId, year }, { onFocus: true })
  return { answer, mayCreate: !isGuest && answer.data?.canCreate === 1 }
}
