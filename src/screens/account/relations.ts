import type { SocialUserItem, UserSocialDetails } from '#/api/people'

const isSet = (flag?: string | number) => Number(flag) === 1

export const isFollowing = (social?: UserSocialDetails) => isSet(social?.isFollowing)

/** How far the signed-in user and another one have come with connecting, as the button for it says. */
export function connectionStatus(social?: UserSocialDetails) {
  if (isSet(social?.isConnected)) return 'CONNECTED'
  if (isSet(social?.isConnectRequested)) return 'PENDING'
  return isSet(social?.isConnectRequestedBy) ? 'RESPOND' : 'CONNECT'
}

/** What a list offers to do about a person: to follow him, then to connect. With a friend nothing is left to do. */
export function followConnectText({ isConnected, isFollowing }: Pick<SocialUserItem, 'isConnected' | 'isFollowing'>) {
  if (Number(isFollowing) !== 1) return 'FOLLOW'
  if (Number(isConnected) === 1) return undefined
  return Number(isConnected) === 0 ? 'CONNECT' : 'FOLLOW'
}
