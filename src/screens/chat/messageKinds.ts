import type { TextKey } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'

/** How messages are named that aren't read as texts. Others write the kind, which may be "constructor". */
export const messageKinds = new Map<string, { icon: IconName; label: TextKey }>([
  ['IMAGE', { icon: 'image', label: 'IMAGE' }],
  ['VIDEO', { icon: 'video', label: 'VIDEO' }],
  ['LOCATION', { icon: 'place', label: 'LIVE_LOCATION' }],
])
