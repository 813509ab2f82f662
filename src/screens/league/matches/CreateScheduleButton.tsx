import { useSelector } from 'react-redux'

import type { SchedulesList } from '#/api/fixtures'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'

import { CreateButton, FloatingButton } from '../FloatingButton'
import type { MatchListProps } from './matchList'
import { useSchedule } from './useSchedule'

interface CreateScheduleButtonProps {
  list: MatchListProps
  schedule?: SchedulesList
  Button?: typeof CreateButton
}

/** Adds a fixture, for those who may. */
export function CreateScheduleButton({ list, schedule, Button = CreateButton }: CreateScheduleButtonProps) {
  const { t } = useTranslation()
  const { page, clubId, filter } = list
  const isGuest = useSelector(getSkipLogin)
  if (schedule?.canCreate !== 1 || isGuest) return null
  const seriesId = page === 'league' ? undefined : filter.seriesId
  return (
    <Button
      title={t('CREATE_SCHEDULE')}
      onPress={() => openScreen('ManageFixtureScreen', { mode: 'Add', clubId, seriesId })}
    />
  )
}

/** Floats over a schedule that has rows; an empty one has the button under its text. */
export function FloatingCreateSchedule(list: MatchListProps) {
  const { data } = useSchedule(list)
  if (!data?.fixtureList?.length) return null
  return <CreateScheduleButton list={list} schedule={data} Button={FloatingButton} />
}
