import type { TextKey } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'

/** How messages are named that aren't read as texts. */
export const messageKinds: Partial<Record<string, { icon: IconName; label: TextKey }>> = {
  IMAGE: { icon: 'image', label: 'IMAGE' },
  VIDEO: { icon: 'video', label: 'VIDEO' },
  LOCATION: { icon: 'place', label: 'LIVE_LOCATION' },
}
