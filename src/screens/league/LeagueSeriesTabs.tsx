/*
 * Asks for the details of one series and hands DetailsPage its header, facts and tabs. The tabs
 * work from the ids in the route, so they don't wait for the details. Just the matches follow a
 * filter, which the dropdown for teams changes; the other tabs stay with the series itself.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useState } from 'react'

import { getNumbersThunk, getSeriesDetailsThunk } from '#/api/series'
import { ask } from '#/core/answers/held'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import type { LeagueFilter } from '#/screens/shared/seriesChoice'
import { seriesLink } from '#/screens/shared/webLinks'
import { Box } from '#/ui/kit/Box'

import { AlbumsScreen } from './albums/AlbumsScreen'
import { DetailsPage } from './DetailsPage'
import { TeamDropdown } from './filter/TeamFilter'
import { HeaderFact } from './HeaderFact'
import { useMatchesTab } from './matches/useMatchesTab'
import { PointsTableScreen } from './pointsTable/PointsTableScreen'
import { SeriesDetails } from './SeriesDetails'
import { PlayerStatsScreen } from './stats/PlayerStatsScreen'
import { CreateTeamButton } from './teams/CreateTeamButton'
import { TeamsScreen } from './teams/TeamsScreen'

/** The page of a series. */
export default function LeagueSeriesTabs() {
  const { clubId, seriesId } = useRoute<RouteProp<RootRoutes, 'LeagueSeriesTabs'>>().params
  const { t } = useTranslation()
  const answer = useAnswer(getSeriesDetailsThunk, { clubId, seriesId })
  // Starts with the series of this page, so the matches are narrowed to it before a team is
  // chosen.
  const [filter, setFilter] = useState<LeagueFilter>({ seriesId })
  // Undefined while there is no answer, hence the optional access below. Once loading is over, a
  // missing fact becomes a dash, but an empty string stays empty, as `??` replaces null and
  // undefined alone.
  const details = answer.data
  /** Nothing is said while it loads. */
  const orDash = (fact?: string) => (answer.isLoading ? undefined : (fact ?? '-'))
  // `as const` keeps `page` the literal 'series' instead of any string. The object is spread into
  // the tabs below, so they all get the same ids.
  const tab = { page: 'series', clubId, seriesId } as const
  // A hook that returns a finished tab, so it is called here on every draw and its result is put
  // into the list.
  const matches = useMatchesTab({
    page: 'series',
    clubId,
    filter,
    choices: <TeamDropdown clubId={clubId} filter={filter} onChange={setFilter} />,
  })
  // DetailsPage opens on index 1, so the matches have to stay second. SeriesDetails is given no
  // ref; the first tab therefore brings a handmade one, whose `onRefresh` asks for the numbers
  // again with the ids of this series.
  return (
    <DetailsPage
      owner={{ type: 'series', clubId, seriesId }}
      answer={answer}
      title={details?.name}
      logoFilePath={details?.logoPath}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={Boolean(details?.canChangeBGImage)}
      facts={
        <>
          <HeaderFact title="Series Type:" value={orDash(details?.seriesType)} />
          <HeaderFact title="Series Date:" value={orDash(details?.startDate)} />
          <HeaderFact title="Ball Type:" value={orDash(details?.ballType)} />
        </>
      }
      link={seriesLink({ clubId, seriesId, name: details?.name })}
      tabs={[
        {
          label: t('INFO'),
          ref: { current: { onRefresh: () => ask(getNumbersThunk, { clubId, seriesId }) } },
          component: (
            <Box pb={20}>
              <SeriesDetails title={t('SERIES_IN_NUMBERS')} clubId={clubId} seriesId={seriesId} />
            </Box>
          ),
        },
        matches,
        { label: t('POINT_TABLE'), component: <PointsTableScreen {...tab} /> },
        { label: t('PLAYER_STATS'), component: <PlayerStatsScreen {...tab} /> },
        {
          label: t('TEAMS'),
          component: <TeamsScreen {...tab} />,
          render: <CreateTeamButton {...tab} isFloating />,
        },
        { label: t('ALBUMS'), component: <AlbumsScreen {...tab} /> },
      ]}
    />
  )
}
