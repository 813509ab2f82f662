/**
 * The app's icons as lines on a board of 24 by 24. Closed lines can also be shown filled, which marks a chosen tab.
 */

const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`
/**
 * A circle 1.4 wide, for points that have to show as such in `more`, `info` and `question`.
 */
const dot = (x: number, y: number) => circle(x, y, 0.7)
/**
 * Gives "M3 12a9 9 0 1 0 18 0a9 9 0 1 0 -18 0": from the left edge at 3 by one half turn to 21,
 * and by another back. It takes two arcs because SVG draws nothing for an arc that ends where it
 * starts. Three units stay free on each side of the board.
 */
const ring = circle(12, 12, 9)

/**
 * Each value is the data of a single SVG path, where capitals are places on the board and small
 * letters are steps from the last point. `chevronDown` starts at 5.5 8.5, goes to 12 15 and then
 * by 6.5 and -6.5 to 18.5 8.5. Several shapes can share one string as long as each begins with a
 * capital M; a small one would count from where the shape before it ended. `matches` repeats the
 * outline of `bat` and adds a ball, so a change to one doesn't reach the other.
 */
export const icons = {
  // Directions
  back: 'M20 12H4.5M11 5.5L4.5 12l6.5 6.5',
  arrowUp: 'M12 20V4.5M5.5 11L12 4.5l6.5 6.5',
  chevronUp: 'M5.5 15.5L12 9l6.5 6.5',
  chevronDown: 'M5.5 8.5L12 15l6.5-6.5',
  chevronRight: 'M8.5 5.5L15 12l-6.5 6.5',
  circledUp: `${ring}M12 16.5v-9M8 11.5l4-4 4 4`,
  circledDown: `${ring}M12 7.5v9M8 12.5l4 4 4-4`,
  circledRight: `${ring}M7.5 12h9M12.5 8l4 4-4 4`,

  // Actions
  add: 'M12 5v14M5 12h14',
  camera: `M3 8.5a2 2 0 0 1 2-2h2.5L9 4h6l1.5 2.5H19a2 2 0 0 1 2 2V18a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z${circle(12, 13, 3.5)}`,
  check: 'M5 12.5l4.5 4.5L19 7.5',
  close: 'M6 6l12 12M18 6L6 18',
  drag: 'M4.5 9h15M4.5 15h15',
  edit: 'M4 20l1-4.5L16.5 4l3.5 3.5L8.5 19zM14 6.5l3.5 3.5',
  filter: 'M4 5h16l-6.5 7.5V19l-3-1.5v-5z',
  hide: 'M4 4l16 16M9.5 5.8A9.6 9.6 0 0 1 12 5.5c5.5 0 9 6.5 9 6.500a16 16 0 0 1-2.9 3.600M6.3 7.700A16 16 0 0 0 3 12s3.5 6.5 9 6.500a9 9 0 0 0 4-.9M9.9 9.900a3 3 0 0 0 4.2 4.2',
  show: `M3 12s3.5-6.5 9-6.5 9 6.5 9 6.5-3.5 6.5-9 6.500S3 12 3 12z${circle(12, 12, 3)}`,
  logout: 'M10 4H6a2 2 0 0 0-2 2v12a2 2 0 0 0 2 2h4M9.5 12H20M16 8l4 4-4 4',
  menu: 'M4 6.500h16M4 12h16M4 17.500h16',
  more: `${dot(12, 5.5)}${dot(12, 12)}${dot(12, 18.5)}`,
  refresh: 'M20 12a8 8 0 1 1-2.5-5.800L20 8.500M20 4v4.500h-4.5',
  search: `${circle(10.5, 10.5, 6.5)}M15.5 15.500L20.5 20.5`,
  share: `${circle(6, 12, 2.5)}${circle(17.5, 5.5, 2.5)}${circle(17.5, 18.5, 2.5)}M8.2 10.800l7.1-4M8.2 13.200l7.1 4`,
  trash: 'M4 6.500h16M9 6.500V4h6v2.500M6 6.500L7 20h10l1-13.500M10 10.500v5.500M14 10.500v5.5',

  // Cricket
  ball: `${circle(12, 12, 8.5)}M9 4c2.5 4.5 2.5 11.5 0 16M15 4c-2.5 4.5-2.5 11.5 0 16`,
  bat: 'M13 7.5l3.5 3.5-8.5 8.5c-1.2 1.2-4.7-2.3-3.5-3.5zM15 9l5-5',
  stumps: 'M6.5 8.5V21M12 8.5V21M17.5 8.5V21M5.5 5.5h6M12.5 5.5h6',

  // Things
  bell: 'M6 16.500V11a6 6 0 0 1 12 0v5.500l1.5 1.500h-15zM10 20.500a2.2 2.2 0 0 0 4 0',
  book: 'M12 6.500C10 4.8 7 4.5 3.5 4.500V18c3.5 0 6.5.3 8.5 2 2-1.7 5-2 8.5-2V4.500C17 4.5 14 4.8 12 6.500zM12 6.500V20',
  briefcase: 'M3.5 9a2 2 0 0 1 2-2h13a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2zM9 7V4.500h6V7M3.5 12.500h17',
  calendar:
    'M4 7.500a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2V18a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2zM4 10.500h16M8 3.500v4M16 3.500v4',
  chat: 'M4 6.500a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v8a2 2 0 0 1-2 2h-6.500L7 20.500v-4H6a2 2 0 0 1-2-2z',
  clock: `${ring}M12 7v5l3.5 2`,
  document: 'M6 3.500h8l4.5 4.500v12.500H6zM14 3.500V8h4.500M9 12.500h6M9 16h6',
  flash: 'M13.5 3L5 13.500h6L10.5 21 19 10.500h-6z',
  globe: `${ring}M3 12h18M12 3c-5.3 5.5-5.3 12.5 0 18M12 3c5.3 5.5 5.3 12.5 0 18`,
  home: 'M4 10.500L12 4l8 6.500V20h-5.500v-5.500h-5V20H4z',
  image: `M4 6.500a2 2 0 0 1 2-2h12a2 2 0 0 1 2 2v11a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2z${circle(8.5, 9, 1.5)}M4.5 18l5-5 3.5 3.5 2.5-2.5 4 4`,
  info: `${ring}${dot(12, 8)}M12 11.500v5`,
  mail: 'M3.5 7.500a2 2 0 0 1 2-2h13a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2zM4.5 7.500L12 13l7.5-5.5',
  matches: `M13 7.5l3.5 3.5-8.5 8.5c-1.2 1.2-4.7-2.3-3.5-3.5zM15 9l5-5${circle(18.5, 18, 2.3)}`,
  question: `M8.5 9a3.500 3.500 0 1 1 5.300 3c-1.300.8-1.800 1.400-1.800 2.700${dot(12, 18)}`,
  phone: 'M7 3.500h10v17H7zM11 17.500h2',
  settings: `M4 7h8.5M17.5 7H20M4 17h2.5M11.5 17H20${circle(15, 7, 2.5)}${circle(9, 17, 2.5)}`,
  star: 'M12 3.500l2.6 5.6 6 .7-4.5 4.1 1.2 6L12 16.900l-5.3 3 1.2-6-4.5-4.1 6-.700z',
  trophy:
    'M7.5 4h9v6a4.5 4.5 0 0 1-9 0zM7.5 5.500H4c0 3.5 1.2 5 3.7 5.500M16.5 5.500H20c0 3.5-1.2 5-3.7 5.500M12 14.500V18M8 20h8c0-1.3-1-2-2-2h-4c-1 0-2 .7-2 2z',
  user: `${circle(12, 8, 4)}M4.5 20.500c0-4 3.3-6 7.5-6s7.5 2 7.5 6`,
  userAdd: `${circle(9.5, 8, 4)}M2.5 20.5c0-4 3-6 7-6 1.3 0 2.5.2 3.5.6M18 13.5v7M14.5 17h7`,
  video: 'M3 8.500a2 2 0 0 1 2-2h8.500a2 2 0 0 1 2 2v7a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zM15.5 10.500L21 7.500v9l-5.5-3z',
}
/**
 * Taken from the keys, so a new icon is a valid name at once, and a renamed one makes its old uses
 * fail the type check. Annotating `icons` as a record of strings would lose this, since any string
 * would then pass.
 */
export type IconName = keyof typeof icons
