import type { UserSocialDetails } from '#/api/people'

import { connectionStatus, followConnectText, isFollowing } from './relations'

const nobody: UserSocialDetails = {
  connectedCount: 0,
  followedByCount: 0,
  isFollowing: '0',
  isConnected: '0',
  isConnectRequested: '0',
  isConnectRequestedBy: '0',
}

test.each<[Partial<UserSocialDetails> | undefined, status: string]>([
  [undefined, 'CONNECT'],
  [{}, 'CONNECT'],
  [{ isConnectRequested: '1' }, 'PENDING'],
  [{ isConnectRequestedBy: 1 }, 'RESPOND'],
  // Two friends who have once asked each other
  [{ isConnected: 1, isConnectRequested: '1', isConnectRequestedBy: '1' }, 'CONNECTED'],
])('%j with a user reads %s', (flags, status) => {
  expect(connectionStatus(flags && { ...nobody, ...flags })).toBe(status)
})

test('flags may be numbers', () => {
  expect([0, '0', 1, '1'].map((flag) => isFollowing({ ...nobody, isFollowing: flag }))).toEqual([
    false,
    false,
    true,
    true,
  ])
})

test.each([
  ['0', '0', 'FOLLOW'],
  [1, 0, 'FOLLOW'],
  ['0', '1', 'CONNECT'],
  ['1', '1', undefined],
])('for a person with isConnected %j and isFollowing %j a list offers %s', (isConnected, isFollowing, offer) => {
  expect(followConnectText({ isConnected, isFollowing })).toBe(offer)
})
