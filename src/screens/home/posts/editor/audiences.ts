import type { Audience } from '#/api/posts'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'

/** Who may see a post, in the order of the choice. */
export const audiences: { id: Audience; title: string; value: string }[] = [
  { id: 'public', title: 'Any one on Orvello', value: 'Public' },
  { id: 'friends', title: 'Connections', value: 'Connections' },
  { id: 'me', title: 'Only Me', value: 'Only Me' },
]

export const audienceOf = (id: Audience) => audiences.find((audience) => audience.id === id) ?? audiences[0]!

/** Each user of the device has his own. */
const defaultKey = () => `${getOwnUserId(getState())}DefaultAudience`

/** Who may see a new post, unless its author says otherwise. */
export const defaultAudience = () => audienceOf(getStoredValueForKey<Audience>(defaultKey()) || 'public').id
export const keepDefaultAudience = (audience: Audience) => storeValueForKey(defaultKey(), audience)
