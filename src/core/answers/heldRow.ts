import type { InfiniteData, Query } from '@tanstack/react-query'
import { useSyncExternalStore } from 'react'

import { answers } from './client'
import { isNamed, rowsOf, type Ids, type ListPages } from './rows'

/** A row out of whichever answer holds it; out of the newest, where several do. */
export function heldRow<Row>(ids: Ids): Row | undefined {
  let newest: { row: unknown; updatedAt: number } | undefined
  for (const { meta, state } of answers.getQueryCache().getAll() as Query[]) {
    const list = meta?.question as ListPages | undefined
    const isMeant = list && isNamed(list, ids)
    const held = state.data as InfiniteData<{ data: unknown }> | undefined
    if (!isMeant || !held || (newest && newest.updatedAt >= state.dataUpdatedAt)) continue
    const row = held.pages.flatMap(({ data }) => rowsOf(list, data)).find(isMeant)
    if (row) newest = { row, updatedAt: state.dataUpdatedAt }
  }
  return newest?.row as Row | undefined
}

const follow = (changed: () => void) => answers.getQueryCache().subscribe(changed)

/** For a page about a row that another page has shown: a post, as it stands in the feed below. */
export const useHeldRow = <Row>(ids: Ids) => useSyncExternalStore(follow, () => heldRow<Row>(ids))
