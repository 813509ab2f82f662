/*
 * Turns short layout props into ordinary styles and separates them from the props that a component
 * passes on. One table of aliases serves both the types and the lookup, so a name added there is
 * accepted and translated at once.
 */
import type { StyleProp, ViewStyle } from 'react-native'

import { resolveToken } from '../theme/tokens'

/** The short names in which controls and screens write their layout. */
const aliases = {
  bg: 'backgroundColor',
  bgColor: 'backgroundColor',
  h: 'height',
  w: 'width',
  p: 'padding',
  px: 'paddingHorizontal',
  py: 'paddingVertical',
  pt: 'paddingTop',
  pb: 'paddingBottom',
  pr: 'paddingRight',
  pl: 'paddingLeft',
  m: 'margin',
  mx: 'marginHorizontal',
  my: 'marginVertical',
  mt: 'marginTop',
  mb: 'marginBottom',
  mr: 'marginRight',
  ml: 'marginLeft',
  rounded: 'borderRadius',
} as const
type Aliases = typeof aliases
/**
 * Each alias takes what its long style name takes, or a string starting with `$`, which
 * `resolveToken` handles.
 */
type AliasProps = { [Alias in keyof Aliases]?: ViewStyle[Aliases[Alias]] | `$${string}` }

const shadow = (x: number, y: number, radius: number, opacity: number): ViewStyle => ({
  boxShadow: `${x}px ${y}px ${radius}px rgba(39, 38, 37, ${opacity})`,
})

const shadows = {
  hardShadow: {
    '1': shadow(-2, 2, 8, 0.5),
    '2': shadow(0, 3, 8, 0.5),
    '3': shadow(2, 2, 8, 0.5),
    '4': shadow(0, -3, 8, 0.5),
    '5': shadow(0, 3, 8, 0.2),
  },
  softShadow: {
    '1': shadow(0, 0, 10, 0.1),
    '2': shadow(0, 0, 20, 0.1),
    '3': shadow(0, 0, 30, 0.1),
    '4': shadow(0, 0, 40, 0.1),
  },
} as const

export interface StyleProps extends AliasProps {
  hardShadow?: keyof typeof shadows.hardShadow
  softShadow?: keyof typeof shadows.softShadow
}

/** Parts the layout names from the other props. The caller's own `style` wins over them. */
export function splitStyleProps<Style, Props extends StyleProps & { style?: StyleProp<Style> }>(props: Props) {
  const short: Record<string, unknown> = {}
  const others: Record<string, unknown> = {}
  // Props are read in the order they were written, so of two that set the same style the later
  // wins: `bg` and then `bgColor` leaves the colour of `bgColor`.
  for (const [name, value] of Object.entries(props)) {
    if (name in aliases) short[aliases[name as keyof Aliases]] = resolveToken(value)
    else if (name === 'hardShadow' || name === 'softShadow') {
      // Both kinds of shadow set `boxShadow`, so they replace each other and don't add up. An
      // undefined value adds nothing.
      Object.assign(short, (shadows[name] as Record<string, ViewStyle>)[value as string])
    } else if (name !== 'style') others[name] = value
  }
  return {
    style: [short, props.style] as StyleProp<Style>,
    rest: others as Omit<Props, keyof StyleProps | 'style'>,
  }
}
