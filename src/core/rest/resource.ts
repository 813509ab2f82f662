import { decrypt, encrypt } from '../idCipher'
import type { ResourceResponse, ResponseEnvelope } from './envelope'
import { authToken } from './requestUrl'
import { deleteApi, getApi, postApi, putApi, type RequestOptions, type RestResult } from './restClient'
import { tellAgain } from './send'

/**
 * Requests of the administration name what they change in their path, with enciphered ids, and carry the auth token as
 * `token`: in the address, or first in the body. They have no version and no envelope. Whoever changes something tells
 * what came of it.
 */
type Params = Record<string, string | number>

/** An id as these paths and bodies carry it. */
export const encryptedId = (id?: number | string) => encrypt(String(id ?? ''))

/** The id of what was created. An answer may come without one that can be read. */
export function plainId(encrypted?: string) {
  try {
    return encrypted ? decrypt(encrypted) : undefined
  } catch {
    return undefined
  }
}

/** A path may have a query of its own: what comes before the token. */
const address = (path: string, params: Params = {}) =>
  `${path}${path.includes('?') ? '&' : '?'}token=${authToken()}${Object.entries(params)
    .map(([name, value]) => `&${name}=${encodeURIComponent(value)}`)
    .join('')}`

/** An error's status may be all that tells of a refusal. */
async function answered<Data>(request: Promise<RestResult<ResourceResponse<Data>>>) {
  const result = await request
  return result?.data && 'errorStatus' in result ? { ...result.data, error: result.data.error ?? true } : result?.data
}

/** Sends a question. Here what the path asks comes after the token; the answer has all that is read of an envelope. */
export async function getResource<Data>(path: string, options?: RequestOptions) {
  const [place, query] = path.split('?')
  const request = getApi<ResourceResponse<Data>>(`${address(place!)}${query ? `&${query}` : ''}`, options)
  return (await answered(request)) as ResponseEnvelope<Data> | undefined
}

export const deleteResource = <Data>(path: string, params?: Params) =>
  answered(deleteApi<ResourceResponse<Data>>(address(path, params), { isQuiet: true }))

/** The token comes first, and nothing in the body takes its place. */
function withToken(body: object) {
  const token = authToken()
  return Object.assign({ token }, body, { token })
}

export const postResource = <Data>(path: string, body: object) =>
  answered(postApi<ResourceResponse<Data>>(path, withToken(body), { isQuiet: true }))

export const putResource = <Data>(path: string, body: object) =>
  tellAgain(() => answered(putApi<ResourceResponse<Data>>(path, withToken(body), { isQuiet: true })))
