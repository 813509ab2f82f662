import { t } from '#/i18n'
import { loadLater } from '#/platform/sharedBundle'

import { isDone, type Reply } from '../rest/judge'
import { answers } from './client'
import { askNewest } from './growing'
import { askAside, heldAnswer } from './held'
import { keyOf, type Question } from './question'

/** Loads the held answers of a question again, or only those about these ids. */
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
  /**
   * Whether it has the change, by what it answers now and by what was held before. Texts come as they are shown. An empty list
   * may be missing: `wasHeld` tells it from one that was never asked for.
   */
  isMade: (now: Data | undefined, before: Data | undefined, wasHeld: boolean) => boolean
  /**
   * Doing it twice is the same as doing it once, as with a deletion. A browser may send a request twice, and the service
   * refuse the second one; so the change is also looked for after a refusal. Without this a refusal is final.
   */
  isRepeatable?: boolean
}

/**
 * Sends a change and returns the reply. Where none comes, the reply may be all that was lost: then it asks the service
 * whether it has the change, which counts as done if so, and says so in the service's place.
 */
export async function outcomeOf<Answer extends Reply, Data, Argument extends object>({
  tell,
  question,
  about,
  isMade,
  isRepeatable,
}: Change<Answer, Data, Argument>): Promise<Answer | Reply | undefined> {
  const wasHeld = answers.getQueryData(keyOf(question, about)) !== undefined
  const before = heldAnswer(question, about)
  const reply = await tell()
  if (isDone(reply) || (reply && !isRepeatable)) return reply
  const found = await askAside(question, about)
  if (!isDone(found)) return reply
  const { decodeTexts } = await loadLater(() => import('../decodeEntities'))
  return isMade(decodeTexts(found.data), decodeTexts(before), wasHeld)
    ? { responseState: true, message: { text: t('DATA_UPDATED_SUCCESSFULLY') } }
    : reply
}

/** Sends a change as `outcomeOf` does, and then loads again what it is looked for in, whatever the reply. */
export async function change<Answer extends Reply, Data, Argument extends object>(
  made: Change<Answer, Data, Argument>,
) {
  const reply = await outcomeOf(made)
  void renew(made.question, made.about)
  return reply
}

/**
 * An `isMade` for what is added: whether there is a row that wasn't held before. The user may say the same twice, so where
 * nothing was held before nobody can tell.
 */
export const isAdded =
  <Data>(idsIn: (data: Data) => unknown[]) =>
  (data: Data | undefined, before: Data | undefined, wasHeld: boolean) => {
    const known = new Set(before && idsIn(before))
    return wasHeld && Boolean(data) && idsIn(data!).some((id) => !known.has(id))
  }

/**
 * An `isMade` for what is edited: whether the record has what was sent. For the service no value is an empty text, and
 * 1 is "1".
 */
export const holds =
  <Data extends object>(sent: Partial<Record<keyof Data, unknown>>) =>
  (data: Data | undefined) =>
    data !== undefined &&
    Object.entries(sent).every(([name, value]) => String(data[name as keyof Data] ?? '') === String(value ?? ''))
