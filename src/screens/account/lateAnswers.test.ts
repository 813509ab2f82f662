/*
 * Checks that an answer which arrives after the account has changed leaves the new account alone.
 * A fake fetch notes the last path segment of each request in asked and parks its resolver in
 * answers, so a test can begin something as Sam, switch to Ann and only then let the answers in
 * with answerAll. isAnn compares both the store and the device's storage with Ann's session. The
 * lists, the store and the stored keys are shared, so they are reset before each test.
 */
import { store } from '#/app/store'
import type { LoginDetails } from '#/core/session/loginSlice'
import { getStoredValueForKey, storeValueForKey } from '#/core/storage'
import { AUTH, LOGIN_DETAILS } from '#/core/strings'
import type { FeedPost } from '#/api/posts'
import { fromGallery } from '#/screens/chat/conversation/attachments'
import { toggleOpinion } from '#/screens/home/posts/likes'
import { savePicture } from '#/screens/shared/detailsHeaderController'

import { resetPassword } from './login/codeController'
import { logIn } from './login/loginController'
import { saveProfile, validateOtp } from './profile/ownProfile'
import type { ProfileValues } from './profile/profileForm'
import { beginSession, deleteAccount, endSession, handleSignOut } from './session'
import { completeSignUp } from './signUp/completeSignUp'

// These stand in for the device, so that the actions get as far as fetch; the picker yields one
// image each time.
jest.mock('#/core/ciphers', () => ({ getContentToken: () => '', encryptForService: (value: string) => value }))
jest.mock('#/platform/files', () => ({ readBase64: async () => '' }))
jest.mock('#/platform/mediaPicker', () => ({ pickMedia: async () => [{ uri: 'a', type: 'image/png' }] }))

const person = (userId: number, fName: string) => ({ userId, fName, authToken: `token-of-${fName}` }) as LoginDetails
const [sam, ann] = [person(7, 'Sam'), person(8, 'Ann')]

/** What the service was asked, and how each request is answered. */
let asked: string[] = []
let answers: (() => void)[] = []
const replies: Record<string, unknown> = { validateLogin: sam, updateEmail: 'new-token-of-Sam', uploadImage: 'path' }
global.fetch = (address) =>
  new Promise((resolve) => {
    const path = new URL(String(address)).pathname.split('/').at(-1)!
    asked.push(path)
    // A path without an entry in replies still succeeds, with an empty object as its data.
    const body = { responseState: true, data: replies[path] ?? {} }
    answers.push(() => resolve({ ok: true, status: 200, json: async () => body } as Response))
  })

/** Answers whatever is asked, and what is asked then. */
async function answerAll() {
  while (answers.length) {
    // splice empties the list before the resolvers run, so requests made in response land in the
    // next round. setImmediate lets the waiting promise callbacks finish before the loop looks
    // again.
    answers.splice(0).forEach((answer) => answer())
    await new Promise(setImmediate)
  }
}

beforeEach(() => {
  store.dispatch({ type: 'RESET' })
  for (const key of [AUTH, LOGIN_DETAILS, 'skipLogin']) storeValueForKey(key)
  asked = []
  answers = []
})

const isAnn = () => {
  const { user, loginDetails, isSessionExpired } = store.getState().login
  expect([user, loginDetails, isSessionExpired]).toEqual([ann.authToken, ann, false])
  expect([getStoredValueForKey(AUTH), getStoredValueForKey(LOGIN_DETAILS)]).toEqual([ann.authToken, ann])
}

const close = () => {}
const email = { type: 'email', email: 'sam@new.example' } as const
const sendPicture = async () => {
  // The marker goes into the list of requests, so a picture handed over after the switch would
  // raise its length to 2 and fail the test.
  if (await fromGallery()) asked.push('sent as Ann')
}

// The third element is false for what is begun while signed out; where it is left out, Sam is
// signed in first.
test.each<[string, () => unknown, isSignedIn?: boolean]>([
  ['deletes his account', () => deleteAccount()],
  ['logs out', () => handleSignOut()],
  ['changes his e-mail address', () => validateOtp('1234', email, close)],
  ['changes his name', () => saveProfile({ firstName: 'Samuel', lastName: 'F' } as ProfileValues, close)],
  ['changes his picture', () => savePicture({ type: 'player', userId: 7 }, { type: 'logo', data: '' })],
  ['sends a picture', sendPicture],
  ['logs in', () => logIn('sam', 'pass'), false],
  ['resets his password', () => resetPassword({ otp: '1', newPassword: 'p', emailOrMobile: 's' }), false],
  [
    'signs up',
    () =>
      completeSignUp({ firstName: 'S', lastName: 'F', email: 's', password: 'p' }, { authToken: 'x', userName: 's' }),
    false,
  ],
])('Ann stays Ann when what Sam began is answered late: he %s', async (_, begin, isSignedIn = true) => {
  if (isSignedIn) beginSession(sam)
  void begin()
  await new Promise(setImmediate)
  // Makes sure that a request is really pending before the account changes. The same check after
  // answerAll shows that the late answer led to no further request.
  expect(asked).toHaveLength(1)

  if (isSignedIn) endSession()
  beginSession(ann)
  await answerAll()
  expect(asked).toHaveLength(1)
  isAnn()
})

test('Ann likes a post while what Sam thinks of it is still on its way', async () => {
  const like = async () => {
    void toggleOpinion({ postId: 1 } as FeedPost, 'like')
    await new Promise(setImmediate)
  }
  beginSession(sam)
  await like()
  endSession()
  beginSession(ann)
  await like()
  // Both requests concern the same post, so Sam's unanswered one must not hold Ann's back.
  expect(asked).toEqual(['like', 'like'])
  await answerAll()
})

test('what somebody does in one tab of a browser leaves alone who has signed in in another one', () => {
  beginSession(sam)
  // Writing to the storage alone imitates the other tab: the store still holds Sam while the
  // device already holds Ann.
  storeValueForKey(AUTH, ann.authToken)
  storeValueForKey(LOGIN_DETAILS, JSON.stringify(ann))
  void saveProfile({ firstName: 'Samuel', lastName: 'F' } as ProfileValues, close)
  return answerAll().then(() => {
    // Sam's new name reaches the store of his own tab. Neither that change nor the end of his
    // session may replace or remove what is stored for Ann.
    expect(store.getState().login).toMatchObject({ user: sam.authToken, loginDetails: { fName: 'Samuel' } })
    endSession()
    expect([getStoredValueForKey(AUTH), getStoredValueForKey(LOGIN_DETAILS)]).toEqual([ann.authToken, ann])
  })
})
