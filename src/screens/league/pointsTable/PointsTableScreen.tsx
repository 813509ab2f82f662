/*
 * Asks for the standings of the tab's series and draws a table for each group below the user's
 * choices. Groups that come without `teams` are left out, while a group with an empty list keeps
 * its heading and says that it is empty. Entries without a team are dropped before the table
 * numbers its rows, so they take up no place. A group's heading is hidden when it only carries the
 * service's standard name.
 */
import { getPointsTableThunk } from '#/api/statistics'
import { decodeEntities } from '#/core/decodeEntities'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'

import { useSeriesAnswer, type SeriesTabProps } from '../seriesTab'
import { PointsTableComponent } from './PointsTableComponent'

/**
 * Translation keys by page, used both for a whole list without groups and for a single group
 * without teams.
 */
const emptyTexts = {
  league: 'LEAGUE_POINTS_EMPTY',
  series: 'SERIES_POINTS_EMPTY',
  team: 'TEAM_POINTS_EMPTY',
} as const

/** The service's name for the only group of a series. */
const onlyGroup = 'League Points Table'

/** The standings of a series, group by group. A team's page marks the team; elsewhere its name opens that page. */
export function PointsTableScreen(tab: SeriesTabProps) {
  const { page, clubId, seriesId, teamId, choices } = tab
  const { t } = useTranslation()
  // `tab` decides whether there is a series to ask about; the last argument is what is sent.
  // `teamId` goes along with the request and is used again below to mark the row.
  const answer = useSeriesAnswer(getPointsTableThunk, tab, { clubId, seriesId, teamId })
  const emptyText = t(emptyTexts[page])
  return (
    <>
      {choices}
      <TabList
        data={answer.data?.filter(({ teams }) => teams)}
        keyOf={({ groupName }, index) => `${index} ${groupName}`}
        renderRow={({ groupName, teams = [] }) => (
          <Box px={13} pb={15}>
            {!!groupName && groupName !== onlyGroup && (
              <LiveScoringSectionHeaderComponent
                title={decodeEntities(groupName)}
                hideViewMore
                containerStyle={{ paddingHorizontal: 0 }}
              />
            )}
            {teams.length ? (
              <PointsTableComponent
                data={teams.flatMap(({ team }) => team ?? [])}
                selectedTeamId={teamId}
                onPressTeam={
                  page === 'team'
                    ? undefined
                    : ({ teamID }) => openScreen('LeagueTeamTabs', { clubId, seriesId, teamId: teamID })
                }
              />
            ) : (
              <EmptyDataComponent title={emptyText} hideImage />
            )}
          </Box>
        )}
        empty={<NothingThere answer={answer} text={emptyText} hideImage />}
        onRefresh={answer.reload}
      />
    </>
  )
}
