/*
 * Loads three answers for one player and shows them as a batting and a bowling tab. The summary
 * answer gives the totals at the top of both tabs, while each tab takes its detailed figures from
 * its own answer. A parent can reload all three together through the ref.
 */
import { useImperativeHandle, type Ref } from 'react'

import { getPlayerBattingStatsThunk, getPlayerBowlingStatsThunk, getStatsThunk } from '#/api/statistics'
import { useAnswer } from '#/core/answers/useAnswer'
import { useTranslation } from '#/i18n'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { newDesignColors } from '#/ui/theme/palettes'

import { careerTotals } from './careerTotals'
import { StatisticsScreen } from './StatisticsScreen'

interface PlayerStatisticsTopTabsProps {
  /**
   * The promise settles when all three reloads have succeeded or as soon as one rejects.
   */
  ref?: Ref<{ onRefresh: () => Promise<unknown> }>
  playerId: number
}

/** A player's career with the bat and with the ball. */
export function PlayerStatisticsTopTabs({ ref, playerId }: PlayerStatisticsTopTabsProps) {
  const { t } = useTranslation()
  const stats = useAnswer(getStatsThunk, { playerId }, { onFocus: true })
  const batting = useAnswer(getPlayerBattingStatsThunk, { playerId }, { onFocus: true })
  const bowling = useAnswer(getPlayerBowlingStatsThunk, { playerId }, { onFocus: true })
  const answers = [stats, batting, bowling]
  // Without a dependency list the handle is renewed on each render, so it calls the reload
  // functions of the latest answers.
  useImperativeHandle(ref, () => ({ onRefresh: () => Promise.all(answers.map(({ reload }) => reload())) }))

  // This return has to stay below the hooks, which must run in the same order on every render.
  // While it shows the loader the tabs are unmounted, and the filters saved in them are lost.
  if (answers.some(({ isLoading }) => isLoading)) return <LoaderComponent />
  // Without summary data the totals are dashes, and the tabs can still show their own figures.
  const totals = careerTotals(stats.data)
  return (
    <Tabs
      tabType="normal"
      activeTextColor={newDesignColors.primaryColor}
      data={[
        {
          key: 'Batting',
          title: t('BATTING'),
          children: (
            <StatisticsScreen
              key="batting"
              type="batting"
              answer={batting}
              totals={[
                [t('MATCHES'), totals.batting.matches],
                [t('RUNS'), totals.batting.runs],
              ]}
            />
          ),
        },
        {
          key: 'Bowling',
          title: t('BOWLING'),
          children: (
            <StatisticsScreen
              key="bowling"
              type="bowling"
              answer={bowling}
              totals={[
                [t('MATCHES'), totals.bowling.matches],
                [t('WICKETS'), totals.bowling.wickets],
              ]}
            />
          ),
        },
      ]}
    />
  )
}
