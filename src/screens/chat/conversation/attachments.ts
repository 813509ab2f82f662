import type { ChatMessageType } from '#/api/chat'
import { uploadVideoThunk } from '#/api/media'
import type { Reply } from '#/core/rest/judge'
import { MAX_VIDEO_SIZE } from '#/core/settings'
import { formPart, type PickedFile } from '#/platform/files'
import { askForLocation, currentPosition } from '#/platform/location'
import { askForCamera, pickMedia, recordVideo, takePhoto } from '#/platform/mediaPicker'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { uploadChatPicture } from '#/ui/media/upload'

import type { Written } from '../outbox'

/** Something to send that isn't a typed text; nothing when there is none. The user has been told why by then. */
type Attachment = Written | undefined

/** Shows the way to the system's settings. */
type TellBlocked = (text: string) => void

const pictureMessage = (file: PickedFile): Attachment => ({ message: { msgType: 'IMAGE', text: '' }, file })

function videoMessage(file: PickedFile): Attachment {
  const { uri, name, size } = file
  const problem = !(uri && name && size)
    ? 'Invalid Video, The selected video is not valid.'
    : size > MAX_VIDEO_SIZE && 'Max Limit, Maximum video size allowed: 80 MB'
  if (problem) return void ShowToast({ title: problem, variant: 'Warning' })
  return { message: { msgType: 'VIDEO', text: '' }, file }
}

/** Stores a picture or a video. The reply has its path. */
export async function uploadMedia(msgType: ChatMessageType, file: PickedFile): Promise<Reply<string> | undefined> {
  if (msgType === 'IMAGE') {
    const result = await uploadChatPicture(file)
    return 'path' in result ? { data: result.path } : { responseState: false, errorMessage: result.failure }
  }
  try {
    const data = new FormData()
    data.append('file', await formPart(file.uri, file))
    return await uploadVideoThunk({ data })
  } catch (error) {
    console.log('Upload failed:', error)
  }
}

async function fromCamera(take: () => Promise<PickedFile[]>, tellBlocked: TellBlocked) {
  const access = await askForCamera()
  if (access === 'blocked') tellBlocked('Camera permission is required. Please enable it in settings.')
  return access === 'granted' ? (await take())[0] : undefined
}

export async function photoFromCamera(tellBlocked: TellBlocked) {
  const photo = await fromCamera(takePhoto, tellBlocked)
  // The other clients of the chat know pictures of the camera by this type.
  return photo && pictureMessage({ ...photo, type: 'image/png' })
}

export async function videoFromCamera(tellBlocked: TellBlocked) {
  const video = await fromCamera(recordVideo, tellBlocked)
  return video && videoMessage(video)
}

export async function fromGallery() {
  const [file] = await pickMedia().catch((error: unknown) => {
    ShowToast({ title: 'Failed to access photos', variant: 'Error' })
    throw error
  })
  if (!file) return undefined
  return file.type?.startsWith('image/') ? pictureMessage(file) : videoMessage(file)
}

export async function ownPosition(tellBlocked: TellBlocked): Promise<Attachment> {
  const access = await askForLocation()
  if (access === 'blocked')
    return tellBlocked(
      'Location permission is required for accurate location fetching. Please enable it in settings.',
    ) as undefined
  if (access === 'refused') {
    const title = 'Permission Denied. Location permission is required to fetch your location.'
    return void ShowToast({ title, variant: 'Error' })
  }
  try {
    const { latitude, longitude } = await currentPosition()
    return { message: { msgType: 'LOCATION', text: `${latitude},${longitude}` } }
  } catch (error) {
    ShowToast({ title: `Error, Unable to fetch location: ${(error as Error).message}`, variant: 'Error' })
  }
}
