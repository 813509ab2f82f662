/*
 * Maps each availability code to its title, icon and colour, and draws the code as a white icon on
 * a coloured disc.
 */
import type { AvailabilityCode } from '#/api/fixtures'
import type { TextKey } from '#/i18n'
import type { IconName } from '#/ui/icons/icons'
import { Box } from '#/ui/kit/Box'
import { Icon } from '#/ui/kit/Icon'
import { newDesignColors } from '#/ui/theme/palettes'

/**
 * The Record type demands an entry for each code, so a code added to AvailabilityCode fails to
 * compile until it is described here.
 */
export const availabilities: Record<AvailabilityCode, { title: TextKey; icon: IconName; color: string }> = {
  A: { title: 'AVAILABLE', icon: 'check', color: newDesignColors.liveGreen },
  NA: { title: 'NOT_AVAILABLE', icon: 'close', color: newDesignColors.liveRed },
  NS: { title: 'NOT_SURE', icon: 'question', color: newDesignColors.yellow },
}

export function AvailabilityIcon({ code, size = 19 }: { code: AvailabilityCode; size?: number }) {
  // The radius equals the full side, which is more than enough for a circle, and the icon scales
  // along: size 19 gives an icon of 12.35.
  const { icon, color } = availabilities[code]
  return (
    <Box w={size} h={size} rounded={size} bg={color} style={{ alignItems: 'center', justifyContent: 'center' }}>
      <Icon name={icon} size={size * 0.65} color={newDesignColors.white} />
    </Box>
  )
}
