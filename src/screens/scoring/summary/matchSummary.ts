import { object, string } from 'yup'

import { decodeEntities } from '#/core/decodeEntities'
import { isNumber, isOvers, safeToNumber } from '#/core/format'
import { requestUrl } from '#/core/rest/requestUrl'
import { send } from '#/core/rest/send'
import { getTotalBalls } from '#/scoring/engine'

type Id = number | string

/** The first or the second innings of the side that bats first ("t1") or of the other one. */
export type Turn = `t${1 | 2}_${1 | 2}`
type TurnField = `${Turn}${'total' | 'wickets' | 'balls'}`

interface InningsTotal {
  runs?: Id | null
  wickets?: Id | null
  /** Whole overs, a point and balls. */
  overs?: Id | null
}

/** What the service knows of a match's result. Its innings stand in the order of play. */
export interface MatchSummaryDetails {
  t1Id: Id
  t1Name: string
  t2Id: Id
  t2Name: string
  seriesType?: string
  tossWon?: Id | null
  battingFirst?: Id | null
  maxOvers?: number
  liveStreamingLink?: string
  innings1Total?: InningsTotal
  innings2Total?: InningsTotal
  innings3Total?: InningsTotal
  innings4Total?: InningsTotal
  isAbandoned?: number | boolean
  isCompleted?: number | boolean
  abandonedType?: string
  winner?: Id | null
  comment?: string
  docLinks?: string[]
}

/** What the form holds. The fields that end in "balls" hold overs. */
export type MatchSummaryFormValues = Record<TurnField, string> & {
  tossWon: Id
  battingFirst: Id
  overs: string
  live_streaming_link: string
  isAbandoned: boolean
  abandoneType: string
  winner: Id
  summary: string
  isComplete: boolean
  matchDocLinks: string[]
}

export const loadMatchSummary = (clubId?: Id, matchId?: Id, fixtureId?: Id) =>
  send<MatchSummaryDetails | null>(
    requestUrl('/match/allSports/matchSummaryDetails', {
      clubId: clubId ?? '',
      matchId: Number(matchId) ? matchId : undefined,
      fixtureId: Number(fixtureId) ? fixtureId : undefined,
    }),
  )

const inningsOfTurn = {
  t1_1: 'innings1Total',
  t2_1: 'innings2Total',
  t1_2: 'innings3Total',
  t2_2: 'innings4Total',
} as const satisfies Record<Turn, keyof MatchSummaryDetails>
const turns = Object.keys(inningsOfTurn) as Turn[]

/** Fields of every innings, as the form or the service has them. */
const ofEachTurn = <Value>(fields: (turn: Turn) => Record<string, Value>) =>
  Object.assign({}, ...turns.map(fields)) as Record<TurnField, Value>

const text = (value?: Id | null) => String(value ?? '')
/** Choices compare ids, which may come as texts. */
const choice = (id?: Id | null) => (text(id) ? Number(id) : '')

export function transformMatchData(details: MatchSummaryDetails): MatchSummaryFormValues {
  const { abandonedType, winner } = details
  return {
    tossWon: choice(details.tossWon),
    battingFirst: choice(details.battingFirst),
    overs: text(details.maxOvers),
    live_streaming_link: details.liveStreamingLink ?? '',
    ...ofEachTurn((turn) => {
      const { runs, wickets, overs } = details[inningsOfTurn[turn]] ?? {}
      return { [`${turn}total`]: text(runs), [`${turn}wickets`]: text(wickets), [`${turn}balls`]: text(overs) }
    }),
    isAbandoned: Boolean(details.isAbandoned),
    abandoneType: abandonedType?.toLowerCase() ?? '',
    winner: abandonedType ? choice(winner) : '',
    summary: decodeEntities(details.comment),
    isComplete: Boolean(details.isCompleted),
    matchDocLinks: details.docLinks ?? [],
  }
}

/** The result as the service takes it: overs are balls, and what was left empty is 0. */
export const summaryPayload = (form: MatchSummaryFormValues, seriesType?: string) => ({
  abandoneType: form.abandoneType,
  battingFirst: Number(form.battingFirst),
  comment: form.summary,
  isAbandoned: Number(form.isAbandoned),
  isComplete: form.isComplete ? (1 as const) : (0 as const),
  isMatchSummary: true,
  live_streaming_link: form.live_streaming_link,
  matchDocLinks: form.matchDocLinks,
  overs: safeToNumber(form.overs),
  ...ofEachTurn((turn) => ({
    [`${turn}balls`]: getTotalBalls(form[`${turn}balls`], seriesType),
    [`${turn}total`]: Number(form[`${turn}total`]),
    [`${turn}wickets`]: Number(form[`${turn}wickets`]),
  })),
  tossWon: Number(form.tossWon),
  winner: Number(form.winner),
})

/** What was bowled may be more than the format's overs hold: "3.7" is 25 balls. */
const isOversBowled = (text = '') => isOvers(text, 10)

/** In pair cricket, where wickets cost runs, a side may end below 0. */
const isTotal = (text = '') => isNumber(text.replace(/^-(?=\d)/, ''))

const total = string().test('number', 'Enter a number', isTotal)
const wickets = string().test('number', 'Enter a number', (text = '') => isNumber(text))
const overs = string().test('overs', 'Enter overs, like 19.4', isOversBowled)

export const summaryRules = object(
  ofEachTurn((turn) => ({ [`${turn}total`]: total, [`${turn}wickets`]: wickets, [`${turn}balls`]: overs })),
)
