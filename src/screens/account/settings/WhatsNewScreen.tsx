import { Text } from '#/ui/kit/Text'

export default function WhatsNewScreen() {
  return (
    <Text variant="mediumText14Black" p={13}>
      Version : 5.0.1
    </Text>
  )
}
