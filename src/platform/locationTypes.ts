export interface Position {
  latitude: number
  longitude: number
}

/** In milliseconds: how old a position may be, and how long finding it may take. */
export const limits = { age: 10_000, wait: 15_000 }
