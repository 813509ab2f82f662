/** What follows the path of an address, also inside a longer text. */
const queries = /([a-z][\w+.-]*:\/\/[^\s?#"'<>]*)[?#][^\s"'<>]*/gi

/** Fields of their own that a record of a request has for the same, and for what was sent. */
const secretField = /(^|[._])(query|query_string|fragment|body|cookies|headers)$/i

/**
 * A record of what the app did, without the queries and bodies of its requests: passwords, codes and tokens stand there.
 * What is nested deeper than `depth` is left out.
 */
export function withoutQueries<Value>(value: Value, depth: number): Value {
  const clean = (entry: unknown): unknown => {
    if (typeof entry === 'string') return entry.replace(queries, '$1')
    if (typeof entry !== 'object' || entry === null) return entry
    return depth > 0 ? withoutQueries(entry, depth - 1) : undefined
  }
  if (Array.isArray(value)) return value.map(clean) as Value
  return Object.fromEntries(
    Object.entries(value as object)
      .filter(([name]) => !secretField.test(name))
      .map(([name, entry]) => [name, clean(entry)]),
  ) as Value
}
