import { grounds } from '../data/season'
import { ofLeague, page } from '../lists'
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
const albumItem = ({ photos, ...album }: Album) => ({
  ...album,
  noOfPhotos: photos.length,
  coverPhoto: photos[0] && { imagePath: photos[0].imagePath },
})

/** What leagues publish, what waits for their administrators, and where and with whom they play. */
export const contentRoutes: Routes = {
  'GET /core/media/getNews': (request) => page(request, ofLeague(request, store.news)).map(withFullAddress(request)),
  'GET /core/media/getArticles': (request) =>
    page(request, ofLeague(request, store.articles)).map(withFullAddress(request)),
  'GET /core/sponsor/getAll': (request) => ofLeague(request, store.sponsors),
  'GET /core/user/getDocuments': (request) => ofLeague(request, store.documents),
  'GET /core/media/getAlbums': (request) => {
    const teamId = Number(request.query.teamId)
    return ofLeague(request, store.albums)
      .filter((album) => !teamId || album.teamId === teamId)
      .map(albumItem)
  },
  'GET /core/media/getAlbumById': (request) => {
    const album = store.albums.find(({ albumId }) => albumId === Number(request.query.albumId))
    if (!album) throw new Refusal('There is no such album.')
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

  'GET /core/ground/getGrounds': () => grounds.map((name, index) => ({ groundId: index + 1, name })),
  /** Ids by name. */
  'GET /core/umpire/scorers': () =>
    Object.fromEntries(store.accounts.map(({ firstName, lastName, userId }) => [`${firstName} ${lastName}`, userId])),
}
