import type { TabListProps } from './TabList'

type Rows<Row> = Pick<TabListProps<Row>, 'data' | 'keyOf'>

export const keysOf = <Row>({ data = [], keyOf }: Rows<Row>): ReadonlySet<string> =>
  new Set(data.map((row, index) => String(keyOf(row, index))))

/**
 * The rows for somebody who reads far down a list. One that comes in above him would make the list guess anew where
 * everything stands, and jump about under him: it waits until he is back at the beginning.
 */
export function withoutNewAbove<Row>({ data = [], keyOf }: Rows<Row>, known?: ReadonlySet<string>) {
  if (!known) return data
  const isKnown = data.map((row, index) => known.has(String(keyOf(row, index))))
  const lastKnown = isKnown.lastIndexOf(true)
  return data.filter((_, index) => isKnown[index] || index > lastKnown)
}
