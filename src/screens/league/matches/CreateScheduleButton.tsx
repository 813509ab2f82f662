import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'

import { CreateButton, FloatingButton } from '../FloatingButton'
import type { MatchListProps } from './matchList'
import { useSchedule } from './useSchedule'

/** Adds a fixture, for those who may: under the text of an empty schedule, or floating over a schedule that has some. */
export function CreateScheduleButton({ isFloating = false, ...list }: MatchListProps & { isFloating?: boolean }) {
  const { t } = useTranslation()
  const { data } = useSchedule(list)
  const { page, clubId, filter } = list
  if (data?.canCreate !== 1 || isFloating !== Boolean(data.fixtureList?.length)) return null
  const Button = isFloating ? FloatingButton : CreateButton
  const seriesId = page === 'league' ? undefined : filter.seriesId
  return (
    <Button
      title={t('CREATE_SCHEDULE')}
      onPress={() => openScreen('ManageFixtureScreen', { mode: 'Add', clubId, seriesId })}
    />
  )
}
