import type { ResourceResponse } from '#/core/rest/envelope'

import { decryptId } from './keys'
import { Bare, Refusal, type Handler, type RouteContext } from './routing'
import { signedIn } from './session'

/** A request of the administration: who asks has signed in, and its ids are readable. */
interface ResourceRequest<Body> {
  /** The enciphered ids of the path, by the names that the route gives them. */
  ids: Record<string, number>
  /** The parts of the path as they came. */
  plain: Record<string, string>
  body: Body
  /** The league that is named beside the path. */
  leagueId: number
}

function read<Body>({ params, query, body }: RouteContext): ResourceRequest<Body> {
  const fields = Object(body) as { token?: string; leagueId?: string }
  signedIn({ query: { token: fields.token ?? query.token ?? '' } })
  const leagueId = params.league ?? fields.leagueId ?? query.leagueId ?? ''
  try {
    const enciphered = Object.entries(params).filter(([name]) => !/^plain|^powerplay$/.test(name))
    const ids = Object.fromEntries(enciphered.map(([name, id]) => [name, decryptId(id)]))
    return { ids, plain: params, body: body as Body, leagueId: decryptId(leagueId) }
  } catch {
    throw new Refusal('There is nothing under this id.')
  }
}

/** Answers a request of the administration, in the shape of those: what it gives, and a sentence about what was done. */
export const resource =
  <Body = unknown>(answer: (request: ResourceRequest<Body>) => unknown, text = ''): Handler =>
  (request) => {
    const reply = (more: Partial<ResourceResponse>) => new Bare({ data: null, ...more })
    try {
      return reply({ status: 'Success', message: { text }, data: answer(read<Body>(request)) })
    } catch (error) {
      // A session that has ended is told as everywhere.
      if (!(error instanceof Refusal) || error.details.errorCode) throw error
      return reply({ status: 'Error', error: true, message: { text: error.message } })
    }
  }
