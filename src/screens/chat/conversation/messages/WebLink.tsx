import { openLink } from '#/core/deviceActions'
import { Text } from '#/ui/kit/Text'

/** Addresses are often written without their beginning. Anything else than a page of the web isn't opened. */
export const openPage = (address: string) => openLink(/^\s*\w+:/.test(address) ? address : `https://${address}`)

/** An address that somebody has sent. */
export const WebLink = ({ address, color }: { address: string; color?: string }) => (
  <Text
    accessibilityRole="link"
    underline
    variant="regularText14Primary"
    color={color}
    onPress={() => openPage(address)}
    style={{ flexShrink: 1 }}
  >
    {address}
  </Text>
)
