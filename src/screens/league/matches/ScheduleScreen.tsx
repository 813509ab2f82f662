/*
 * Shows the fixtures to come of a league, series or team and opens one of two sheets for the row
 * that is pressed. One answer from `useSchedule` feeds the rows, the empty state, paging and
 * reloading. Both sheets are mounted once beside the list and opened through refs, with the
 * pressed fixture handed over at that moment, so no chosen fixture is kept in state here.
 */
import { useRef } from 'react'

import type { FixtureListItem } from '#/api/fixtures'
import { useTranslation } from '#/i18n'
import { AvailabilitySheet, type AvailabilitySheetHandle } from '#/screens/shared/AvailabilitySheet'
import { cardStyle } from '#/screens/shared/cardStyle'
import { FixtureCard } from '#/screens/shared/FixtureCard'
import { FixtureSheet, type FixtureSheetHandle } from '#/screens/shared/FixtureSheet'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'

import { CreateScheduleButton } from './CreateScheduleButton'
import type { MatchListProps } from './matchList'
import { useSchedule } from './useSchedule'

/** What an empty schedule says, to those who may add to it and to the others. */
const emptyTexts = {
  league: ['LEAGUE_SCHEDULE_EMPTY', 'LEAGUE_SCHEDULE_EMPTY_NORMAL'],
  series: ['SERIES_SCHEDULE_EMPTY', 'SERIES_SCHEDULE_EMPTY_NORMAL'],
  team: ['TEAM_SCHEDULE_EMPTY', 'TEAM_SCHEDULE_EMPTY'],
} as const

/** Fixtures that are to come. On a league's page the user says for his own whether he can play. */
export function ScheduleScreen(list: MatchListProps) {
  const { page, clubId, choices } = list
  const { t } = useTranslation()
  const { answer, mayCreate } = useSchedule(list)
  const fixtureSheet = useRef<FixtureSheetHandle>(null)
  const availabilitySheet = useRef<AvailabilitySheetHandle>(null)

  const manage = (fixture: FixtureListItem) => fixtureSheet.current?.open(fixture)
  // The page's `clubId`, made a number, is put over any that the fixture brings, since it comes
  // after the spread.
  const openOwn = (fixture: FixtureListItem) => availabilitySheet.current?.open({ ...fixture, clubId: Number(clubId) })
  // The order in each pair matters: first the text for those who may create, then the one for the
  // others. A team's pair holds the same key twice, so its text doesn't depend on that right.
  const [forCreators, forOthers] = emptyTexts[page]
  return (
    <>
      {choices}
      <TabList
        data={answer.data?.fixtureList}
        keyOf={({ fixtureId }) => fixtureId}
        renderRow={(fixture) => {
          // Both fields must be truthy, and only on a league's page. Such a row opens the
          // availability sheet when pressed and still reaches the fixture sheet through `onMore`;
          // on other rows both ways lead to the fixture sheet.
          const isOwn = page === 'league' && Boolean(fixture.isPlaying && fixture.countOfPlayerStatus)
          return (
            <FixtureCard
              fixture={fixture}
              isUpcoming
              showAnswers={isOwn}
              onPress={isOwn ? openOwn : manage}
              onMore={manage}
              style={cardStyle}
            />
          )
        }}
        empty={
          <Box pb={20} style={{ gap: 20 }}>
            <NothingThere answer={answer} text={t(mayCreate ? forCreators : forOthers)} hideImage />
            <CreateScheduleButton {...list} />
          </Box>
        }
        footer={<Box h={60} />}
        onEndReached={answer.loadMore}
        loadingText="Load More"
        onRefresh={answer.reload}
      />

      <FixtureSheet ref={fixtureSheet} page={page} clubId={clubId} />
      <AvailabilitySheet ref={availabilitySheet} />
    </>
  )
}
