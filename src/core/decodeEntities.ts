import { decodeHTML } from 'entities/decode'

/**
 * Names and titles from the service may hold character references such as "&amp;". `HtmlEntitiesText` shows them right.
 * The list of all references is long, so this stays out of what the first screen needs.
 */
export const decodeEntities = (text?: string | number | null) => decodeHTML(String(text ?? ''))
