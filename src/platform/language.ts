import { getLocales } from 'expo-localization'

/** The language that the device prefers, as a code of two letters. */
export const deviceLanguage = () => getLocales()[0]?.languageCode ?? undefined
