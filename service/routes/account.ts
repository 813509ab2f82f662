/*
 * Answers the requests about accounts: signing in and out, registering, reading and changing a
 * profile, and replacing a password, phone number or e-mail address. Accounts are objects of the
 * store that are changed in place. Registering takes three steps: a code is announced and an
 * account without a password opened, the code is exchanged for a session, and the last step sets
 * names and password. The empty password is what marks an account as incomplete, and signing in,
 * registering and the code step all look at it.
 */
import type { UserDetails, UserProfileChanges } from '#/api/people'
import type { LoginDetails } from '#/core/session/loginSlice'

import type { Account } from '../data/accounts'
import { decryptFromApp } from '../keys'
import { Bare, Refusal, type RouteContext, type Routes } from '../routing'
import { beginSession, endSession, signedIn } from '../session'
import { nextId, store } from '../store'

/** Nothing is really sent from here, so every code is this one. */
const ONE_TIME_CODE = '123456'

/**
 * Throws instead of returning a result, so routes call it before they look up or change an
 * account.
 */
function checkCode(code: string | undefined) {
  if (code !== ONE_TIME_CODE) throw new Refusal('The code is not valid.')
}

/**
 * Refuses an empty receiver before anything is written. The registering routes count on this and
 * call it ahead of register, so that no account without an address is opened.
 */
function announceCode(receiver: string | undefined) {
  if (!receiver) throw new Refusal('Please enter an e-mail address or a mobile number.')
  console.log(`The code for ${receiver} is ${ONE_TIME_CODE}`)
  return `A code was sent to ${receiver}`
}

/**
 * One name may be the user name, the e-mail address or the phone number. An empty name finds
 * nobody; without that test it would match the first account with a blank phone or e-mail, which
 * register leaves behind.
 */
const findAccount = (name: string | undefined) =>
  store.accounts.find(({ userName, email, phone }) => !!name && [userName, email, phone].includes(name))

/**
 * Not a mere reading: each call begins a session, whose token goes out as authToken.
 */
const loginDetails = (account: Account): LoginDetails => ({
  academyClubId: 0,
  authToken: beginSession(account),
  countryCode: account.countryCode,
  currentPlayer: null,
  email: account.email,
  fName: account.firstName,
  isGlobalUser: 0,
  isStreamingAllowed: 0,
  lName: account.lastName,
  mergePlayers: null,
  phone: account.phone,
  playerId: account.playerID,
  profileImage: account.profileImagePath,
  userId: account.userId,
  userName: account.userName,
  userTypeMap: null,
})

/**
 * Takes the password off before the account is sent. The details are spread last, so a claimStatus
 * among them would win over "Verified".
 */
const publicDetails = ({ password: _, ...details }: Account): UserDetails => ({ claimStatus: 'Verified', ...details })

/** Leagues write down players who have no account yet. Their user ids are their player ids. */
function unclaimedDetails(id: number): UserDetails | undefined {
  const player = store.players.find(({ playerID }) => playerID === id)
  if (!player) return undefined
  const { playerID, jerseyNumber: _, profilepic_file_path: profileImagePath, ...details } = player
  // The claim counts as pending while it is in the store. The content routes remove it once it is
  // decided.
  const isClaimed = store.profileClaims.some(({ playerId }) => playerId === id)
  const claimStatus = isClaimed ? 'pendingClaim' : 'unClaimedProfile'
  return { userId: id, playerID, profileImagePath, claimStatus, email: '', phone: '', ...details }
}

/** Opens an account that the code and the profile still have to complete. Until then it can be asked for again. */
function register(details: Partial<Account>) {
  // The e-mail address goes before the phone number, both here and for the user name below.
  const known = findAccount(details.email ?? details.phone)
  if (known?.password) throw new Refusal('This account exists already. Please sign in.')
  // Someone who broke off and begins again gets the same user id, not a second account.
  if (known) return known.userId
  const userId = nextId(store.accounts.map((account) => account.userId))
  // The given details are spread last and replace the blanks, so the blanks only fill what the
  // caller didn't send.
  store.accounts.push({
    userId,
    playerID: 0,
    firstName: '',
    lastName: '',
    email: '',
    phone: '',
    profileImagePath: '',
    countryCode: '',
    userName: details.email ?? details.phone ?? '',
    password: '',
    ...details,
  })
  return userId
}

function logIn({ body }: RouteContext) {
  const { checkSum1, checkSum2 } = body as { checkSum1: string; checkSum2: string }
  const account = findAccount(decryptFromApp(checkSum1))
  // An incomplete account has an empty password and is refused even if the deciphered one is empty
  // too. An unknown name and a wrong password get the same sentence, so the answer doesn't tell
  // which it was.
  if (!account?.password || account.password !== decryptFromApp(checkSum2)) {
    throw new Refusal('Invalid user name or password.')
  }
  return loginDetails(account)
}

/** Changes how the user signs in. His token opens nothing any more; another one does. */
function renewSession(request: RouteContext, changes: Partial<Account>) {
  // The order matters: signedIn needs the session that endSession closes, and the new one is begun
  // for the account already changed.
  const account = Object.assign(signedIn(request), changes)
  endSession(request)
  return beginSession(account)
}

