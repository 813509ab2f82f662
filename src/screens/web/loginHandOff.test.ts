import { store } from '#/app/store'
import { setLoginDetails, type LoginDetails } from '#/core/session/loginSlice'
import { RESOURCE_URL } from '#/core/settings'

import { forgetOthersScript, handOffScript } from './loginHandOff'

const { protocol, host, hostname } = new URL(RESOURCE_URL)
const sam = {
  userId: 7,
  userName: 'sam',
  fName: 'Sam',
  authToken: 'secret',
  isGlobalUser: false,
  academyClubId: 0,
  playerId: 700,
  userTypeMap: { Umpire: 1, 5: 1 },
}
const names = `userId userName fName lName X-Auth-Token profileImage isGlobalUser email phone academyClubId playerId
  userTypeMap academyUserType`.split(/\s+/)

/** Runs what is handed to a page that has loaded, in the page that stands there by then. */
function visit(
  address: string,
  { standsAt = address, kept = {} as Record<string, string>, script = handOffScript(address) } = {},
) {
  const storage = new Map(Object.entries({ theme: 'dark', ...kept }))
  const messages: string[] = []
  const page = {
    location: new URL(standsAt),
    ReactNativeWebView: { postMessage: (message: string) => messages.push(message) },
  }
  const localStorage = {
    getItem: (key: string) => storage.get(key) ?? null,
    setItem: (key: string, value: string) => storage.set(key, String(value)),
    removeItem: (key: string) => storage.delete(key),
  }
  new Function('window', 'localStorage', script ?? '')(page, localStorage)
  storage.delete('theme')
  return { storage, messages }
}

const signIn = (user?: object) => store.dispatch(setLoginDetails(user as LoginDetails | undefined))
beforeEach(() => void signIn(sam))

test('a page of the service learns who is signed in', () => {
  const { storage, messages } = visit(`${RESOURCE_URL}/home.do`)
  expect([...storage.keys()]).toEqual(names)
  expect([...storage.values()]).toEqual(
    ['7', 'sam', 'Sam', '', 'secret', '', '', '', '', '', '700'].concat('{"5":1,"Umpire":1}', '5,Umpire'),
  )
  expect(messages).toEqual(['LocalStorage updated'])
})

test.each([
  [RESOURCE_URL, true],
  [`${protocol}//web.${host}/app?page=1`, true],
  [`${protocol === 'http:' ? 'https:' : 'http:'}//${host}/`, false],
  [`${protocol}//evil-${host}/`, false],
  [`${protocol}//${hostname}.evil.example/`, false],
  [`${protocol}//${host}@evil.example/`, false],
  ['about:blank', false],
  ['', false],
])('whether "%s" gets a script: %s', (address, isOwn) => expect(Boolean(handOffScript(address))).toBe(isOwn))

test('nothing is written when another site stands there by now', () => {
  const { storage, messages } = visit(RESOURCE_URL, { standsAt: 'https://evil.example/' })
  expect([...storage, ...messages]).toEqual([])
})

const ann = Object.fromEntries(names.map((name) => [name, `Ann's ${name}`]))

test.each([
  ['another user', { ...sam, userTypeMap: null }, names.slice(0, -1)],
  ['a guest', undefined, []],
])('nothing of the last user is left for %s', (_, user, left) => {
  signIn(user)
  const { storage, messages } = visit(RESOURCE_URL, { kept: ann })
  expect([...storage.keys()]).toEqual(left)
  expect([...storage.values()].join()).not.toContain('Ann')
  expect(messages).toHaveLength(user ? 1 : 0)
})

test('what the page knows of the same user stays, where the record says nothing of it', () => {
  signIn({ ...sam, userTypeMap: null })
  const { storage } = visit(RESOURCE_URL, { kept: { userId: '7', academyUserType: 'Coach' } })
  expect(storage.get('academyUserType')).toBe('Coach')
})

test.each([
  [`${protocol}//web.${host}/app`, { ...sam, userId: 8 }, names],
  [`${protocol}//web.${host}/app`, sam, []],
  [RESOURCE_URL, undefined, []],
  [`${protocol}//evil-${host}/`, sam, names],
])('what %s, with its user, finds of the last one when it begins', (address, user, left) => {
  signIn(user)
  const { storage } = visit(address, { kept: { ...ann, userId: '8' }, script: forgetOthersScript() })
  expect([...storage.keys()]).toEqual(left)
})
