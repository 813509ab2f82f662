import { sendForm } from '#/platform/sendForm'

import { getContentToken } from '../ciphers'
import { setSessionExpired } from '../session/loginSlice'
import { whileSignedIn } from '../session/whileSignedIn'
import { BASE_URL, LOGIN_ERROR_MSGS } from '../settings'
import { screenInFront } from '../state/screenInFront'
import { showError } from '../state/showError'
import { dispatch, getState } from '../state/storeRef'
import { OOPS, SOMETHING_WRONG } from '../strings'
import type { ResponseEnvelope } from './envelope'
import { inTime } from './inTime'

type Method = 'GET' | 'POST' | 'PUT' | 'DELETE'

export interface RequestOptions {
  headers?: Record<string, string>
  signal?: AbortSignal
  /** For requests that nobody waits for, such as polls: a failure opens no modal. */
  isQuiet?: boolean
  /** The answer goes back to the service or is kept as it is. */
  keepsNulls?: boolean
  /** Files and balls take as long as they need. */
  takesItsTime?: boolean
  /** What a match has under way goes on when its scorer signs out. Whatever else he has begun ends with his login. */
  outlastsLogin?: boolean
}

/** The error that ended an exchange. It holds no `data`, so callers read it as no reply. */
type RestFailure = Error & { data?: undefined }

/**
 * A reply, whose `data` is the parsed body and which names its status when that was an error; the failure that ended the
 * exchange; or nothing, when nothing was sent or the client has already told the user. Callers read `result?.data`. No
 * request ever throws.
 */
export type RestResult<Body> = { data: Body; errorStatus?: number } | RestFailure | undefined

/** Signing out sends the old token, whose refusal must not send the user back to the session modal. */
const SIGN_OUT_PATHS = ['/user/logOut', '/user/updateUserStatus']
const isSignOut = (address: string) => SIGN_OUT_PATHS.some((path) => address.split('?')[0]!.endsWith(path))

/** Whether the service refuses a request because its session has ended. */
export const isSignInNeeded = ({ errorCode, errorMessage = '' }: Partial<ResponseEnvelope>) =>
  errorCode === 'RD404' || errorCode === 'RE001' || LOGIN_ERROR_MSGS.includes(errorMessage)

function request(method: Method, url: string, body: unknown, { headers }: RequestOptions) {
  const isForm = typeof FormData !== 'undefined' && body instanceof FormData
  return {
    address: /^https?:\/\//.test(url) ? url : BASE_URL + url,
    init: {
      method,
      headers: {
        'X-Content-Token': getContentToken(),
        // The platform sets a form's own type, since only it knows the boundary between the parts.
        ...(isForm ? {} : { 'Content-Type': 'application/json' }),
        ...headers,
      },
      body: isForm ? (body as FormData) : body ? JSON.stringify(body) : undefined,
    },
  }
}

async function fetchWrapper<Body>(
  method: Method,
  url: string,
  body?: unknown,
  options: RequestOptions = {},
): Promise<RestResult<Body>> {
  const { address, init } = request(method, url, body, options)
  const { login, netInfo } = getState()
  const isWaiting = screenInFront()
  const showModal = (text: string) => {
    // It is no news for who does something else by now, nor for the next user of the phone.
    if (!options.isQuiet && isWaiting() && login.turn === getState().login.turn) showError(text, OOPS)
    return undefined
  }
  // Without a login there is no session to guard, and a login must get through.
  const hasLogin = Boolean(login.user || login.skipLogin)
  if (login.isSessionExpired && hasLogin && !isSignOut(address)) return undefined

  try {
    const { response, data } = await inTime(async (signal) => {
      const answer = await (init.body instanceof FormData ? sendForm : fetch)(address, { ...init, signal })
      return { response: answer, data: (await answer.json()) as Partial<ResponseEnvelope<{ error?: unknown } | null>> }
    }, options)

    if (response.status === 500) return showModal(SOMETHING_WRONG)
    if (response.status === 401) console.log('Unauthorized, redirecting to login...')
    if (!response.ok) return { data: data as Body, errorStatus: response.status }

    const { errorCode, errorMessage = '' } = data ?? {}
    // Who isn't signed in has no session that could end: his login or sign-up was refused.
    if (hasLogin && isSignInNeeded({ errorCode, errorMessage })) {
      // A late refusal of an earlier token says nothing of the present session.
      if (!isSignOut(address) && login.user === getState().login.user) dispatch(setSessionExpired(true))
      return undefined
    }
    if (errorCode === 'SEC001' || data?.data?.error === 406) {
      return options.isQuiet ? { data: { ...data, responseState: false } as Body } : showModal(errorMessage)
    }
    return { data: data as Body }
  } catch (failure) {
    return netInfo.isConnected ? showModal(SOMETHING_WRONG) : (failure as RestFailure)
  }
}

/** Also hands back what fails before anything is sent, such as a value that is too long to encrypt. */
function exchange<Body>(method: Method, url: string, body?: unknown, options?: RequestOptions) {
  const result = fetchWrapper<Body>(method, url, body, options).catch((failure: unknown) => failure as RestFailure)
  return options?.outlastsLogin ? result : whileSignedIn(result)
}

export const getApi = <Body>(url: string, options?: RequestOptions) => exchange<Body>('GET', url, undefined, options)

export const postApi = <Body>(url: string, body?: unknown, options?: RequestOptions) =>
  exchange<Body>('POST', url, body, options)

export const putApi = <Body>(url: string, body?: unknown, options?: RequestOptions) =>
  exchange<Body>('PUT', url, body, options)

export const deleteApi = <Body>(url: string, options?: RequestOptions) =>
  exchange<Body>('DELETE', url, undefined, options)
