import { notifyManager, onlineManager, QueryCache, QueryClient, type Query } from '@tanstack/react-query'

import type { Reply } from '../rest/judge'

/** Why a question has no answer. Without a reply there is nothing to say. */
export class Unanswered extends Error {
  constructor(
    readonly reply?: Reply,
    /** The line has held the request for long. It isn't sent again: nobody should wait as long twice. */
    readonly wasHeld = false,
  ) {
    super(reply?.errorMessage || 'No reply')
  }
}

/** Why the last try of a question failed, also while the next one runs. */
const lastFailures = new WeakMap<Query, Reply>()
export const lastFailureOf = (query?: Query) => query && lastFailures.get(query)

/** Why an answer that is held couldn't be loaded again since a moment, if there is such a one. */
export const failedRenewalSince = (moment: number) =>
  lastFailureOf(
    answers
      .getQueryCache()
      .getAll()
      .find(({ state }) => state.data !== undefined && state.errorUpdatedAt >= moment),
  )

/** How often a request is sent again when no reply comes. */
export const moreTries = 2

/**
 * In milliseconds. An answer as young as this isn't asked for again by a part of the page that appears together with it.
 */
export const sameMoment = 250

const isPolled = (query: Query) =>
  query.observers.some(({ options: { refetchInterval: every } }) =>
    typeof every === 'function' ? every(query) : every,
  )

/** What the service has said, each answer under its own question. */
export const answers = new QueryClient({
  queryCache: new QueryCache({
    onError: (error, query) => {
      const { reply } = error as Unanswered
      lastFailures.set(query as Query, { ...reply, data: undefined })
    },
    onSuccess: (_, query) => void lastFailures.delete(query as Query),
  }),
  defaultOptions: {
    queries: {
      // A request that waited for the network would keep whoever waits for it.
      networkMode: 'always',
      gcTime: 15 * 60_000,
      staleTime: sameMoment,
      retryOnMount: ({ state }) => Math.abs(Date.now() - state.errorUpdatedAt) > sameMoment,
      refetchOnWindowFocus: false,
      // When the network returns, what is missing or out of date is asked for, and what is polled.
      refetchOnReconnect: (query) =>
        query.state.data === undefined || query.state.isInvalidated || isPolled(query as Query),
      retry(tries, error) {
        const { reply, wasHeld } = error as Unanswered
        return tries < moreTries && !reply && !wasHeld && onlineManager.isOnline()
      },
      retryDelay: (tries) => 500 * 3 ** tries,
    },
  },
})

// Screens get an answer before the code that waits for it goes on: that may take the loader away which covers them.
notifyManager.setScheduler(queueMicrotask)
// The app itself finds out whether there is a network.
onlineManager.setEventListener(() => undefined)
answers.mount()

/** The next user sees nothing of the last one, also on screens that are still open. */
export function forgetAnswers() {
  for (const query of answers.getQueryCache().getAll()) {
    lastFailures.delete(query as Query)
    query.reset()
  }
  answers.clear()
}
