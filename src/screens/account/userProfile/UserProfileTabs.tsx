/*
 * Loads a profile by the ids of the route and lays out its header, tabs, advertisement and
 * loaders. The details come first, as they may supply the account id that the social data need;
 * the connections don't hold up the page. The header gets reload and run from here, and work given
 * to run decides with hidesPage whether the page is blurred or fully covered. The player's number,
 * from the route or else from the details, feeds all the tabs that load something.
 */
import { useRoute, type RouteProp } from '@react-navigation/native'
import { useRef, useState } from 'react'

import { getConnectionsListThunk, getUserDetailsThunk, getUserSocialDataThunk } from '#/api/people'
import { useAnswer } from '#/core/answers/useAnswer'
import { fullName } from '#/core/format'
import { stickyFooterAdUnitId } from '#/core/settings'
import { useTranslation } from '#/i18n'
import type { RootRoutes } from '#/navigation/routes'
import { AdBanner } from '#/ui/ads/ads'
import { BgLoader } from '#/ui/controls/placeholders/BgLoader'
import { EmptyDataComponent } from '#/ui/controls/placeholders/EmptyDataComponent'
import { LoaderComponent } from '#/ui/controls/placeholders/LoaderComponent'
import { NothingThere } from '#/ui/controls/placeholders/NothingThere'
import { SwiperTabs, type SwiperTab } from '#/ui/controls/tabs/SwiperTabs'
import { Box } from '#/ui/kit/Box'
import { useBusy } from '#/ui/kit/useBusy'

import { AboutScreen } from './AboutScreen'
import { PlayerAnalyticsTopTabs } from './analytics/PlayerAnalyticsTopTabs'
import { PlayerStatisticsTopTabs } from './career/PlayerStatisticsTopTabs'
import { MatchesScreen } from './MatchesScreen'
import { ProfileHeader } from './ProfileHeader'

/** The profile of a user or a player. */
export default function UserProfileTabs() {
  const { userId, playerId } = useRoute<RouteProp<RootRoutes, 'UserProfileTabs'>>().params
  const { t } = useTranslation()
  // Scorecards may name players of whom no id is known. Asked for nobody, the service would tell of the user himself.
  const asked = Number(playerId ?? userId) ? { userId, playerId } : undefined
  // The player id goes before the user id, and ?? falls back only from null or undefined. With
  // playerId 0 and userId 5 nothing is asked, since 0 is kept and counts as no id.
  const details = useAnswer(getUserDetailsThunk, asked, { onFocus: true })
  const user = details.data
  // When the route has only a player, the account is known once the details are there, and the
  // social data are not asked for until then.
  const account = userId ?? user?.userId
  const social = useAnswer(getUserSocialDataThunk, account ? { playerId: account } : undefined, { onFocus: true })
  const connections = useAnswer(getConnectionsListThunk, asked, { onFocus: true })
  // Covers the three answers of this page; those of the tabs are loaded and reloaded by the tabs
  // themselves.
  const reload = () => Promise.all([details, social, connections].map((answer) => answer.reload()))

  const ref = useRef<{ onRefresh: () => Promise<unknown> }>(null)
  const { isBusy, run } = useBusy()
  // Has an effect only together with isBusy, so it needn't be reset when the work ends.
  const [isHidden, setIsHidden] = useState(false)
  const [isSaving, setIsSaving] = useState(false)

  if (details.isLoading || social.isLoading) return <LoaderComponent />
  // An empty object counts as no user. The check comes after all the hooks, whose number must not
  // depend on what was loaded.
  if (!user || !Object.keys(user).length) return <NothingThere answer={details} text={t('NO_DATA_FOUND')} />

  // The assertion holds because something was asked only with a non-zero id: if there is no
  // playerId by now, it was the userId.
  const ids = playerId ? { playerId } : { userId: userId! }
  // Without a player in either place this is NaN, or 0 for an empty string. Both are falsy, which
  // leaves the tabs empty further down.
  const player = Number(playerId ?? user.playerID)
  const tabs: SwiperTab[] = [
    {
      label: t('USER_PROFILE_ABOUT'),
      ref,
      component: <AboutScreen ref={ref} ids={ids} user={user} playerId={player} connections={connections.data} />,
    },
    { label: t('USER_PROFILE_MATCHES'), component: <MatchesScreen playerId={player} /> },
    {
      label: t('USER_PROFILE_STATISTICE'),
      ref,
      component: <PlayerStatisticsTopTabs ref={ref} playerId={player} />,
    },
    {
      label: t('USER_PROFILE_ANALYTICS'),
      component: <PlayerAnalyticsTopTabs playerId={player} name={fullName(user)} />,
    },
    { label: t('USER_PROFILE_GALLERY'), component: <EmptyDataComponent title="Gallery Screen" hideImage /> },
  ]
  // Of the loaders at the end at most one is drawn: the full-screen one if the running work hides
  // the page, otherwise the blur for running work or for a picture being saved.
  return (
    <>
      <Box style={{ flex: 1 }}>
        <SwiperTabs
          // An account without a player has nothing to show in them.
          tabs={player ? tabs : []}
          initialTab={1}
          onRefreshCallback={reload}
          Header={
            <ProfileHeader
              ids={ids}
              user={user}
              social={social.data}
              reload={reload}
              run={(work, { hidesPage = false } = {}) => {
                // Set on each call, so work without options goes back to false after earlier work
                // has hidden the page.
                setIsHidden(hidesPage)
                void run(work)
              }}
              setIsSaving={setIsSaving}
            />
          }
        />
      </Box>
      <AdBanner adUnitId={stickyFooterAdUnitId.id} />
      {isBusy && isHidden ? <LoaderComponent isFullScreen /> : (isBusy || isSaving) && <BgLoader />}
    </>
  )
}
