/*
 * Reads a match's photos, adds one and deletes several. Both changes give `change` a request, the
 * list's question with the same club and match, and a test that looks for the result in that list.
 * An upload carries the photo as its body, while a deletion sends one request for each id.
 */
import { change, isAdded } from '#/core/answers/change'
import { isDone } from '#/core/rest/judge'
import { requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly } from '#/core/rest/send'

import type { MatchIds } from './ids'
import { ofMatch } from './matches'
import { upload } from './media'

export interface GalleryImage {
  id: number
  path: string
  title?: string
  description?: string
}

/** A new photo; `data` is base64 without the head of a data URL. */
export interface GalleryImagePayload {
  title: string
  description: string
  data: string
}

export const getGalleryImagesThunk = ofMatch<GalleryImage[]>('getGalleryImagesThunk', '/media/getImages')

/**
 * The new photo is recognised by title and description together, a missing text in the list
 * counting as empty.
 */
export const saveGalleryImageThunk = ({ clubId, matchId, payload }: MatchIds & { payload: GalleryImagePayload }) =>
  change({
    tell: () => upload(requestUrl('/media/saveGalleryImage', { clubId, matchId }), payload),
    question: getGalleryImagesThunk,
    about: { clubId, matchId },
    isMade: isAdded((images) =>
      images
        .filter(({ title = '', description = '' }) => title === payload.title && description === payload.description)
        .map(({ id }) => id),
    ),
  })

/** Deletes photos all at once, and answers with a refusal if there is one. */
export const deleteGalleryImageThunk = ({ clubId, matchId, imageIds }: MatchIds & { imageIds: number[] }) =>
  change({
    async tell() {
      const replies = await Promise.all(
        imageIds.map((imageId) => sendQuietly(requestUrl('/media/deleteGalleryImage', { imageId }))),
      )
      const failed = replies.filter((reply) => !isDone(reply))
      // Failed replies that are undefined are passed over for one with content. With no ids,
      // `replies[0]` is undefined.
      return failed.length ? failed.find(Boolean) : replies[0]
    },
    question: getGalleryImagesThunk,
    about: { clubId, matchId },
    // One remaining id of several makes this false.
    isMade: (images = []) => !images.some(({ id }) => imageIds.includes(id)),
    isRepeatable: true,
  })
