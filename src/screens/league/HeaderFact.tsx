import { decodeEntities } from '#/core/decodeEntities'
import { Text } from '#/ui/kit/Text'

/** One line under the name of a team or a series. */
export const HeaderFact = ({ title, value }: { title: string; value?: string }) => (
  <Text variant="regularText12DotColor">
    {title} <Text variant="mediumText12Black">{decodeEntities(value)}</Text>
  </Text>
)
