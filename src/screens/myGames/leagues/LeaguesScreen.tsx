/*
 * Lists leagues with the recently opened ones in front, and opens the one that is pressed. The
 * recent ones are a copy in state of what the device has stored; it is read again on focus and on
 * refresh, and merged with the service's answer by `recentFirst`.
 */
import { useFocusEffect } from '@react-navigation/native'
import { useCallback, useState } from 'react'
import { useSelector } from 'react-redux'

import { getleaguesThunk, type LeagueListItem } from '#/api/leagues'
import { useAnswer } from '#/core/answers/useAnswer'
import { isEdition } from '#/core/settings'
import { getSkipLogin } from '#/core/state/selectors'
import { dispatch } from '#/core/state/storeRef'
import { useTranslation } from '#/i18n'
import { LeagueCard } from '#/screens/shared/LeagueCard'
import { setSelectedLeague } from '#/screens/shared/leagueSlice'
import { openLeague } from '#/screens/shared/openLeague'
import { chooseLeague } from '#/screens/shared/scoringLeague'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { TabList } from '#/ui/controls/tabs/TabList'

import { recentFirst, recentLeagues, rememberLeague } from './recentLeagues'

/** The leagues of the user or of the edition, after those that he has opened last. */
export function LeaguesScreen() {
  const { t } = useTranslation()
  const isGuest = Boolean(useSelector(getSkipLogin))
  const answer = useAnswer(getleaguesThunk, isGuest && !isEdition() ? undefined : {}, { onFocus: true })

  // Read when the page comes into sight: the cards don't change places under the finger.
  const [recent, setRecent] = useState(recentLeagues)
  // Must keep its identity: `useFocusEffect` runs again for a new callback, and as each read sets
  // a new array, an unstable one would render without end.
  const readRecent = useCallback(() => setRecent(recentLeagues()), [])
  useFocusEffect(readRecent)

  const open = (league: LeagueListItem) => {
    dispatch(setSelectedLeague(league))
    if (openLeague(league)) chooseLeague(league)
    // Writes to storage only, leaving `recent` as it is. It also runs when `openLeague` returns
    // false and the league isn't chosen for scoring.
    rememberLeague(league)
  }
  return (
    <TabList
      data={answer.isLoading ? [] : recentFirst(recent, answer.data)}
      keyOf={({ clubId }) => clubId}
      renderRow={(league) => <LeagueCard league={league} onPress={open} />}
      empty={<NothingThere answer={answer} text={t('MY_GAMES_LEAGUES_EMPTY')} />}
      onRefresh={() => {
        readRecent()
        return answer.reload()
      }}
    />
  )
}
