import { createAsyncThunk, type AsyncThunkAction } from '@reduxjs/toolkit'

import type { ResponseEnvelope } from '../rest/envelope'
import { getApi, postApi, type RestResult } from '../rest/restClient'

/** An error's status may be all that tells of a refusal. */
async function answered<Data>(request: Promise<RestResult<ResponseEnvelope<Data>>>) {
  const result = await request
  return result && 'isRefused' in result ? { ...result.data, responseState: false } : result?.data
}

/** Requests that answer with an envelope; without a reply there is none. */
export const getAnswer = <Data>(url: string, options?: { isQuiet?: boolean }) =>
  answered(getApi<ResponseEnvelope<Data>>(url, options))

export const postAnswer = <Data>(url: string, body: unknown) => answered(postApi<ResponseEnvelope<Data>>(url, body))

export interface HowToAsk {
  /** The number of rows that are held already, when the next page of a list is asked for. */
  offSet?: number
  /** For polls: a failure opens no modal. */
  isQuiet?: boolean
  /** Only brings what is held up to date: later pages of a list stay behind the first one, which comes anew. */
  isUpdate?: boolean
}

/** An operation that asks for a record; the store keeps each answer with what was asked. */
export interface Question<Data, Argument extends object> {
  (argument: Argument & HowToAsk): AsyncThunkAction<ResponseEnvelope<Data> | undefined, Argument & HowToAsk, object>
  typePrefix: string
}

interface ListPages<Data> {
  /** The field of the answer that holds the rows, when they aren't the answer itself. */
  rows?: keyof Data & string
  /** How many come at a time; fewer are the last ones. */
  pageSize?: number
  /** The fields that tell one row from the others. */
  ids?: string[]
}

interface QuestionOptions<Data> extends ListPages<Data> {
  /** Sends the request, where it isn't a plain one through the REST client. */
  send?: (url: string, options: HowToAsk) => Promise<ResponseEnvelope<Data> | undefined>
}

/** The operations whose answers are kept, by their names. */
export const keptQuestions = new Map<string, ListPages<Record<string, unknown>>>()

/** When each question was last answered, by its name. */
export const answeredAt = new Map<string, number>()

/** The service writes null where it has nothing; in the app such a field is missing. In a list null keeps its place. */
function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || !data) return data
  if (Array.isArray(data)) return data.map(withoutNulls) as Data
  const fields: Partial<Data> = {}
  for (const name in data) if (data[name] !== null) fields[name] = withoutNulls(data[name])
  return fields as Data
}

export function question<Data, Argument extends object>(
  name: string,
  url: (argument: Argument & HowToAsk) => string,
  { send = getAnswer, ...pages }: QuestionOptions<Data> = {},
): Question<Data, Argument> {
  keptQuestions.set(name, pages)
  return createAsyncThunk(name, async (argument: Argument & HowToAsk) => {
    const reply = await send(url(argument), { isQuiet: argument.isQuiet })
    answeredAt.set(nameOf(name, argument), Date.now())
    return reply && { ...reply, data: withoutNulls(reply.data) ?? undefined }
  }) as unknown as Question<Data, Argument>
}

/** Names a question: ids count as the same in digits and as numbers, and what has no value isn't asked. */
export function nameOf(operation: string, argument: object = {}) {
  const { offSet, isQuiet, isUpdate, ...asked } = argument as HowToAsk
  const values = Object.entries(asked).filter(([, value]) => value !== undefined && value !== null && value !== '')
  return [operation, ...values.map(([name, value]) => `${name}=${value}`).sort()].join('&')
}
