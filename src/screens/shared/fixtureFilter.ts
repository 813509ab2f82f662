/** Limits a list of fixtures or matches. What is missing limits nothing. */
export interface FixtureFilter {
  /** As the service writes days: MM/DD/YYYY. */
  date?: string
  seriesName?: string
}

interface Filtered {
  date?: string
  matchDate?: string
  seriesName?: string
}

export const passesFilter = (item: Filtered, { date, seriesName }: FixtureFilter) =>
  (!date || (item.matchDate ?? item.date) === date) && (!seriesName || item.seriesName === seriesName)
