import { requestUrl } from '#/core/rest/requestUrl'
import { sendQuietly } from '#/core/rest/send'

import type { Id, MatchIds } from './ids'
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

export const saveGalleryImageThunk = ({ clubId, matchId, payload }: MatchIds & { payload: GalleryImagePayload }) =>
  upload(requestUrl('/media/saveGalleryImage', { clubId, matchId }), payload)

export const deleteGalleryImageThunk = ({ imageId }: { imageId: Id }) =>
  sendQuietly(requestUrl('/media/deleteGalleryImage', { imageId }))
