/** How the answer to a question holds its rows. */
export interface ListPages {
  /** The field of the answer that holds the rows, when they aren't the answer itself. */
  rows?: string
  /** How many come at a time; fewer are the last ones. Without it all come at once. */
  pageSize?: number
  /** The fields that tell one row from the others. A single record that says so counts as a list of one row. */
  ids?: string[]
  /** The field of what stands within a row and may stand in others too, as a poll does in posts. */
  holds?: string
  /** Is read from the top and grows there: it stays as it is until it is asked for anew, and then begins again. */
  isFeed?: boolean
}

/** Names a row, or what it holds. */
export type Ids = Record<string, unknown>

/** The rows of a list, whether they are the answer itself or a field of it. Other answers have none. */
export function rowsOf({ rows, ids }: ListPages, data: unknown): unknown[] {
  const found = rows ? (data as Record<string, unknown> | undefined)?.[rows] : data
  if (Array.isArray(found)) return found as unknown[]
  return ids && !rows && found ? [found] : []
}

/** An answer with other rows. */
export function withRows({ rows: field }: ListPages, data: unknown, rows: unknown[]) {
  if (field) return { ...(data as object), [field]: rows }
  return data === undefined || Array.isArray(data) ? rows : rows[0]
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
