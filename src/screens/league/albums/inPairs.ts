/** The rows of a grid of two columns. The last one may have a single item. */
export const inPairs = <Item>(items: Item[] = []) =>
  items.flatMap((item, index) => (index % 2 ? [] : [items.slice(index, index + 2) as [Item, ...Item[]]]))
