import type { InfiniteData } from '@tanstack/react-query'

import type { ResponseEnvelope } from '../rest/envelope'
import { asKept, withoutNulls } from '../rest/withoutNulls'
import { whileSignedIn } from '../session/whileSignedIn'
import { answers, Unanswered } from './client'
import { howToAsk, keyOf, pageOf, type Page, type Question } from './question'
import { stepNumber } from './rowChanges'

/** Reads, asks for and changes the held answers outside components. */

type Pages<Data> = InfiniteData<Page<Data>, number>

/** The reply, also when it is a refusal, or nothing when none came. It never throws. */
const replyOf = <Data>(asked: Promise<ResponseEnvelope<Data>>) =>
  whileSignedIn(asked).catch((failure: unknown) =>
    failure instanceof Unanswered ? (failure.reply as ResponseEnvelope<Data> | undefined) : undefined,
  )

/**
 * Waits for the answer that is loading, or asks for one. What is held never counts as new, whatever the phone's clock
 * says.
 */
export const newest = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  replyOf(
    answers
      .fetchInfiniteQuery({
        ...howToAsk(question, argument),
        staleTime: -Infinity,
        ...(question.isFeed && { pages: 1 }),
      })
      .then((pages) => ({ responseState: true, data: question.joined(pages) as Data })),
  )

/** Asks anew, also where an answer is loading: that one may lack whatever makes us ask now. */
export function ask<Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) {
  void answers.cancelQueries({ queryKey: keyOf(question, argument), exact: true }, { silent: true })
  return newest(question, argument)
}

/** Asks without changing what is held. It tries as often as for any answer. */
export const askAside = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  replyOf(
    answers.fetchQuery({
      queryKey: ['aside', stepNumber()],
      gcTime: 0,
      async queryFn() {
        const reply = await pageOf(question, argument, true)
        return { ...reply, data: asKept(withoutNulls(reply.data)) as Data }
      },
    }),
  )

export function heldAnswer<Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) {
  const pages = answers.getQueryData<Pages<Data>>(keyOf(question, argument))
  return pages && question.joined(pages)
}

/** Whether an answer is loading. It may lack what happens now. */
export const isBeingAsked = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  answers.getQueryState(keyOf(question, argument))?.fetchStatus === 'fetching'

/** Changes a held answer without asking the service. Where none is held it does nothing. */
export const changeAnswer = <Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument,
  change: (data: Data) => Data,
) =>
  answers.setQueryData<Pages<Data>>(
    keyOf(question, argument),
    (held) =>
      held && {
        ...held,
        pages: held.pages.map((page) => (page.data === undefined ? page : { ...page, data: change(page.data) })),
      },
  )
