import { getLocales } from 'expo-localization'
import { createInstance } from 'i18next'
import { initReactI18next, useTranslation as useI18nextTranslation } from 'react-i18next'

import { en } from './en'
import { tables } from './tables'

/** Keys that screens ask for and no table holds: they show as they are, in every language. */
type UntranslatedKey = 'SCORE_CARD_LIVE_SCREEN' | 'Quillon' | 'UPLOAD' | 'Select Ball'
export type TextKey = keyof typeof en | UntranslatedKey

/** Marks the place of a value that the caller did not give. */
const GAP = '\0'

export const i18n = createInstance()

void i18n
  .use(initReactI18next)
  .use({ type: 'postProcessor', name: 'closeGaps', process: (text: string) => text.replace(` ${GAP}`, '') })
  .init({
    resources: { en: { translation: en } },
    lng: 'en',
    fallbackLng: 'en',
    interpolation: { escapeValue: false },
    missingInterpolationHandler: () => GAP,
    postProcess: 'closeGaps',
    keySeparator: false,
    nsSeparator: false,
    initAsync: false,
  })

let wantedLanguage = 'en'

/**
 * Shows the app in another language, in English where it has no texts. Of several calls the last one counts.
 * Fails, and leaves the language as it is, when the texts cannot be loaded.
 */
export async function changeLanguage(language: string) {
  wantedLanguage = language
  const table = await tables[language]?.()
  if (table) i18n.addResourceBundle(language, 'translation', table)
  if (language === wantedLanguage) await i18n.changeLanguage(table ? language : 'en')
}

const deviceLanguage = getLocales()[0]?.languageCode
if (deviceLanguage && tables[deviceLanguage]) {
  changeLanguage(deviceLanguage).catch((error) => console.log('Failed to load language:', error))
}

/** The text of a key in the language in force; for components, `useTranslation` also follows a change of language. */
export const t = (key: TextKey) => i18n.t(key)

export function useTranslation(): { t: (key: TextKey) => string } {
  return useI18nextTranslation()
}
