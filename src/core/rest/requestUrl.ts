import { EditionSettings, VERSION_NO } from '../settings'
import { getState } from '../state/storeRef'

type ParamValue = string | number | boolean | null | undefined
type Params = Record<string, ParamValue>

/** The auth token of the signed-in user; the empty text for a guest. */
export const authToken = () => getState().login.user ?? ''

/** Joins parameters in their order and leaves out those without a value. Values are encoded here, so never before. */
const query = (params: Params) =>
  Object.entries(params)
    .filter(([, value]) => value !== undefined && value !== null)
    .map(([name, value]) => `&${name}=${encodeURIComponent(String(value))}`)
    .join('')

interface UrlOptions {
  /** "null" stands for requests made before there is a session. */
  token?: string
  /** The chat interface names the token differently. */
  tokenName?: 'X-Auth-Token' | 'authToken'
}

/** A request's address: the path, the app's version, the auth token and the parameters. */
export function requestUrl(path: string, params: Params = {}, options: UrlOptions = {}) {
  const { token = authToken(), tokenName = 'X-Auth-Token' } = options
  return `${path}?v=${VERSION_NO}&${tokenName}=${token}${query(params)}`
}

/** The address of the few requests that carry no token. */
export const publicUrl = (path: string, params: Params = {}) => `${path}?v=${VERSION_NO}${query(params)}`

/** Leaves out what is 0 or empty. */
export const optional = (params: Params): Params =>
  Object.fromEntries(Object.entries(params).filter(([, value]) => Boolean(value)))

/** Parameters that limit a list to the edition's league or association. */
export const editionParams = (): Params => ({
  clubId: EditionSettings.customClubId > 0 ? EditionSettings.customClubId : undefined,
  association: EditionSettings.associationName || undefined,
})
