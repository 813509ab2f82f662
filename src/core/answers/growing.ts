import type { InfiniteData } from '@tanstack/react-query'

import { isDone } from '../rest/judge'
import { answers } from './client'
import { ask, askAside, isBeingAsked, newest } from './held'
import { keyOf, type Page, type Question } from './question'
import { stepNumber, withRunningChanges } from './rowChanges'
import { idOf } from './rows'

/** Lists that grow at their top while they are read, such as the messages of a conversation. */

type Pages<Row> = InfiniteData<Page<Row[]>, number>

const byId = <Row, Argument extends object>(question: Question<Row[], Argument>, rows: Row[] = []) =>
  new Map(rows.map((row) => [idOf(question, row), row]))

/** Holds these rows as the answer, without asking the service. */
export function holdRows<Row, Argument extends object>(
  question: Question<Row[], Argument>,
  argument: Argument,
  rows: Row[],
  hasMore = false,
) {
  const queryKey = keyOf(question, argument)
  // A page that is loading would follow upon the old rows.
  void answers.cancelQueries({ queryKey, exact: true }, { silent: true })
  answers.setQueryData<Pages<Row>>(queryKey, { pages: [{ data: rows, hasMore }], pageParams: [0] })
}

/** The answer that is loading, if any. Nothing is asked for. */
export const comingAnswer = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  isBeingAsked(question, argument) ? newest(question, argument) : undefined

/** Puts a new row on top of a list that is held, once, and below those that are newer still. */
export function rowAdded<Row, Argument extends object>(
  question: Question<Row[], Argument>,
  argument: Argument,
  row: Row,
  isNewer: (held: Row) => boolean = () => false,
) {
  const key = keyOf(question, argument)
  const cameAt = stepNumber()
  function add() {
    const held = answers.getQueryData<Pages<Row>>(key)
    const [current] = withRunningChanges(question, [row], cameAt) as Row[]
    if (!held || !current || byId(question, question.joined(held)).has(idOf(question, row))) return
    const [first, ...others] = held.pages
    const { data: rows = [] } = first!
    const older = rows.findIndex((one) => !isNewer(one))
    const place = older < 0 ? rows.length : older
    const pages = [{ ...first!, data: [...rows.slice(0, place), current, ...rows.slice(place)] }, ...others]
    answers.setQueryData<Pages<Row>>(key, { ...held, pages })
  }
  add()
  // An answer that is loading may lack it.
  void comingAnswer(question, argument)?.then(add)
}

/**
 * Asks for the first page again, and joins it to the list that is held. The rows below it stay, unless so many are new that
 * some in between would be missing. A row that has changed here while the reply was on its way stays as it is.
 */
export async function askNewest<Row extends object, Argument extends object>(
  question: Question<Row[], Argument>,
  argument: Argument,
) {
  const before = answers.getQueryData<Pages<Row>>(keyOf(question, argument))
  if (!before) return ask(question, argument)
  const askedAt = stepNumber()
  const reply = await askAside(question, argument)
  if (isDone(reply)) joinNewest(question, argument, reply.data ?? [], before, askedAt)
  return reply
}

function joinNewest<Row extends object, Argument extends object>(
  question: Question<Row[], Argument>,
  argument: Argument,
  latest: Row[],
  before: Pages<Row>,
  askedAt: number,
) {
  const key = keyOf(question, argument)
  const held = answers.getQueryData<Pages<Row>>(key)
  if (!held) return
  const current = withRunningChanges(question, latest, askedAt) as Row[]
  const [sent, then, now] = [current, question.joined(before), question.joined(held)].map((rows) =>
    byId(question, rows),
  )
  const rows = [...now!]
  const added = rows.filter(([id]) => !then!.has(id) && !sent!.has(id)).map(([, row]) => row)
  const renewed = [...sent!]
    .filter(([id]) => now!.has(id) || !then!.has(id))
    .map(([id, row]) => {
      const shown = now!.get(id)
      return shown === then!.get(id) ? { ...shown, ...row } : shown!
    })

  const isWhole = latest.length < (question.pageSize ?? Infinity)
  const lastShared = rows.findLastIndex(([id]) => sent!.has(id))
  if (isWhole || lastShared < 0) {
    holdRows(question, argument, [...added, ...renewed], !isWhole)
    return
  }
  const older = new Set(rows.slice(lastShared + 1).map(([id]) => id))
  const pages = held.pages.map((page, index) => {
    const kept = (page.data ?? []).filter((row) => older.has(idOf(question, row)))
    return { ...page, data: index ? kept : [...added, ...renewed, ...kept] }
  })
  answers.setQueryData<Pages<Row>>(key, { ...held, pages })
}
