/** A store of texts by key that outlives the app's run. Every call is synchronous. */
export interface KeyValueStore {
  set(key: string, value: string): void
  getString(key: string): string | undefined
  delete(key: string): void
  getAllKeys(): string[]
}
