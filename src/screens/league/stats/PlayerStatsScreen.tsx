/*
 * Shows who leads a series in batting, bowling, fielding and the overall ranking, each group with
 * a header that unfolds it. The answer is sorted into groups by `groupDataByType`, and `groups`
 * gives their order, texts and routes; those without leaders are left out. Each `LeaderGroup`
 * keeps for itself whether it is unfolded. Pressing a leader opens the group's leaderboard with
 * parameters prepared once for the whole screen.
 */
import { useState } from 'react'

import type { Id } from '#/api/ids'
import { getTopStatsThunk } from '#/api/statistics'
import type { TopStatItem } from '#/api/statistics'
import { useTranslation } from '#/i18n'
import { openScreen } from '#/navigation/navigate'
import type { LeaderboardRouteParams } from '#/navigation/routes'
import { TopPerformerOfTheSeriesCard } from '#/screens/shared/TopPerformerOfTheSeriesCard'
import { LiveScoringSectionHeaderComponent } from '#/ui/controls/headers/LiveScoringSectionHeaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'
import { Box } from '#/ui/kit/Box'

import { useSeriesAnswer, type SeriesTabProps } from '../seriesTab'
import { groupDataByType } from './groupDataByType'
import { PlayerStatsCard } from './PlayerStatsCard'

const emptyTexts = {
  league: 'LEAGUE_PLAYER_STATS_EMPTY',
  series: 'SERIES_PLAYER_STATS_EMPTY',
  team: 'TEAM_PLAYER_STATS_EMPTY',
} as const

/** The groups in the order in which they stand. All but the last show one leader until more are wanted. */
const groups = [
  { type: 'Batting', title: 'BATTING_STATS', route: 'Batting Stats', unit: 'Runs', shown: 1 },
  { type: 'Bowling', title: 'BOWLING_STATS', route: 'Bowling Stats', unit: 'Wickets', shown: 1 },
  { type: 'Feilding', title: 'FIELDING_STATS', route: 'Fielding Stats', unit: 'Catches', shown: 1 },
  {
    type: 'Rankings',
    title: 'TOP_PERFORMER_OF_THE_SERIES',
    route: 'Top Performer of Series',
    unit: 'Rank',
    shown: 3,
  },
] as const

interface PlayerStatsScreenProps extends SeriesTabProps {
  /** On a league's page the leaderboards offer the series of this year, or all. */
  year?: Id
}

/** The leaders of a series, or of one team in it. */
export function PlayerStatsScreen({ year, ...tab }: PlayerStatsScreenProps) {
  const { page, clubId, seriesId, teamId, choices } = tab
  const { t } = useTranslation()
  const answer = useSeriesAnswer(getTopStatsThunk, tab, { clubId, seriesId, teamId })
  // Must hold a list for each type in `groups`, even before the answer is there, as its length is
  // read without a check.
  const leaders = groupDataByType(answer.data)
  // `seriesId` is asserted because leaders are asked for only when there is one, and just their
  // cards use these parameters.
  const leaderboard = { clubId, seriesId: seriesId!, teamId, year, showSeriesDropdown: page === 'league' }
  return (
    <>
      {choices}
      <TabList
        data={groups.filter(({ type }) => leaders[type].length)}
        keyOf={({ type }) => type}
        renderRow={(group) => <LeaderGroup {...group} leaders={leaders[group.type]} leaderboard={leaderboard} />}
        empty={<NothingThere answer={answer} text={t(emptyTexts[page])} hideImage />}
        onRefresh={answer.reload}
      />
    </>
  )
}

/**
 * Taken from `groups` itself, so `route` and `title` stay literal types that navigation and
 * translation can check.
 */
type LeaderGroupProps = (typeof groups)[number] & { leaders: TopStatItem[]; leaderboard: LeaderboardRouteParams }

/**
 * With `shown` 1, five leaders show as one card until the header is pressed. The header offers
 * more only when there are more than `shown`: three rankings get no such link, four do.
 */
function LeaderGroup({ type, title, route, unit, shown, leaders, leaderboard }: LeaderGroupProps) {
  const { t } = useTranslation()
  const [isExpanded, setIsExpanded] = useState(false)
  return (
    <Box px={13} pb={10} style={{ gap: 10 }}>
      <LiveScoringSectionHeaderComponent
        title={t(title)}
        isMoreClicked={isExpanded}
        onPress={() => setIsExpanded(!isExpanded)}
        hideViewMore={leaders.length <= shown}
        containerStyle={{ paddingHorizontal: 0, marginBottom: 0 }}
      />
      {(isExpanded ? leaders : leaders.slice(0, shown)).map((leader, index) => {
        // A missing value counts as 0. A batting value of 250 reads "250 Runs" while the group is
        // folded and "250" once it is unfolded; a ranking keeps its unit in both states.
        const { category, playerName, teamName, value = 0, profilepic_file_path: icon } = leader
        const player = { icon, playerName, teamName }
        // Rankings get their place from the position in the list, starting at 1, and open the
        // leaderboard without a tab. The other cards name their `category` as `initialTab`, but
        // only while the group is unfolded.
        return type === 'Rankings' ? (
          <TopPerformerOfTheSeriesCard
            key={index}
            {...player}
            index={index + 1}
            value={`${value} ${unit}`}
            onPress={() => openScreen(route, leaderboard)}
          />
        ) : (
          <PlayerStatsCard
            key={index}
            {...player}
            type={category}
            value={isExpanded ? String(value) : `${value} ${unit}`}
            onPress={() => openScreen(route, isExpanded ? { ...leaderboard, initialTab: category } : leaderboard)}
          />
        )
      })}
    </Box>
  )
}
