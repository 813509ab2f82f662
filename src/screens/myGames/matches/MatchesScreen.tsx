import { useEffect, useEffectEvent, useState } from 'react'
import { useSelector } from 'react-redux'

import { getMyMatchesThunk } from '#/api/matches'
import { useAnswer } from '#/core/answers/useAnswer'
import { isDone, type Reply } from '#/core/rest/judge'
import { getIsConnected } from '#/core/state/selectors'
import { useTranslation } from '#/i18n'
import { MatchList } from '#/screens/shared/MatchList'
import { Box } from '#/ui/kit/Box'

import { useGamesFilter } from '../useGamesFilter'

/** So many cards fill the window of any phone. */
const fullWindow = 10

/** The user's live and finished matches. */
export function MatchesScreen() {
  const { t } = useTranslation()
  const answer = useAnswer(getMyMatchesThunk, {}, { onFocus: true })
  const matches = answer.data?.cricketMatches
  const { controls, shown } = useGamesFilter(matches)

  // What the filter lets through may stand on a later page. A short list has no end to scroll to.
  const hasRoom = shown.length < fullWindow
  const isConnected = useSelector(getIsConnected)
  const [failure, setFailure] = useState<Reply>()
  const loadMore = async () => answer.loadMore()?.then((reply) => setFailure(isDone(reply) ? undefined : reply))
  const fill = useEffectEvent(() => {
    if (hasRoom) void loadMore()
  })
  useEffect(() => fill(), [hasRoom, matches, isConnected])
  const isLookingOn = !shown.length && answer.hasMore

  return (
    <>
      {controls}
      <MatchList
        answer={isLookingOn ? { ...answer, isLoading: !failure, failure, reload: loadMore } : answer}
        matches={shown}
        emptyText={t('MY_GAMES_MATCHES_EMPTY')}
        footer={<Box h={shown.length && 66} />}
      />
    </>
  )
}
