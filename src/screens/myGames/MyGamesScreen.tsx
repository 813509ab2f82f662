/*
 * Puts the four pages of the user's games into swipeable tabs and moves to the tab that the
 * route's params name. Guests get the leagues as they are, and a prompt in place of the other
 * three pages. The params act twice: as the initial tab, and through an effect whenever new ones
 * arrive while the screen is already mounted.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useRef } from 'react'
import { useSelector } from 'react-redux'

import { getSkipLogin } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import type { MyGamesTab, TabRoutes } from '#/navigation/routes'
import { SkipLoginComponent } from '#/ui/controls/placeholders/SkipLoginComponent'
import { SwiperTabs, type SwiperTabsHandle } from '#/ui/controls/tabs/SwiperTabs'
import { Box } from '#/ui/kit/Box'
import { newDesignColors } from '#/ui/theme/palettes'

import { LeaguesScreen } from './leagues/LeaguesScreen'
import { MatchesScreen } from './matches/MatchesScreen'
import { ScheduleScreen } from './schedule/ScheduleScreen'
import { TeamsScreen } from './teams/TeamsScreen'

/**
 * Must stay in the same order as the `tabs` below, since a name is turned into a position here:
 * 'Matches' gives 2, the third tab.
 */
const order: MyGamesTab[] = ['Leagues', 'Schedule', 'Matches', 'Teams']

/** What the user plays in: the first page after signing in. */
export default function MyGamesScreen() {
  const { t } = useTranslation()
  const { params } = useRoute<RouteProp<TabRoutes, 'My Games'>>()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const tabs = useRef<SwiperTabsHandle>(null)

  // Each way here may name a tab, also the one that was named before: the params are new every time.
  useEffect(() => {
    // Without a named tab the user stays where he is.
    if (params?.screen) tabs.current?.changeActiveIndex(order.indexOf(params.screen))
  }, [params])

  return (
    <Box bg={newDesignColors.backgroundColor} style={{ flex: 1 }}>
      <SwiperTabs
        ref={tabs}
        initialTab={params?.screen && order.indexOf(params.screen)}
        tabs={[
          { label: t('LEAGUES'), component: <LeaguesScreen /> },
          { label: t('SCHEDULE'), component: isGuest ? <SkipLoginComponent /> : <ScheduleScreen /> },
          { label: t('MATCHES'), component: isGuest ? <SkipLoginComponent /> : <MatchesScreen /> },
          { label: t('TEAMS'), component: isGuest ? <SkipLoginComponent /> : <TeamsScreen /> },
        ]}
      />
    </Box>
  )
}
