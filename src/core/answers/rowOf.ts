import { isDone } from '../rest/judge'
import { question, type Question } from './question'
import { idOf, rowsOf } from './rows'

/** One row of a list, or none, where the service tells of it in no other way: the list is read on until it comes. */
export const rowOf = <Row, Data, Argument extends object>(
  list: Question<Data, Argument>,
  isMeant: (row: Row) => boolean,
) =>
  question<Row | undefined, Argument>(`row of ${list.name}`, () => '', {
    async send(_, { isQuiet }, argument) {
      const known = new Set<string | undefined>()
      for (let offSet = 0; ;) {
        const reply = await list.fetchPage({ ...argument, offSet: offSet || undefined }, isQuiet)
        if (!isDone(reply)) return reply
        const rows = rowsOf(list, reply.data) as Row[]
        const data = rows.find(isMeant)
        // A page that brings nothing new ends the list.
        const isLast = rows.length < (list.pageSize ?? Infinity) || rows.every((row) => known.has(idOf(list, row)))
        if (data || isLast) return { ...reply, data }
        for (const row of rows) known.add(idOf(list, row))
        offSet += rows.length
      }
    },
  })
