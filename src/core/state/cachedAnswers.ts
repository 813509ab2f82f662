import { isFulfilled, isPending, isRejected, type ActionReducerMapBuilder } from '@reduxjs/toolkit'

import { isDone, type Reply } from '../rest/judge'

type Id = number | string

/** What is known of one league, series, team, profile or match. */
export interface CacheEntry<Data> {
  data: Data
}

/** A question on its way: where its answer belongs. */
interface Asked {
  place: string
  question: string
  offSet: number
}

/** Beside its entries, a cache remembers what was asked. */
export interface CacheState {
  asked?: {
    /** By request. */
    waiting: Record<string, Asked>
    /** The last question for each place, without the page that was asked for. */
    questions: Record<string, string>
  }
}

interface PageArgument {
  offSet?: number
  [argument: string]: unknown
}

/** Where an operation's answer goes: a field, and what of the answer becomes of it, given what it held before. */
export interface CachedField {
  field: string
  /* eslint-disable-next-line @typescript-eslint/no-explicit-any -- each operation answers with its own record */
  into?: (answer: any, held: any, argument: any) => unknown
  /** True for what belongs to no entry. */
  isCommon?: boolean
}

/** Puts a page of a list behind the ones before it. The first page, asked for without an offset, begins the list anew. */
export function withPage<Row>(page: Row[] | undefined, held: Row[] | undefined, { offSet = 0 }: { offSet?: number }) {
  if (!offSet) return page ?? []
  return held?.length === offSet ? [...held, ...(page ?? [])] : held
}

/** Ids count as the same in digits and as numbers, and what has no value isn't asked. */
function questionOf({ offSet, ...rest }: PageArgument = {}) {
  const asked = Object.entries(rest).filter(([, value]) => value !== undefined && value !== null && value !== '')
  return JSON.stringify(asked.map(([name, value]) => [name, String(value)]).sort())
}

type Fields = Record<string, unknown>

interface ThunkAction {
  type: string
  payload?: unknown
  meta: { requestId: string; arg?: unknown }
}

function fieldsOf(state: object, key: string) {
  const fields = state as Record<string, CacheEntry<Fields> | undefined>
  return key ? (fields[key] ??= { data: {} }).data : (state as Fields)
}

/**
 * Keeps the answers of a table of operations in a slice, each under what was selected when it was asked for:
 * - An answer replaces what was held. Without one, and when the service refuses, what was held stays.
 * - Another question for the same field empties it, so that nothing stands under a choice that it doesn't belong to; and
 *   what still comes for the question before is dropped.
 */
export function keepAnswers<State extends CacheState>(
  builder: ActionReducerMapBuilder<State>,
  table: Record<string, string | CachedField>,
  /** The entry that an operation's answer belongs to: by its argument, or by what is selected. */
  entryOf: (state: State, argument: PageArgument) => Id | undefined = () => '',
) {
  const fieldOf = (type: string) => {
    const kept = table[type.slice(0, type.lastIndexOf('/'))]
    return typeof kept === 'string' ? { field: kept } : kept
  }
  const isKept = <Action extends { type: string }>(action: Action) => Boolean(fieldOf(action.type))

  builder.addMatcher(
    (action): action is ThunkAction => isPending(action) && isKept(action),
    (state, { type, meta }) => {
      const { field, isCommon } = fieldOf(type)!
      const argument = (meta.arg ?? {}) as PageArgument
      const key = isCommon ? '' : String(entryOf(state as State, argument) ?? 0)
      const place = `${key}/${field}`
      const question = questionOf(argument)
      const asked = (state.asked ??= { waiting: {}, questions: {} })
      const fields = fieldsOf(state, key)
      if (asked.questions[place] !== question) {
        if (place in asked.questions) delete fields[field]
        asked.questions[place] = question
      }
      asked.waiting[meta.requestId] = { place, question, offSet: argument.offSet ?? 0 }
    },
  )
  builder.addMatcher(
    (action): action is ThunkAction => (isFulfilled(action) || isRejected(action)) && isKept(action),
    (state, { type, payload, meta }) => {
      const { waiting, questions } = state.asked!
      const own = waiting[meta.requestId]
      // A later answer to the same question has come already.
      if (!own) return
      const { field, into = (answer: unknown) => answer } = fieldOf(type)!
      const reply = payload as Reply | undefined
      if (isDone(reply) && questions[own.place] === own.question) {
        const fields = fieldsOf(state, own.place.slice(0, own.place.indexOf('/')))
        fields[field] = into(reply.data, fields[field], meta.arg ?? {})
        for (const [requestId, { place, offSet }] of Object.entries(waiting)) {
          if (requestId === meta.requestId) break
          if (place === own.place && offSet === own.offSet) delete waiting[requestId]
        }
      }
      delete waiting[meta.requestId]
    },
  )
}

/** Whether an answer for a field is on its way. */
export const isAsked = (state: CacheState | undefined, field: string, key: Id = '') =>
  Object.values(state?.asked?.waiting ?? {}).some(({ place }) => place === `${key}/${field}`)
