import { useSyncExternalStore } from 'react'

import { deviceLanguage } from '#/platform/language'

import { en, type Translation } from './en'
import { tables } from './tables'

/** Keys that screens ask for and no table holds: they show as they are, in every language. */
type UntranslatedKey = 'Quillon' | 'UPLOAD' | 'Select Ball'
export type TextKey = keyof typeof en | UntranslatedKey

let language = 'en'
let texts: Translation = en
let wantedLanguage = language
const readers = new Set<() => void>()

/** The language in force. */
export const getLanguage = () => language

/**
 * Shows the app in another language, in English where it has no texts. Of several calls the last one counts.
 * Fails, and leaves the language as it is, when the texts cannot be loaded.
 */
export async function changeLanguage(id: string) {
  wantedLanguage = id
  const table = await tables[id]?.()
  if (id !== wantedLanguage) return
  language = table ? id : 'en'
  texts = table ?? en
  readers.forEach((redraw) => redraw())
}

/** Where a value belongs inside a text. */
const place = / ?\{\{\w+\}\}/g

/**
 * The text of a key: in the language in force, else in English, else the key itself. Components use `useTranslation`,
 * which also follows a change of language. Without the value that belongs inside a text its place closes up.
 */
export const t = (key: TextKey, value = '') =>
  (texts[key as keyof Translation] ?? en[key as keyof typeof en] ?? key).replace(place, value && ` ${value}`)
export type Translate = typeof t

function subscribe(redraw: () => void) {
  readers.add(redraw)
  return () => void readers.delete(redraw)
}

export function useTranslation() {
  useSyncExternalStore(subscribe, getLanguage)
  return { t }
}

const firstLanguage = deviceLanguage()
if (firstLanguage && tables[firstLanguage]) {
  changeLanguage(firstLanguage).catch((error) => console.log('Failed to load language:', error))
}
