import { Text } from '#/ui/kit/Text'

/** A link inside a line of text. */
export const TextLink = ({ text, onPress }: { text: string; onPress: () => void }) => (
  <Text variant="mediumText12Primary" accessibilityRole="link" onPress={onPress}>
    {text}
  </Text>
)
