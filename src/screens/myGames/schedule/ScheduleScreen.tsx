/*
 * Shows the user's fixtures as cards and opens an answer sheet for the one he presses. The answer
 * passes through useGamesFilter, whose shown games feed the list while its controls stand above
 * it. A press hands the fixture to the one sheet below the list, through its ref.
 */
import { useRef } from 'react'

import { mySchedulesThunk } from '#/api/fixtures'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { AvailabilitySheet, type AvailabilitySheetHandle } from '#/screens/shared/AvailabilitySheet'
import { cardStyle } from '#/screens/shared/cardStyle'
import { FixtureCard } from '#/screens/shared/FixtureCard'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'

import { useGamesFilter } from '../useGamesFilter'

/** The fixtures that the user is to play in. He says whether he can, and sees what his team has said. */
export function ScheduleScreen() {
  const { t } = useTranslation()
  const answer = useAnswer(mySchedulesThunk, {}, { onFocus: true })
  // Until there is data the hook falls back to an empty list, so the controls show from the start.
  const { controls, shown } = useGamesFilter(answer.data)
  // Null until the sheet is mounted, hence the optional call on a press.
  const sheet = useRef<AvailabilitySheetHandle>(null)
  return (
    <>
      {controls}
      <TabList
        data={shown}
        keyOf={({ clubId, fixtureId }) => `${clubId} ${fixtureId}`}
        renderRow={(fixture) => (
          <FixtureCard
            fixture={fixture}
            showAnswers
            onPress={(chosen) => sheet.current?.open(chosen)}
            style={cardStyle}
          />
        )}
        empty={<NothingThere answer={answer} text={t('MY_GAMES_SCHEDULE_EMPTY')} />}
        onRefresh={answer.reload}
      />
      <AvailabilitySheet ref={sheet} />
    </>
  )
}
