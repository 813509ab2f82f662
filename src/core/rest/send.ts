import { screenInFront } from '../state/screenInFront'
import type { ResponseEnvelope } from './envelope'
import { getApi, postApi, type RequestOptions } from './restClient'
import { withoutNulls } from './withoutNulls'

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
  const reply = options?.keepsNulls ? result?.data : withoutNulls(result?.data)
  // An error's status may be all that tells of a refusal.
  return result && 'errorStatus' in result ? { ...reply!, responseState: false } : reply
}

/** Tells the service of a change. Whoever asked for that says what came of it, so that no modal does before it is known. */
export const sendQuietly = <Data>(url: string, body?: unknown) => send<Data>(url, body, { isQuiet: true })

/** For what is looked up on the way: only who still waits when it has failed twice is interrupted. */
export async function askTwice<Answer>(ask: (options: { isQuiet: boolean }) => Promise<Answer | undefined>) {
  const isWaiting = screenInFront()
  return (await ask({ isQuiet: true })) ?? ask({ isQuiet: !isWaiting() })
}

export const lookUp = <Data>(url: string) => askTwice((options) => send<Data>(url, undefined, options))

/** For a change that comes to the same when it is told twice: where only the reply was lost, the next one says what came of it. */
export const tellAgain = async <Answer>(tell: () => Promise<Answer | undefined>) => (await tell()) ?? tell()
