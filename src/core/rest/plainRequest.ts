import { getContentToken } from '../ciphers'
import { whileSignedIn } from '../session/whileSignedIn'
import type { ResponseEnvelope } from './envelope'
import { inTime } from './inTime'

/**
 * The few requests that don't go through the REST client: the session isn't checked and no modal is raised, and a failure
 * is the caller's to tell.
 */
export function plainRequest<Data>(address: string, init: RequestInit): Promise<ResponseEnvelope<Data> | undefined> {
  const exchange = inTime(async (signal) => {
    const response = await fetch(address, { ...init, signal })
    const reply = (await response.json()) as ResponseEnvelope<Data>
    return response.ok ? reply : { ...reply, responseState: false }
  })
  return whileSignedIn(exchange.catch(() => undefined))
}

/** Sends a plain text as the body. */
export const postText = <Data>(address: string, text: string) =>
  plainRequest<Data>(address, {
    method: 'POST',
    headers: {
      accept: 'application/json, text/plain, */*',
      'x-content-token': getContentToken(),
      'content-type': 'text/plain',
    },
    body: text,
  })
