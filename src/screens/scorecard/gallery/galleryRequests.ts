import { deleteGalleryImageThunk, type GalleryImagePayload, saveGalleryImageThunk } from '#/api/gallery'
import type { MatchIds } from '#/api/ids'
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
export const savePhoto = async (match: MatchIds, payload: GalleryImagePayload) =>
  tellOutcome(await saveGalleryImageThunk({ ...match, payload }), 'Image Uploaded Successfully', 'Image upload error')

/** Deletes photos all at once and says whether all are gone. One message tells of them: a refusal, if there is one. */
export async function deletePhotos(match: MatchIds, imageIds: number[]) {
  const what = imageIds.length > 1 ? 'images' : 'image'
  const reply = await deleteGalleryImageThunk({ ...match, imageIds })
  return tellOutcome(reply, `${what} deleted Successfully`, `${what} delete error`)
}
