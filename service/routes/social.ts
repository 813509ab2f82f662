import type { Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

export const socialRoutes: Routes = {
  'GET /QXAPI/user/updateUserStatus': () => 'Updated',
  /** Accepts or turns down the request of another user to connect. */
  'GET /QXAPI/user/connetDisconnectUser': (request) => {
    signedIn(request)
    return 'Updated'
  },
  'GET /QXAPI/user/getSearchUsers': ({ query }) => {
    const search = (query.searchStr ?? '').toLowerCase()
    return store.accounts
      .map(({ userId, firstName, lastName }) => ({ userID: userId, fname: firstName, lname: lastName }))
      .filter(({ fname, lname }) => `${fname} ${lname}`.toLowerCase().includes(search))
  },
  'GET /QXAPI/league/followUnfollow': (request) => {
    signedIn(request)
    return 'Updated'
  },
}
