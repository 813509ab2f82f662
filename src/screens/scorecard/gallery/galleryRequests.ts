import { deleteGalleryImageThunk, type GalleryImagePayload, saveGalleryImageThunk } from '#/api/gallery'
import type { MatchIds } from '#/api/ids'
import { isDone, type Reply } from '#/core/rest/judge'
import { t } from '#/i18n'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/told'

/** Tells what came of a change, also where the service gives no reason, and whether it was done. */
async function tellOutcome(change: Promise<Reply | undefined>, success: string, failure: string) {
  const refuse = toastRefusal(t('GALLERY'))
  const reply = await change
  const isSuccess: boolean = isDone(reply)
  if (isSuccess) ShowToast({ title: success })
  else refuse(reply && { ...reply, errorMessage: reply.errorMessage || failure })
  return isSuccess
}

/** Adds a photo to the gallery of a match and says whether that was done. */
export const savePhoto = (match: MatchIds, payload: GalleryImagePayload) =>
  tellOutcome(saveGalleryImageThunk({ ...match, payload }), 'Image Uploaded Successfully', 'Image upload error')

/** Deletes photos all at once and says whether all are gone. One message tells of them: a refusal, if there is one. */
export function deletePhotos(match: MatchIds, imageIds: number[]) {
  const what = imageIds.length > 1 ? 'images' : 'image'
  const change = deleteGalleryImageThunk({ ...match, imageIds })
  return tellOutcome(change, `${what} deleted Successfully`, `${what} delete error`)
}
