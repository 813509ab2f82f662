import type { ResponseEnvelope } from './envelope'
import { getApi, postApi, type RequestOptions } from './restClient'

/**
 * Tells the service something, or asks it for what isn't kept; with a body it is posted. It never throws: without a
 * reply there is none, and `isDone` says whether it was done.
 */
export async function send<Data>(
  url: string,
  body?: unknown,
  options?: RequestOptions,
): Promise<ResponseEnvelope<Data> | undefined> {
  const request =
    body === undefined
      ? getApi<ResponseEnvelope<Data>>(url, options)
      : postApi<ResponseEnvelope<Data>>(url, body, options)
  const result = await request
  // An error's status may be all that tells of a refusal.
  return result && 'errorStatus' in result ? { ...result.data, responseState: false } : result?.data
}
