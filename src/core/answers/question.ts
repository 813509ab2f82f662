import { replaceEqualDeep, type InfiniteData } from '@tanstack/react-query'

import type { ResponseEnvelope } from '../rest/envelope'
import { isDone } from '../rest/judge'
import { send as sendRequest } from '../rest/send'
import { asKept, withoutNulls } from '../rest/withoutNulls'
import { answers, moreTries, Unanswered } from './client'
import { stepNumber, withRunningChanges } from './rowChanges'
import { idOf, rowsOf, withRows, type ListPages } from './rows'

/** The number of rows that are held already, when the next page of a list is asked for. */
interface Place {
  offSet?: number
}

interface QuestionOptions<Data, Argument> extends ListPages {
  rows?: (keyof Data & string) | (keyof Data & string)[]
  /** Its answer goes back to the service, which wants it as it was. */
  keepsNulls?: boolean
  /** Sends the request, where it isn't a plain one through the REST client. */
  send?: (url: string, options: { isQuiet: boolean }, argument: Argument) => Promise<ResponseEnvelope<Data> | undefined>
}

export interface Page<Data> {
  data: Data | undefined
  /** There may be another one behind it. */
  hasMore: boolean
  /** Where it ends in a list that moves, by the service's count. */
  end?: number
}
type Pages<Data> = InfiniteData<Page<Data>, number>

/** Something that the service can be asked for, whose answers are kept with what was asked. */
export interface Question<Data, Argument extends object> extends ListPages {
  name: string
  keepsNulls?: boolean
  /** A method, so that questions with other arguments fit beside each other. */
  fetchPage(argument: Argument & Place, isQuiet: boolean): Promise<ResponseEnvelope<Data> | undefined>
  /** The whole answer, of which a long list has many pages. */
  joined(pages: Pages<Data>): Data | undefined
}

/**
 * Joins the pages to one list without doubles. A new row at the top pushes the last one of a page onto the next page.
 */
function joinPages<Data>(list: ListPages, { pages }: Pages<Data>): Data | undefined {
  const first = pages[0]?.data
  if (pages.length < 2) return first
  const seen = new Set<string>()
  const rows = pages
    .flatMap(({ data }) => rowsOf(list, data))
    .filter((row) => {
      const id = idOf(list, row)
      if (id === undefined) return true
      return !seen.has(id) && seen.add(id)
    })
  return withRows(list, first, rows) as Data
}

export function question<Data, Argument extends object>(
  name: string,
  url: (argument: Argument & Place) => string,
  {
    send = (address, options) => sendRequest<Data>(address, undefined, { ...options, keepsNulls: true }),
    ...list
  }: QuestionOptions<Data, Argument> = {},
): Question<Data, Argument> {
  return {
    name,
    ...list,
    fetchPage: (argument, isQuiet) => send(url(argument), { isQuiet }, argument),
    joined: (pages) => joinPages(list, pages),
  }
}

/**
 * The part of the key that tells what was asked: a number and its digits are the same, and what has no value is left
 * out.
 */
const asked = (argument: object) =>
  Object.fromEntries(
    Object.entries(argument)
      .filter(([, value]) => value !== undefined && value !== null && value !== '')
      .map(([name, value]) => [name, String(value)]),
  )

export const keyOf = <Data, Argument extends object>({ name }: Question<Data, Argument>, argument?: Argument) => [
  name,
  argument ? asked(argument) : 'nothing',
]

/**
 * Adds the next page to those that are held now, and not to those from before it was asked for: rows may have changed
 * since. What stays equal stays the same object.
 */
function withChangedPages(held: unknown, next: unknown) {
  const [before, after] = [held, next] as (Partial<Pages<unknown>> | undefined)[]
  const isNextPage = before?.pageParams && after?.pages?.length === before.pages!.length + 1
  return replaceEqualDeep(held, isNextPage ? { ...after, pages: [...before.pages!, after.pages!.at(-1)] } : next)
}

