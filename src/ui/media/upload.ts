/*
 * Sends picked files to the service and turns each outcome into a stored path or a message for the
 * user. The exported functions start a send and pass its promise to withoutFailing, so callers
 * check the result instead of catching errors.
 */
import { uploadDocumentsThunk, uploadImageThunk, type UploadReply, uploadTeamLogoThunk } from '#/api/media'
import { encrypt } from '#/core/idCipher'
import { formPart, readBase64, type PickedFile } from '#/platform/files'

/** The path under which a file was stored, or what to tell the user. */
type UploadResult = { path: string } | { failure: string }

const FAILED = 'Failed to upload'

/**
 * Only an explicit false in responseState counts as a refusal; a reply without that field can
 * still succeed, if it has no error and the path is a non-empty string.
 */
function resultOf(reply: UploadReply<unknown> | undefined, path: unknown): UploadResult {
  const isStored = reply?.responseState !== false && !reply?.error && typeof path === 'string' && path !== ''
  return isStored ? { path } : { failure: reply?.errorMessage || reply?.error || FAILED }
}

const withoutFailing = (upload: Promise<UploadResult>) =>
  upload.catch((error: unknown): UploadResult => {
    console.log('Upload failed:', error)
    return { failure: FAILED }
  })

async function sendFile({ uri, type }: PickedFile, prefix = '') {
  // A JPEG gives "image/jpeg;base64,…" by default and "data:image/jpeg;base64,…" for the chat. A
  // file without a type is sent as a document.
  const data = `${prefix}${type || 'application/octet-stream'};base64,${await readBase64(uri)}`
  const upload = type?.startsWith('image/') ? uploadImageThunk : uploadDocumentsThunk
  const reply = await upload({ data })
  return resultOf(reply, reply?.data)
}

async function sendTeamLogo({ uri, name, type }: PickedFile, clubId: number | string) {
  const form = new FormData()
  form.append('file', await formPart(uri, { name, type }))
  const reply = await uploadTeamLogoThunk({ leagueId: encrypt(String(clubId)), data: form })
  return resultOf(reply, reply?.data?.filePath)
}

export const uploadFile = (file: PickedFile) => withoutFailing(sendFile(file))

/** Pictures of the chat are sent as data URLs. */
export const uploadChatPicture = (picture: PickedFile) => withoutFailing(sendFile(picture, 'data:'))

/** Stores a picture for a team of a league. */
export const uploadTeamLogo = (picture: PickedFile, clubId: number | string) =>
  withoutFailing(sendTeamLogo(picture, clubId))
