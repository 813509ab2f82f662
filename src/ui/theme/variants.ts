/*
 * Builds the table of text styles that components pick from by name, once, while the module loads.
 * Most entries come from the name itself: named hands each string to spelledOut, which splits it
 * into face, size and colour and has style assemble the object. The other entries call style
 * directly or add a line height to a spelled-out name. Because this runs at load time, faces,
 * colorWords and the helpers must stand above the table. The exported types are taken from the
 * finished tables, so adding an entry is enough to make its name valid.
 */
import type { TextStyle } from 'react-native'

import {
  SECONDARY_FONT_BOLD,
  SECONDARY_FONT_LIGHT,
  SECONDARY_FONT_MEDIUM,
  SECONDARY_FONT_REGULAR,
  SECONDARY_FONT_SEMI_BOLD,
} from '#/core/settings'
import { fontFamily } from '#/platform/fonts'

import { newDesignColors } from './palettes'
import { tokens } from './tokens'

/**
 * The named text styles of the app. Most names say what they are: weight, size in points and colour
 * ("semiBoldText12Black").
 */

const faces = {
  light: SECONDARY_FONT_LIGHT,
  regular: SECONDARY_FONT_REGULAR,
  medium: SECONDARY_FONT_MEDIUM,
  semiBold: SECONDARY_FONT_SEMI_BOLD,
  bold: SECONDARY_FONT_BOLD,
}
/**
 * These keys double as the first word of a spelled-out name, so "semiBold" here has to match the
 * start of "semiBoldText12Black" letter for letter.
 */
type Face = keyof typeof faces

/**
 * What style needs to build one entry. Whatever is left out stays out of the result instead of
 * getting a default.
 */
interface StyleWords {
  /** Brings its weight with it: a weight named besides would thicken it once more. */
  face?: Face
  size: number
  /**
   * A finished colour value, not a word such as "Black"; spelledOut looks the word up before it
   * gets here.
   */
  color?: string
}
/**
 * Spreading an undefined value adds nothing, so a missing face or colour leaves no key behind, and
 * a style merged beneath this one keeps its own. With size 18 alone the result is just { fontSize:
 * 18 }; a key set to undefined could instead override the style beneath.
 */
const style = ({ face, size, color }: StyleWords): TextStyle => ({
  fontSize: size,
  ...(face && { fontFamily: fontFamily(faces[face]) }),
  ...(color && { color }),
})

/** What a text looks like where nothing else is said. In a row it keeps its width, which browsers have to be told. */
export const plainText: TextStyle = { flexShrink: 0, fontFamily: fontFamily(faces.regular), color: tokens.black }

/**
 * Keyed by what follows the size in a name, capitals included. Grey and Gray give the same colour,
 * and so do Green and LightGreen. A word missing here raises no error: the lookup yields undefined
 * and the style comes out without a colour.
 */
const colorWords: Record<string, string> = {
  Black: newDesignColors.black,
  Black1: newDesignColors.black1,
  White: newDesignColors.white,
  Primary: newDesignColors.primaryColor,
  Grey: newDesignColors.grey,
  Gray: newDesignColors.grey,
  Grey1: newDesignColors.grey1,
  Grey2: newDesignColors.grey2,
  DotColor: newDesignColors.dotColor,
  Orange: newDesignColors.orange,
  Red: newDesignColors.red,
  Green: newDesignColors.lightGreen,
  LightGreen: newDesignColors.lightGreen,
  DeleteButtonColor: newDesignColors.deleteButtonColor,
}

/** The style that a name spells out; some are heavier than their names say. */
function spelledOut(name: string, heavier?: Face) {
  // "regularText10Black1" splits into "regular", "10" and "Black1". The colour part needs at least
  // one character, so a name must end in a colour: "mediumText9" doesn't match, and destructuring
  // the null would throw while the module loads. "mediumText10" would match, but as size 1 with
  // colour "0". Such names therefore have to be written out with style.
  const [, face, size, color] = name.match(/^([a-zA-Z]+?)Text(\d+)(\w+)$/)!
  // A given heavier face replaces the one in the name: "mediumText12Red" with "semiBold" becomes
  // semi-bold, 12, red. The cast isn't checked at run time, so the first word must be a key of
  // faces.
  return style({ face: heavier ?? (face as Face), size: Number(size), color: colorWords[color!] })
}
/**
 * Name is inferred as the union of the literal strings passed in. Object.fromEntries would widen
 * the keys to plain string, so the cast restores them; without it TextVariant would accept any
 * string.
 */
