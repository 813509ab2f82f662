import { holds, outcomeOf } from '#/core/answers/change'
import { question } from '#/core/answers/question'
import { encryptForService } from '#/core/ciphers'
import type { ResponseEnvelope } from '#/core/rest/envelope'
import { postText } from '#/core/rest/plainRequest'
import { requestUrl } from '#/core/rest/requestUrl'
import { send, sendQuietly } from '#/core/rest/send'
import type { LoginDetails } from '#/core/session/loginSlice'
import { BASE_URL, SOCIAL_BASE_URL } from '#/core/settings'
import { getOwnUserId } from '#/core/state/selectors'
import { getState } from '#/core/state/storeRef'
import { getStoredValueForKey } from '#/core/storage'

import { getUserDetailsThunk, type UserDetails } from './people'

export interface Country {
  /** ISO 3166-1 alpha-3; phone numbers are sent with it. */
  code: string
  name: string
  /** The dialling code without "+". */
  mobileCode: string
}

/** A setting that the service publishes, such as the version that a platform's app should have. */
export interface VersionSetting {
  name: string
  value: string
  appUrl?: string
}

/** Stands in for the auth token in requests that are made before there is a session. */
const NO_SESSION = { token: 'null' }

/** What can't be enciphered isn't sent, and says so. */
async function enciphered<Data>(request: () => Promise<ResponseEnvelope<Data> | undefined>) {
  try {
    return await request()
  } catch (error) {
    return { responseState: false, errorMessage: (error as Error).message } as ResponseEnvelope<Data>
  }
}

/** Sends one secret value, encrypted. */
const postSecret = <Data>(url: string, secret: string) =>
  enciphered(() => postText<Data>(BASE_URL + url, encryptForService(secret)))

// The app

/** The versions that the service asks for; 0 names no edition. */
export const getAppVersionThunk = ({ clubId = 0 }: { clubId?: number } = {}) =>
  send<VersionSetting[]>(
    requestUrl('/conf/app/getVersionsV2', { clubId: clubId || undefined }, { token: getState().login.user ?? 'null' }),
    undefined,
    { outlastsLogin: true },
  )

export const getAllCountriesThunk = question<Country[], object>('getAllCountriesThunk', () =>
  requestUrl('/country/getAllCountries'),
)

// A session

export const loginWithUserNameThunk = ({ userName, password }: { userName: string; password: string }) =>
  enciphered(async () => {
    const credentials = {
      checkSum1: encryptForService(userName),
      checkSum2: encryptForService(password),
      authToken: null,
      mobileNotificationToken: getStoredValueForKey('pushToken') || undefined,
    }
    const url = requestUrl('/user/validateLogin', {}, NO_SESSION)
    const reply = await send<LoginDetails>(url, credentials, { keepsNulls: true })
    // Without a token there is no session to begin.
    return reply && { ...reply, responseState: reply.responseState && Boolean(reply.data?.authToken) }
  })

export const updateUserStatusThunk = () =>
  send(requestUrl(`${SOCIAL_BASE_URL}/user/updateUserStatus`, { status: 'inActive' }))

export const logOutThunk = () => send(requestUrl('/user/logOut'))

export const deleteUserAccountThunk = () =>
  sendQuietly(requestUrl('/user/deleteUser', { userIdToDelete: getOwnUserId(getState()) }))

// A forgotten password

/** Sends a one-time code to the e-mail address or, without one, to the mobile number. */
export const sendOtpThunk = ({ email = '', mobileNumber = '' }: { email?: string; mobileNumber?: string }) =>
  postSecret<string>(
    requestUrl(
      '/user/forgotPassword/sendOtpV1',
      { email: email || undefined, mobile: email ? undefined : mobileNumber || undefined },
      NO_SESSION,
    ),
    mobileNumber,
  )

export const changePasswordThunk = ({
  newPassword,
  otp,
  emailOrMobile,
}: {
  newPassword: string
  otp: string
  emailOrMobile: string
}) => sendQuietly(requestUrl('/user/forgotPassword/reset', { emailOrMobile, otp, newPassword }, NO_SESSION))

// A new account

export const registerUserWithPhoneV1Thunk = ({
  phoneNumber,
  countryCode,
}: {
  phoneNumber: string
  countryCode: string
}) =>
  postSecret<number>(requestUrl('/user/registerUserWithPhoneV1', { phoneNumber, countryCode }, NO_SESSION), phoneNumber)

export const registerUserWithEmailThunk = ({ email }: { email: string }) =>
  send<number>(requestUrl('/user/registerUserWithEmail', { email }, NO_SESSION))

export const submitRegistrationOTPV1Thunk = ({ otp, userId }: { otp: string; userId: number }) =>
  send<string>(requestUrl('/user/submitRegistrationOTPV1', { userId, otp }, NO_SESSION))

interface NewUser {
  firstName: string
  lastName: string
  email: string
  password: string
  authToken: string
}

export const updateRegisteredUserThunk = ({ firstName, lastName, email, password, authToken: token }: NewUser) =>
  postSecret(requestUrl('/user/v1/updateRegisteredUser', { firstName, lastName, email }, { token }), password)

// Changing one's own

export const resetPasswordThunk = ({ newPassword, oldPassword }: { newPassword: string; oldPassword: string }) =>
  sendQuietly<string>(requestUrl('/user/resetPassword', { newPassword, oldPassword }))

export const sendOtpForNewEmailThunk = ({ email }: { email: string }) =>
  send<string>(requestUrl('/user/sendOtpForNewEmail', { newEmail: email }))

/** The user is asked to sign in again. */
export const sessionEnded: ResponseEnvelope<string> = { responseState: false, data: '' }

/**
 * The reply to a new address or number brings the token with which the session goes on. A session that had ended before is a
 * refusal, and no sign that the change has ended it.
 */
const changeAccount = (url: string, details: Partial<UserDetails>) =>
  outcomeOf({
    async tell() {
      const reply = await sendQuietly<string>(url)
      return !reply && getState().login.isSessionExpired ? sessionEnded : reply
    },
    question: getUserDetailsThunk,
    about: {},
    isMade: holds<UserDetails>(details),
  })

export const updateEmailThunk = ({ otp, email }: { otp: string; email: string }) =>
  changeAccount(requestUrl('/user/updateEmail', { newEmail: email, otp }), { email })

export const sendOtpForNewMobileV1Thunk = ({
  countryCode,
  mobileNumber,
}: {
  countryCode: string
  mobileNumber: string
}) =>
  postSecret<string>(requestUrl('/user/sendOtpForNewMobileV1', { newMobile: mobileNumber, countryCode }), mobileNumber)

export const updateMobileThunk = ({
  otp,
  mobileNumber,
  countryCode,
}: {
  otp: string
  mobileNumber: string
  countryCode: string
}) =>
  changeAccount(requestUrl('/user/updateMobile', { newMobile: mobileNumber, otp, countryCode }), {
    phone: mobileNumber,
  })
