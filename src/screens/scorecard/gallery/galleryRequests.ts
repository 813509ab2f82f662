import { isDone, type Reply } from '#/core/rest/judge'
import { dispatch } from '#/core/state/storeRef'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

import { deleteGalleryImageThunk, type GalleryImagePayload, saveGalleryImageThunk } from '#/api/gallery'
import type { MatchIds } from '#/api/ids'

/** Tells why something wasn't done, where the service gives no reason in these words. */
const refuse = (reply: Reply | undefined, text: string) =>
  toastRefusal(reply && { ...reply, errorMessage: reply.errorMessage || text })

/** Adds a photo to the gallery of a match and says whether that was done. */
export async function savePhoto(match: MatchIds, payload: GalleryImagePayload) {
  const reply = (await dispatch(saveGalleryImageThunk({ ...match, payload }))).payload as Reply | undefined
  if (isDone(reply)) ShowToast({ title: 'Image Uploaded Successfully' })
  else refuse(reply, 'Image upload error')
  return isDone(reply)
}

/** Deletes photos all at once and says whether all are gone. One message tells of them: a refusal, if there is one. */
export async function deletePhotos(ids: number[]) {
  const what = ids.length > 1 ? 'images' : 'image'
  const replies = await Promise.all(ids.map((imageId) => dispatch(deleteGalleryImageThunk({ imageId }))))
  const failed = replies.map(({ payload }) => payload as Reply | undefined).filter((reply) => !isDone(reply))
  if (failed.length) refuse(failed.find(Boolean), `${what} delete error`)
  else ShowToast({ title: `${what} deleted Successfully` })
  return !failed.length
}
