import { useState } from 'react'

import { getPlayerActiveYearsThunk } from '#/api/playerInsights'
import { useAnswer } from '#/core/answers/useAnswer'
import { EditionSettings } from '#/core/settings'
import { getSelectedLeague } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { Tabs } from '#/ui/controls/tabs/Tabs'
import { newDesignColors } from '#/ui/theme/palettes'

import { BatterAnalytics } from './BatterAnalytics'
import { BowlerAnalytics } from './BowlerAnalytics'

interface PlayerAnalyticsTopTabsProps {
  playerId: number
  name: string
}

/** What can be read from all balls of a player, with the bat and with the ball. */
export function PlayerAnalyticsTopTabs({ playerId, name }: PlayerAnalyticsTopTabsProps) {
  const { t } = useTranslation()
  const [league] = useState(() => getSelectedLeague(getState()))
  const { data: years } = useAnswer(getPlayerActiveYearsThunk, { playerId })
  // A profile knows no league: it is the one that was looked at last, or that of the edition.
  const clubId = league?.clubId || Math.max(0, EditionSettings.customClubId)
  const player = { playerId, name, clubId, years }
  return (
    <Tabs
      tabType="normal"
      activeTextColor={newDesignColors.primaryColor}
      data={[
        { key: 'Batting', title: t('BATTING'), children: <BatterAnalytics player={player} /> },
        { key: 'Bowling', title: t('BOWLING'), children: <BowlerAnalytics player={player} /> },
      ]}
    />
  )
}
