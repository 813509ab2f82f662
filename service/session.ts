import type { Account } from './data/accounts'
import { sign } from './keys'
import { Refusal, type RouteContext } from './routing'
import { store } from './store'

export const tokenOf = ({ userId, session = 1 }: Account) => `${userId}.${sign(`session ${session} of ${userId}`)}`

/** Gives an account another token. The one before opens nothing any more. */
export function renewToken(account: Account) {
  account.session = (account.session ?? 1) + 1
  return tokenOf(account)
}

export const accountOf = (token: string | undefined) => store.accounts.find((account) => tokenOf(account) === token)

/** Everybody who has signed in runs all leagues and looks after their matches. */
export const mayManage = ({ query }: Pick<RouteContext, 'query'>) => Number(Boolean(accountOf(query['X-Auth-Token'])))

/** The id of the user who asks; 0 for a guest. */
export const viewerOf = ({ query }: Pick<RouteContext, 'query'>) => accountOf(query['X-Auth-Token'])?.userId ?? 0

/** The user where it takes one; anybody else is told that the session has ended. */
export function signedIn({ query }: Pick<RouteContext, 'query'>) {
  const account = accountOf(query['X-Auth-Token'] ?? query.authToken ?? query.token)
  if (!account) throw new Refusal('Please sign in again.', { errorCode: 'RE001' })
  return account
}
