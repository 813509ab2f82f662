import { randomUUID } from 'node:crypto'

import type { Account } from './data/accounts'
import { sign } from './keys'
import { Refusal, type RouteContext } from './routing'
import { store } from './store'

const tokenFor = (session: string) => `${session}.${sign(session)}`

/** The token of a new session. It opens the account until the session ends, also after a restart of the service. */
export const beginSession = ({ userId }: Account) => tokenFor(`${userId}.${randomUUID()}`)

const tokenIn = (query: RouteContext['query']) => query['X-Auth-Token'] ?? query.authToken ?? query.token ?? ''

/** The token of the request opens nothing any more. */
export const endSession = ({ query }: Pick<RouteContext, 'query'>) => void store.endedSessions.add(tokenIn(query))

export function accountOf(token = '') {
  const session = token.slice(0, token.lastIndexOf('.'))
  if (token !== tokenFor(session) || store.endedSessions.has(token)) return undefined
  return store.accounts.find(({ userId }) => userId === Number.parseInt(session))
}

/** The id of the user who asks; 0 for a guest. */
export const viewerOf = ({ query }: Pick<RouteContext, 'query'>) => accountOf(query['X-Auth-Token'])?.userId ?? 0

/** The user where it takes one; anybody else is told that the session has ended. */
export function signedIn({ query }: Pick<RouteContext, 'query'>) {
  const account = accountOf(tokenIn(query))
  if (!account) throw new Refusal('Please sign in again.', { errorCode: 'RE001' })
  return account
}
