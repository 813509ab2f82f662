/** The messages of a list or record of values are nested like the values. */
function firstMessage(error: unknown): string | undefined {
  if (typeof error === 'string') return error
  return Object.values(error ?? {})
    .map(firstMessage)
    .find(Boolean)
}

/** The message for the value at a path. What is said of a list as a whole is no message for its items. */
export const messageAt = (errors: object, path: string) =>
  firstMessage(
    path
      .split('.')
      .reduce<unknown>(
        (held, name) => (typeof held === 'object' ? (held as Record<string, unknown> | null)?.[name] : undefined),
        errors,
      ),
  )

/** The first messages as numbered lines. */
export function getFormattedErrorString(errors: object, count = 3) {
  const messages = Object.values(errors).map(firstMessage)
  const lines = messages.slice(0, count).map((message, index) => `${index + 1}. ${message}`)
  return [...lines, ...(messages.length > count ? ['so on...'] : [])].join('\n')
}
