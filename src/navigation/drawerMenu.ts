/*
 * Builds the side menu as a list of titles, icons and actions, leaving out rows according to the
 * edition's settings and to whether the caller asks for a guest. The list is made anew on each
 * call, so it follows settings that have changed since the last one. Nothing opens while it is
 * built: each row holds a function for a later press.
 */
import { withAccount } from '#/core/session/guestMode'
import { EditionSettings, isEdition, WEB_APP_URL } from '#/core/settings'
import type { TextKey } from '#/i18n'
import { openWebPage } from '#/screens/shared/openWebPage'
import type { IconName } from '#/ui/icons/icons'

import { openScreen, openTab } from './navigate'
import { openScoring, openStreaming } from './openLiveMatches'
import type { PartnerName } from './PartnerLogo'
import { rateApp, shareApp } from './shareApp'

interface MenuItem {
  title: TextKey
  icon: IconName | PartnerName
  open: () => unknown
}

/** The rows of the side menu, for a guest or for whoever is signed in. */
export function drawerMenu(isGuest: boolean): MenuItem[] {
  const { hideInternational, hideStreaming } = EditionSettings
  // A condition that doesn't hold leaves `false` in its row's place, which the filter at the end
  // drops without changing the order. A guest outside an edition, with both hide settings on,
  // keeps 12 of the 17 rows.
  const rows: (MenuItem | false)[] = [
    { title: 'HOME', icon: 'home', open: () => openTab('Home') },
    !hideInternational && { title: 'INTERNATIONAL', icon: 'flash', open: () => openTab('International') },
    { title: 'SEARCH', icon: 'search', open: () => openScreen('SearchScreen') },
    { title: 'MY_LEAGUES', icon: 'trophy', open: () => openTab('My Games', { screen: 'Leagues' }) },
    { title: 'MY_MATCHES', icon: 'matches', open: () => openTab('My Games', { screen: 'Matches' }) },
    { title: 'My_SCHEDULES', icon: 'calendar', open: () => openTab('My Games', { screen: 'Schedule' }) },
    { title: 'LIVE_SCORING', icon: 'edit', open: openScoring },
    !hideStreaming && { title: 'LIVE_STREAMING', icon: 'video', open: openStreaming },
    !isGuest && { title: 'LOCAL_STORAGE', icon: 'briefcase', open: () => openScreen('LocalStorageScreen') },
    !isGuest && { title: 'ASSESSMENTS', icon: 'book', open: () => openScreen('RecommendedAssessmentsScreen') },
    {
      title: 'REGISTER_LEAGUE',
      icon: 'userAdd',
      // Guests see this row too, so it goes through `withAccount`. LOCAL_STORAGE and ASSESSMENTS
      // open directly, since guests don't get those rows.
      open: () => withAccount(() => openScreen('CreateLeagueScreen')),
    },
    { title: 'SETTINGS', icon: 'settings', open: () => openScreen('SettingsScreen') },
    !isEdition() && { title: 'SHARE_THE_APP', icon: 'share', open: shareApp },
    !isEdition() && { title: 'RATE_THE_APP', icon: 'star', open: rateApp },
    !isGuest &&
      !isEdition() && {
        title: 'OLD_APP',
        icon: 'phone',
        open: () => openWebPage(WEB_APP_URL),
      },
    { title: 'QUILLON', icon: 'quillon', open: () => openScreen('QuillonScreen') },
    { title: 'FLUXEN', icon: 'fluxen', open: () => openScreen('FluxenContactScreen') },
  ]
  return rows.filter((row) => row !== false)
}
