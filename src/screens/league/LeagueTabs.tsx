/*
 * Loads the details of a league and its list of series, and derives from them what the tabs show.
 * One choice of year, series or team is kept here and shared, so changing it in one tab changes
 * the others that use it. DetailsPage draws the header and the tabs, while the two sheets lie over
 * it and are opened through refs.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'
import { useSelector } from 'react-redux'

import { getleaguesDetailsThunk } from '#/api/leagues'
import { getSeriesListThunk } from '#/api/series'
import { useAnswer } from '#/core/answers/useAnswer'
import { EditionSettings } from '#/core/settings'
import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { newestFirst, shownSeries, validChoice, type LeagueFilter } from '#/screens/shared/seriesChoice'
import { leagueLink } from '#/screens/shared/webLinks'
import { ActionSheetComponent, type ActionSheetHandle } from '#/ui/controls/dialogs/ActionSheetComponent'
import type { SwiperTab } from '#/ui/controls/tabs/SwiperTabs'

import { AlbumsScreen } from './albums/AlbumsScreen'
import { ControlPanel, waysToCreateSeries } from './ControlPanel'
import { DetailsPage } from './DetailsPage'
import { DocumentsScreen } from './documents/DocumentsScreen'
import { LeagueFilterRow } from './filter/LeagueFilterRow'
import { FloatingButton } from './FloatingButton'
import { HomeScreen, type HomeScreenHandle } from './home/HomeScreen'
import { LeagueFacts } from './LeagueFacts'
import { useMatchesTab } from './matches/useMatchesTab'
import { PointsTableScreen } from './pointsTable/PointsTableScreen'
import { SeriesScreen } from './series/SeriesScreen'
import { PlayerStatsScreen } from './stats/PlayerStatsScreen'
import { CreateTeamButton } from './teams/CreateTeamButton'
import { TeamsScreen } from './teams/TeamsScreen'

/** The page of a league. */
export default function LeagueTabs() {
  // The page can be opened without params. It then shows the league of the edition, and as `role`
  // is missing too, the user doesn't count as playing in it.
  const { clubId = EditionSettings.customClubId, role } = useRoute<RouteProp<RootRoutes, 'LeagueTabs'>>().params ?? {}
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useAnswer(getleaguesDetailsThunk, { clubId })
  // Asked for here and not in a tab, because the filter, the home tab and the button for a new
  // series all need the list.
  const series = useAnswer(getSeriesListThunk, { clubId })
  const [chosen, onChangeFilter] = useState<LeagueFilter>({})
  const home = useRef<HomeScreenHandle>(null)
  const controlPanel = useRef<ActionSheetHandle>(null)
  const seriesSheet = useRef<ActionSheetHandle>(null)

  const details = answer.data
  const seriesList = newestFirst(series.data?.seriesList)
  // Worked out on every draw from the raw choice and the list at hand, so a reloaded list is taken
  // into account without another state. Everything below should read `filter`, not `chosen`.
  const filter = validChoice(seriesList, chosen)
  // One series for the tabs that can show just one; it may be undefined, for which `ofSeries` is
  // prepared.
  const shown = shownSeries(seriesList, filter, details?.currentSeries)
  // Common to the three filter rows below, which differ in what they add: teams, the shown series,
  // or no choice of series.
  const choices = { clubId, seriesList, filter, onChange: onChangeFilter }
  const createSeries = () => seriesSheet.current?.open()

  // The matches take the whole filter, unlike the tabs with `ofSeries`, which take a single
  // series.
  const matches = useMatchesTab({
    page: 'league',
    clubId,
    filter,
    choices: <LeagueFilterRow {...choices} withTeams />,
  })

  // The tables, the statistics, the teams and the button for a new team share this, so they can't
  // disagree on the series.
  const ofSeries = {
    page: 'league' as const,
    clubId,
    seriesId: shown?.seriesID,
    choices: <LeagueFilterRow {...choices} shown={shown} />,
  }

  // The matches must stay second, as DetailsPage opens on index 1. The ref of the home tab is
  // given both to its screen, which fills it, and to the entry, through which the tabs reach it.
  // The floating button for a new series needs the right, an account and at least one series; an
  // empty list has a button under its text instead. Without a year the series tab gets no filter
  // row.
  const tabs: SwiperTab[] = [
    { label: t('HOME'), ref: home, component: <HomeScreen ref={home} clubId={clubId} seriesList={seriesList} /> },
    matches,
    { label: t('POINT_TABLE'), component: <PointsTableScreen {...ofSeries} /> },
    { label: t('PLAYER_STATS'), component: <PlayerStatsScreen {...ofSeries} year={filter.year} /> },
    {
      label: t('TEAMS'),
      component: <TeamsScreen {...ofSeries} />,
      render: <CreateTeamButton {...ofSeries} isFloating />,
    },
    {
      label: t('SERIES'),
      component: (
        <SeriesScreen
          clubId={clubId}
          year={filter.year}
          choices={filter.year && <LeagueFilterRow {...choices} withoutSeries />}
          onPressCreateSeries={createSeries}
        />
      ),
      render: series.data?.canCreate === 1 && !isGuest && seriesList.length > 0 && (
        <FloatingButton title={t('CREATE_SERIES')} onPress={createSeries} />
      ),
    },
    { label: t('ALBUMS'), component: <AlbumsScreen page="league" clubId={clubId} /> },
    { label: t('DOCUMENTS'), component: <DocumentsScreen clubId={clubId} /> },
  ]
  return (
    <DetailsPage
      owner={{ type: 'league', clubId }}
      answer={{
        ...answer,
        // Stands after the spread, so that it replaces the reload of the details alone. Both
        // requests run side by side and both are awaited; the result is the reply at index 0, that
        // of the details, so the order in the array matters.
        reload: async () => (await Promise.all([answer.reload(), series.reload()]))[0],
      }}
      title={details?.clubName}
      logoFilePath={details?.logoFilePath}
      backGroundImagePath={details?.backGroundImagePath}
      mayEditPictures={details?.canApprovePlayers === 1}
      facts={
        <LeagueFacts
          clubId={clubId}
          details={details}
          isPlaying={role === 'Playing'}
          onPressControlPanel={() => controlPanel.current?.open()}
        />
      }
      link={leagueLink(clubId)}
      tabs={tabs}
    >
      <ControlPanel ref={controlPanel} clubId={clubId} details={details} shown={shown} />
      <ActionSheetComponent ref={seriesSheet} actionSheetItems={waysToCreateSeries(clubId, t)} />
    </DetailsPage>
  )
}
