import type { Translation } from './en'

/** English is always at hand; the other languages are loaded when they are first shown. */
export const tables: Partial<Record<string, () => Promise<Translation>>> = {
  es: async () => (await import('./es')).es,
  fi: async () => (await import('./fi')).fi,
  hi: async () => (await import('./hi')).hi,
}
