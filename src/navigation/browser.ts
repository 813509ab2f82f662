import { deeplinkingConfig } from './deepLinks'

/** Phones tell of links, and have a back key. */
export const useBrowser = () => ({ linking: deeplinkingConfig })
