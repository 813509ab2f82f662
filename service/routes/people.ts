/*
 * Keeps the ties between people: followers, connections, blocks and claims to a player's profile.
 * Following goes one way and is stored as a list of follower ids under the followed user. A
 * connection is one record for two people, which tells who asked and whether the other accepted.
 * The routes change these in the store, and the small lookups at the top turn them into counts,
 * lists and flags as a viewer sees them.
 */
import { flag } from '../lists'
import type { FoundLeague, FoundPerson, SocialUserItem, UserSocialDetails } from '#/api/people'

import type { Account } from '../data/accounts'
import type { Connection } from '../data/people'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn, viewerOf } from '../session'
import { store } from '../store'

/**
 * Matches a connection whichever of the two asked, so callers may give the ids in either order.
 */
const isBetween =
  (one: number, other: number) =>
  ({ from, to }: Connection) =>
    (from === one && to === other) || (from === other && to === one)
const tieOf = (one: number, other: number) => store.connections.find(isBetween(one, other))

/**
 * A request still waiting for an answer doesn't count as a connection.
 */
const isConnected = (one: number, other: number) => Boolean(tieOf(one, other)?.isAccepted)
const followersOf = (userId: number) => store.followers.get(userId) ?? []
/**
 * Gives the other end of each accepted connection: for user 3, a record from 3 to 8 and one from 5
 * to 3 give 8 and 5.
 */
const connectionsOf = (userId: number) =>
  store.connections
    .filter(({ from, to, isAccepted }) => isAccepted && [from, to].includes(userId))
    .map(({ from, to }) => (from === userId ? to : from))

/** People as a viewer knows them; guests know nobody. */
const listed = (userIds: number[], viewer: number): SocialUserItem[] =>
  store.accounts
    .filter(({ userId }) => userIds.includes(userId))
    .map(({ userId, firstName, lastName, profileImagePath }) => ({
      userId,
      firstName,
      lastName,
      profileImagePath,
      isFollowing: flag(followersOf(userId).includes(viewer)),
      isConnected: flag(isConnected(viewer, userId)),
    }))

const found = (account: Account, viewer: number): FoundPerson => {
  const { userId, firstName, lastName, profileImagePath: profilePicPath, claimStatus = 'Verified' } = account
  const followers = followersOf(userId)
  const isFollowing = flag(followers.includes(viewer))
  return { userId, firstName, lastName, profilePicPath, followersCount: followers.length, isFollowing, claimStatus }
}

/** The user whom a request names by his account or by his player; the viewer himself when it names nobody. */
function askedUser(request: RouteContext) {
  // A player id wins over a user id. A player without an account gives 0 and not the viewer, whose
  // own people would otherwise be shown as the player's.
  const { playerId, userId } = request.query
  if (playerId) return store.accounts.find(({ playerID }) => playerID === Number(playerId))?.userId ?? 0
  return Number(userId) || signedIn(request).userId
}

