import { isDone, type Reply } from '#/core/rest/judge'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** What a pull does: it loads answers anew, and says so when one doesn't come, since what stood there stays. */
export async function pullAnew(...answers: { reload: () => Promise<Reply | undefined> }[]) {
  const replies = await Promise.all(answers.map(({ reload }) => reload()))
  const failed = replies.findIndex((reply) => !isDone(reply))
  if (failed >= 0) toastRefusal(replies[failed])
}
