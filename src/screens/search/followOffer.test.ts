/*
 * Checks which button followOffer gives beside different kinds of people, where undefined means no
 * button.
 */
import { followOffer } from './followOffer'

/**
 * Equals the userId in the row 'oneself', which is verified and still gets no offer.
 */
const ownId = 7
test.each([
  ['a stranger', { userId: 8, isFollowing: '0', claimStatus: 'Verified' }, 'FOLLOW'],
  ['a bare profile', { userId: 8, isFollowing: '0', claimStatus: 'unClaimedProfile' }, undefined],
  ['a bare profile that is followed', { userId: 8, isFollowing: '1', claimStatus: 'unClaimedProfile' }, 'FOLLOWING'],
  ['oneself', { userId: 7, isFollowing: '0', claimStatus: 'Verified' }, undefined],
] as const)('beside %s', (_, person, offer) => expect(followOffer(person, ownId)).toBe(offer))
