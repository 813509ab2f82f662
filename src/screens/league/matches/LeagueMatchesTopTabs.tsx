/*
 * Puts a results list and a schedule list behind two tabs and passes both the same list props, so
 * they show the same page, club and filter.
 */
import { useTranslation } from '#/i18n'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { newDesignColors } from '#/ui/theme/palettes'

import type { MatchListProps } from './matchList'
import { ResultsScreen } from './ResultsScreen'
import { ScheduleScreen } from './ScheduleScreen'

/**
 * These must equal the `key` values in `data` below, because the cast in `onChangeTab` isn't
 * checked at run time.
 */
export type MatchListKey = 'Results' | 'Schedule'

interface LeagueMatchesTopTabsProps extends MatchListProps {
  /**
   * Handed on as the default tab.
   */
  selectedTab?: MatchListKey
  onChangeTab?: (key: MatchListKey) => void
}

/** What has been played and what is to come, on the page of a league, a series or a team. */
export function LeagueMatchesTopTabs({ selectedTab, onChangeTab, ...list }: LeagueMatchesTopTabsProps) {
  const { t } = useTranslation()
  return (
    <Tabs
      tabType="normal"
      activeTextColor={newDesignColors.primaryColor}
      defaultTab={selectedTab}
      onChangeTab={(key) => onChangeTab?.(key as MatchListKey)}
      data={[
        { key: 'Results', title: t('RESULTS'), children: <ResultsScreen {...list} /> },
        { key: 'Schedule', title: t('SCHEDULE'), children: <ScheduleScreen {...list} /> },
      ]}
    />
  )
}
