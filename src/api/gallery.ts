import { createAsyncThunk } from '@reduxjs/toolkit'

import { getAnswer, postAnswer } from '#/core/answers/question'
import { requestUrl } from '#/core/rest/requestUrl'

import type { Id, MatchIds } from './ids'
import { ofMatch } from './matches'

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

// Its gallery

export const getGalleryImagesThunk = ofMatch<GalleryImage[]>('getGalleryImagesThunk', '/media/getImages')

export const saveGalleryImageThunk = createAsyncThunk(
  'saveGalleryImageThunk',
  ({ clubId, matchId, payload }: MatchIds & { payload: GalleryImagePayload }) =>
    postAnswer(requestUrl('/media/saveGalleryImage', { clubId, matchId }), payload),
)

export const deleteGalleryImageThunk = createAsyncThunk('deleteGalleryImageThunk', ({ imageId }: { imageId: Id }) =>
  getAnswer(requestUrl('/media/deleteGalleryImage', { imageId })),
)
