import { isDone, type Reply } from '#/core/rest/judge'
import { getState } from '#/core/state/storeRef'
import { toastRefusal } from '#/ui/controls/dialogs/told'

/** The last request of each user about each thing that is on its way, and whether all went well up to it. */
const onTheirWay = new Map<string, Promise<boolean>>()

/**
 * Sends the requests about one thing one after another, since one may take back what another has given, and says why one
 * wasn't done. What follows a refused one isn't sent, and has no reason of its own: it began with what isn't so.
 */
export function toldInTurn(name: string, about: string, send: () => Promise<Reply | undefined>) {
  // What was begun under an earlier login never ends.
  const key = `${getState().login.turn}/${about}`
  const refuse = toastRefusal(name)
  const before = onTheirWay.get(key) ?? Promise.resolve(true)
  const reply = before.then(async (isFine) => {
    if (!isFine) return undefined
    const answer = await send()
    if (!isDone(answer)) refuse(answer)
    return answer
  })
  const turn = reply.then(isDone)
  onTheirWay.set(key, turn)
  void turn.then(() => onTheirWay.get(key) === turn && onTheirWay.delete(key))
  return reply
}
