import { colors } from './palettes'

/** The kit's own values. In styles they are written with a "$" before the name. */
export const tokens = {
  white: '#FFFFFF',
  black: '#000000',
  primaryColor1: colors.primaryColor1,
  coolGray700: '#374151',
  primary400: '#66B5E7',
  primary700: '#0085CC',
  textLight0: '#FCFCFC',
  textLight400: '#A3A3A3',
  textLight500: '#8C8C8C',
  textLight700: '#525252',
  textLight800: '#404040',
  textLight900: '#262627',
  backgroundLight300: '#D5D4D4',
  backgroundLight500: '#8E8E8E',
  backgroundLight900: '#272625',
  borderLight400: '#A5A3A3',
  error700: '#B91C1C',
  info700: '#0369A1',
  yellow500: '#EAB308',
} as const

/** Steps of the text size scale by name, for `size` on texts. */
export const fontSizes = {
  '2xs': 10,
  xs: 12,
  sm: 14,
  md: 16,
  lg: 18,
  xl: 20,
  '2xl': 24,
  '3xl': 30,
  '4xl': 36,
  '5xl': 48,
  '6xl': 60,
} as const
export type FontSize = keyof typeof fontSizes

/** What a "$" value stands for: a colour by name, a text size by step, or a space of four points a step ("$3" is 12). */
export function resolveToken(value: unknown) {
  if (typeof value !== 'string' || !value.startsWith('$')) return value
  const name = value.slice(1)
  return tokens[name as keyof typeof tokens] ?? fontSizes[name as FontSize] ?? Number(name) * 4
}
