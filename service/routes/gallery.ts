/*
 * Lists, adds and removes photos, which the store holds as one list per match id. A new photo
 * arrives as base64 text, its bytes go to keep, and the list records the path that comes back.
 */
import type { GalleryImagePayload } from '#/api/gallery'

import { findMatch } from '../lookups'
import { Refusal, type Routes } from '../routing'
import { signedIn } from '../session'
import { store } from '../store'
import { keep } from './media'

/** The photos of a match. */
export const galleryRoutes: Routes = {
  'GET /core/media/getImages': (request) => store.galleries.get(findMatch(request).facts.matchId) ?? [],
  'POST /core/media/saveGalleryImage': (request) => {
    signedIn(request)
    const { matchId } = findMatch(request).facts
    const { title, description, data } = request.body as GalleryImagePayload
    if (!data) throw new Refusal('There is no photo.')
    // Base64 text of a PNG begins this way because of the fixed file signature; anything else is
    // labelled JPEG.
    const isPng = data.startsWith('iVBOR')
    const path = keep({ type: isPng ? 'image/png' : 'image/jpeg', bytes: Buffer.from(data, 'base64') })
    const image = { id: store.nextImageId++, path, title, description }
    store.galleries.set(matchId, [...(store.galleries.get(matchId) ?? []), image])
  },
  'GET /core/media/deleteGalleryImage': (request) => {
    signedIn(request)
    const isMeant = ({ id }: { id: number }) => id === Number(request.query.imageId)
    // The request names only the photo, so the lists of all matches are searched. The empty
    // fallback leaves both names undefined.
    const [matchId, images] = [...store.galleries].find(([, all]) => all.some(isMeant)) ?? []
    if (!matchId || !images) throw new Refusal('There is no such photo.')
    store.galleries.set(
      matchId,
      images.filter((image) => !isMeant(image)),
    )
  },
}
