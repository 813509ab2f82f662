import { isDone, type Reply } from '../rest/judge'
import { answers } from './client'
import { askNewest } from './growing'
import { askAside } from './held'
import { keyOf, type Question } from './question'

/** Loads anew what a change concerns, whoever looks at it by then: all that is held of a question, or what names these ids. */
export const renew = <Data, Argument extends object>(question: Question<Data, Argument>, ids?: Partial<Argument>) =>
  question.isFeed
    ? askNewest(question as never, ids ?? {})
    : answers.invalidateQueries({ queryKey: ids ? keyOf(question, ids as Argument) : [question.name] })

/**
 * Tells the service of a change, and then loads anew where it shows, whatever the reply. A change has three ends: done,
 * refused and unknown, since the reply may be all that is lost. So what isn't certain is looked for: `isMade` says whether
 * the service has it. `tell` sends quietly, and a refusal is the caller's to tell.
 */
export async function change<Answer extends Reply, Data, Argument extends object>(
  tell: () => Promise<Answer | undefined>,
  question: Question<Data, Argument>,
  argument: Argument,
  isMade: (data: Data) => boolean,
): Promise<Answer | Reply | undefined> {
  const reply = await tell()
  const found = isDone(reply) ? undefined : await askAside(question, argument)
  void renew(question, argument)
  return isDone(found) && isMade(found.data) ? { responseState: true } : reply
}
