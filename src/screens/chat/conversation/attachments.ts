import { uploadVideoThunk } from '#/api/media'
import type { NewMessage } from '#/api/messages'
import { isDone } from '#/core/rest/judge'
import { MAX_VIDEO_SIZE } from '#/core/settings'
import { formPart, type PickedFile } from '#/platform/files'
import { askForLocation, currentPosition } from '#/platform/location'
import { askForCamera, pickMedia, recordVideo, takePhoto } from '#/platform/mediaPicker'
import { ShowToast } from '#/ui/controls/dialogs/ShowToast'
import { toastRefusal } from '#/ui/controls/dialogs/toastRefusal'
import { uploadChatPicture } from '#/ui/media/upload'

/** Something to send that isn't a typed text; nothing when there is none. The user has been told why by then. */
type Attachment = Pick<NewMessage, 'msgType' | 'text'> | undefined

/** Shows the way to the system's settings. */
type TellBlocked = (text: string) => void

async function pictureMessage(picture: PickedFile): Promise<Attachment> {
  const result = await uploadChatPicture(picture)
  if ('path' in result) return { msgType: 'IMAGE', text: result.path }
  ShowToast({ title: result.failure, variant: 'Error' })
}

async function videoMessage({ uri, name, type, size }: PickedFile): Promise<Attachment> {
  const problem = !(uri && name && size)
    ? 'Invalid Video, The selected video is not valid.'
    : size > MAX_VIDEO_SIZE && 'Max Limit, Maximum video size allowed: 80 MB'
  if (problem) return void ShowToast({ title: problem, variant: 'Warning' })
  const data = new FormData()
  data.append('file', await formPart(uri, { name, type }))
  const reply = await uploadVideoThunk({ data })
  if (isDone(reply)) return { msgType: 'VIDEO', text: reply.data }
  toastRefusal(reply)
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
    return { msgType: 'LOCATION', text: `${latitude},${longitude}` }
  } catch (error) {
    ShowToast({ title: `Error, Unable to fetch location: ${(error as Error).message}`, variant: 'Error' })
  }
}
