import { EditionSettings } from '#/core/settings'
import type { TextKey } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'

import type { TabRoute } from './routes'

interface Tab {
  name: TabRoute
  /** The centre button has neither label nor icon of its own. */
  label?: TextKey
  icon?: IconName
}

/** The five slots of the bar. An edition without international news scores there, one without chat streams. */
export const tabs = (): Tab[] => [
  { name: 'Home', label: 'HOME', icon: 'home' },
  { name: 'My Games', label: 'MY_GAMES', icon: 'trophy' },
  { name: 'More' },
  EditionSettings.hideInternational
    ? { name: 'Score', label: 'LIVE_SCORING', icon: 'edit' }
    : { name: 'International', label: 'INTERNATIONAL', icon: 'flash' },
  EditionSettings.hideChat
    ? { name: 'Stream', label: 'LIVE_STREAMING', icon: 'video' }
    : { name: 'Chat', label: 'CHAT', icon: 'chat' },
]

/** The tab that the app starts on when nothing asks for another. */
export const firstTab = (isGuest: boolean): TabRoute =>
  isGuest && !EditionSettings.hideInternational ? 'International' : 'My Games'