const named = <Name extends string>(names: readonly Name[], heavier?: Face) =>
  Object.fromEntries(names.map((name) => [name, spelledOut(name, heavier)])) as Record<Name, TextStyle>

/**
 * The first list takes its weight from the names; the second draws its medium names in semi-bold.
 * Moving a name between them changes how it looks, and a name present in both would take the later
 * one's style, since later keys win. Entries written out with style follow their arguments,
 * whatever the name suggests: mediumText9 is semi-bold, textSemiBoldMedium is medium. Those
 * without a colour, such as heading, or without a face, such as defaultText, leave that to the
 * style they are combined with.
 */
const text = {
  ...named([
    'mediumText14Grey1',
    'semiBoldText13Primary',
    'semiBoldText13Black',
    'semiBoldText11Grey1',
    'semiBoldText11White',
    'semiBoldText11Primary',
    'semiBoldText11Black',
    'semiBoldText11Red',
    'mediumText9Grey1',
    'mediumText10Grey',
    'mediumText10LightGreen',
    'semiBoldText10Orange',
    'semiBoldText10White',
    'semiBoldText10DotColor',
    'mediumText10Black',
    'semiBoldText27White',
    'mediumText10Orange',
    'mediumText11Primary',
    'lightText10Black',
    'lightText8Black',
    'semiBoldText8Black',
    'mediumText10DotColor',
    'mediumText10Gray',
    'mediumText10White',
    'mediumText12White',
    'mediumText13Grey1',
    'mediumText10Primary',
    'mediumText13Primary',
    'semiBoldText12Black',
    'semiBoldText12Red',
    'semiBoldText12Grey1',
    'semiBoldText12Primary',
    'regularText11Black',
    'regularText14DotColor',
    'regularText14Black',
    'regularText14Primary',
    'regularText12White',
    'regularText8White',
    'regularText13Black',
    'regularText10Red',
    'regularText10Black',
    'regularText10White',
    'regularText10DotColor',
    'regularText15Orange',
    'regularText10Grey1',
    'regularText10Black1',
    'mediumText12DotColor',
    'mediumText11DotColor',
    'mediumText11Grey',
    'semiBoldText17Black',
    'semiBoldText22Black',
    'semiBoldText9Grey1',
    'semiBoldText9Primary',
    'semiBoldText10Primary',
    'mediumText12Grey2',
    'semiBoldText15Black',
    'semiBoldText15White',
    'semiBoldText12White',
    'mediumText11White',
    'mediumText15DotColor',
    'mediumText15Black',
    'mediumText15Primary',
    'semiBoldText20Black',
    'boldText14Black',
    'boldText10White',
    'boldText16White',
    'boldText12Black',
    'boldText20Black',
    'boldText11DotColor',
    'mediumText16Black',
    'mediumText9Red',
    'mediumText14Black',
    'mediumText14DeleteButtonColor',
    'semiBoldText11DotColor',
  ]),
  ...named(
    [
      'mediumText9Orange',
      'mediumText9Primary',
      'mediumText9DotColor',
      'mediumText9White',
      'mediumText11Orange',
      'mediumText11Green',
      'mediumText12Orange',
      'mediumText12Primary',
      'mediumText12Red',
      'mediumText12Green',
      'mediumText12Grey1',
      'mediumText12Black',
      'mediumText14Orange',
      'mediumText14White',
      'mediumText14DotColor',
      'mediumText14Primary',
      'mediumText19Orange',
    ],
    'semiBold',
  ),
  regularText11DotColor: { ...spelledOut('regularText11DotColor'), lineHeight: 20 },
  regularText12DotColor: { ...spelledOut('regularText12DotColor'), lineHeight: 19 },
  regularText12Black: { ...spelledOut('regularText12Black'), lineHeight: 15 },
  heading: style({ face: 'bold', size: 20 }),
  headingWhite: style({ face: 'bold', size: 20, color: tokens.white }),
  textLarge: style({ size: 18 }),
  textLargeBold: style({ face: 'bold', size: 18 }),
  textLargeBoldWhite: style({ face: 'bold', size: 18, color: tokens.white }),
  textLargeSemiBold: style({ face: 'semiBold', size: 18, color: newDesignColors.black }),
  textLargeSemiBoldPrimary: style({ face: 'semiBold', size: 18, color: tokens.primaryColor1 }),
  textMediumSemiBold: style({ face: 'semiBold', size: 16, color: newDesignColors.black }),
  textMediumSemiBoldWhite: style({ face: 'semiBold', size: 16, color: tokens.white }),
  textMediumSemiBoldPrimary: style({ face: 'semiBold', size: 16, color: tokens.primaryColor1 }),
  textSmallSemiBold: style({ face: 'semiBold', size: 14, color: newDesignColors.black }),
  textSmallSemiBoldWhite: style({ face: 'semiBold', size: 14, color: tokens.white }),
  textSmallSemiBoldGray: style({ face: 'semiBold', size: 14, color: newDesignColors.dotColor }),
  textSmallSemiBoldPrimary: style({ face: 'medium', size: 14, color: tokens.primaryColor1 }),
  textSmallBold: style({ face: 'bold', size: 14, color: newDesignColors.black }),
  textSmallGray: style({ size: 14, color: tokens.coolGray700 }),
  headerText: style({ face: 'semiBold', size: 16, color: newDesignColors.white }),
  cardText: style({ face: 'semiBold', size: 13, color: newDesignColors.black }),
  cardText1: style({ face: 'semiBold', size: 11, color: newDesignColors.black }),
  cardTextPrimary: style({ face: 'semiBold', size: 11, color: newDesignColors.primaryColor }),
  cardText1Gray: style({ face: 'semiBold', size: 11, color: newDesignColors.grey }),
  textSemiBoldMedium: style({ face: 'medium', size: 13, color: newDesignColors.black }),
  textSemiBold13DotColor: style({ face: 'medium', size: 13, color: newDesignColors.dotColor }),
  textSemiBold13HeaderBackGroundColor: style({
    face: 'medium',
    size: 13,
    color: newDesignColors.primaryColor,
  }),
  mediumText: style({ face: 'medium', size: 9, color: newDesignColors.grey }),
  mediumText9: style({ face: 'semiBold', size: 9, color: newDesignColors.black }),
  mediumText10: style({ face: 'semiBold', size: 10, color: newDesignColors.primaryColor }),
  mediumText11: style({ face: 'medium', size: 11, color: newDesignColors.black }),
  mediumTextBlack: style({ face: 'medium', size: 12, color: newDesignColors.black }),
  mediumTextDotColor: style({ face: 'medium', size: 12, color: newDesignColors.dotColor }),
  semiBoldMediumText10Black: style({ face: 'semiBold', size: 10, color: newDesignColors.black }),
  secondaryMediumText12Primary: style({ face: 'medium', size: 12, color: newDesignColors.primaryColor }),
  boldTextBlack: style({ face: 'bold', size: 16, color: newDesignColors.black }),
  bold15Black: style({ face: 'bold', size: 15, color: newDesignColors.black }),
  defaultText: style({ size: 16 }),
}

/**
 * Follows the table's keys, so removing or renaming an entry shows up as a type error wherever the
 * old name is used through this type.
 */
export type TextVariant = keyof typeof text

/**
 * Inputs get a short list of their own. Their mediumText12Black is the very object from the text
 * table, so it is semi-bold here too and follows changes made there; semiBoldText11Black is built
 * afresh from its name.
 */
export const variants = {
  text,
  input: { mediumText12Black: text.mediumText12Black, semiBoldText11Black: spelledOut('semiBoldText11Black') },
}
/**
 * Narrower than TextVariant: a text style becomes available to inputs only once it is listed under
 * input.
 */
export type InputVariant = keyof typeof variants.input
