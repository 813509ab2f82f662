import type { FoundPerson } from '#/api/people'
import { isSameId } from '#/api/ids'

/** What the button beside a person says; without an offer there is none. Nobody can follow himself or a bare profile. */
export function followOffer({ userId, isFollowing, claimStatus }: FoundPerson, ownId?: number) {
  if (Number(isFollowing) === 1) return 'FOLLOWING'
  return claimStatus === 'Verified' && !isSameId(userId, ownId) ? 'FOLLOW' : undefined
}
