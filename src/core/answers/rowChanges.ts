import { replaceEqualDeep, type InfiniteData, type Query } from '@tanstack/react-query'

import { isDone, type Reply } from '../rest/judge'
import { answers } from './client'
import { isNamed, replaceRows, rowsOf, type Ids, type ListPages } from './rows'

interface RowChange {
  ids: Ids
  /** Gives the row as it is now, or nothing when it has gone. Done twice it changes nothing more. */
  change: (row: never) => unknown
  /** When the service had done it, by `stepNumber`. An answer that was asked for earlier may not know of it. */
  doneAt?: number
  /** From then on no such answer comes any more. */
  endsAt?: number
  /** What became of which row. */
  made: Step[]
}

interface Step {
  before: unknown
  after: unknown
}

let turn = 0
/** Tells what came first. */
export const stepNumber = () => ++turn

/** The user's latest changes. An answer that is loading may lack them, so they are made in it, too. */
const running = new Set<RowChange>()
/** For the end of a login. */
export const forgetChanges = () => running.clear()

const areEqual = (one: unknown, other: unknown) => replaceEqualDeep(one, other) === one

function changed(list: ListPages, data: unknown, { ids, change, made }: RowChange) {
  const isMeant = isNamed(list, ids)
  if (!isMeant || !rowsOf(list, data).some(isMeant)) return data
  return replaceRows(list, data, (row) => {
    if (!isMeant(row)) return [row]
    const after = change(row as never)
    made.push({ before: row, after })
    return after === undefined ? [] : [after]
  })
}

const listOf = ({ meta }: Query) => meta?.question as ListPages | undefined

/** Changes the pages of every answer that is held. */
function changePages(change: (list: ListPages, data: unknown) => unknown) {
  for (const query of answers.getQueryCache().getAll() as Query[]) {
    const list = listOf(query)
    const held = query.state.data as InfiniteData<{ data: unknown }> | undefined
    if (!list?.ids || !held) continue
    const pages = held.pages.map((page) => {
      const data = change(list, page.data)
      return data === page.data ? page : { ...page, data }
    })
    // It is as old as before: a change of ours is no news from the service.
    const { dataUpdatedAt: updatedAt } = query.state
    if (pages.some((page, index) => page !== held.pages[index]))
      answers.setQueryData(query.queryKey, { ...held, pages }, { updatedAt })
  }
}

/** An answer with the changes in it that came after it was asked for. */
export function withRunningChanges(list: ListPages, data: unknown, askedAt: number) {
  let current = data
  for (const change of running) {
    if (change.doneAt === undefined || askedAt < change.doneAt) current = changed(list, current, change)
  }
  return current
}

/** A row without what a refused change has made of it, unless something newer has taken its place. */
function undone(row: unknown, made: Step[]) {
  const current = row as Ids
  for (const { before, after } of made as { before: Ids; after: Ids }[]) {
    const fields = Object.keys(after).filter((name) => !areEqual(before[name], after[name]))
    if (fields.length && fields.every((name) => areEqual(current[name], after[name])))
      return { ...current, ...Object.fromEntries(fields.map((name) => [name, before[name]])) }
  }
  return row
}

function takeBack({ ids, made }: RowChange) {
  // What the user has changed since began with it.
  for (const later of running)
    if (later.doneAt === undefined && areEqual(later.ids, ids))
      later.made = later.made.map(({ before, after }) => ({ before: undone(before, made), after: undone(after, made) }))
  changePages((list, data) => {
    const isMeant = isNamed(list, ids)
    const restored = (row: unknown) => (isMeant?.(row) ? undone(row, made) : row)
    if (rowsOf(list, data).every((row) => restored(row) === row)) return data
    return replaceRows(list, data, (row) => [restored(row)])
  })
}

/** In milliseconds. No answer takes longer to load. */
const longestWay = 60_000

/**
 * Changes a row at once wherever it is held, a post in every feed that shows it, and tells the service. What the service
 * refuses is taken back. `ids` name the row by the fields that tell the rows of its lists apart, or all rows that hold
 * something, such as a poll.
 */
export async function changeRow<Row, Answer extends Reply>(
  ids: Ids,
  change: (row: Row) => Row,
  tell: () => Promise<Answer | undefined>,
): Promise<Answer | undefined> {
  const made: RowChange = { ids, change, made: [] }
  running.add(made)
  changePages((list, data) => changed(list, data, made))
  const reply = await tell()
  if (!running.delete(made)) return reply
  if (isDone(reply)) remember(made)
  else takeBack(made)
  return reply
}

function remember(change: RowChange) {
  const now = Date.now()
  Object.assign(change, { doneAt: stepNumber(), endsAt: now + longestWay })
  running.add(change)
  for (const old of running) if (old.endsAt && old.endsAt < now) running.delete(old)
}

/** Changes a row wherever it is held, where the service has done so. */
export function rowChanged<Row>(ids: Ids, change: (row: Row) => Row | undefined) {
  const made: RowChange = { ids, change, made: [] }
  remember(made)
  changePages((list, data) => changed(list, data, made))
}

/** Takes what has been deleted out of all lists. */
export const rowDeleted = (ids: Ids) => rowChanged(ids, () => undefined)
