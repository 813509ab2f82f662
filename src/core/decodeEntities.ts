import { decodeHTMLStrict } from 'entities/decode'

/**
 * Names and titles from the service may hold character references such as "&amp;". `HtmlEntitiesText` shows them right. An
 * "&" without a semicolon behind it is one that somebody has typed, as in an address.
 * The list of all references is long, so this stays out of what the first screen needs.
 */
export const decodeEntities = (text?: string | number | null) => decodeHTMLStrict(String(text ?? ''))

/** The same for all texts of a record that a form shows, and then saves as they were read. */
export function decodeTexts<Value>(value: Value): Value {
  if (typeof value === 'string') return decodeEntities(value) as Value
  if (Array.isArray(value)) return value.map(decodeTexts) as Value
  if (!value || typeof value !== 'object') return value
  return Object.fromEntries(Object.entries(value).map(([name, field]) => [name, decodeTexts(field)])) as Value
}
