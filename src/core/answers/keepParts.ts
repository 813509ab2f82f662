type Parts = Record<string, unknown>

const areAlike = (held: unknown, next: unknown): held is Parts =>
  typeof held === 'object' &&
  typeof next === 'object' &&
  !!held &&
  !!next &&
  Array.isArray(held) === Array.isArray(next)

/**
 * A new answer in which all that hasn't changed is the same object as before: of a long match that is asked for again
 * and again, only the new balls are drawn.
 */
export function keepParts<Data>(held: unknown, next: Data): Data {
  if (!areAlike(held, next)) return next
  const parts = Object.entries(next as Parts).map(([name, value]) => [name, keepWhole(held[name], value)] as const)
  return (Array.isArray(next) ? parts.map(([, value]) => value) : Object.fromEntries(parts)) as Data
}

function keepWhole(held: unknown, next: unknown) {
  if (!areAlike(held, next)) return next
  const parts = keepParts(held, next as Parts)
  const names = Object.keys(parts)
  const isSame = names.length === Object.keys(held).length && names.every((name) => parts[name] === held[name])
  return isSame ? held : parts
}