/**
 * Where the next page begins: behind the rows that are held, each counted once. Where the last page has brought nothing new
 * it begins behind that one, or the same page would come for ever. In a list that moves it begins with the last row.
 */
function nextOffset<Data>(question: Question<Data, never>, pages: Page<Data>[], last: number) {
  const held = rowsOf(question, question.joined({ pages, pageParams: [] })).length
  if (question.isMoving) return Math.max(1, (pages.at(-1)?.end ?? held) - 1)
  return held > last ? held : last + rowsOf(question, pages.at(-1)?.data).length
}

/** In milliseconds. */
const longWait = 10_000

/** Asks for a page, and throws where the service doesn't give it. */
export async function pageOf<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument & Place,
  isQuiet: boolean,
) {
  const askedAt = Date.now()
  const reply = await question.fetchPage(argument, isQuiet)
  if (isDone(reply)) return reply
  throw new Unanswered(reply, Date.now() - askedAt > longWait)
}

/**
 * What follows in a list that others change meanwhile. A page has to have a row that is held: without one, some have moved up,
 * and it is asked for from further back. What is new below the last such row follows; without any, new rows at the top have
 * moved the others down, and the page behind it is asked for.
 */
async function joiningPage<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument,
  offSet: number,
  isQuiet: boolean,
) {
  const held = answers.getQueryData<Pages<Data>>(keyOf(question, argument))
  const known = new Set(held && rowsOf(question, question.joined(held)).map((row) => idOf(question, row)))
  const isKnown = (row: unknown) => known.has(idOf(question, row))
  async function pageAt(start: number) {
    const reply = await pageOf(question, { ...argument, offSet: start || undefined }, isQuiet)
    const rows = rowsOf(question, reply.data)
    return { reply, start, rows, following: rows.slice(rows.findLastIndex(isKnown) + 1) }
  }
  let page = await pageAt(offSet)
  for (let step = 5; page.start && page.following.length === page.rows.length; step *= 2) {
    page = await pageAt(Math.max(0, page.start - step))
  }
  const idsOf = (rows: unknown[]) => rows.map((row) => idOf(question, row)).join()
  while (page.rows.length && !page.following.length) {
    const last = idsOf(page.rows)
    page = await pageAt(page.start + page.rows.length)
    // The service doesn't heed where a page begins, and has no more.
    if (idsOf(page.rows) === last) page.rows = []
  }
  const { reply, start, rows, following } = page
  return { ...reply, data: withRows(question, reply.data, following) as Data, end: start + rows.length, rows }
}

/** The options by which the query library asks a question, page after page. */
export function howToAsk<Data, Argument extends object>(question: Question<Data, Argument>, argument?: Argument) {
  const queryKey = keyOf(question, argument)
  return {
    queryKey,
    meta: { question },
    initialPageParam: 0,
    structuralSharing: withChangedPages,
    async queryFn({ pageParam }: { pageParam: number }): Promise<Page<Data>> {
      const { data: held, fetchFailureCount = 0 } = answers.getQueryState(queryKey) ?? {}
      const askedAt = stepNumber()
      // A modal tells of the failure only after the last try, and never where the page has an older answer to show.
      const isQuiet = held !== undefined || fetchFailureCount < moreTries
      const isNext = question.isMoving && pageParam > 0
      const reply: ResponseEnvelope<Data> & { end?: number; rows?: unknown[] } = isNext
        ? await joiningPage(question, argument!, pageParam, isQuiet)
        : await pageOf(question, { ...argument!, offSet: pageParam || undefined }, isQuiet)
      const data = asKept(question.keepsNulls ? reply.data : withoutNulls(reply.data))
      const { pageSize = Infinity } = question
      return {
        data: withRunningChanges(question, data, askedAt) as Data,
        hasMore: (reply.rows ?? rowsOf(question, data)).length >= pageSize,
        end: reply.end,
      }
    },
    getNextPageParam: ({ hasMore }: Page<Data>, pages: Page<Data>[], last: number) =>
      hasMore ? nextOffset(question, pages, last) : undefined,
  }
}
