import { failedRenewalSince } from '#/core/answers/client'
import { isDone, type Reply } from '#/core/rest/judge'
import { refusalOf } from '#/core/rest/tellFailure'

import { ShowToast } from './ShowToast'

const toast = (title: string) => void ShowToast({ title, variant: 'Error' })

/** Says later in a toast why something wasn't done. `name` is for who has left by then: take it at the tap. */
export const toastRefusal = (name: string) => refusalOf(name, toast, toast)

/** The same in the error modal, or where `tell` shows it. */
export const showRefusal = (name: string, tell?: (text: string) => unknown) => refusalOf(name, toast, tell)

const tellingIn =
  (refusalNamed: typeof toastRefusal) =>
  async <Answer extends Reply>(name: string, change: Promise<Answer | undefined>) => {
    const refuse = refusalNamed(name)
    const reply = await change
    if (!isDone(reply)) refuse(reply)
    return reply
  }

/** Waits for a change and says why it wasn't made: in a toast, or in the error modal. */
export const told = tellingIn(toastRefusal)
export const toldInModal = tellingIn((name) => showRefusal(name))

/** What is asked for again is no news for who has left the page. */
const refusalOfReload = () => refusalOf('', () => {}, toast)
export const toldWaiting = (reload: Promise<Reply | undefined>) => tellingIn(refusalOfReload)('', reload)

/** Brings what is shown up to date. What can't be had anew stays as it was, and the user is told. */
export async function refresh(work: () => unknown) {
  const begun = Date.now()
  const refuse = refusalOfReload()
  await work()
  const failure = failedRenewalSince(begun)
  if (failure) refuse(failure)
}
