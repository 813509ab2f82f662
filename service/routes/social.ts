/*
 * Finds users by name and keeps the followers of each league as a set of user ids in the store,
 * which both reading and following go through.
 */
import type { Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

function followersOf(clubId: number) {
  // A new set is stored right away, or a follower added to it would be lost.
  const followers = store.leagueFollowers.get(clubId) ?? new Set()
  store.leagueFollowers.set(clubId, followers)
  return followers
}

export const socialRoutes: Routes = {
  'GET /QXAPI/user/updateUserStatus': () => 'Updated',
  'GET /QXAPI/user/getSearchUsers': ({ query }) => {
    // An empty search finds everybody, as each name contains it.
    const search = (query.searchStr ?? '').toLowerCase()
    return store.accounts
      .map(({ userId, firstName, lastName }) => ({ userID: userId, fname: firstName, lname: lastName }))
      .filter(({ fname, lname }) => `${fname} ${lname}`.toLowerCase().includes(search))
  },
  'GET /QXAPI/social/getLeagueSocialData': ({ query }) => {
    const followers = followersOf(Number(query.clubId))
    return {
      pageId: Number(query.clubId),
      following: followers.has(Number(query.userId)) ? 1 : 0,
      followersCount: followers.size,
    }
  },
  /** A league's page has the league's own number here. */
  'GET /QXAPI/league/followUnfollow': (request) => {
    const { userId } = signedIn(request)
    const followers = followersOf(Number(request.query.pageIdToFollow))
    // Following twice counts once. Whatever isn't 'FOLLOWED' unfollows.
    if (request.query.action === 'FOLLOWED') followers.add(userId)
    else followers.delete(userId)
    return 'Updated'
  },
}
