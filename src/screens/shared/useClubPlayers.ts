import { createAsyncThunk } from '@reduxjs/toolkit'
import { useEffect, useState } from 'react'

import { getAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'
import { dispatch } from '#/core/state/storeRef'

type Id = number | string

/** A player as the service's lists name him. */
export interface ListedPlayer {
  playerID: number
  firstName?: string
  lastName?: string
}

interface PlayersPlace {
  clubId?: Id
  teamId?: Id
}

export const getClubPlayersThunk = createAsyncThunk(
  'getClubPlayersThunk',
  ({ clubId, teamId, searchStr }: PlayersPlace & { searchStr: string }) =>
    getAnswer<ListedPlayer[]>(
      requestUrl('/scoring/livescore/getClubPlayers', { clubId, teamId: teamId || undefined, searchStr }),
    ),
)

/** A pause in typing after which the club is asked. */
const typingPause = 100

/** The players of a club whose names hold a text. Without a text nobody is looked for. */
export function useClubPlayers({ clubId, teamId }: PlayersPlace, name?: string) {
  const [answer, setAnswer] = useState<{ name?: string; found: ListedPlayer[] }>({ found: [] })
  useEffect(() => {
    if (name === undefined) return
    let isLatest = true
    const pause = setTimeout(async () => {
      const reply = await dispatch(getClubPlayersThunk({ clubId, teamId, searchStr: name })).unwrap()
      if (isLatest) setAnswer(({ found }) => ({ name, found: reply?.responseState ? (reply.data ?? []) : found }))
    }, typingPause)
    return () => {
      isLatest = false
      clearTimeout(pause)
    }
  }, [name, clubId, teamId])
  return { found: answer.found, isSearching: name !== undefined && name !== answer.name }
}
