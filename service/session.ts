import type { Account } from './data/accounts'
import { sign } from './keys'
import { Refusal, type RouteContext } from './routing'
import { store } from './store'

export const tokenOf = ({ userId }: Account) => `${userId}.${sign(`session of ${userId}`)}`

export const accountOf = (token: string | undefined) => store.accounts.find((account) => tokenOf(account) === token)

/** The user who asks; anybody else is told that the session has ended. */
export function signedIn({ query }: Pick<RouteContext, 'query'>) {
  const account = accountOf(query['X-Auth-Token'] ?? query.authToken ?? query.token)
  if (!account) throw new Refusal('Please sign in again.', { errorCode: 'RE001' })
  return account
}
