import { deleteStreamThunk } from '#/api/streams'
import { events, report } from '#/core/analytics'
import { openLink } from '#/core/deviceActions'
import { FLUXEN_INFO_URL } from '#/core/settings'
import { getStoredValueForKey } from '#/core/storage'
import { openScreen } from '#/navigation/navigate'
import type { ActionSheetItem } from '#/ui/controls/dialogs/ActionSheetComponent'

import type { StreamedFixture } from './streaming'

/** What is asked on the way to a stream. */
export type StreamQuestion = 'deviceInfo' | 'recording' | 'transition' | 'deviceId'

interface StreamActions extends StreamedFixture {
  ask: (question: StreamQuestion) => void
  /** Loads the lists again. */
  reload: () => void
}

/** Kept once somebody has read enough about the streaming device. */
export const IGNORE_DEVICE_INFO = 'ignoreFluxenInfo'

/** What can be done with a fixture to stream it. */
export function streamActions({ fixture, section, ask, reload }: StreamActions): ActionSheetItem[] {
  const isStarted = section !== 'UPCOMING_GAMES'
  const isOwn = section === 'PICK_FROM_WHERE_YOU_LEFT'
  const { clubId, matchId, youtubePublicUrl } = fixture
  return [
    {
      title: isOwn ? 'Continue Stream' : 'Stream from Phone',
      action: () => ask(isStarted || getStoredValueForKey<boolean>(IGNORE_DEVICE_INFO) ? 'recording' : 'deviceInfo'),
    },
    {
      title: isOwn ? 'Continue Stream using Fluxen' : 'Stream using Fluxen',
      action: () => {
        if (!isStarted) report(events.initLinkFluxen)
        ask(isStarted ? 'transition' : 'deviceId')
      },
    },
    { title: 'About Fluxen', action: () => void openLink(FLUXEN_INFO_URL) },
    ...(isStarted
      ? [
          { title: 'Play Video', action: () => void (youtubePublicUrl && openLink(youtubePublicUrl)) },
          { title: 'Delete Video', action: () => void deleteStreamThunk({ fixture }).then(reload) },
          { title: 'Overlay Controls', action: () => openScreen('Overlay Controls', { clubId, matchId }) },
        ]
      : []),
    { title: 'Cancel', action: () => {} },
  ]
}
