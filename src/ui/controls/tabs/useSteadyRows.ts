import { useState } from 'react'
import { Dimensions } from 'react-native'

import { keysOf, withoutNewAbove } from './newRows'
import type { TabListProps } from './TabList'

/** The rows of a feed for somebody who may read far down: new ones above him wait until he is back at the beginning. */
export function useSteadyRows<Row>(list?: TabListProps<Row>) {
  /** The rows that stood there when the reader left the beginning. */
  const [known, setKnown] = useState<ReadonlySet<string>>()
  const forget = () => setKnown(undefined)
  /** Takes how far the list is scrolled, and where its rows begin. */
  const follow = (offset: number, beginning = 0) => {
    if (known && offset <= beginning) forget()
    else if (!known && list?.isFeed && offset > beginning + Dimensions.get('window').height) setKnown(keysOf(list))
  }
  return { steadyRows: list && withoutNewAbove(list, known), follow, forget }
}
