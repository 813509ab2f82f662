import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'

import { CreateButton, FloatingButton } from '../FloatingButton'
import type { MatchListProps } from './matchList'
import { useSchedule } from './useSchedule'

/** Adds a fixture, for those who may: under the text of an empty schedule, or floating over its fixtures. */
export function CreateScheduleButton({ isFloating = false, ...list }: MatchListProps & { isFloating?: boolean }) {
  const { t } = useTranslation()
  const { page, clubId, filter } = list
  const { answer, mayCreate } = useSchedule(list)
  const hasFixtures = Boolean(answer.data?.fixtureList?.length)
  if (!mayCreate || isFloating !== hasFixtures) return null
  const Button = isFloating ? FloatingButton : CreateButton
  const seriesId = page === 'league' ? undefined : filter.seriesId
  return (
    <Button
      title={t('CREATE_SCHEDULE')}
      onPress={() => openScreen('ManageFixtureScreen', { mode: 'Add', clubId, seriesId })}
    />
  )
}
