import { useState } from 'react'

import { useTranslation } from '#/i18n'
import type { SwiperTab } from '#/ui/controls/tabs/SwiperTabs'

import { CreateScheduleButton } from './CreateScheduleButton'
import { LeagueMatchesTopTabs, type MatchListKey } from './LeagueMatchesTopTabs'
import type { MatchListProps } from './matchList'

/** The tab "Matches" of a league's, series' or team's page. It comes back to the list that was chosen last. */
export function useMatchesTab(list: MatchListProps): SwiperTab {
  const { t } = useTranslation()
  const [selectedTab, setSelectedTab] = useState<MatchListKey>()
  return {
    label: t('MATCHES'),
    component: <LeagueMatchesTopTabs {...list} selectedTab={selectedTab} onChangeTab={setSelectedTab} />,
    render: selectedTab === 'Schedule' && <CreateScheduleButton {...list} isFloating />,
  }
}
