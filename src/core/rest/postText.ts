import { getContentToken } from '../ciphers'
import type { ResponseEnvelope } from './envelope'

/**
 * Sends a plain text as the body. The few requests that want one don't go through the REST client: the session isn't
 * checked and no modal is raised, and a failure is the caller's to tell.
 */
export async function postText<Data>(address: string, text: string) {
  try {
    const response = await fetch(address, {
      method: 'POST',
      headers: {
        accept: 'application/json, text/plain, */*',
        'x-content-token': getContentToken(),
        'content-type': 'text/plain',
      },
      body: text,
    })
    return response.ok ? ((await response.json()) as ResponseEnvelope<Data>) : undefined
  } catch {
    return undefined
  }
}
