/** How the answer to a question holds its rows. */
export interface ListPages {
  /**
   * The field of the answer that holds the rows, when they aren't the answer itself. One without pages may have
   * several.
   */
  rows?: string | string[]
  /** How many come at a time; fewer are the last ones. Without it all come at once. */
  pageSize?: number
  /** Others write and delete while it is read: the next page has to join on to the rows that are held. */
  isMoving?: boolean
  /** The fields that tell one row from the others. A single record that says so counts as a list of one row. */
  ids?: string[]
  /** The field of what stands within a row and may stand in others too, as a poll does in posts. */
  holds?: string
  /** Is read from the top and grows there: it stays as it is until it is asked for anew, and then begins again. */
  isFeed?: boolean
}

/** Names a row, or what it holds. */
export type Ids = Record<string, unknown>

/** Those fields of an answer that hold rows. */
const listsOf = ({ rows = [] }: ListPages, data: unknown) =>
  [rows].flat().flatMap((field): [string, unknown[]][] => {
    const list = (data as Record<string, unknown> | undefined)?.[field]
    return Array.isArray(list) ? [[field, list]] : []
  })

/** The rows of a list, whether they are the answer itself or a field of it. Other answers have none. */
export function rowsOf(list: ListPages, data: unknown): unknown[] {
  if (list.rows) return listsOf(list, data).flatMap(([, rows]) => rows)
  if (Array.isArray(data)) return data as unknown[]
  return list.ids && data ? [data] : []
}

/** An answer with other rows. */
export const withRows = ({ rows: field }: ListPages, data: unknown, rows: unknown[]) =>
  field ? { ...(data as object), [String(field)]: rows } : rows

/** An answer in which each row has given way to others, or to none. */
export function replaceRows(list: ListPages, data: unknown, replace: (row: unknown) => unknown[]) {
  if (!list.rows) return Array.isArray(data) ? data.flatMap(replace) : replace(data)[0]
  const lists = listsOf(list, data).map(([field, rows]) => [field, rows.flatMap(replace)])
  return { ...(data as object), ...Object.fromEntries(lists) }
}

/** Tells a row from the others of its list; nothing where the list doesn't say how, or the row is of another kind. */
export function idOf({ ids }: ListPages, row: unknown) {
  const values = ids?.map((id) => (row as Record<string, unknown>)[id])
  return values?.every(Boolean) ? values.join() : undefined
}

/** Finds the rows that are meant, by what tells them apart or by what they hold. */
export function isNamed(list: ListPages, ids: Ids) {
  const id = idOf(list, ids)
  if (id) return (row: unknown) => idOf(list, row) === id
  const { holds } = list
  const held = holds && ids[holds]
  return held ? (row: unknown) => String((row as Ids)[holds]) === String(held) : undefined
}
