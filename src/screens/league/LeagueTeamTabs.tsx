/*
 * Shows one team in a series, with a header and tabs for players, matches, points table,
 * statistics and albums. The route's series id is used if it has one; otherwise the team's matches
 * are asked for first and supply it. Only then is the team itself asked for, and its answer fills
 * the header. The resolved series id goes to the header, the web link and the tabs, so they all
 * speak of the same series.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'

import { getLeagueMatchesThunk } from '#/api/matches'
import { getTeamThunk } from '#/api/teams'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { teamLink } from '#/screens/shared/webLinks'
import { Box } from '#/ui/kit/Box'

import { AlbumsScreen } from './albums/AlbumsScreen'
import { DetailsPage } from './DetailsPage'
import { HeaderFact } from './HeaderFact'
import { LeagueMatchesTopTabs } from './matches/LeagueMatchesTopTabs'
import { PlayersScreen } from './players/PlayersScreen'
import { PointsTableScreen } from './pointsTable/PointsTableScreen'
import { PlayerStatsScreen } from './stats/PlayerStatsScreen'

/** Nobody is named. Without an answer nothing is said. */
const nameOrDash = (name?: string) => (name === '' ? '-' : name)

/** The page of a team, as it plays in one series. */
export default function LeagueTeamTabs() {
  const { clubId, teamId, ...params } = useRoute<RouteProp<RootRoutes, 'LeagueTeamTabs'>>().params
  const { t } = useTranslation()
  // Who knows the team alone means it as it played last.
  const matches = useAnswer(getLeagueMatchesThunk, Number(params.seriesId) ? undefined : { clubId, teamId })
  // The first match with a series id wins, so the order of the answer decides. With ids undefined,
  // 57 and 60 the result is 57. If no match has one, the series stays undefined and the team is
  // asked for without it.
  const seriesId = Number(params.seriesId) ? params.seriesId : matches.data?.find((match) => match.seriesId)?.seriesId
  // Holds back until the matches are no longer loading. Otherwise the team would first be asked
  // for without a series and then again with one.
  const answer = useAnswer(getTeamThunk, matches.isLoading ? undefined : { clubId, seriesId, teamId })
  const details = answer.data
  // The const assertion keeps page as the literal 'team', which the tabs need to look up their
  // texts by page.
  const tab = { page: 'team', clubId, seriesId, teamId } as const
  return (
    <DetailsPage
      owner={{ type: 'team', clubId, seriesId, teamId }}
      answer={answer}
      title={details?.teamName}
      logoFilePath={details?.logo_file_path}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={Boolean(details?.canUpdate)}
      facts={
        <>
          <HeaderFact title="Captain:" value={nameOrDash(details?.captainName)} />
          <HeaderFact title="Vice Captain:" value={nameOrDash(details?.viceCaptainName)} />
        </>
      }
      link={teamLink({ clubId, seriesId, teamId })}
      tabs={[
        {
          label: t('PLAYERS'),
          component: <PlayersScreen {...{ clubId, seriesId, teamId }} maximum={details?.maxPlayersPerRoaster} />,
        },
        {
          label: t('MATCHES'),
          component: (
            <LeagueMatchesTopTabs page="team" clubId={clubId} filter={{ seriesId, teamId }} choices={<Box h={10} />} />
          ),
        },
        { label: t('POINT_TABLE'), component: <PointsTableScreen {...tab} /> },
        { label: t('PLAYER_STATS'), component: <PlayerStatsScreen {...tab} /> },
        { label: t('ALBUMS'), component: <AlbumsScreen {...tab} /> },
      ]}
    />
  )
}
