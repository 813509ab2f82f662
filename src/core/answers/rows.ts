/** How the answer to a question holds its rows. */
export interface ListPages {
  /** The field of the answer that holds the rows, when they aren't the answer itself. */
  rows?: string
  /** How many come at a time; fewer are the last ones. Without it all come at once. */
  pageSize?: number
  /** The fields that tell one row from the others. */
  ids?: string[]
  /** Is read from the top and grows there: it stays as it is until it is asked for anew, and then begins again. */
  isFeed?: boolean
}

/** The rows of a list, whether they are the answer itself or a field of it. Other answers have none. */
export function rowsOf({ rows }: ListPages, data: unknown): unknown[] {
  const found = rows ? (data as Record<string, unknown> | undefined)?.[rows] : data
  return Array.isArray(found) ? (found as unknown[]) : []
}

/** An answer with other rows. */
export const withRows = ({ rows: field }: ListPages, data: unknown, rows: unknown[]) =>
  field ? { ...(data as object), [field]: rows } : rows

/** Tells a row from the others of its list; nothing where the list doesn't say how, or the row is of another kind. */
export function idOf({ ids }: ListPages, row: unknown) {
  const values = ids?.map((id) => (row as Record<string, unknown>)[id])
  return values?.every(Boolean) ? values.join() : undefined
}
