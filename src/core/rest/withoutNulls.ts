/** The service writes null where it has nothing; in the app such a field is missing. In a list null keeps its place. */
export function withoutNulls<Data>(data: Data): Data {
  if (typeof data !== 'object' || !data) return data
  if (Array.isArray(data)) return data.map(withoutNulls) as Data
  const fields: Partial<Data> = {}
  for (const name in data) if (data[name] !== null) fields[name] = withoutNulls(data[name])
  return fields as Data
}

/**
 * An answer as the app keeps it. Where there is nothing the service says null or {}, also in place of a list; an empty list
 * reads as either.
 */
export function asKept<Data>(data: Data): Data | undefined {
  const isEmpty = data && typeof data === 'object' && !Object.keys(data).length
  return isEmpty ? ([] as Data) : (data ?? undefined)
}
