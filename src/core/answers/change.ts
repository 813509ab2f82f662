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

type Change<Answer, Data, Argument extends object> = [
  tell: () => Promise<Answer | undefined>,
  question: Question<Data, Argument>,
  argument: Argument,
  isMade: (data: Data, refusal?: Reply) => boolean,
]

/**
 * Tells the service of a change, and what came of it. A change has three ends: done, refused and unknown, since the reply
 * may be all that is lost. So what isn't certain is looked for: `isMade` says whether the service has it, and is told of a
 * refusal, which stands where something alike may have been there before. `tell` sends quietly, and a refusal is the
 * caller's to tell.
 */
export async function outcomeOf<Answer extends Reply, Data, Argument extends object>(
  ...[tell, question, argument, isMade]: Change<Answer, Data, Argument>
): Promise<Answer | Reply | undefined> {
  const reply = await tell()
  if (isDone(reply)) return reply
  const found = await askAside(question, argument)
  return isDone(found) && isMade(found.data, reply) ? { responseState: true } : reply
}

/** The same for a change that shows where it is looked for: this is loaded anew, whatever the reply. */
export async function change<Answer extends Reply, Data, Argument extends object>(
  ...made: Change<Answer, Data, Argument>
) {
  const reply = await outcomeOf(...made)
  void renew(made[1], made[2])
  return reply
}
