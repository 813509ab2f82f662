import { getLocales } from 'expo-localization'
import i18n from 'i18next'
import { initReactI18next, useTranslation as useI18nextTranslation } from 'react-i18next'

import { en } from './en'

/** Keys that screens ask for and no table holds: they show as they are, in every language. */
type UntranslatedKey = 'SCORE_CARD_LIVE_SCREEN' | 'Quillon' | 'UPLOAD' | 'Select Ball'
export type TextKey = keyof typeof en | UntranslatedKey

void i18n.use(initReactI18next).init({
  resources: { en: { translation: en } },
  lng: getLocales()[0]?.languageCode ?? 'en',
  fallbackLng: 'en',
  interpolation: { escapeValue: false },
  keySeparator: false,
  nsSeparator: false,
  initAsync: false,
})

/** The text of a key in the language in force; for components, `useTranslation` also follows a change of language. */
export const t = (key: TextKey) => i18n.t(key)

export function useTranslation(): { t: (key: TextKey) => string } {
  return useI18nextTranslation()
}

export { i18n }
