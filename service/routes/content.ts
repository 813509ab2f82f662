/*
 * Serves what leagues publish, handles the players and profile claims that wait for a decision,
 * and lists grounds and scorers. The lists of a league pass through ofLeague, and news and
 * articles also through page, before their items are shaped for the app. A decision takes its
 * entry off the waiting list in the store, which is why a second one on the same entry is refused.
 */
import { ofLeague, page } from '../lists'
import { signUp } from '../liveMatches'
import { Refusal, type RouteContext, type Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'

/** Pictures of news come from anywhere, so that their addresses are whole. */
const withFullAddress =
  ({ headers }: RouteContext) =>
  <Item extends { image: string }>(item: Item) => ({
    ...item,
    image: item.image && `http://${headers.host}${item.image}`,
  })

type Album = (typeof store.albums)[number]
/**
 * For lists, the photos give way to their number and the first of them. An album without photos
 * has no cover.
 */
const albumItem = ({ photos, ...album }: Album) => ({
  ...album,
  noOfPhotos: photos.length,
  coverPhoto: photos[0] && { imagePath: photos[0].imagePath },
})

/** Takes a player off the list of those who wait. */
function takeApplicant(request: RouteContext) {
  signedIn(request)
  const player = store.unApprovedPlayers.find(({ playerID }) => playerID === Number(request.query.playerId))
  if (!player) throw new Refusal('This player has been decided on already.')
  store.unApprovedPlayers = store.unApprovedPlayers.filter((other) => other !== player)
  // Handed back because approving still needs his names after he is off the list.
  return player
}

/** What leagues publish, what waits for their administrators, and where and with whom they play. */
export const contentRoutes: Routes = {
  'GET /core/media/getNews': (request) => page(request, ofLeague(request, store.news)).map(withFullAddress(request)),
  'GET /core/media/getArticles': (request) =>
    page(request, ofLeague(request, store.articles)).map(withFullAddress(request)),
  'GET /core/sponsor/getAll': (request) => ofLeague(request, store.sponsors),
  'GET /core/user/getDocuments': (request) => ofLeague(request, store.documents),
  'GET /core/media/getAlbums': (request) => {
    // Without a teamId this is NaN, which counts as no filter, just as 0 does.
    const teamId = Number(request.query.teamId)
    return ofLeague(request, store.albums)
      .filter((album) => !teamId || album.teamId === teamId)
      .map(albumItem)
  },
  'GET /core/media/getAlbumById': (request) => {
    const album = store.albums.find(({ albumId }) => albumId === Number(request.query.albumId))
    if (!album) throw new Refusal('There is no such album.')
    // A list of one, with all its photos, unlike the items of getAlbums.
    return [album]
  },

  'GET /core/admin/getUnApprovedPlayers': (request) => {
    signedIn(request)
    return ofLeague(request, store.unApprovedPlayers)
  },
  'GET /core/admin/getProfileClaims': (request) => {
    signedIn(request)
    return ofLeague(request, store.profileClaims)
  },
  'GET /core/admin/approvePlayer': (request) => {
    const { playerID, fullName, teamName } = takeApplicant(request)
    // The first word is the first name and the rest the last: "A B C" gives "A" and "B C". A
    // single word leaves the last name empty.
    const [firstName = '', ...lastNames] = fullName.split(' ')
    // The applicant carries only the name of his team, so the club from the query is needed to
    // tell teams of the same name apart.
    const team = store.teams.find((one) => one.clubId === Number(request.query.clubId) && one.teamName === teamName)
    if (team) signUp({ newPlayerId: playerID, firstName, lastName: lastNames.join(' ') }, team.teamID)
  },
  'GET /core/admin/deletePlayer': (request) => void takeApplicant(request),
  'GET /core/admin/approveRejectProfileClaim': (request) => {
    signedIn(request)
    const claim = store.profileClaims.find(({ playerId }) => playerId === Number(request.query.playerId))
    if (!claim) throw new Refusal('This claim has been decided already.')
    // From here on unclaimedDetails in the account routes no longer finds this claim and stops
    // calling the profile pending.
    store.profileClaims = store.profileClaims.filter((other) => other !== claim)
  },

  'GET /core/ground/getGrounds': () => store.grounds.map((name, index) => ({ groundId: index + 1, name })),
  /** Ids by name. */
  'GET /core/umpire/scorers': () =>
    Object.fromEntries(store.accounts.map(({ firstName, lastName, userId }) => [`${firstName} ${lastName}`, userId])),
}
