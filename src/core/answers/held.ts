import type { InfiniteData } from '@tanstack/react-query'

import type { ResponseEnvelope } from '../rest/envelope'
import { withoutNulls } from '../rest/withoutNulls'
import { whileSignedIn } from '../session/whileSignedIn'
import { answers, Unanswered } from './client'
import { howToAsk, keyOf, pageOf, type Page, type Question } from './question'
import { stepNumber } from './rowChanges'

/** What is held of the service's answers, for code outside components. */

type Pages<Data> = InfiniteData<Page<Data>, number>

/** Hands over the reply, if there is one. It never throws. */
const replyOf = <Data>(asked: Promise<ResponseEnvelope<Data>>) =>
  whileSignedIn(asked).catch((failure: unknown) =>
    failure instanceof Unanswered ? (failure.reply as ResponseEnvelope<Data> | undefined) : undefined,
  )

/** Waits for the answer that is on its way, or asks for one, also if by the phone's clock what is held is yet to come. */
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

/** Asks anew. */
export function ask<Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) {
  // What is on its way was asked before whatever makes us ask now.
  void answers.cancelQueries({ queryKey: keyOf(question, argument), exact: true }, { silent: true })
  return newest(question, argument)
}

/** Asks beside what is held, which stays as it is, and tries as often as for any answer. */
export const askAside = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  replyOf(
    answers.fetchQuery({
      queryKey: ['aside', stepNumber()],
      gcTime: 0,
      async queryFn() {
        const reply = await pageOf(question, argument, true)
        return { ...reply, data: withoutNulls(reply.data) }
      },
    }),
  )

export function heldAnswer<Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) {
  const pages = answers.getQueryData<Pages<Data>>(keyOf(question, argument))
  return pages && question.joined(pages)
}

/** Whether an answer is on its way, which may not know of what happens now. */
export const isBeingAsked = <Data, Argument extends object>(question: Question<Data, Argument>, argument: Argument) =>
  answers.getQueryState(keyOf(question, argument))?.fetchStatus === 'fetching'

/** Changes a held answer at once, where the app knows what the service will say. Nothing is made up where none is held. */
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
