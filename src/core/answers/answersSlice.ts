import { createSlice, isFulfilled, isPending, isRejected, original, type PayloadAction } from '@reduxjs/toolkit'

import { isDone, type Reply } from '../rest/judge'
import { keepParts } from './keepParts'
import { keptQuestions, nameOf, type HowToAsk } from './question'

/** What is known of one question. */
export interface Answer<Data = unknown> {
  data?: Data
  /** There has been an answer, which may be that there is nothing. */
  isAnswered?: boolean
  /** Why the last try brought nothing; empty when no reply came. */
  failure?: Reply
  /** Nothing follows the rows that are held. */
  isComplete?: boolean
  /** The requests on their way, in the order in which they were sent. */
  waiting: string[]
}

interface ThunkAction {
  type: string
  payload?: unknown
  meta: { requestId: string; arg?: HowToAsk }
}
const operationOf = (type: string) => type.slice(0, type.lastIndexOf('/'))
const isKept = (action: { type: string }) => keptQuestions.has(operationOf(action.type))

/** The rows of a list, whether they are the answer itself or a field of it. Other answers have none. */
export function rowsOf(operation: string, data: unknown): unknown[] {
  const field = keptQuestions.get(operation)?.rows
  const rows = field ? (data as Record<string, unknown> | undefined)?.[field] : data
  return Array.isArray(rows) ? (rows as unknown[]) : []
}

/** An answer with other rows. */
function withRows(operation: string, data: unknown, rows: unknown[]) {
  const field = keptQuestions.get(operation)?.rows
  return field ? { ...(data as object), [field]: rows } : rows
}

/** Tells a row from the others of its list; nothing where the list doesn't say how, or the row is of another kind. */
function idOf(operation: string, row: unknown) {
  const values = keptQuestions.get(operation)?.ids?.map((id) => (row as Record<string, unknown>)[id])
  return values?.every(Boolean) ? values.join() : undefined
}

/**
 * Puts the next page behind the rows that were held when it was asked for. What has come to the top of the list since
 * then pushes rows onto this page that are held already.
 */
function addPage(answer: Answer, operation: string, page: unknown, offSet: number) {
  const held = rowsOf(operation, answer.data)
  if (held.length !== offSet) return
  const heldIds = new Set(held.map((row) => idOf(operation, row)).filter(Boolean))
  const added = rowsOf(operation, page).filter((row) => !heldIds.has(idOf(operation, row)))
  answer.data = withRows(operation, page, [...held, ...added])
}

/** The rows that are held behind the last one of a first page that comes anew. */
function rowsBehind(answer: Answer, operation: string, page: unknown) {
  const lastId = idOf(operation, rowsOf(operation, page).at(-1))
  const held = rowsOf(operation, answer.data)
  const place = lastId ? held.findIndex((row) => idOf(operation, row) === lastId) : -1
  return place < 0 ? [] : held.slice(place + 1)
}

/**
 * The answers of the service, each under its own question: what was asked for one league, series or page never stands
 * on another. An answer takes the place of the one before; when none comes or the service refuses, what was held stays.
 */
export const answersSlice = createSlice({
  name: 'answers',
  initialState: {} as Record<string, Answer | undefined>,
  reducers: {
    /** Changes what is held, where the app knows the outcome before it asks again. */
    answerChanged: (state, { payload: { question, data } }: PayloadAction<{ question: string; data: unknown }>) => {
      const answer = state[question]
      if (answer?.isAnswered) answer.data = data
    },
    /** Takes what has been deleted out of all lists. */
    rowDeleted(state, { payload: ids }: PayloadAction<Record<string, unknown>>) {
      for (const [name, answer] of Object.entries(state)) {
        const operation = name.split('&')[0]!
        const deletedId = idOf(operation, ids)
        if (!deletedId || !answer?.isAnswered) continue
        const rows = rowsOf(operation, answer.data).filter((row) => idOf(operation, row) !== deletedId)
        answer.data = withRows(operation, answer.data, rows)
      }
    },
  },
  extraReducers: (builder) =>
    builder
      .addMatcher(
        (action): action is ThunkAction => isPending(action) && isKept(action),
        (state, { type, meta }) => {
          const answer = (state[nameOf(operationOf(type), meta.arg)] ??= { waiting: [] })
          answer.waiting.push(meta.requestId)
        },
      )
      .addMatcher(
        (action): action is ThunkAction => (isFulfilled(action) || isRejected(action)) && isKept(action),
        (state, { type, payload, meta }) => {
          const operation = operationOf(type)
          const answer = state[nameOf(operation, meta.arg)]
          const place = answer?.waiting.indexOf(meta.requestId) ?? -1
          // The session has ended meanwhile, or a later request for the same has been answered.
          if (!answer || place < 0) return
          answer.waiting.splice(place, 1)
          const reply = payload as Reply | undefined
          if (!isDone(reply)) {
            answer.failure = reply ? { ...(reply as Reply), data: undefined } : {}
            return
          }
          delete answer.failure
          answer.isAnswered = true
          const { offSet = 0, isUpdate } = meta.arg ?? {}
          const { pageSize = 1 } = keptQuestions.get(operation)!
          const rows = rowsOf(operation, reply.data)
          const isLastPage = rows.length < pageSize
          const behind = isUpdate && !isLastPage ? rowsBehind(answer, operation, reply.data) : []
          if (!behind.length) answer.isComplete = isLastPage
          if (offSet) return addPage(answer, operation, reply.data, offSet)
          const data = behind.length ? withRows(operation, reply.data, [...rows, ...behind]) : reply.data
          answer.data = keepParts(original(answer)?.data, data)
          answer.waiting.splice(0, place)
        },
      ),
})
export const { answerChanged, rowDeleted } = answersSlice.actions
