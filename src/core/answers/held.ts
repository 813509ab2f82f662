import type { InfiniteData } from '@tanstack/react-query'

import type { ResponseEnvelope } from '../rest/envelope'
import { whileSignedIn } from '../session/whileSignedIn'
import { answers, Unanswered } from './client'
import { howToAsk, keyOf, type Page, type Question } from './question'

/** What is held of the service's answers, for code outside components. */

type Pages<Data> = InfiniteData<Page<Data>, number>

/** Asks anew and hands over the reply, if there is one. It never throws. */
export async function ask<Data, Argument extends object>(
  question: Question<Data, Argument>,
  argument: Argument,
): Promise<ResponseEnvelope<Data> | undefined> {
  const options = howToAsk(question, argument)
  // What is on its way was asked before whatever makes us ask now.
  void answers.cancelQueries({ queryKey: options.queryKey, exact: true }, { silent: true })
  try {
    const pages = await whileSignedIn(
      answers.fetchInfiniteQuery({ ...options, staleTime: 0, ...(question.isFeed && { pages: 1 }) }),
    )
    return { responseState: true, data: question.joined(pages) as Data }
  } catch (failure) {
    return failure instanceof Unanswered ? (failure.reply as ResponseEnvelope<Data> | undefined) : undefined
  }
}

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