/** Who follows whom, who is connected with whom, and who says that a player is he. */
export const peopleRoutes: Routes = {
  'GET /QXAPI/social/getUserSocialData': ({ query }): UserSocialDetails => {
    const [user, viewer] = [Number(query.otherUserId), Number(query.loggedInUserId)]
    // One record answers both questions about a pending request: its "from" tells whether the
    // viewer asked or was asked.
    const tie = tieOf(user, viewer)
    return {
      connectedCount: connectionsOf(user).length,
      followedByCount: followersOf(user).length,
      isFollowing: flag(followersOf(user).includes(viewer)),
      isConnected: flag(isConnected(user, viewer)),
      isConnectRequested: flag(tie?.from === viewer && !tie.isAccepted),
      isConnectRequestedBy: flag(tie?.from === user && !tie.isAccepted),
    }
  },
  'GET /QXAPI/user/getConnectionsList': (request) => listed(connectionsOf(askedUser(request)), viewerOf(request)),
  'GET /QXAPI/user/getFollowersList': (request) =>
    listed(followersOf(Number(request.query.userId)), viewerOf(request)).slice(0, Number(request.query.limit)),

  'GET /QXAPI/user/followUnFollow': (request) => {
    const { userId } = signedIn(request)
    const followed = Number(request.query.followUserId)
    // The user is taken out first and put back unless he unfollows, so following twice leaves one
    // entry: with followers 4 and 7, a second follow by 7 gives 4 and 7 again.
    const others = followersOf(followed).filter((follower) => follower !== userId)
    store.followers.set(followed, request.query.action === 'UNFOLLOW' ? others : [...others, userId])
    return 'Updated'
  },
  'GET /QXAPI/user/sendConnectionRequest': (request) => {
    const from = signedIn(request).userId
    const to = Number(request.query.userIdToConnect)
    // Two people who already have a record get no second one. Asking again or asking back changes
    // nothing; in particular, it doesn't accept the other's request.
    if (!tieOf(from, to)) store.connections.push({ from, to, isAccepted: false })
    return 'Updated'
  },
  /** Accepts a request; turns it down, withdraws it or ends the connection in all other cases. */
  'GET /QXAPI/user/connetDisconnectUser': (request) => {
    const { userId } = signedIn(request)
    const tie = tieOf(userId, Number(request.query.connectUserId))
    // Either of the two may remove the record. Accepting is left to the one who was asked, so
    // "CONNECT" from the sender does nothing. Without a record nothing is filtered out, as no
    // element equals undefined.
    if (request.query.action !== 'CONNECT') store.connections = store.connections.filter((one) => one !== tie)
    else if (tie?.to === userId) tie.isAccepted = true
    return 'Updated'
  },

  'GET /QXAPI/user/blockUnblock': (request) => {
    const { userId } = signedIn(request)
    // A user's first set is made here and lasts only because it is stored below.
    const blocked = store.blocked.get(userId) ?? new Set()
    if (request.query.action === 'BLOCK') blocked.add(Number(request.query.userId))
    else blocked.delete(Number(request.query.userId))
    store.blocked.set(userId, blocked)
    return request.query.action === 'BLOCK' ? 'The user is blocked.' : 'The user is no longer blocked.'
  },

  'GET /QXAPI/search/getConnectionSuggestions': (request) => {
    const viewer = signedIn(request).userId
    return store.accounts
      .filter(({ userId }) => userId !== viewer && !followersOf(userId).includes(viewer))
      .map((account) => found(account, viewer))
  },
  /** What isn't searched isn't in the reply. */
  'GET /QXAPI/search/getSearchResults': (request) => {
    const { searchText = '', searchCriteria } = request.query
    // Finds the text anywhere in a name, in upper or lower case. Users are matched on both names
    // joined, so a text may run across the space between them.
    const isFound = (name: string) => name.toLowerCase().includes(searchText.toLowerCase())
    const usersList = store.accounts
      .filter(({ firstName, lastName }) => isFound(`${firstName} ${lastName}`))
      .map((account) => found(account, viewerOf(request)))
    const leaguesList = store.leagues
      .filter(({ clubName }) => isFound(clubName))
      .map(({ clubId, clubName, logoFilePath, location, sport }): FoundLeague => ({
        clubId,
        clubName,
        logoFilePath,
        location,
        sport,
      }))
    // A list that wasn't asked for is null, unlike a search without a hit, which gives an empty
    // array.
    return {
      usersList: searchCriteria === 'league' ? null : usersList,
      leaguesList: searchCriteria === 'people' ? null : leaguesList,
      academyList: [],
    }
  },

  /** The league that the player belongs to has to agree. */
  'GET /core/user/claimYourProfile': (request) => {
    const { email } = signedIn(request)
    // Here "userId" carries the number of a player, not of an account.
    const playerId = Number(request.query.userId)
    const player = store.players.find(({ playerID }) => playerID === playerId)
    // The claim goes to the club of the first team whose squad has the player; a player in no
    // squad is refused.
    const team = store.teams.find(({ squad }) => squad.includes(playerId))
    if (!player || !team) throw new Refusal('There is no such player.')
    const { firstName, lastName, profilepic_file_path } = player
    const createdDate = new Date().toLocaleDateString('en-US', { day: '2-digit', month: '2-digit', year: 'numeric' })
    const playerName = `${firstName} ${lastName}`
    store.profileClaims.push({ clubId: team.clubId, playerId, playerName, profilepic_file_path, email, createdDate })
    return 'Claimed'
  },
}