export const accountRoutes: Routes = {
  'GET /ip': () => new Bare({ country: 'GB' }),
  'GET /ip/:address': () => new Bare({ country: 'GB' }),
  'GET /core/conf/app/getVersionsV2': () => store.versionSettings,
  'GET /core/country/getAllCountries': () => store.countries,

  'POST /core/user/validateLogin': logIn,
  'GET /core/user/logOut': endSession,

  'GET /core/user/getUserDetails': (request) => {
    const { playerId, userId } = request.query
    // Without any id the user asks about himself.
    if (!playerId && !userId) return publicDetails(signedIn(request))
    // If both ids are given, the player id decides.
    const account = store.accounts.find((other) =>
      playerId ? other.playerID === Number(playerId) : other.userId === Number(userId),
    )
    // A user id can stand in for the player id here because the two are equal for players without
    // an account.
    const details = account ? publicDetails(account) : unclaimedDetails(Number(playerId ?? userId))
    if (!details) throw new Refusal('There is no such user.')
    return details
  },
  'POST /core/user/updateUserProfile': (request) => {
    const { firstName, lastName, gender, playingRole, battingStyle, bowlingStyle, dateOfBirth } =
      request.body as UserProfileChanges
    // The date comes as month-day-year and is kept as day/month/year: 03-25-1990 becomes
    // 25/03/1990. Without a date, year is undefined, Object.assign skips that part, and the stored
    // date stays.
    const [month, day, year] = dateOfBirth?.split('-') ?? []
    Object.assign(
      signedIn(request),
      { firstName, lastName, gender, playingRole, battingStyle, bowlingStyle },
      year && { dateOfBirth: `${day}/${month}/${year}` },
    )
  },
  'GET /core/user/deleteUser': (request) => {
    const account = signedIn(request)
    if (account.userId !== Number(request.query.userIdToDelete)) throw new Refusal('Only your own account can go.')
    store.accounts.splice(store.accounts.indexOf(account), 1)
    // What the user has written names him as its author, and goes with him.
    const isOthers = ({ userId }: { userId?: number }) => userId !== account.userId
    // These lists are replaced by new ones, not emptied in place, so other code has to read them
    // from the store each time.
    store.posts = store.posts.filter(isOthers)
    store.polls = store.polls.filter(isOthers)
    store.comments = store.comments.filter(isOthers)
  },

  'GET /core/user/resetPassword': (request) => {
    // The session goes on after this change, unlike after a new phone number or e-mail address.
    const account = signedIn(request)
    const { oldPassword, newPassword = '' } = request.query
    if (oldPassword !== account.password) throw new Refusal('The old password is not right.')
    account.password = newPassword
    return 'Password changed'
  },
  'POST /core/user/forgotPassword/sendOtpV1': ({ query }) => {
    const receiver = query.email ?? query.mobile
    // The account is looked for first, so no code is announced for a receiver without one.
    if (!findAccount(receiver)) throw new Refusal('There is no such account.')
    return announceCode(receiver)
  },
  'GET /core/user/forgotPassword/reset': ({ query }) => {
    checkCode(query.otp)
    const account = findAccount(query.emailOrMobile)
    if (!account) throw new Refusal('There is no such account.')
    account.password = query.newPassword ?? ''
  },

  'POST /core/user/registerUserWithPhoneV1': ({ query }) => {
    announceCode(query.phoneNumber)
    // Gives the user id, which the app sends back together with the code.
    return register({ phone: query.phoneNumber, countryCode: query.countryCode })
  },
  'GET /core/user/registerUserWithEmail': ({ query }) => {
    announceCode(query.email)
    return register({ email: query.email })
  },
  'GET /core/user/submitRegistrationOTPV1': ({ query }) => {
    checkCode(query.otp)
    const account = store.accounts.find(({ userId }) => userId === Number(query.userId))
    // The code opens only an account that isn't complete yet.
    if (!account || account.password) throw new Refusal('There is no such registration.')
    // The token lets the last step find the account through signedIn.
    return beginSession(account)
  },
  'POST /core/user/v1/updateRegisteredUser': (request) => {
    const { firstName = '', lastName = '', email } = request.query
    const account = signedIn(request)
    // An empty e-mail address keeps the one of the registration.
    Object.assign(account, { firstName, lastName, email: email || account.email })
    // The body is the enciphered password itself. Once it is set the account is complete: logIn
    // accepts it, and register refuses its address.
    account.password = decryptFromApp(String(request.body))
  },

  'POST /core/user/sendOtpForNewMobileV1': (request) => {
    // Called only for its check that there is a session; the account isn't needed yet, as nothing
    // changes before the code comes back.
    signedIn(request)
    return announceCode(request.query.newMobile)
  },
  'GET /core/user/sendOtpForNewEmail': (request) => {
    signedIn(request)
    return announceCode(request.query.newEmail)
  },
  'GET /core/user/updateMobile': (request) => {
    checkCode(request.query.otp)
    const { newMobile: phone, countryCode } = request.query
    // The answer is the token of the new session, which the app must use from now on.
    return renewSession(request, { phone, countryCode })
  },
  'GET /core/user/updateEmail': (request) => {
    checkCode(request.query.otp)
    return renewSession(request, { email: request.query.newEmail })
  },
}
