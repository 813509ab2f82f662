import {
  ELIMINATOR,
  FINAL,
  FIRST_ROUND,
  LEAGUE,
  PRACTICE,
  QUALIFIER,
  QUARTER_FINAL,
  SECOND_ROUND,
  SEMI_FINAL,
  SUPER_LEAGUE,
  THIRD_POSITION,
  THIRD_ROUND,
} from './strings'

/** The formats of a series, as the service sends them, with the texts that people read. */
export const SeriesType = {
  Twenty20: 'Twenty20 (16-25 overs)',
  'One Day': 'One Day (26-50 overs)',
  Ten10: 'Ten10 (2-15 overs)',
  Test: 'Test',
  Youth: 'Youth',
  Women: 'Women',
  '2X': '2X Innings',
  '100b': '100b',
  SINGLE_ELIMINATION: 'Single Elimination',
  DOUBLE_ELIMINATION: 'Double Elimination',
} as const

const matchTypes: Record<string, string> = {
  f: FINAL,
  FINAL,
  s: SEMI_FINAL,
  SEMI_FINAL,
  q: QUARTER_FINAL,
  QUARTER_FINAL,
  e: ELIMINATOR,
  l: LEAGUE,
  p: PRACTICE,
  ql: QUALIFIER,
  sl: SUPER_LEAGUE,
  '3p': THIRD_POSITION,
  FIRST_ROUND,
  SECOND_ROUND,
  THIRD_ROUND,
}

/** The stages that an administrator can choose: fixtures name them by code, and are saved under these ids. */
export const matchTypeIds: Record<string, string> = {
  f: 'final',
  s: 'semi final',
  q: 'quarter final',
  e: 'eliminator',
  l: 'league',
  p: 'practice',
  ql: 'qualifier',
  sl: 'super league',
  '3p': '3rd position',
}

/** The stage of a match in words; a stage that the app doesn't know stays as the service sent it. */
export const getMatchType = (code?: string) => (code ? (matchTypes[code] ?? code) : undefined)

/** The ways to get out, in the order in which a scorer is offered them. */
export const outTypes = ['b', 'ct', 'ctw', 'lbw', 'st', 'ro', 'ht', 'hdb', 'hbt', 'to', 'mk', 'obf', 'rto'] as const
export type OutType = (typeof outTypes)[number]

export const wicketTypes: Record<OutType, string> = {
  b: 'Bowled',
  ct: 'Catch Fielder',
  ctw: 'Catch Wicket Keeper',
  lbw: 'LBW',
  st: 'Stumped',
  ro: 'Run Out',
  ht: 'Hit Wicket',
  hdb: 'Handled Ball',
  hbt: 'Hit Ball Twice',
  to: 'Timed Out',
  mk: ' Run Out (Mankad)',
  obf: 'Obstructing The Field',
  rto: 'Retired Out',
}

export const getWicketTypes = (code?: string) => wicketTypes[code as OutType] ?? ''

interface InningsDataByNumber<Data> {
  firstInningsData?: Data
  secondInningsData?: Data
  thirdInningsData?: Data
  fourthInningsData?: Data
}

export function getInningsData<Data>({
  currentInningNumber,
  allInningsData,
}: {
  currentInningNumber: number
  allInningsData: InningsDataByNumber<Data>
}): Data | undefined {
  const keys = ['firstInningsData', 'secondInningsData', 'thirdInningsData', 'fourthInningsData'] as const
  const key = keys[currentInningNumber - 1]
  return key && allInningsData[key]
}

/**
 * The id that keys a new ball: the match id's digits, then the time in milliseconds. From match 901 up that is more
 * than a number can hold exactly, so it stays a text; the engine's `toClientId` says when it may become a number.
 */
export const getClientId = ({
  matchId,
  time = Date.now(),
}: {
  matchId?: number | string
  time?: number
}): string | number => (matchId ? `${matchId}${time}` : time)
