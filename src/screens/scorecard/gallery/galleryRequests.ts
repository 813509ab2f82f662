import { deleteGalleryImageThunk, type GalleryImagePayload, saveGalleryImageThunk } from '#/api/gallery'
import type { MatchIds } from '#/api/ids'
import { isDone, type Reply } from '#/core/rest/judge'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'

/** Tells why something wasn't done, where the service gives no reason in these words. */
const refuse = (reply: Reply | undefined, text: string) =>
  toastRefusal(reply && { ...reply, errorMessage: reply.errorMessage || text })

/** Adds a photo to the gallery of a match and says whether that was done. */
export async function savePhoto(match: MatchIds, payload: GalleryImagePayload) {
  const reply = await saveGalleryImageThunk({ ...match, payload })
  if (isDone(reply)) ShowToast({ title: 'Image Uploaded Successfully' })
  else refuse(reply, 'Image upload error')
  return isDone(reply)
}

/** Deletes photos all at once and says whether all are gone. One message tells of them: a refusal, if there is one. */
export async function deletePhotos(ids: number[]) {
  const what = ids.length > 1 ? 'images' : 'image'
  const replies = await Promise.all(ids.map((imageId) => deleteGalleryImageThunk({ imageId })))
  const failed = replies.filter((reply) => !isDone(reply))
  if (failed.length) refuse(failed.find(Boolean), `${what} delete error`)
  else ShowToast({ title: `${what} deleted Successfully` })
  return !failed.length
}
