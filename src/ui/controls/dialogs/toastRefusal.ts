import { failedRenewalSince } from '#/core/answers/client'
import type { Reply } from '#/core/rest/judge'
import { showRefusal } from '#/core/rest/tellFailure'

import { ShowToast } from './ShowToast'

/** Tells in a toast why something wasn't done. */
export const toastRefusal = (reply?: Reply) => showRefusal(reply, (title) => ShowToast({ title, variant: 'Error' }))

/** Brings what is shown up to date. What can't be had anew stays as it was, and the user is told. */
export async function refresh(work: () => unknown) {
  const begun = Date.now()
  await work()
  const failure = failedRenewalSince(begun)
  if (failure) toastRefusal(failure)
}
