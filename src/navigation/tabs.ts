import type { ComponentType } from 'react'

import { EditionSettings } from '#/core/settings'
import type { TextKey } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'

import { rootRoutes } from './rootRoutes'
import type { TabRoute, TabRoutes } from './routes'
import { screenLater } from './screenLater'

interface Tab<Name extends TabRoute = TabRoute> {
  name: Name
  screen: ComponentType
  params?: TabRoutes[Name]
  /** The centre button has neither label nor icon of its own. */
  label?: TextKey
  icon?: IconName
}

/** The centre button opens a sheet. */
const nothing = () => null
const home = screenLater(() => import('#/screens/home/HomeScreen'))
const myGames = screenLater(() => import('#/screens/myGames/MyGamesScreen'))
const chat = screenLater(() => import('#/screens/chat/ChatScreen'))
const international = screenLater(() => import('#/screens/news/InternationalScreen'))

/** The five slots of the bar. An edition without international news scores there, one without chat streams. */
export function tabs(): Tab[] {
  const { hideInternational, hideChat, showLeagueDetailsInHome } = EditionSettings
  const liveMatches = rootRoutes.liveScoringScreen.screen
  return [
    {
      name: 'Home',
      screen: showLeagueDetailsInHome ? rootRoutes.LeagueTabs.screen : home,
      label: 'HOME',
      icon: 'home',
    },
    { name: 'My Games', screen: myGames, label: 'MY_GAMES', icon: 'trophy' },
    { name: 'More', screen: nothing },
    hideInternational
      ? { name: 'Score', screen: liveMatches, params: { type: 'scoring' }, label: 'LIVE_SCORING', icon: 'edit' }
      : { name: 'International', screen: international, label: 'INTERNATIONAL', icon: 'flash' },
    hideChat
      ? { name: 'Stream', screen: liveMatches, params: { type: 'streaming' }, label: 'LIVE_STREAMING', icon: 'video' }
      : { name: 'Chat', screen: chat, label: 'CHAT', icon: 'chat' },
  ]
}

/** The tab that the app starts on when nothing asks for another. */
export const firstTab = (isGuest: boolean): TabRoute =>
  isGuest && !EditionSettings.hideInternational ? 'International' : 'My Games'
