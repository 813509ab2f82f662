import { HStack } from '../../kit/Box'
import { Text } from '../../kit/Text'

export interface StatItem {
  title: string
  value: string
  /** Stands behind the value, such as the balls that the runs took. */
  inBracketValue?: number | string
}

/** A figure with its name. */
export const Stats = ({ title, value, inBracketValue }: StatItem) => (
  <HStack style={{ gap: 4 }}>
    <Text variant="mediumText11DotColor">{title}</Text>
    <Text variant="semiBoldText11Black">
      {value}
      {inBracketValue && inBracketValue !== '0' ? `(${inBracketValue})` : ''}
    </Text>
  </HStack>
)
