import { isDone, type Reply } from '../rest/judge'
import { answers } from './client'
import { askNewest } from './growing'
import { askAside, heldAnswer } from './held'
import { keyOf, type Question } from './question'

/** Loads anew what a change concerns, whoever looks at it by then: all that is held of a question, or what names these ids. */
export async function renew<Data, Argument extends object>(
  question: Question<Data, Argument>,
  ids?: Partial<Argument>,
) {
  const queryKey = ids ? keyOf(question, ids as Argument) : [question.name]
  if (!question.isFeed) return answers.invalidateQueries({ queryKey })
  const reply = await askNewest(question as never, ids ?? {})
  // It stays as it is until the network returns.
  if (!isDone(reply)) await answers.invalidateQueries({ queryKey, refetchType: 'none' })
}

interface Change<Answer, Data, Argument extends object> {
  /** Sends quietly: a refusal is the caller's to tell. */
  tell: () => Promise<Answer | undefined>
  /** What the service is asked where its reply is lost, and what about. */
  question: Question<Data, Argument>
  about: Argument
  /** Whether it has the change, by what it answers now and by what was held before. */
  isMade: (now: Data, before?: Data) => boolean
  /**
   * Done twice it comes to the same, as a deletion does. A browser may send the request two times, of which the second one is
   * refused: so it is looked for then, too. Any other refusal is final.
   */
  isRepeatable?: boolean
}

/**
 * Tells the service of a change, and what came of it. A change has three ends: done, refused and unknown, since the reply
 * may be all that is lost. What isn't certain is looked for.
 */
export async function outcomeOf<Answer extends Reply, Data, Argument extends object>({
  tell,
  question,
  about,
  isMade,
  isRepeatable,
}: Change<Answer, Data, Argument>): Promise<Answer | Reply | undefined> {
  const before = heldAnswer(question, about)
  const reply = await tell()
  if (isDone(reply) || (reply && !isRepeatable)) return reply
  const found = await askAside(question, about)
  return isDone(found) && isMade(found.data, before) ? { responseState: true } : reply
}

/** The same for a change that shows where it is looked for: this is loaded anew, whatever the reply. */
export async function change<Answer extends Reply, Data, Argument extends object>(
  made: Change<Answer, Data, Argument>,
) {
  const reply = await outcomeOf(made)
  void renew(made.question, made.about)
  return reply
}

/**
 * For what is added: whether an answer has come to hold a row that is meant. The user may say the same twice, so without
 * what was held before nobody can tell.
 */
export const isAdded =
  <Data>(idsIn: (data: Data) => unknown[]) =>
  (data: Data, before?: Data) => {
    const known = new Set(before && idsIn(before))
    return Boolean(before) && idsIn(data).some((id) => !known.has(id))
  }

/** For what is edited: whether a record holds what was sent. To the service nothing is an empty text, and 1 is "1". */
export const holds =
  <Data extends object>(sent: Partial<Record<keyof Data, unknown>>) =>
  (data: Data) =>
    Object.entries(sent).every(([name, value]) => String(data[name as keyof Data] ?? '') === String(value ?? ''))
