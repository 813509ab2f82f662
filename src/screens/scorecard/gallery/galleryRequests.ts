import {
  deleteGalleryImageThunk,
  type GalleryImage,
  type GalleryImagePayload,
  getGalleryImagesThunk,
  saveGalleryImageThunk,
} from '#/api/gallery'
import type { MatchIds } from '#/api/ids'
import { change, isAdded } from '#/core/answers/change'
import { isDone, type Reply } from '#/core/rest/judge'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** Tells what came of a change, also where the service gives no reason, and whether it was done. */
function tellOutcome(reply: Reply | undefined, success: string, failure: string) {
  const isSuccess: boolean = isDone(reply)
  if (isSuccess) ShowToast({ title: success })
  else toastRefusal(reply && { ...reply, errorMessage: reply.errorMessage || failure })
  return isSuccess
}

/** Adds a photo to the gallery of a match and says whether that was done. */
export async function savePhoto(match: MatchIds, payload: GalleryImagePayload) {
  const isMeant = ({ title = '', description = '' }: GalleryImage) =>
    title === payload.title && description === payload.description
  const reply = await change(
    () => saveGalleryImageThunk({ ...match, payload }),
    getGalleryImagesThunk,
    match,
    isAdded((images) => images.filter(isMeant).map(({ id }) => id)),
  )
  return tellOutcome(reply, 'Image Uploaded Successfully', 'Image upload error')
}

/** Deletes photos all at once and says whether all are gone. One message tells of them: a refusal, if there is one. */
export async function deletePhotos(match: MatchIds, ids: number[]) {
  const what = ids.length > 1 ? 'images' : 'image'
  async function tell() {
    const replies = await Promise.all(ids.map((imageId) => deleteGalleryImageThunk({ imageId })))
    const failed = replies.filter((reply) => !isDone(reply))
    return failed.length ? failed.find(Boolean) : replies[0]
  }
  const areGone = (images: GalleryImage[]) => !images.some(({ id }) => ids.includes(id))
  const reply = await change(tell, getGalleryImagesThunk, match, areGone)
  return tellOutcome(reply, `${what} deleted Successfully`, `${what} delete error`)
}
