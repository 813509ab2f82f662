import { useEffect, useState } from 'react'

import type { TeamIds } from '#/api/ids'
import { getClubPlayersThunk, type ListedPlayer } from '#/api/players'

/** A pause in typing after which the club is asked. */
const typingPause = 100

/** The players of a club whose names hold a text. Without a text nobody is looked for. */
export function useClubPlayers({ clubId, teamId }: TeamIds, name?: string) {
  const [answer, setAnswer] = useState<{ name?: string; found: ListedPlayer[] }>({ found: [] })
  useEffect(() => {
    if (name === undefined) return
    let isLatest = true
    const pause = setTimeout(async () => {
      const reply = await getClubPlayersThunk({ clubId, teamId, searchStr: name })
      if (isLatest) setAnswer(({ found }) => ({ name, found: reply?.responseState ? (reply.data ?? []) : found }))
    }, typingPause)
    return () => {
      isLatest = false
      clearTimeout(pause)
    }
  }, [name, clubId, teamId])
  return { found: answer.found, isSearching: name !== undefined && name !== answer.name }
}
