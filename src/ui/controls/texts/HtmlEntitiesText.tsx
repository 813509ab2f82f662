import { decodeEntities } from '#/core/decodeEntities'

import { Text, type TextProps } from '../../kit/Text'

interface HtmlEntitiesTextProps extends Omit<TextProps, 'children'> {
  text?: string | number | null
}

/** For names and labels from the service, which may hold character references such as "&amp;". */
export const HtmlEntitiesText = ({ text, variant = 'mediumText12Black', ...props }: HtmlEntitiesTextProps) => (
  <Text variant={variant} {...props}>
    {decodeEntities(text || '')}
  </Text>
)
