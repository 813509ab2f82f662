/*
 * Shows one match as a header over swipeable tabs, with an advertisement under some of them and a
 * dialog for sharing. The answers about the match are asked for here and handed to the tabs, the
 * header and the dialog as one set of props. usePageHeader connects the buttons of the navigation
 * bar to this screen's reload and sharing state.
 */
import { useNavigation, useRoute, type RouteProp } from '@react-navigation/native'
import { useEffect, useEffectEvent, useState } from 'react'

import { getMatchHeadersInfoThunk, getMatchInfoThunk } from '#/api/matches'
import { getBallByBallThunk } from '#/api/scorecards'
import { useAnswer } from '#/core/answers/useAnswer'
import { decodeEntities } from '#/core/decodeEntities'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { HeaderNavigation } from '#/navigation/headers'
import type { RootRoutes } from '#/navigation/routes'
import { AdBanner } from '#/ui/ads/ads'
import { refresh } from '#/ui/controls/dialogs/told'
import { SwiperTabs } from '#/ui/controls/tabs/SwiperTabs'
import { useBusy } from '#/ui/kit/useBusy'

import { MatchHeader } from './header/MatchHeader'
import { MatchVideo } from './header/MatchVideo'
import { ShareMatch } from './header/ShareMatch'
import { isMatchComplete, overSince } from './isMatchComplete'
import { FULL_SCORECARD_TAB, LIVE_TAB, matchTabs, reloadTab, tabsWithAd, type MatchTabProps } from './matchTabs'
import { WithPageFoot } from './PageFoot'

/** The match centre: one match, live or over, under its card. */
export default function ScoreCardScreen() {
  const { t } = useTranslation()
  const { match, initialTab, showVideo } = useRoute<RouteProp<RootRoutes, 'ScoreCardScreen'>>().params
  // Kept in state so that each render passes the same object, with the ids as numbers.
  const [ids] = useState({ clubId: Number(match.clubId), matchId: Number(match.matchId) })
  const info = useAnswer(getMatchInfoThunk, ids, { onFocus: true })
  const headers = useAnswer(getMatchHeadersInfoThunk, ids, { onFocus: true })
  // The headers may arrive after the first render, so this can turn true while the screen is open.
  const isOver = isMatchComplete(match, headers.data)
  const finalSince = overSince(ids.matchId, isOver)
  // Several tabs open with it.
  useAnswer(getBallByBallThunk, ids, { onFocus: true, finalSince })

  // Judged by the route's match alone, as no headers need have come yet. Being state, it does not
  // move the reader to another tab when the match ends. The ?? lets an initialTab of 0 count as a
  // choice.
  const [firstTab] = useState(initialTab ?? (isMatchComplete(match) ? FULL_SCORECARD_TAB : LIVE_TAB))
  const [tab, setTab] = useState(firstTab)
  // Reloads what the open tab shows, not all tabs.
  const reload = () => reloadTab(tab, ids, info.data?.fixtureId)
  const { isSharing, setIsSharing } = usePageHeader(match, reload)

  const known: MatchTabProps = {
    ...ids,
    match,
    info: info.data,
    headers: headers.data,
    headersAt: headers.answeredAt,
    isMatchComplete: isOver,
    finalSince,
  }
  return (
    <WithPageFoot>
      <SwiperTabs
        initialTab={firstTab}
        selectedTabIndex={setTab}
        onRefreshCallback={reload}
        Header={showVideo ? <MatchVideo match={match} /> : <MatchHeader {...known} />}
        tabs={matchTabs.map(({ title, Page }, index) => ({
          label: t(index === LIVE_TAB && known.isMatchComplete ? 'COMMENTARY' : title),
          component: <Page {...known} />,
        }))}
      />
      {tabsWithAd.includes(tab) && <AdBanner adUnitId={stickyFooterAdUnitId.id} />}
      <ShareMatch {...known} isVideo={showVideo} isOpen={isSharing} onClose={() => setIsSharing(false)} />
    </WithPageFoot>
  )
}

/** Gives the bar over the page its title and what its buttons do. */
function usePageHeader(match: MatchTabProps['match'], onReload: () => Promise<unknown>) {
  const navigation = useNavigation<HeaderNavigation>()
  const [isSharing, setIsSharing] = useState(false)
  const { isBusy, run } = useBusy()
  // An effect event always calls the latest onReload, and so reloads the tab open now. As a
  // dependency, onReload would run the effect below on every render, since the screen makes a new
  // function each time.
  const reload = useEffectEvent(() => void run(() => refresh(onReload)))
  const { teamOneName = '', teamTwoName = '' } = match
  const title = decodeEntities(`${teamOneName} vs ${teamTwoName}`)
  useEffect(() => {
    navigation.setOptions({
      title,
      onPressShare: () => setIsSharing(true),
      onPressRefresh: () => reload(),
      isReloading: isBusy,
    })
  }, [navigation, title, isBusy])
  // The share button sits in the navigation bar but the dialog belongs to the screen, so the state
  // is handed back.
  return { isSharing, setIsSharing }
}
