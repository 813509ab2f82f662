import { useInfiniteQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useRef } from 'react'

import type { ResponseEnvelope } from '../rest/envelope'
import type { Reply } from '../rest/judge'
import { useIsInSight } from '../state/useIsInSight'
import { answers, lastFailureOf, sameMoment, type Unanswered } from './client'
import { ask } from './held'
import { howToAsk, type Question } from './question'

/**
 * How long an answer needs no other one. If it is from a later time, the phone's clock was turned back: it is old then.
 */
const freshFor = (answeredAt: number, finalSince: number) =>
  answeredAt > Date.now() ? -Infinity : answeredAt >= finalSince ? Infinity : sameMoment

interface AskOptions {
  /** Asks again each time the screen comes into sight. */
  onFocus?: boolean
  /** Asks again and again while the screen is in sight, after so many milliseconds. */
  every?: number
  /** Asks again whenever this is another one: the `answeredAt` of an answer that this one has to keep up with. */
  after?: number
  /** Since when it can't change any more: an answer that has come later isn't asked for again by itself. */
  finalSince?: number
}

type Asked<Data> = Promise<ResponseEnvelope<Data> | undefined>

export interface AnswerView<Data> {
  data: Data | undefined
  /** Nothing has come yet. Once a try has failed its word stands there, also while the next one runs. */
  isLoading: boolean
  /** Why there is nothing to show; without a reply it is empty. */
  failure: Reply | undefined
  /** When the service last answered; 0 before it has. */
  answeredAt: number
  /** Asks again because the user or a change wants it. */
  reload: () => Asked<Data>
  /** More rows may follow those that are held. */
  hasMore: boolean
  /** Asks for the next page of a list, one at a time, and says how that went. Gives nothing when there is none. */
  loadMore: () => Promise<Reply> | undefined
}

const outcome = ({ error }: { error: Error | null }): Reply =>
  error ? { responseState: false, ...(error as Unanswered).reply } : { responseState: true }

/**
 * What the service answers to a question, asked when the screen opens and when the question changes. What was answered
 * before stands there at once, and stays when a later try fails. Without an argument nothing is asked.
 */
export function useAnswer<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument | undefined,
  { onFocus = false, every, after, finalSince = Infinity }: AskOptions = {},
): AnswerView<Data> {
  const isInSight = useIsInSight()
  const isWanted = Boolean(argument) && (isInSight || !(onFocus || every))
  const options = howToAsk(question, argument)
  const { data, dataUpdatedAt, errorUpdatedAt, hasNextPage, fetchNextPage, refetch } = useInfiniteQuery(
    {
      ...options,
      select: question.joined,
      enabled: isWanted,
      refetchInterval: ({ state }) => (isWanted && state.dataUpdatedAt < finalSince ? every : false),
      refetchOnMount: !question.isFeed,
      staleTime: ({ state }) => freshFor(state.dataUpdatedAt, finalSince),
    },
    answers,
  )

  const follow = useEffectEvent(() => void (argument && ask(question, argument)))
  const followed = useRef(after)
  useEffect(() => {
    // What came first needs no other answer beside it.
    if (after && followed.current && after !== followed.current) follow()
    followed.current = after
  }, [after])

  async function loadMore() {
    const { fetchStatus, fetchMeta } = answers.getQueryState(options.queryKey) ?? {}
    // A refresh that is under way brings the pages that are held, and no other.
    if (fetchStatus === 'fetching' && !fetchMeta?.fetchMore) await refetch({ cancelRefetch: false })
    return outcome(await fetchNextPage({ cancelRefetch: false }))
  }

  const failure = dataUpdatedAt || !errorUpdatedAt ? undefined : lastFailureOf(answers.getQueryCache().find(options))
  return {
    data,
    isLoading: Boolean(argument) && !dataUpdatedAt && !failure,
    failure,
    answeredAt: dataUpdatedAt,
    reload: async () => argument && ask(question, argument),
    hasMore: hasNextPage,
    loadMore: () => (hasNextPage ? loadMore() : undefined),
  }
}
