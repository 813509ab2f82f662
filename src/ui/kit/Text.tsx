import { Text as NativeText, type StyleProp, type TextProps as NativeTextProps, type TextStyle } from 'react-native'

import { fontSizes, tokens, type FontSize } from '../theme/tokens'
import { plainText, variants, type TextVariant } from '../theme/variants'
import { splitStyleProps, type StyleProps } from './styleProps'

export interface TextProps extends NativeTextProps, StyleProps {
  variant?: TextVariant
  size?: FontSize
  color?: string
  /** One line, ended with an ellipsis. */
  isTruncated?: boolean
  underline?: boolean
}

/** Every text of the app. It doesn't follow the system's font scaling, which would break the scorer's screens. */
export function Text(props: TextProps) {
  const { style, rest } = splitStyleProps<TextStyle, TextProps>(props)
  const { variant, size, color, isTruncated, underline, ...others } = rest
  return (
    <NativeText
      allowFontScaling={false}
      // As on phones; in a browser a double press would mark the whole screen.
      selectable={false}
      {...(isTruncated && { numberOfLines: 1, ellipsizeMode: 'tail' })}
      {...others}
      style={
        [
          plainText,
          size && { fontSize: fontSizes[size] },
          variant && variants.text[variant],
          color && { color },
          underline && underlined,
          style,
        ] as StyleProp<TextStyle>
      }
    />
  )
}

const underlined: TextStyle = { textDecorationLine: 'underline' }

/** A text that looks like a link. */
export const LinkText = (props: TextProps) => (
  <Text underline color={tokens.info700} accessibilityRole="link" {...props} />
)
