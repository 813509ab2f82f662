/** Without the library that phones need, which works out far more than the language. */
export const deviceLanguage = (): string | undefined => navigator.language?.split('-')[0]
