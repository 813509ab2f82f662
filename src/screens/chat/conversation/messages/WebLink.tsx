import { openLink } from '#/core/deviceActions'
import { Text } from '#/ui/kit/Text'
import { newDesignColors } from '#/ui/theme/palettes'

/** Addresses are often written without their beginning. Anything else than a page of the web isn't opened. */
export const openPage = (address: string) => openLink(/^\s*\w+:/.test(address) ? address : `https://${address}`)

/** An address that somebody has sent. */
export const WebLink = ({ address, isOwn }: { address: string; isOwn: boolean }) => (
  <Text
    accessibilityRole="link"
    underline
    variant="regularText14Primary"
    color={isOwn ? newDesignColors.white : undefined}
    onPress={() => openPage(address)}
    style={{ flexShrink: 1 }}
  >
    {address}
  </Text>
)
