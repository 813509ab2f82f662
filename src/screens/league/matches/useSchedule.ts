import { getLeagueSchedulesThunk } from '#/api/fixtures'
import { useAnswer } from '#/core/answers/useAnswer'

import type { MatchListProps } from './matchList'

/** The fixtures of a page's schedule. */
export const useSchedule = ({ clubId, filter: { year, seriesId, teamId } }: MatchListProps) =>
  useAnswer(getLeagueSchedulesThunk, { clubId, seriesId, teamId, year }, { onFocus: true })
