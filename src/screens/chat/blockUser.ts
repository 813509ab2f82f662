import type { Id } from '#/api/ids'
import { blockUnblockUserThunk } from '#/api/people'
import { isDone } from '#/core/rest/judge'
import { dispatch } from '#/core/state/storeRef'

import { setBlocked } from './chatSlice'

/** Blocks a user or ends that, which his conversation shows from then on. */
export async function blockUser(userId: Id, action: 'BLOCK' | 'UNBLOCK') {
  const reply = await blockUnblockUserThunk({ userId, action })
  if (isDone(reply)) dispatch(setBlocked({ userId, isBlocked: action === 'BLOCK' }))
  return reply
}
