import type { LoginDetails } from '#/core/session/loginSlice'
import { RESOURCE_URL } from '#/core/settings'
import { getUserLoginDetails } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'

/** What the service's web pages know the signed-in user by, in the order in which they expect it. */
const sameNames = ['userId', 'userName', 'fName', 'lName'] as const
const moreSameNames = ['profileImage', 'isGlobalUser', 'email', 'phone', 'academyClubId', 'playerId'] as const
const keys = [...sameNames, 'X-Auth-Token', ...moreSameNames, 'userTypeMap', 'academyUserType']

/** Pages keep texts only; a field that is missing, 0 or false is the empty one. */
const textOf = (value: unknown) => String(value || '')

function entriesOf(user: Partial<LoginDetails>) {
  const named = (names: readonly (keyof LoginDetails)[]) => names.map((name) => [name, textOf(user[name])])
  return [
    ...named(sameNames),
    ['X-Auth-Token', textOf(user.authToken)],
    ...named(moreSameNames),
    ['userTypeMap', JSON.stringify(user.userTypeMap ?? {})],
    ...(user.userTypeMap ? [['academyUserType', Object.keys(user.userTypeMap).join(',')]] : []),
  ]
}

/** The site of a page of the service itself, or of its web app on a subdomain; nothing for the sites of others. */
function ownOrigin(address: string) {
  try {
    const root = new URL(RESOURCE_URL)
    const { protocol, host, origin } = new URL(address)
    const isOwn = protocol === root.protocol && (host === root.host || host.endsWith(`.${root.host}`))
    return isOwn ? origin : undefined
  } catch {
    return undefined
  }
}

/** Takes away what a page knew of anybody but this user. */
function forgetOthers(user?: LoginDetails) {
  const isKnown = user ? `localStorage.getItem('userId') === ${JSON.stringify(textOf(user.userId))}` : 'false'
  return `if (!(${isKnown})) ${JSON.stringify(keys)}.forEach(function (key) { localStorage.removeItem(key); });`
}

/**
 * Runs before a page of the service begins, which would start as the last user of this phone. It holds no login, since it
 * runs in the pages of others too.
 */
export function forgetOthersScript() {
  const { protocol, host } = new URL(RESOURCE_URL)
  return `(function () {
    if (window.location.protocol !== ${JSON.stringify(protocol)}) return;
    if (!('.' + window.location.host).endsWith(${JSON.stringify(`.${host}`)})) return;
    ${forgetOthers(getUserLoginDetails(getState()))}
  })();`
}

/**
 * Tells a page of the service who is signed in, in the page's own storage, and takes away what it knew of somebody else.
 * The script runs a moment later, when another site may stand in the page's place: it looks for itself where it is,
 * by means that a page can't change.
 */
export function handOffScript(address: string) {
  const origin = ownOrigin(address)
  if (!origin) return undefined
  const user = getUserLoginDetails(getState())
  const tell =
    user &&
    `${JSON.stringify(entriesOf(user))}.forEach(function (entry) { localStorage.setItem(entry[0], entry[1]); });
    window.ReactNativeWebView.postMessage('LocalStorage updated');`
  return `(function () {
    if (window.location.origin !== ${JSON.stringify(origin)}) return;
    ${forgetOthers(user)}
    ${tell ?? ''}
  })(); true;`
}
