/*
 * Supplies the words around live commentary: ready phrases for a shot, the filter choices, plain
 * text from marked-up comments and the label for starting an innings. The phrases are keyed by the
 * direction strings of the app, so a title must match one of those exactly. They are built anew on
 * each call because the batter's name goes into some of them.
 */
import {
  ALL,
  BOUNDARIES,
  COVER,
  LONG_OFF,
  MID_WICKET,
  POINT,
  SQUARE_LEG,
  STRAIGHT,
  THIRD_MAN,
  WICKETS,
  WIDE,
} from '#/core/strings'
import { t } from '#/i18n'

/** Phrases for a shot in one direction. They read well without a batter's name, too. */
export function setPredefinedComments({ title, batsmanName = '' }: { title: string; batsmanName?: string }) {
  // Brings its own leading space and is empty without a name, so it must follow a word directly:
  // "Quick feet by Kumar to get" or "Quick feet to get".
  const by = batsmanName && ` by ${batsmanName}`
  const squareDrive = 'Driven square and it runs away to the fence.'
  const phrases: Record<string, string[]> = {
    [LONG_OFF]: [
      `Quick feet${by} to get to a length ball, and it goes for four.`,
      `Lofted${by} over long off, all the way for six.`,
      'Driven firmly down to long off.',
      'That one is huge, six over long off.',
      'Into the stand at long off, another big six.',
    ],
    [THIRD_MAN]: [
      'A thick outside edge flies to the boundary at third man.',
      `${batsmanName ? `${batsmanName} cuts` : 'Cut'} late and fine through third man.`,
    ],
    [POINT]: [
      squareDrive,
      'Slashed hard past point for four.',
      'Up and over point, that is six.',
      `Short and wide, and sent over the rope${by} for six.`,
      squareDrive,
    ],
    [COVER]: [
      'Pushed gently towards cover.',
      'A fine drive through the covers, and it finds the boundary.',
      'Slammed wide of cover.',
    ],
    [WIDE]: ['Too far outside off, and the umpire calls it wide.'],
    [SQUARE_LEG]: ['Down on one knee to sweep it for four.', 'Short ball, pulled away for four.'],
    [STRAIGHT]: ['A mighty hit, high over the sightscreen.', `Driven straight back past the bowler${by}.`],
    [MID_WICKET]: [
      'Pulled into the gap at mid-wicket.',
      'Tucked away to mid-wicket.',
      'Slog-swept over mid-wicket for six.',
      'Pulled in front of square for four.',
    ],
  }
  // Ids are positions counted from 1, which keeps the two identical phrases for point apart.
  // Reordering a list changes its ids.
  return (phrases[title] ?? []).map((desc, i) => ({ id: i + 1, desc }))
}

/** What the live commentary can be narrowed to. */
export const Categories = [ALL, WICKETS, BOUNDARIES].map((text) => ({ label: text, value: text }))

/**
 * The `$` also takes a tag cut off at the end, as in "out. <br". Trimming comes last, since a
 * removed tag can leave a space behind. A missing text stays `undefined`.
 */
export const stripHtmlTags = (text?: string | null) => text?.replace(/<[^>]+(>|$)/g, '').trim()

/** The label of the button that starts the next innings. */
export function showInningsToStart({ currentInningNumber }: { currentInningNumber: number }) {
  if (currentInningNumber === 1) return t('START_SECOND_INNINGS')
  return currentInningNumber === 2 ? t('START_THIRD_INNINGS') : t('START_FOURTH_INNINGS')
}
