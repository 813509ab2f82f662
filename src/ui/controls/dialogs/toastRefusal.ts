import type { Reply } from '#/core/rest/judge'
import { showRefusal } from '#/core/rest/tellFailure'

import { ShowToast } from './ShowToast'

/** Tells in a toast why something wasn't done. */
export const toastRefusal = (reply?: Reply) => showRefusal(reply, (title) => ShowToast({ title, variant: 'Error' }))
