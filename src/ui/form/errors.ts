import type { AnyObjectSchema, Schema } from 'yup'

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

/**
 * The first messages as numbered lines, in the order of the schema's rules: yup mixes up values whose names begin alike.
 */
export function getFormattedErrorString(errors: object, schema?: Schema, count = 3) {
  const rules = Object.keys((schema as AnyObjectSchema | undefined)?.fields ?? {})
  const messages = Object.entries(errors)
    .sort(([one], [other]) => rules.indexOf(one) - rules.indexOf(other))
    .map(([, error]) => firstMessage(error))
  const lines = messages.slice(0, count).map((message, index) => `${index + 1}. ${message}`)
  return [...lines, ...(messages.length > count ? ['so on...'] : [])].join('\n')
}
